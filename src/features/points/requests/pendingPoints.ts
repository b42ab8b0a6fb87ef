/** Points that wait for the customer: lists them, and accepts or rejects them. */
import { call, settle } from '@/features/request/call'
import type { AppThunk } from '@/features/slices'
import { setCustomError } from '@/network/errors'
import { mutations, queries } from '@/network/graphql'
import { decision } from '../state/pendingPointReducer'
import { earnPoints, type PendingPoints } from '../state/waitingPoints'

/** One purchase whose points wait, as the back-end lists it. */
export type PendingPointEntry = {
  hashID: string
  customerID: string | number
  activityTypeID: string | number
  partnerID: string | number
  point?: number | null
  inputTime?: string | null
  thumnailBranch?: string | null
}

/** The key by which the back-end knows the entry. */
export const entryKeyOf = ({ customerID, hashID, activityTypeID, partnerID }: PendingPointEntry): string =>
  [customerID, hashID, activityTypeID, partnerID].join('_')

type PendingAnswer = { isError?: boolean; erpGetPendingPointsByCustomer?: unknown[] | null }
const INTERRUPTED = 'Có chút gián đoạn trong quá trình xử lý. Vui lòng thử lại sau. '
const refused = { fetching: false, isSuccess: false, isError: true } as const

export const startGetEarnPoint = () =>
  call({
    document: queries.getPendingPointsByCustomer,
    read: (found?: PendingAnswer | null): PendingPoints => {
      const data = found?.erpGetPendingPointsByCustomer
      if (!data) throw setCustomError(undefined, '', INTERRUPTED)
      if (found?.isError) return refused
      return { fetching: false, isSuccess: true, isError: false, data, length: data.length }
    },
    events: {
      start: earnPoints.start,
      succeed: earnPoints.stop,
      fail: (data) => earnPoints.stop({ ...refused, data }),
    },
  })

/** `note` is the reason of a rejection, and the entry's own key without one. */
export type Decision = { entryKey: string; note: string }

const APPLIED = 'KRV001'

/** Whether a decision whose answer got lost has counted: then none of its purchases waits at the server any more. */
export const areDecided =
  (entryKeys: string[]): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const waiting = await settle(dispatch(startGetEarnPoint()))
    if (!waiting?.isSuccess) throw setCustomError()
    return !(waiting.data as PendingPointEntry[]).some((entry) => entryKeys.includes(entryKeyOf(entry)))
  }

type Answer = { isError?: boolean | null; applyPointReponse?: { status?: string | null } | null }

/** The back-end applies all decisions or none. Gives the last action that the store was told. */
export const acptRejectPendingPoint =
  (isAccep: boolean, pendingPoints: Decision[]): AppThunk<Promise<ReturnType<typeof decision.stop>>> =>
  async (dispatch) => {
    let last = decision.stop({ fetching: false, success: false, error: true })
    const tell = (data: Parameters<typeof decision.stop>[0]) => {
      last = decision.stop(data)
      return last
    }
    const keys = pendingPoints.map(({ entryKey }) => entryKey)
    await dispatch(
      call({
        document: mutations.accepPointPending,
        variables: { inputRequest: { isAccep, pendingPoints } },
        key: `${isAccep} ${keys}`,
        landed: async (dispatch) => ((await dispatch(areDecided(keys))) ? {} : undefined),
        read: (answer?: Answer | null) => {
          if (answer?.isError || answer?.applyPointReponse?.status !== APPLIED) throw setCustomError()
          return answer
        },
        events: {
          start: decision.start,
          succeed: (data) => tell({ fetching: false, success: true, data }),
          fail: (data) => tell({ fetching: false, success: false, error: true, data }),
        },
      }),
    )
    return last
  }

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

export { actionPendingPoint } from '../state/pendingPointReducer'
