import { change } from '@/features/request/events'

/** What the older slices keep of a call. */
export type RequestPhase = { isFetching: boolean; isSuccess: boolean; isError: boolean; msgError: string }

export const AT_REST: RequestPhase = { isFetching: false, isSuccess: false, isError: false, msgError: '' }

/** How a call ended, as the event of its end tells it. */
export const ending = (isSuccess = true, msgError = '') => ({ isSuccess, msgError })

export const begin = (phase: RequestPhase) => change(phase, { ...AT_REST, isFetching: true })
/** Feature modules may leave out both fields after a success. */
export const end = (phase: RequestPhase, { isSuccess = true, msgError = '' }: ReturnType<typeof ending>) =>
  change(phase, { isFetching: false, isSuccess, isError: !isSuccess, msgError })
