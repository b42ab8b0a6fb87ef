import { type FunctionComponent, useEffect, useState } from 'react'
import { sleep } from '@/foundation/utils/timers'

/** In ms. The first requests of the home tab go before. */
const LOADS_AFTER = 3000

async function load(): Promise<FunctionComponent> {
  await sleep(LOADS_AFTER)
  return (await import('@/features/general/parts/ErrorButton')).ErrorButton
}

/** The way to the report page. Without a connection it is missing until the navigators start anew. */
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
