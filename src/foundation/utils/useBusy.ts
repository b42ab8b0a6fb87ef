import { useCallback, useRef, useState } from 'react'

/**
 * Runs one action at a time: presses that come while it runs do nothing, also those before the screen is drawn anew.
 *
 *   const { isBusy, run } = useBusy()
 *   <VudiverButton isLoading={isBusy} onPress={() => run(save)} />
 */
export function useBusy() {
  const isRunning = useRef(false)
  const [isBusy, setBusy] = useState(false)

  const run = useCallback((action: () => Promise<unknown>): void => {
    if (isRunning.current) return
    isRunning.current = true
    setBusy(true)
    void action().finally(() => {
      isRunning.current = false
      setBusy(false)
    })
  }, [])

  return { isBusy, run }
}
