import { useState } from 'react'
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
/** Below this height of the window the list needs the room. */
const LOW = 560

/** The stores around the customer, above their list. Without a map the list does. */
export function StoresOnMap({ Mapbox, components, center, stores, chosen, choose }: Props) {
  const [hasFailed, setHasFailed] = useState(false)
  const { height } = useWindowDimensions()
  const { MapView, MapMarker, look } = Mapbox
  const { MyText } = components
  if (hasFailed || height < LOW) return null
  return (
    <View style={styles.frame}>
      <MapView
        look={look}
        center={chosen?.coordinates ?? center}
        zoom={chosen ? 15 : 13}
        onFail={() => setHasFailed(true)}
        style={styles.map}
      >
        {stores.map((store) => {
          const isChosen = store.storeID === chosen?.storeID
          return (
            <MapMarker
              key={store.storeID}
              place={store.coordinates}
              label={store.storeName}
              version={isChosen}
              onPress={() => choose(store)}
            >
              {isChosen ? (
                <View style={styles.name}>
                  <MyText text={store.storeName} category="caption" style={styles.nameText} />
                </View>
              ) : (
                <View style={styles.touch}>
                  <View style={styles.dot} />
                </View>
              )}
            </MapMarker>
          )
        })}
      </MapView>
    </View>
  )
}

const styles = StyleSheet.create({
  frame: {
    height: HEIGHT,
    marginHorizontal: SCREEN_MARGIN,
    marginTop: 8,
    borderRadius: radius.medium,
    overflow: 'hidden',
    backgroundColor: ground.sunken,
  },
  map: { flex: 1 },
  touch: { width: 32, height: 32, alignItems: 'center', justifyContent: 'center' },
  dot: {
    width: 18,
    height: 18,
    borderWidth: 3,
    borderColor: Colors.WHITE,
    borderRadius: radius.round,
    backgroundColor: Colors.BLUE_400,
  },
  nameText: { color: ink.onBrand },
  name: {
    ...shadow.card,
    paddingHorizontal: 10,
    paddingVertical: 6,
    borderRadius: radius.medium,
    backgroundColor: Colors.PRIMARY,
  },
})
