import { Map as BrowserMap, type GeoJSONSource, Marker, setWorkerUrl } from 'maplibre-gl'
import {
  createContext,
  useContext,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
} from 'react'
import { createPortal } from 'react-dom'
import { Pressable, StyleSheet, View } from 'react-native'
import { paddingFor } from './margins'
import type {
  DevicePosition as DevicePositionContract,
  MapMarker as MapMarkerContract,
  MapShape as MapShapeContract,
  MapView as MapViewContract,
  Place,
} from './types'

// The map's worker is a file of the app, not of another host.
setWorkerUrl('/map.worker.js')

/** What the map needs of its library's style sheet, which is large and would load before the first screen. */
const RULES = `
.maplibregl-canvas { position: absolute; inset: 0; outline: none }
.maplibregl-canvas-container { touch-action: none; -webkit-user-select: none; user-select: none; -webkit-tap-highlight-color: transparent }
.maplibregl-marker { position: absolute; top: 0; left: 0; will-change: transform }
.maplibregl-canary { background-color: salmon }`

function addRules(): void {
  if (document.getElementById('map-rules')) return
  const sheet = document.createElement('style')
  sheet.id = 'map-rules'
  sheet.textContent = RULES
  document.head.append(sheet)
}

const MapContext = createContext<BrowserMap | undefined>(undefined)

function useMap(): BrowserMap {
  const map = useContext(MapContext)
  if (!map) throw new Error('This belongs into a MapView.')
  return map
}

/** The most pixels for each point. More would slow the map down, and nobody would see them. */
const SHARPEST = 2

export const MapView: MapViewContract = ({
  ref,
  look,
  center,
  zoom,
  minZoom,
  children,
  style,
  ...handlers
}) => {
  const place = useRef<HTMLDivElement>(null)
  const [map, setMap] = useState<BrowserMap>()
  const [turn, setTurn] = useState(0)
  const [longitude, latitude] = center
  const press = useEffectEvent((at: Place) => handlers.onPress?.(at))
  const ready = useEffectEvent(() => handlers.onReady?.())
  const fail = useEffectEvent(() => handlers.onFail?.())
  const start = useEffectEvent(() => ({ center: [longitude, latitude] as [number, number], zoom, minZoom }))

  useEffect(() => {
    if (!place.current) return
    addRules()
    let opened: BrowserMap
    try {
      opened = new BrowserMap({
        ...start(),
        container: place.current,
        style: look,
        pixelRatio: Math.min(window.devicePixelRatio, SHARPEST),
        attributionControl: false,
        locale: { 'Map.Title': 'Bản đồ' },
        maxPitch: 0,
        fadeDuration: 150,
      })
    } catch {
      // A browser without WebGL.
      return fail()
    }
    let isThere = false
    opened.once('style.load', () => {
      isThere = true
      setMap(opened)
      ready()
    })
    opened.on('error', (event) => {
      // A missing tile only leaves a gap. Without a whole source of data the map would be empty.
      const isWhole = 'sourceId' in event && !('tile' in event)
      if (!isThere || isWhole) fail()
    })
    opened.on('rotate', () => setTurn(opened.getBearing()))
    opened.on('click', ({ originalEvent, lngLat }) => {
      const isMarker =
        originalEvent.target instanceof Element && originalEvent.target.closest('.maplibregl-marker')
      if (!isMarker) press([lngLat.lng, lngLat.lat])
    })
    return () => {
      setMap(undefined)
      // A moment later, since markers and shapes first take themselves off the map.
      queueMicrotask(() => opened.remove())
    }
  }, [look])

  useEffect(() => void map?.jumpTo({ center: [longitude, latitude], zoom }), [map, longitude, latitude, zoom])

  useImperativeHandle(
    ref,
    () => ({
      move: ({ center: to, ...options }) =>
        void map?.easeTo({ duration: 0, ...options, ...(to && { center: [...to] }) }),
      fit: ([one, other], margins, duration = 0) => {
        if (!map) return
        const { clientWidth: width, clientHeight: height } = map.getContainer()
        const [west, east] = [one[0], other[0]].sort((a, b) => a - b)
        const [south, north] = [one[1], other[1]].sort((a, b) => a - b)
        map.fitBounds([west, south, east, north], {
          padding: paddingFor(margins, { width, height }),
          duration,
        })
      },
    }),
    [map],
  )

  return (
    <View style={style ?? StyleSheet.absoluteFill}>
      <div ref={place} style={{ position: 'absolute', inset: 0, overflow: 'hidden' }} />
      {map ? <MapContext value={map}>{children}</MapContext> : null}
      {turn !== 0 ? (
        <Pressable
          role="button"
          aria-label="Xoay bản đồ về hướng bắc"
          onPress={() => map?.easeTo({ bearing: 0 })}
          style={[styles.compass, { transform: [{ rotate: `${-turn}deg` }] }]}
        >
          <View style={[styles.needle, styles.north]} />
          <View style={[styles.needle, styles.south]} />
        </Pressable>
      ) : null}
    </View>
  )
}

export const MapMarker: MapMarkerContract = ({
  place: [longitude, latitude],
  anchor = 'center',
  label,
  onPress,
  children,
}) => {
  const map = useMap()
  const [element] = useState(() => document.createElement('div'))
  useEffect(() => {
    const marker = new Marker({ element, anchor }).setLngLat([longitude, latitude]).addTo(map)
    return () => void marker.remove()
  }, [map, element, anchor, longitude, latitude])
  return createPortal(
    <Pressable role={onPress ? 'button' : 'img'} aria-label={label} onPress={onPress}>
      {children}
    </Pressable>,
    element,
  )
}

export const MapShape: MapShapeContract = ({ id, data, layers }) => {
  const map = useMap()
  const newest = useEffectEvent(() => data)
  useEffect(() => {
    map.addSource(id, { type: 'geojson', data: newest() })
    const ids = layers.map((_, index) => `${id}-${index}`)
    for (const [index, layer] of layers.entries()) map.addLayer({ ...layer, id: ids[index], source: id })
    return () => {
      for (const layer of ids) map.removeLayer(layer)
      map.removeSource(id)
    }
  }, [map, id, layers])
  useEffect(() => void map.getSource<GeoJSONSource>(id)?.setData(data), [map, id, data])
  return null
}

export const DevicePosition: DevicePositionContract = () => {
  const [place, setPlace] = useState<Place>()
  useEffect(() => {
    const watch = navigator.geolocation.watchPosition(({ coords }) =>
      setPlace([coords.longitude, coords.latitude]),
    )
    return () => navigator.geolocation.clearWatch(watch)
  }, [])
  return place ? (
    <MapMarker place={place} label="Vị trí của bạn">
      <View style={styles.halo}>
        <View style={styles.dot} />
      </View>
    </MapMarker>
  ) : null
}

const BLUE = '#1992D4'

const styles = StyleSheet.create({
  compass: {
    position: 'absolute',
    top: 160,
    right: 22,
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'white',
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.2)',
  },
  needle: {
    width: 0,
    height: 0,
    borderLeftWidth: 5,
    borderRightWidth: 5,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
  },
  north: { borderBottomWidth: 13, borderBottomColor: '#E5484D' },
  south: { borderTopWidth: 13, borderTopColor: '#BFBFBF' },
  halo: { padding: 11, borderRadius: 20, backgroundColor: 'rgba(25, 146, 212, 0.18)' },
  dot: {
    width: 18,
    height: 18,
    borderRadius: 9,
    borderWidth: 3,
    borderColor: 'white',
    backgroundColor: BLUE,
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.35)',
  },
})
