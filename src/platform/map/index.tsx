// Only by `import`: with `require` beside it, the library would register its views twice and throw.
import {
  Camera,
  type CameraRef,
  GeoJSONSource,
  Layer,
  Map as NativeMap,
  UserLocation,
  ViewAnnotation,
  type ViewAnnotationRef,
} from '@maplibre/maplibre-react-native'
import { useEffect, useImperativeHandle, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { paddingFor } from './margins'
import type {
  DevicePosition as DevicePositionContract,
  MapMarker as MapMarkerContract,
  MapShape as MapShapeContract,
  MapView as MapViewContract,
} from './types'

/** The compass stands below the round buttons that lie over maps. */
const COMPASS = { top: 160, right: 22 }

export const MapView: MapViewContract = ({
  ref,
  look,
  center: [longitude, latitude],
  zoom,
  minZoom,
  onPress,
  onReady,
  onFail,
  children,
  style,
}) => {
  const camera = useRef<CameraRef>(null)
  const size = useRef({ width: 0, height: 0 })
  useImperativeHandle(
    ref,
    () => ({
      move: ({ duration = 0, ...to }) =>
        void camera.current?.setStop({
          ...(to.zoom !== undefined && { zoom: to.zoom }),
          ...(to.center && { center: [...to.center] }),
          duration,
          easing: duration ? 'ease' : undefined,
        }),
      fit: ([[west, south], [east, north]], margins, duration = 0) =>
        camera.current?.fitBounds(
          [Math.min(west, east), Math.min(south, north), Math.max(west, east), Math.max(south, north)],
          { padding: paddingFor(margins, size.current), duration, easing: duration ? 'ease' : undefined },
        ),
    }),
    [],
  )
  return (
    <NativeMap
      mapStyle={look}
      logo={false}
      attribution={false}
      scaleBar={false}
      compass
      compassHiddenFacingNorth
      compassPosition={COMPASS}
      touchPitch={false}
      onLayout={({ nativeEvent }) => {
        size.current = nativeEvent.layout
      }}
      onPress={({ nativeEvent }) => onPress?.(nativeEvent.lngLat)}
      onDidFinishLoadingStyle={onReady}
      onDidFailLoadingMap={onFail}
      style={style ?? StyleSheet.absoluteFill}
    >
      {children}
      <Camera ref={camera} center={[longitude, latitude]} zoom={zoom} minZoom={minZoom} duration={0} />
    </NativeMap>
  )
}

export const MapMarker: MapMarkerContract = ({
  place: [longitude, latitude],
  anchor,
  label,
  onPress,
  version,
  children,
}) => {
  const picture = useRef<ViewAnnotationRef>(null)
  const drawn = useRef(version)
  useEffect(() => {
    // Not at the first drawing: Android makes that picture by itself, and the app would crash if asked before the view
    // has a size.
    if (drawn.current !== version) picture.current?.refresh()
    drawn.current = version
  }, [version])
  return (
    <ViewAnnotation ref={picture} lngLat={[longitude, latitude]} anchor={anchor} onPress={onPress}>
      <View accessible aria-label={label}>
        {children}
      </View>
    </ViewAnnotation>
  )
}

export const MapShape: MapShapeContract = ({ id, data, layers }) => (
  <GeoJSONSource id={id} data={data}>
    {layers.map((layer, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a layer has no other name than its place in the order
      <Layer key={index} id={`${id}-${index}`} {...layer} />
    ))}
  </GeoJSONSource>
)

export const DevicePosition: DevicePositionContract = () => <UserLocation accuracy />
