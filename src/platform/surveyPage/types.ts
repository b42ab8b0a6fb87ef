import type { ComponentType } from 'react'

export type SurveyPageProps = {
  /** A page of the survey site. No page of another host opens in its place. */
  uri: string
  /** What a screen reader calls the page. */
  label: string
  /** The form that the page opens, and what it fills in. */
  form: number
  customer: Readonly<Record<string, string | number | undefined>>
  /** Each text that the page sends, and "loaded", "close" or "Error: …" about the form. */
  onMessage(text: string): void
}

/** A form of the group's survey site. It gets what it is told here, and nothing else of the app. */
export type SurveyPage = ComponentType<SurveyPageProps>
