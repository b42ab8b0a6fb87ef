import type { ExpressionSpecification, LayerSpecification, StyleSpecification } from 'maplibre-gl'
import { Colors } from '../../src/foundation/theme/colors'
import type { StreetKind } from './city'
import type { Kind } from './drawing'

const paper = '#F6F4EE'
const sea = '#BFE3F5'
const green = '#D3EDCB'
const greenInk = '#3F7D3B'
const built = '#EFEBE1'
const house = '#E3DBCB'
const ink = Colors.NEUTRALS_300
const quiet = Colors.NEUTRALS_500

/** Grows with the map: `from` points wide at one zoom level, `to` at another. */
const growing = (low: number, from: number, high: number, to: number): ExpressionSpecification => [
  'interpolate',
  ['exponential', 1.6],
  ['zoom'],
  low,
  from,
  high,
  to,
]

const only = (kind: string): ExpressionSpecification => ['==', ['get', 'kind'], kind]

type Streets<Value> = Record<StreetKind, Value>

const byKind = <Value extends string | number>({
  main,
  street,
  lane,
}: Streets<Value>): ExpressionSpecification => [
  'match',
  ['get', 'kind'],
  'main',
  main,
  'street',
  street,
  lane,
]

/** The widths at which streets are drawn on three zoom levels. */
const widths: [zoom: number, Streets<number>][] = [
  [10, { main: 0.8, street: 0.3, lane: 0.1 }],
  [14, { main: 6, street: 3.4, lane: 0.8 }],
  [18, { main: 34, street: 20, lane: 9 }],
]

const widerBy = (more: number): ExpressionSpecification => [
  'interpolate',
  ['exponential', 1.6],
  ['zoom'],
  ...widths.flatMap(([zoom, { main, street, lane }]) => [
    zoom,
    byKind({ main: main + more, street: street + more, lane: lane + more }),
  ]),
]

/**
 * All streets in one layer, which phones draw faster than three. A street is a wide line under a narrower one; the wide
 * ones lie lowest, so that crossings are open.
 */
const streetLines = (id: string, colors: Streets<string>, more: number): LayerSpecification => ({
  id,
  type: 'line',
  source: 'city',
  filter: [
    'all',
    ['match', ['get', 'kind'], ['main', 'street', 'lane'], true, false],
    ['>=', ['zoom'], byKind({ main: 8, street: 12, lane: 14 })],
  ],
  layout: {
    'line-cap': 'round',
    'line-join': 'round',
    'line-sort-key': byKind({ main: 2, street: 1, lane: 0 }),
  },
  paint: { 'line-color': byKind(colors), 'line-width': widerBy(more) },
})

/** Houses stand along the streets: a stripe of their colour, as wide in metres at every zoom level. */
const houses: LayerSpecification = {
  id: 'houses',
  type: 'line',
  source: 'city',
  minzoom: 14.5,
  filter: ['match', ['get', 'kind'], ['main', 'street', 'lane'], true, false],
  layout: { 'line-join': 'round' },
  paint: {
    'line-color': built,
    'line-width': [
      'interpolate',
      ['exponential', 2],
      ['zoom'],
      14,
      byKind({ main: 9, street: 9, lane: 6 }),
      18,
      byKind({ main: 144, street: 144, lane: 96 }),
    ],
  },
}

type Words = { from: number; to?: number; size: ExpressionSpecification | number; color: string }

const halo = { 'text-halo-color': 'rgba(255, 255, 255, 0.9)', 'text-halo-width': 1.4 }

/** Names along a line. */
const along = (kind: Kind, font: string, { from, size, color }: Words, gap = 260): LayerSpecification => ({
  id: `${kind}-name`,
  type: 'symbol',
  source: 'city',
  minzoom: from,
  filter: only(kind),
  layout: {
    'symbol-placement': 'line',
    'symbol-spacing': gap,
    'text-field': ['get', 'name'],
    'text-font': [font],
    'text-size': size,
    'text-max-angle': 35,
    'text-padding': 6,
  },
  paint: { 'text-color': color, ...halo },
})

