/** Where the tour through the home tab stands. The home slice keeps it. */
import { event } from '@/features/request/events'

/** `toolTip` is a value of `TOOLTIP_STATE`. */
export const nextTourGuide = event('NEXT_TOUR_GUIDE', (toolTip: string) => ({ toolTip }))

/** The number 0 until the tour starts, then the text of its step. */
export const toolTipState = { toolTip: 0 as number | string }
