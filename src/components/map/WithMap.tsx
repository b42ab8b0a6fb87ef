import { type ReactNode, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { ElementResult } from '@/components/states/ElementResult'
import { loadFailure } from '@/components/states/loadFailure'
import { ground } from '@/foundation/theme/roles'

export type MapPort = typeof import('@/platform/map')

type WithMapProps = {
  /** Draws the map with the views of the port, and gives `fail` to it as `onFail`. */
  children: (port: MapPort, fail: () => void) => ReactNode
}

/** Loads the map's views, which are large, when a map is first drawn. Fills its parent. */
export function WithMap({ children }: WithMapProps) {
  const [port, setPort] = useState<MapPort>()
  const [hasFailed, setHasFailed] = useState(false)

  const fail = () => setHasFailed(true)
  function load() {
    setHasFailed(false)
    // In a browser this is a download, which can fail like any other.
    import('@/platform/map').then(setPort, fail)
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: once
  useEffect(load, [])

  return (
    <View style={styles.place}>
      {hasFailed ? (
        <ElementResult props={{ ...loadFailure(false), actionButton: load, containerStyle: styles.result }} />
      ) : port ? (
        children(port, fail)
      ) : null}
    </View>
  )
}

const styles = StyleSheet.create({
  place: { ...StyleSheet.absoluteFill, backgroundColor: ground.sunken },
  result: { marginTop: 96 },
})
