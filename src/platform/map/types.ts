import type { LineLayerSpecification, SymbolLayerSpecification } from '@maplibre/maplibre-react-native'
import type { GeoJSON } from 'geojson'
import type { ComponentType, ReactElement, ReactNode, Ref } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import type { Place } from '../position/types'

export type { Place }

/** Moves that a screen asks for once. `duration` in ms; without one the map is there at once. */
export type MapCamera = {
  /** What is left out stays as it is. */
  move(to: { center?: Place; zoom?: number; duration?: number }): void
  /** Shows both places, `margins` away from the edges where the map is large enough. */
  fit(places: readonly [Place, Place], margins: Margins, duration?: number): void
}
export type Margins = { vertical: number; horizontal: number }

export type MapViewProps = {
  ref?: Ref<MapCamera>
  /** Address of a style document. */
  look: string
  /** The map goes here whenever these values change; the customer may then move it away. */
  center: Place
  zoom: number
  minZoom?: number
  /** A press on the map itself, not on a marker. */
  onPress?: (place: Place) => void
  onReady?: () => void
  /** There will be no map: its style or data didn't arrive, or this browser can't draw any. */
  onFail?: () => void
  /** `MapMarker`, `MapShape` and `DevicePosition`. */
  children?: ReactNode
  style?: StyleProp<ViewStyle>
}

export type MapMarkerProps = {
  place: Place
  /** Which part of the view stands at the place. */
  anchor?: 'center' | 'bottom'
  /** For those who can't see the map. */
  label: string
  onPress?: () => void
  /**
   * Android draws the view once, as a picture that keeps up with the map. Another `version` draws it again: when its
   * image has loaded, when it is chosen.
   */
  version?: string | number | boolean
  /** A view that doesn't react to presses itself. Android cuts off what lies outside its size, shadows too. */
  children: ReactElement
}

/** How a shape is drawn, in the words of the style document. Its fonts are those that the document's own texts have. */
export type ShapeLayer =
  | Pick<LineLayerSpecification, 'type' | 'layout' | 'paint'>
  | Pick<SymbolLayerSpecification, 'type' | 'layout' | 'paint'>

export type MapShapeProps = {
  /** No other shape of the map may have this id. */
  id: string
  data: GeoJSON
  /** The first lies lowest. Keep them outside the component: new ones draw the shape anew. */
  layers: readonly ShapeLayer[]
}

/** A map that customers move with their fingers. Load this port when a map opens, not before: it is large. */
export type MapView = ComponentType<MapViewProps>
export type MapMarker = ComponentType<MapMarkerProps>
export type MapShape = ComponentType<MapShapeProps>
/** A dot that follows the device. Needs the location permission. */
export type DevicePosition = ComponentType
