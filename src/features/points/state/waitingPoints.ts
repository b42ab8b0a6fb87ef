/** The purchases whose points wait for the customer. The home slice keeps them. */
import { carrying, change, event, type On } from '@/features/request/events'
import { type RequestSlot, requestSlot } from '@/features/request/requestSlot'

export type PendingPoints = {
  fetching: false
  isSuccess: boolean
  isError: boolean
  data?: unknown
  length?: number
}

export const earnPoints = {
  start: event('START_GET_LIST_EARN_POINT'),
  stop: event('STOP_GET_LIST_EARN_POINT', carrying<PendingPoints>),
}

export const listEarnPoint = {
  fetching: false,
  isSuccess: false,
  isError: false,
  data: {} as unknown,
  length: 0 as number | undefined,
}

export const slotOfEarnPoints = (slot: typeof listEarnPoint): RequestSlot<unknown> => ({
  ...requestSlot(slot.data),
  fetching: slot.fetching,
  success: slot.isSuccess,
  error: slot.isError,
})

export function followEarnPoints<State extends { listEarnPoint: typeof listEarnPoint }>(on: On<State>): void {
  on(earnPoints.start, ({ listEarnPoint: it }) =>
    change(it, { fetching: true, isSuccess: false, isError: false, data: [] }),
  )
  on(earnPoints.stop, ({ listEarnPoint: it }, { data: { isSuccess, isError, data, length } }) =>
    change(it, { fetching: false, isSuccess, isError, data, length }),
  )
}
