import { type ComponentType, type ReactNode, useEffect, useState } from 'react'

type Props = {
  load: () => Promise<ComponentType<object>>
  renderLoading: () => ReactNode
  /** What the view itself is given. */
  viewProps: object
  onDrawn: () => void
}

type Loaded = { View?: ComponentType<object>; failure?: { error: unknown } }

/**
 * A view whose code comes when it is first drawn. A failure is thrown, for the boundary around it. Unlike React's own
 * `lazy` it shows what has come at once, not up to 300 ms later.
 */
export function LazyView({ load, renderLoading, viewProps, onDrawn }: Props) {
  const [{ View, failure }, setLoaded] = useState<Loaded>({})
  useEffect(() => {
    load().then(
      (view) => setLoaded({ View: view }),
      (error) => setLoaded({ failure: { error } }),
    )
  }, [load])
  useEffect(() => {
    if (View) onDrawn()
  }, [View, onDrawn])

  if (failure) throw failure.error
  return View ? <View {...viewProps} /> : renderLoading()
}
