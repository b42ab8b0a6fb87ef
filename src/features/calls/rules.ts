import type { IncomingCall } from './state/audioCallReducer'

/** The view of the feature module that holds a call which the customer has answered. */
export const callModule = { namePlugin: 'CallCenter', container: './OutboundCall' }

export const FAILED = 'Đã có lỗi xảy ra, vui lòng thử lại sau.'

/** When the call centre sent the message, in ms; `NaN` when the message doesn't say. */
export function timeSent({ custom_notification = '' }: IncomingCall): number {
  try {
    return Number(JSON.parse(custom_notification).timeSend)
  } catch {
    return Number.NaN
  }
}

/** How much longer a call rings, in ms; undefined when its time is over, or when the message doesn't say. */
export function ringingTime(call: IncomingCall, now: number): number | undefined {
  const left = Number(call.ttl_popup) * 1000 - (now - timeSent(call))
  return left >= 0 ? left : undefined
}
