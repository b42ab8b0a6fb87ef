import { memo, useCallback, useDeferredValue, useEffect, useMemo, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { type MapPort, WithMap } from '@/components/map/WithMap'
import { KImage } from '@/components/media/KImage'
import { API_CONST } from '@/foundation/constants/api'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { IMAGES } from '@/foundation/theme/images'
import { radius } from '@/foundation/theme/shape'
import type { ShapeLayer } from '@/platform/map/types'
import type { Coordinates } from '../state/mapReducer'
import type { CampaignStore } from '../state/records'
import { isSameStore, isWay, placeOf, RoutingProfile } from '../storeMap'
import type { StoreMapProps } from './useStoreMap'

const FURTHEST = 5

const way = (dashes?: number[]): ShapeLayer[] => [
  // A white edge, so that the way stands out from the white streets.
  { type: 'line', layout: { 'line-join': 'round' }, paint: { 'line-color': Colors.WHITE, 'line-width': 9 } },
  {
    type: 'line',
    layout: { 'line-join': 'round' },
    paint: { 'line-color': Colors.BLUE_400, 'line-width': 5, ...(dashes && { 'line-dasharray': dashes }) },
  },
]
const SOLID = way()
const DASHED = way([0, 1, 2])

type MarkerProps = {
  Marker: MapPort['MapMarker']
  store: CampaignStore
  isOpen: boolean
  onPress: (store: CampaignStore) => void
}

const StoreMarker = memo(function StoreMarker({ Marker, store, isOpen, onPress }: MarkerProps) {
  const [hasLogo, setHasLogo] = useState(false)
  return (
    <Marker
      place={placeOf(store)}
      label={store.searchName}
      onPress={() => onPress(store)}
      version={`${hasLogo} ${isOpen}`}
    >
      <View style={styles.marker}>
        <View style={[styles.frame, isOpen && styles.open]}>
          <KImage
            source={store.imageBrand ? { uri: store.imageBrand } : IMAGES.krvMarker}
            resizeMode="contain"
            containerStyle={styles.logo}
            getSizeImage={() => setHasLogo(true)}
          />
        </View>
      </View>
    </Marker>
  )
})

/** How many stores are drawn at first: as many as fill the screen. */
const FIRST = 10

type MarkersProps = Pick<StoreMapProps, 'stores' | 'openStore'> & {
  Marker: MapPort['MapMarker']
  opened: CampaignStore | undefined
}

/** A large city has hundreds of stores. The nearest come first, the others while the map can already be used. */
function StoreMarkers({ Marker, stores, opened, openStore }: MarkersProps) {
  const shown = useDeferredValue(stores, stores.slice(0, FIRST))
  // The markers' handler stays the same, so that only those markers are drawn again that have changed.
  const latest = useRef(openStore)
  useEffect(() => {
    latest.current = openStore
  })
  const open = useCallback((store: CampaignStore) => latest.current(store), [])
  return shown.map((store, place) => (
    <StoreMarker
      // biome-ignore lint/suspicious/noArrayIndexKey: each search brings a list of its own
      key={place}
      Marker={Marker}
      store={store}
      isOpen={isSameStore(store, opened)}
      onPress={open}
    />
  ))
}

type WayProps = { Shape: MapPort['MapShape']; line: Coordinates[]; isWalk: boolean }

function Way({ Shape, line, isWalk }: WayProps) {
  const data = useMemo(
    () => ({ type: 'Feature', properties: {}, geometry: { type: 'LineString', coordinates: line } }) as const,
    [line],
  )
  return <Shape id="lineStringId" data={data} layers={isWalk ? DASHED : SOLID} />
}

/** The stores, the way to one of them, a pin, and the phone. */
export function StoreMap({ map, camera, stores, line, isAllowed, openStore, pressMap }: StoreMapProps) {
  return (
    <WithMap>
      {({ MapView, MapMarker, MapShape, DevicePosition }, fail) => (
        <MapView
          ref={camera}
          look={API_CONST.URL_STYLE_JSON}
          center={map.center}
          zoom={map.zoom}
          minZoom={FURTHEST}
          onPress={pressMap}
          onFail={fail}
        >
          <StoreMarkers Marker={MapMarker} stores={stores} opened={map.store} openStore={openStore} />
          {isWay(line) ? (
            <Way Shape={MapShape} line={line} isWalk={map.profile === RoutingProfile.walk} />
          ) : null}
          {map.pin ? (
            <MapMarker place={map.pin} anchor="bottom" label="Ghim">
              <Picture source={IMAGES.pin} size={44} />
            </MapMarker>
          ) : null}
          {map.usesPosition && isAllowed ? <DevicePosition /> : null}
        </MapView>
      )}
    </WithMap>
  )
}

const styles = StyleSheet.create({
  // Always as large as an open marker: Android never changes the size, and cuts off what lies outside.
  marker: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  frame: {
    width: 34,
    height: 34,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: Colors.WHITE,
    boxShadow: '0 1px 4px rgba(34, 34, 34, 0.35)',
  },
  open: { width: 44, height: 44, borderWidth: 4, borderColor: Colors.PRIMARY },
  logo: { width: 30, height: 30, borderRadius: radius.round },
})
