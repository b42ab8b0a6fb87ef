/** Everything about dates; `date` is the same as one object, which feature modules receive. */
import * as clock from './dates/clock'
import * as formats from './dates/formats'
import { isValidDate, pad } from './dates/instant'
import * as read from './dates/read'
import * as relative from './dates/relative'

export * from './dates/clock'
export * from './dates/formats'
export { type DateValue, isValidDate, type Layout, type Pattern, pad } from './dates/instant'
export * from './dates/read'
export * from './dates/relative'

export const date = { ...clock, ...formats, ...read, ...relative, isValidDate, pad }