/** Names at a spot. */
const at = (
  kind: string,
  font: string,
  { from, to = 24, size, color }: Words,
  layout: object = {},
): LayerSpecification => ({
  id: `${kind}-name`,
  type: 'symbol',
  source: ['country', 'city', 'island', 'sea'].includes(kind) ? 'country' : 'city',
  minzoom: from,
  maxzoom: to,
  filter: only(kind),
  layout: {
    'text-field': ['get', 'name'],
    'text-font': [font],
    'text-size': size,
    'text-max-width': 7,
    'text-padding': 8,
    ...layout,
  },
  paint: { 'text-color': color, ...halo },
})

/** How the map looks. `files` is where its letters and drawings lie: phones follow full addresses only. */
export const mapStyle = (files: string): StyleSpecification => ({
  version: 8,
  name: 'Zelvano',
  glyphs: `${files}/letters/{fontstack}/{range}.pbf`,
  sources: {
    country: { type: 'geojson', data: `${files}/country.json`, maxzoom: 8 },
    city: { type: 'geojson', data: `${files}/city.json`, maxzoom: 15, tolerance: 0.4 },
  },
  layers: [
    // Everything looks like land until the drawings have arrived: stores in the sea would look odd.
    { id: 'ground', type: 'background', paint: { 'background-color': paper } },
    { id: 'ocean', type: 'fill', source: 'country', filter: only('ocean'), paint: { 'fill-color': sea } },
    {
      id: 'neighbours',
      type: 'fill',
      source: 'country',
      filter: only('neighbour'),
      paint: { 'fill-color': '#EDEBE4', 'fill-outline-color': Colors.NEUTRALS_800 },
    },
    {
      id: 'home',
      type: 'fill',
      source: 'country',
      filter: only('home'),
      paint: { 'fill-color': paper, 'fill-outline-color': Colors.NEUTRALS_600 },
    },
    houses,
    { id: 'parks', type: 'fill', source: 'city', filter: only('park'), paint: { 'fill-color': green } },
    {
      id: 'waters',
      type: 'fill',
      source: 'city',
      filter: only('water'),
      paint: { 'fill-color': sea },
    },
    {
      id: 'buildings',
      type: 'fill',
      source: 'city',
      minzoom: 14.5,
      filter: only('building'),
      paint: { 'fill-color': house, 'fill-outline-color': '#CFC6B2' },
    },
    streetLines('street-edges', { main: '#EBCB74', street: '#D9D3C4', lane: '#E9E5DA' }, 1.6),
    streetLines('streets', { main: Colors.PRIMARY_200, street: Colors.WHITE, lane: Colors.WHITE }, 0),
    along('lane', 'Inter Medium', { from: 16.8, size: 10, color: quiet }, 400),
    along('street', 'Inter Medium', { from: 14.4, size: growing(14, 10, 18, 14), color: ink }),
    along('main', 'Inter Medium', { from: 13, size: growing(13, 10, 18, 15), color: Colors.PRIMARY_500 }),
    along(
      'canal',
      'Inter Medium',
      { from: 12.5, size: growing(12, 10, 17, 15), color: Colors.BLUE_100 },
      420,
    ),
    at('garden', 'Inter Medium', { from: 14.6, size: 11, color: greenInk }),
    at('sight', 'Inter SemiBold', { from: 14.8, size: 11, color: Colors.PRIMARY_400 }),
    at(
      'district',
      'Inter SemiBold',
      { from: 10.5, to: 14.6, size: growing(11, 12, 14, 17), color: Colors.NEUTRALS_400 },
      { 'text-letter-spacing': 0.04 },
    ),
    at(
      'sea',
      'Inter Medium',
      { from: 3, to: 9, size: 15, color: Colors.BLUE_200 },
      { 'text-letter-spacing': 0.1 },
    ),
    at('island', 'Inter Medium', { from: 4, to: 10, size: 11, color: Colors.BLUE_100 }),
    at(
      'city',
      'Inter SemiBold',
      { from: 4.5, to: 10.5, size: growing(5, 12, 10, 17), color: ink },
      { 'text-variable-anchor': ['center', 'left', 'right', 'top', 'bottom'], 'text-radial-offset': 0.5 },
    ),
    at(
      'country',
      'Inter SemiBold',
      { from: 3, to: 6, size: 17, color: Colors.NEUTRALS_500 },
      { 'text-transform': 'uppercase', 'text-letter-spacing': 0.15 },
    ),
  ],
})
