import type { IncomingCall } from './state/audioCallReducer'

/** The view of the feature module that holds a call which the customer has answered. */
export const callModule = { namePlugin: 'CallCenter', container: './OutboundCall' }

export const FAILED = 'Đã có lỗi xảy ra, vui lòng thử lại sau.'

/** How much longer a call rings, in ms; nothing when it is over, or doesn't tell. */
export function ringingTime({ ttl_popup, custom_notification }: IncomingCall, now: number) {
  try {
    const { timeSend } = JSON.parse(custom_notification ?? '')
    const left = Number(ttl_popup) * 1000 - (now - Number(timeSend))
    return left >= 0 ? left : undefined
  } catch {
    return undefined
  }
}
