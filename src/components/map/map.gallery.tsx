import { useEffect, useRef, useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { VudiverButton } from '@/components/buttons/VudiverButton'
import type { GalleryExample } from '@/components/gallery/types'
import { Chip } from '@/components/marks/Chip'
import { KImage } from '@/components/media/KImage'
import { MyText } from '@/components/text/MyText'
import { permission } from '@/device/permission'
import { API_CONST } from '@/foundation/constants/api'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { ground, ink } from '@/foundation/theme/roles'
import { HIT_AREA, pressedOpacity, radius, SCREEN_MARGIN, shadow } from '@/foundation/theme/shape'
import { queries } from '@/network/graphql'
import { graphqlBase } from '@/network/graphqlBase'
import type { MapCamera, Place, ShapeLayer } from '@/platform/map/types'
import { position } from '@/platform/position'
import { type MapPort, WithMap } from './WithMap'

type Store = {
  id: string
  searchName: string
  searchAddress: string
  distance: number
  imageBrand: string
  location: { lat: number; lon: number }
}
type Route = {
  geometry: { coordinates: [number, number][] }
  properties: { segments: { distance: number; duration: number }[] }
}

/** 128 Nguyễn Trãi, where the demo customer lives. */
const HOME: Place = [106.68896, 10.76848]

const profiles = { 'driving-motorcycle': 'Xe máy', 'driving-car': 'Ô tô', 'foot-walking': 'Đi bộ' } as const
type Profile = keyof typeof profiles

const ROUND = { 'line-cap': 'round', 'line-join': 'round' } as const

const layersOf = (dashes?: number[]): ShapeLayer[] => [
  { type: 'line', layout: ROUND, paint: { 'line-color': Colors.WHITE, 'line-width': 9 } },
  {
    type: 'line',
    layout: ROUND,
    paint: { 'line-color': Colors.BLUE_400, 'line-width': 5, ...(dashes && { 'line-dasharray': dashes }) },
  },
  {
    type: 'symbol',
    layout: {
      'symbol-placement': 'line-center',
      'text-field': ['get', 'length'],
      'text-font': ['Inter SemiBold'],
      'text-size': 13,
      'text-offset': [0, -1.1],
      'text-rotation-alignment': 'viewport',
      'text-max-angle': 360,
      'text-allow-overlap': true,
    },
    paint: { 'text-color': Colors.BLUE_100, 'text-halo-color': Colors.WHITE, 'text-halo-width': 2 },
  },
]
const solid = layersOf()
const dotted = layersOf([0, 2])

const placeOf = ({ location }: Store): Place => [location.lon, location.lat]

async function findStores(location: Place): Promise<Store[]> {
  const { getStoreDistanceRadiusGisWebMap: answer } = await graphqlBase<{
    getStoreDistanceRadiusGisWebMap: { listDistanceStoreRes: Store[] }
  }>('query', queries.getStoreDistanceRadiusGisWebMap, {
    inputRequest: { brand: '', location, max: 30, units: 'km', radius: 5 },
  })
  return answer.listDistanceStoreRes
}

async function findAddress([lon, lat]: Place): Promise<string | undefined> {
  const { getNearestAddressGisWeb: answer } = await graphqlBase<{
    getNearestAddressGisWeb: { nearestAddressRes?: { searchAddress: string } }
  }>('query', queries.getNearestAddressGisWeb, { inputRequest: { lat, lon } })
  return answer.nearestAddressRes?.searchAddress
}

async function findWay(from: Place, to: Place, profile: Profile) {
  const { routingDirections } = await graphqlBase<{ routingDirections: { features: Route[] } }>(
    'query',
    queries.getLineString,
    { inputRequest: { coordinates: [from, to] }, inputRoutingProfileRequest: profile },
  )
  const [{ geometry, properties }] = routingDirections.features
  const [{ distance, duration }] = properties.segments
  const length = `${Math.ceil(duration / 60)} phút`
  return {
    text: `${length} · ${(distance / 1000).toFixed(1).replace('.', ',')} km`,
    shape: {
      type: 'Feature',
      properties: { length },
      geometry: { type: 'LineString', coordinates: geometry.coordinates },
    } as const,
  }
}

type StoreMarkerProps = {
  Marker: MapPort['MapMarker']
  store: Store
  isChosen: boolean
  onPress: () => void
}

function StoreMarker({ Marker, store, isChosen, onPress }: StoreMarkerProps) {
  const [hasLogo, setHasLogo] = useState(false)
  return (
    <Marker
      place={placeOf(store)}
      label={store.searchName}
      onPress={onPress}
      version={`${hasLogo} ${isChosen}`}
    >
      <View style={styles.marker}>
        <View style={[styles.store, isChosen && styles.chosen]}>
          <KImage
            source={{ uri: store.imageBrand }}
            style={styles.logo}
            getSizeImage={() => setHasLogo(true)}
          />
        </View>
      </View>
    </Marker>
  )
}

function StoreMap() {
  const camera = useRef<MapCamera>(null)
  const [center, setCenter] = useState(HOME)
  const [stores, setStores] = useState<Store[]>([])
  const [chosen, setChosen] = useState<Store>()
  const [pin, setPin] = useState<{ place: Place; address?: string }>()
  const [profile, setProfile] = useState<Profile>('driving-motorcycle')
  const [way, setWay] = useState<Awaited<ReturnType<typeof findWay>>>()
  /** What was asked for last. A late answer to anything before says nothing any more. */
  const asked = useRef(0)
  const [isFollowed, setIsFollowed] = useState(false)
  const [news, setNews] = useState('Chạm vào cửa hàng để xem đường đi, hoặc vào bản đồ để thả ghim.')

  useEffect(() => {
    findStores(center).then(setStores, ({ errorReason }) => setNews(errorReason))
  }, [center])

  async function show(store: Store, by: Profile) {
    const from = pin?.place ?? center
    const own = ++asked.current
    setChosen(store)
    setProfile(by)
    setWay(undefined)
    const found = await findWay(from, placeOf(store), by).catch(() => undefined)
    if (own !== asked.current) return
    setWay(found)
    camera.current?.fit([from, placeOf(store)], { vertical: 230, horizontal: 60 }, 800)
  }

  async function drop(place: Place) {
    const own = ++asked.current
    setChosen(undefined)
    setWay(undefined)
    setPin({ place })
    const address = await findAddress(place).catch(() => undefined)
    if (own === asked.current) setPin({ place, address })
  }

  async function locate() {
    if ((await permission.LocationStatus()) !== 'granted')
      return setNews('Zelvano chưa được phép xem vị trí của thiết bị.')
    setIsFollowed(true)
    const here = await position.read()
    if (!here) return setNews('Chưa tìm được vị trí của thiết bị.')
    setPin(undefined)
    setChosen(undefined)
    setWay(undefined)
    setCenter(here)
  }

  return (
    <View style={styles.frame}>
      <WithMap>
        {({ MapView, MapMarker, MapShape, DevicePosition }, fail) => (
          <MapView
            ref={camera}
            look={API_CONST.URL_STYLE_JSON}
            center={center}
            zoom={15}
            minZoom={5}
            onPress={drop}
            onFail={fail}
          >
            {way ? (
              <MapShape id="way" data={way.shape} layers={profile === 'foot-walking' ? dotted : solid} />
            ) : null}
            {stores.map((store) => (
              <StoreMarker
                key={store.id}
                Marker={MapMarker}
                store={store}
                isChosen={store === chosen}
                onPress={() => show(store, profile)}
              />
            ))}
            {pin ? (
              <MapMarker place={pin.place} anchor="bottom" label="Ghim">
                <Picture name="pin" size={44} />
              </MapMarker>
            ) : null}
            {isFollowed ? <DevicePosition /> : null}
          </MapView>
        )}
      </WithMap>
      <Pressable
        role="button"
        aria-label="Vị trí của tôi"
        onPress={locate}
        style={({ pressed }) => [styles.round, pressed && { opacity: pressedOpacity.filled }]}
      >
        <Picture name="ic_my_location" size={24} color={ink.plain} />
      </Pressable>
      <View style={styles.panel}>
        {chosen ? (
          <>
            <MyText text={chosen.searchName} category="h6" style={styles.strong} />
            <MyText text={chosen.searchAddress} category="body.2" style={styles.quiet} />
            <View style={styles.row}>
              {Object.entries(profiles).map(([name, text]) => (
                <Chip
                  key={name}
                  text={text}
                  isChosen={name === profile}
                  onPress={() => show(chosen, name as Profile)}
                />
              ))}
            </View>
            <MyText text={way?.text ?? 'Đang tìm đường...'} category="subtitle.1" style={styles.length} />
          </>
        ) : pin ? (
          <>
            <MyText
              text={pin.address ? `Tìm kiếm gần ${pin.address}` : 'Tìm kiếm theo vị trí đã chọn?'}
              category="subtitle.1"
              style={styles.strong}
            />
            <View style={styles.row}>
              <VudiverButton
                text="Huỷ"
                type="gray"
                onPress={() => {
                  asked.current += 1
                  setPin(undefined)
                }}
                containerStyle={styles.half}
              />
              <VudiverButton
                text="Tiếp tục"
                onPress={() => setCenter(pin.place)}
                containerStyle={styles.half}
              />
            </View>
          </>
        ) : (
          <MyText text={news} category="body.2" style={styles.quiet} />
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  frame: { flex: 1, overflow: 'hidden' },
  /** Room for the shadow: what goes beyond a marker's own size is cut off on Android. */
  marker: { width: 56, height: 56, alignItems: 'center', justifyContent: 'center' },
  store: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    borderWidth: 2,
    borderColor: Colors.WHITE,
    backgroundColor: Colors.WHITE,
    ...shadow.card,
  },
  chosen: { width: 50, height: 50, borderWidth: 4, borderColor: Colors.PRIMARY },
  logo: { width: 30, height: 30, borderRadius: radius.round },
  round: {
    position: 'absolute',
    top: 100,
    right: 18,
    width: 50,
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: ground.card,
    ...shadow.floating,
  },
  panel: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    gap: 8,
    minHeight: 2 * HIT_AREA,
    padding: SCREEN_MARGIN,
    paddingBottom: 24,
    borderTopLeftRadius: radius.large,
    borderTopRightRadius: radius.large,
    backgroundColor: ground.card,
    ...shadow.floating,
  },
  row: { flexDirection: 'row', gap: 8, marginTop: 4 },
  half: { flex: 1 },
  strong: { color: ink.strong },
  quiet: { color: ink.quiet },
  length: { color: ink.action },
})

export default [
  {
    name: 'Stores, the way to one, a pin (sign in first)',
    Example: () => (
      <View style={{ height: 720 }}>
        <StoreMap />
      </View>
    ),
    isWide: true,
  },
] satisfies GalleryExample[]
