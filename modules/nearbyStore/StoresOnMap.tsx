import { memo, useState } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import type { ModuleProps } from '@/features/modules/moduleProps'
import { Colors } from '@/foundation/theme/colors'
import { ground, ink } from '@/foundation/theme/roles'
import { radius, SCREEN_MARGIN, shadow } from '@/foundation/theme/shape'
import type { Place, Store } from './stores'

type Props = ModuleProps<'MapScreen'> & {
  center: Place
  stores: readonly Store[]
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
  const { Mapbox, components, center, stores, chosen, choose } = props
  const [hasFailed, setHasFailed] = useState(false)
  const { height } = useWindowDimensions()
  const { MapView, MapMarker, look } = Mapbox
  const { MyText } = components
  if (hasFailed || height < LOW) return null
  return (
    <View style={styles.card}>
      <MapView
        look={look}
        center={chosen?.coordinates ?? center}
        zoom={chosen ? 15 : 13}
        onFail={() => setHasFailed(true)}
        style={styles.map}
      >
        {stores.map((store) =>
          store.storeID === chosen?.storeID ? (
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
