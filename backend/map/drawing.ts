import { readFileSync } from 'node:fs'
import type { Feature, FeatureCollection, Geometry } from 'geojson'
import { feature } from 'topojson-client'
import type { GeometryCollection, Topology } from 'topojson-specification'
import { buildings, districts, parks, waters } from './city'
import { type Line, type Point, readLine, smooth, toPlace } from './plane'
import { allStreets, buildingAreas, parkAreas, shores } from './streets'

/** What the map's style draws each in its own way. */
export type Kind =
  'water' | 'canal' | 'park' | 'building' | 'main' | 'street' | 'lane' | 'district' | 'sight' | 'garden'

const make = (kind: string, geometry: Geometry, name?: string): Feature => ({
  type: 'Feature',
  properties: { kind, name },
  geometry,
})
const path = (line: Line): Geometry => ({ type: 'LineString', coordinates: line.map(toPlace) })
const area = (line: Line): Geometry => ({
  type: 'Polygon',
  coordinates: [[...line, line[0]].map(toPlace)],
})
const spot = (point: Point): Geometry => ({ type: 'Point', coordinates: toPlace(point) })

const middleOf = (line: Line): Point => [
  line.reduce((sum, [x]) => sum + x, 0) / line.length,
  line.reduce((sum, [, y]) => sum + y, 0) / line.length,
]

export const drawCity = (): FeatureCollection => ({
  type: 'FeatureCollection',
  features: [
    ...shores.map((shore) => make('water', area(shore))),
    ...waters.map(({ name, path: middle }) => make('canal', path(smooth(readLine(middle))), name)),
    ...parkAreas.map(({ outline }) => make('park', area(outline))),
    ...Object.keys(parks).map((name, index) =>
      make('garden', spot(middleOf(parkAreas[index].outline)), name),
    ),
    ...buildingAreas.map((outline) => make('building', area(outline))),
    ...Object.entries(buildings).map(([name, { at }]) => make('sight', spot(readLine(at)[0]), name)),
    ...Object.entries(districts).map(([name, at]) => make('district', spot(readLine(at)[0]), name)),
    ...allStreets().map(({ name, kind, line }) =>
      make(kind, path(line), kind === 'lane' ? name.replace(/^(Hẻm \S+).*/, '$1') : name),
    ),
  ],
})

const VIETNAM = '704'
const NEIGHBOURS = ['418', '116', '764', '156', '104', '458', '608', '360', '096', '702', '158']

const names: Record<string, Record<string, [number, number]>> = {
  country: { 'Việt Nam': [107.9, 14.2] },
  city: {
    'Hà Nội': [105.85, 21.03],
    'Hải Phòng': [106.68, 20.86],
    Vinh: [105.69, 18.67],
    Huế: [107.59, 16.46],
    'Đà Nẵng': [108.21, 16.06],
    'Quy Nhơn': [109.22, 13.78],
    'Buôn Ma Thuột': [108.05, 12.67],
    'Nha Trang': [109.19, 12.24],
    'TP. Hồ Chí Minh': [106.7, 10.78],
    'Cần Thơ': [105.78, 10.03],
  },
  // Maps for customers in Vietnam have to show both.
  island: {
    'Quần đảo Hoàng Sa': [111.3, 16.5],
    'Quần đảo Trường Sa': [114, 10],
    'Phú Quốc': [103.98, 10.22],
  },
  sea: { 'Biển Đông': [110.8, 13] },
}

/** Kilometres are enough for a map of the country. */
const coarse = (geometry: Geometry): Geometry =>
  JSON.parse(
    JSON.stringify(geometry, (_, value) => (typeof value === 'number' ? Number(value.toFixed(2)) : value)),
  )

/** Coasts and borders are those of Natural Earth, which belong to everybody. */
export function drawCountry(): FeatureCollection {
  const file = require.resolve('world-atlas/countries-50m.json')
  const atlas: Topology<{ countries: GeometryCollection }> = JSON.parse(readFileSync(file, 'utf8'))
  const countries = feature(atlas, atlas.objects.countries).features
  return {
    type: 'FeatureCollection',
    features: [
      make('ocean', {
        type: 'Polygon',
        coordinates: [
          [
            [-180, -85],
            [180, -85],
            [180, 85],
            [-180, 85],
            [-180, -85],
          ],
        ],
      }),
      ...countries
        .filter(({ id }) => NEIGHBOURS.includes(String(id)))
        .map(({ geometry }) => make('neighbour', coarse(geometry))),
      ...countries.filter(({ id }) => id === VIETNAM).map(({ geometry }) => make('home', coarse(geometry))),
      ...Object.entries(names).flatMap(([kind, table]) =>
        Object.entries(table).map(([name, coordinates]) => make(kind, { type: 'Point', coordinates }, name)),
      ),
    ],
  }
}
