import { useEffect, useState } from 'react'

/** Code that comes when it is first needed. `load` must be the same function at each draw. */
export function useLoaded<Value extends object>(
  load: () => Promise<Value>,
): { value?: Value; hasFailed: boolean } {
  const [value, setValue] = useState<Value>()
  const [hasFailed, setFailed] = useState(false)
  useEffect(() => {
    let isMounted = true
    load().then(
      (loaded) => isMounted && setValue(loaded),
      () => isMounted && setFailed(true),
    )
    return () => {
      isMounted = false
    }
  }, [load])
  return { value, hasFailed }
}
