import type { ComponentType } from 'react'

/** Draws the app. Phones ask for it as soon as the entry file has run, so it must not wait for anything. */
export type Launch = (App: ComponentType) => void
