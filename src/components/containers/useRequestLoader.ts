import { useEffect, useRef } from 'react'
import { service } from '@/foundation/services'
import { useDidUpdateEffect } from '@/foundation/utils/useDidUpdateEffect'

/** How older slices keep the state of a request. */
export type RequestState = { isFetching?: boolean; isSuccess?: boolean; isError?: boolean }

const phaseOf = (state?: RequestState | null) => {
  if (state?.isFetching) return 'running'
  return state?.isSuccess || state?.isError ? 'ended' : 'none'
}

/**
 * Shows the loader that blocks the app for as long as the request runs. It only follows changes: a screen that
 * lies below with an old success must not end the loader of the screen above.
 */
export function useRequestLoader(state?: RequestState | null): void {
  const phase = phaseOf(state)
  // A request that began before its screen is followed from the first update on.
  const followed = useRef(phase === 'running' ? 'none' : phase)
  const isShown = useRef(false)

  useDidUpdateEffect(() => {
    if (phase === followed.current) return
    followed.current = phase
    if (phase === 'running') service('showLoader')('Hệ thống đang lấy thông tin dữ liệu...')
    if (phase === 'ended') service('hideLoader')()
    if (phase !== 'none') isShown.current = phase === 'running'
  })

  // A screen that goes while its request runs would leave the loader behind.
  useEffect(
    () => () => {
      if (isShown.current) service('hideLoader')()
      isShown.current = false
    },
    [],
  )
}
