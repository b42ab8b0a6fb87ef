import type { UnknownAction } from '@reduxjs/toolkit'

/** What the older slices keep of a call. */
export type RequestPhase = { isFetching: boolean; isSuccess: boolean; isError: boolean; msgError: string }

export const AT_REST: RequestPhase = { isFetching: false, isSuccess: false, isError: false, msgError: '' }

/** The reducer of such a record, between an action that starts the call and one that tells how it ended. */
export const requestPhase =
  (start: string, stop: string) =>
  (phase: RequestPhase = AT_REST, action: UnknownAction): RequestPhase => {
    if (action.type === start) return { ...AT_REST, isFetching: true }
    if (action.type !== stop) return phase
    const { isSuccess = true, msgError = '' } = action as { isSuccess?: boolean; msgError?: string }
    return { isFetching: false, isSuccess, isError: !isSuccess, msgError }
  }
