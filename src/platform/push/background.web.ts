import type { OnBackgroundMessage } from './types'

/** A page that is closed gets no messages; one that is hidden gets them like any other. */
export const onBackgroundMessage: OnBackgroundMessage = () => {}
