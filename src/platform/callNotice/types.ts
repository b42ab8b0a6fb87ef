import type { ComponentType } from 'react'

/** What a message says of a call. It goes along unchanged until the call is taken. */
export type CallData = Readonly<Record<string, string | undefined>>

export type CallNotice = {
  title: string
  body: string
  /** The address of the picture beside it in a browser. */
  image: string
  answerText: string
  declineText: string
  /** Milliseconds. */
  endsAfter: number
  data: CallData
}

/** What the notice's own screen is given. */
export type CallNoticeScreenProps = { payload?: string }

type CallNoticeListener = {
  /** The notice's buttons. The first has opened the app. */
  onAnswer(data: CallData): void
  onDecline(data: CallData): void
  /** In browsers: another page of the app has taken or declined the call. */
  onSettledElsewhere(data: CallData): void
}

/**
 * Tells of a call that rings while nobody looks at the app. Android shows it over everything, also over the lock screen;
 * a browser tells of it beside the page.
 */
export type CallNotices = {
  /** Gives whether the phone shows the call and rings. Otherwise the app has to do so. */
  show(notice: CallNotice): boolean
  hide(): void
  /** From the notice's own screen. Gives false when the customer doesn't unlock the phone for it. */
  openApp(): Promise<boolean>
  /** Whether the customer has answered before there was a listener: that can be what starts the app. */
  isAnswered(): boolean
  /** To be called when the customer has answered or declined, however they did it. */
  settle(data: CallData): void
  subscribe(listener: CallNoticeListener): void
}

/** To be called when the process starts: the notice opens this component on a locked phone, maybe without the app. */
export type RegisterNoticeScreen = (screen: ComponentType<CallNoticeScreenProps>) => void
