import { type DependencyList, type EffectCallback, useEffect, useRef } from 'react'

/** Like `useEffect`, but not for the first render. */
export function useDidUpdateEffect(effect: EffectCallback, dependencies?: DependencyList): void {
  const isMounted = useRef(false)

  // React may unmount a screen and mount it again. What follows counts as a first render too.
  useEffect(
    () => () => {
      isMounted.current = false
    },
    [],
  )

  useEffect(() => {
    if (isMounted.current) return effect()
    isMounted.current = true
    // biome-ignore lint/correctness/useExhaustiveDependencies: the caller names them
  }, dependencies)
}
