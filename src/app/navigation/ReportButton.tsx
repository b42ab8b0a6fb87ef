import { type FunctionComponent, useEffect, useState } from 'react'
import { sleep } from '@/foundation/utils/timers'

/** In ms. By then the home tab has sent its first requests. */
const LOADS_AFTER = 3000

async function load(): Promise<FunctionComponent> {
  await sleep(LOADS_AFTER)
  return (await import('@/features/general/parts/ErrorButton')).ErrorButton
}

/**
 * Opens the page on which customers report a fault. If its code can't be loaded, the button is missing until the next
 * start or sign-in.
 */
export function ReportButton() {
  const [Button, setButton] = useState<FunctionComponent>()
  useEffect(() => {
    let isMounted = true
    load().then(
      (loaded) => {
        if (isMounted) setButton(() => loaded)
      },
      () => {},
    )
    return () => {
      isMounted = false
    }
  }, [])
  return Button ? <Button /> : null
}
