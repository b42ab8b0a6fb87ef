import { memo, useEffect, useEffectEvent, useRef, useState } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import type { ModuleProps } from '@/features/modules/moduleProps'
import { Colors } from '@/foundation/theme/colors'
import { ground, ink } from '@/foundation/theme/roles'
import { radius, SCREEN_MARGIN, shadow } from '@/foundation/theme/shape'
import type { MapCamera } from '@/platform/map/types'
import type { Place, Store } from './stores'

type Props = ModuleProps<'MapScreen'> & {
  center: Place
  /** The nearest first. */
  stores: readonly Store[]
  isSearching: boolean
  chosen: Store | undefined
  choose: (store: Store) => void
}

const HEIGHT = 240
/** On windows lower than this there is no map: the list needs the room. */
const LOW = 560

type MarkProps = Pick<Props, 'Mapbox' | 'components' | 'choose'> & { store: Store }

/** A store by the sign of its chain. */
const Mark = memo(function Mark({ Mapbox, components, store, choose }: MarkProps) {
  const { MapMarker } = Mapbox
  const { KImage } = components
  // Android draws a marker only once, so it has to be told when the sign has loaded.
  const [hasSign, setHasSign] = useState(false)
  return (
    <MapMarker
      place={store.coordinates}
      label={store.storeName}
      version={hasSign}
      onPress={() => choose(store)}
    >
      <View style={styles.touch}>
        <View style={styles.frame}>
          <KImage
            source={{ uri: store.thumnailBranch }}
            resizeMode="contain"
            containerStyle={styles.sign}
            getSizeImage={() => setHasSign(true)}
          />
        </View>
      </View>
    </MapMarker>
  )
})

/** The stores around the customer, above their list. When there can be no map, the list is enough. */
export function StoresOnMap(props: Props) {
  const { Mapbox, components, center, stores, isSearching, chosen, choose } = props
  const [hasFailed, setHasFailed] = useState(false)
  const { height } = useWindowDimensions()
  const { MapView, MapMarker, look } = Mapbox
  const { MyText } = components

  // Stores that a search leaves out have no mark, and those that it finds may all lie elsewhere.
  const open = stores.find((store) => store === chosen)
  const place = (open ?? stores[0])?.coordinates ?? center
  const camera = useRef<MapCamera>(null)
  const showFound = useEffectEvent(() => {
    if (isSearching) camera.current?.move({ center: place })
  })
  // For customers who have moved the map: `place` doesn't change when the same store is found again.
  // biome-ignore lint/correctness/useExhaustiveDependencies: each search brings a new list
  useEffect(() => showFound(), [stores])

  if (hasFailed || height < LOW) return null
  return (
    <View style={styles.card}>
      <MapView
        ref={camera}
        look={look}
        center={place}
        zoom={open ? 15 : 13}
        onFail={() => setHasFailed(true)}
        style={styles.map}
      >
        {stores.map((store) =>
          store === open ? (
            // Another marker for each store: Android draws a marker only once, and would go on showing the first name.
            <MapMarker key={store.storeID} place={store.coordinates} label={store.storeName}>
              <View style={styles.name}>
                <MyText text={store.storeName} category="caption" style={styles.nameText} />
              </View>
            </MapMarker>
          ) : (
            <Mark key={store.storeID} Mapbox={Mapbox} components={components} store={store} choose={choose} />
          ),
        )}
      </MapView>
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    height: HEIGHT,
    marginHorizontal: SCREEN_MARGIN,
    marginTop: 8,
    borderRadius: radius.medium,
    overflow: 'hidden',
    backgroundColor: ground.sunken,
  },
  map: { flex: 1 },
  touch: { width: 36, height: 36, alignItems: 'center', justifyContent: 'center' },
  // Small: several chains have stores in one street.
  frame: {
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: Colors.WHITE,
    boxShadow: '0 1px 3px rgba(34, 34, 34, 0.35)',
  },
  sign: { width: 24, height: 24, borderRadius: radius.round },
  nameText: { color: ink.onBrand },
  name: {
    ...shadow.card,
    paddingHorizontal: 10,
    paddingVertical: 6,
    borderRadius: radius.medium,
    backgroundColor: Colors.PRIMARY,
  },
})
