import { done } from '../answers'
import { logoOf } from '../brands'
import type { Feature } from '../feature'
import { provinces } from '../seed/areas'
import { seedStores } from '../seed/maps'
import { addressOf, CITY, pointOf, wardOf } from './addresses'
import { wards } from './city'
import { distance, type Place, type Point, readLine, toPlace, toPoint } from './plane'
import { findWay } from './ways'

type Located<Request> = { inputRequest: Request }

/** By the code that campaigns use, or by name. Any other text means all chains. */
const CHAINS: Record<string, string> = {
  PLR: 'Pellora',
  Pellora: 'Pellora',
  Velmora: 'Velmora',
  Norbavia: 'Norbavia',
}

/** Metres as kilometres with one decimal. */
const far = (metres: number): number => Number((metres / 1000).toFixed(1))

const stores = () =>
  seedStores.flatMap((store) => {
    const point = pointOf(store.address)
    return point ? [{ ...store, chain: store.name.split(' ')[0], point, ...wardOf(point) }] : []
  })

/** The nearest first. */
function around(center: Point, brand = '', kilometres = Number.POSITIVE_INFINITY) {
  return stores()
    .map((store) => ({ ...store, kilometres: far(distance(store.point, center)) }))
    .filter((store) => store.chain === (CHAINS[brand] ?? store.chain) && store.kilometres <= kilometres)
    .sort((one, other) => one.kilometres - other.kilometres)
}
type Store = ReturnType<typeof around>[number]

const located = ([lon, lat]: Place) => ({ lat, lon })

const onMap = (found: Store[]) => ({
  ...done,
  listDistanceStoreRes: found.map(({ id, name, address, chain, point, ward, district, kilometres }) => ({
    id: String(id),
    searchName: name,
    searchAddress: `${address}, ${CITY}`,
    distance: kilometres,
    rating: 5,
    ward,
    district,
    province: CITY,
    imageBrand: logoOf(chain),
    location: located(toPlace(point)),
    inventorySagaResponse: [{ quantity: 5, itemName: 'Quà tặng', storeId: id, storeName: name }],
  })),
})

const inList = (found: Store[]) => ({
  ...done,
  listNearestStoreAddreass: found.map(({ id, name, address, chain, point, ward, district }) => ({
    storeID: id,
    storeName: name,
    storeAddress: address,
    companyName: chain,
    thumnailBranch: logoOf(chain),
    coordinates: toPlace(point),
    country: 'Việt Nam',
    region: CITY,
    county: district,
    locality: ward,
    street: address,
  })),
})

/** Where an area lies that the customer has chosen; areas of other cities aren't on this map. */
function middleOf(wardName?: string | null, districtName?: string | null): Point {
  const found =
    wards.find(({ ward, district }) => ward === wardName && (!districtName || district === districtName)) ??
    wards.find(({ district }) => district === districtName) ??
    wards[0]
  return readLine(found.at)[0]
}

type Area = { provinceID: number; districtID?: number | null; wardID?: number | null }

/** Stores of an area, the nearest to its middle first. */
export function inArea({ provinceID, districtID, wardID }: Area, brand?: string): Store[] {
  const province = provinces.find((one) => one.provinceID === provinceID)
  if (province?.provinceName !== CITY) return []
  const district = province.districts.find((one) => one.districtID === districtID)
  const ward = district?.wards.find((one) => one.wardID === wardID)
  return around(middleOf(ward?.wardName, district?.districtName), brand).filter(
    (store) =>
      (!district || store.district === district.districtName) && (!ward || store.ward === ward.wardName),
  )
}

type ByDistance = Located<{
  location?: number[] | null
  brand?: string
  radius?: number
  address?: Area | null
}>
type ByCircle = Located<{
  boundaryCircleLon: number
  boundaryCircleLat: number
  boundaryCircleRadius?: number
  branhName?: string
}>

const byDistance = ({ inputRequest: { location, brand, radius, address } }: ByDistance) =>
  onMap(
    address
      ? inArea(address, brand)
      : around(location?.length ? toPoint(location) : middleOf(), brand, radius),
  )

const byCircle = ({ inputRequest }: ByCircle) =>
  inList(
    around(
      toPoint([inputRequest.boundaryCircleLon, inputRequest.boundaryCircleLat]),
      inputRequest.branhName,
      inputRequest.boundaryCircleRadius,
    ),
  )

/** Stores, addresses and ways, all over the streets of `city.ts`. */
export const map: Feature = {
  customers: {
    getStoreByCampaignHelmet: byDistance,
    getStoreDistanceGisWebMap: byDistance,
    getStoreDistanceRadiusGisWebMap: byDistance,
    getNearestStoreNameAddress: byCircle,
    searchLocationMap: ({ inputRequest }: Located<{ wardName?: string; districtName?: string }>) => ({
      ...done,
      listNearestStoreAddreass: [
        { coordinates: toPlace(middleOf(inputRequest.wardName, inputRequest.districtName)) },
      ],
    }),
    administrativeByLevelAndId: ({ inputRequest: { level, id } }: Located<{ level: string; id: number }>) => {
      const districts = provinces.flatMap((province) => province.districts)
      const ward = districts.flatMap((district) => district.wards).find(({ wardID }) => wardID === Number(id))
      const district = districts.find(({ districtID }) => districtID === Number(id))
      const name = ward?.wardName ?? district?.districtName
      return (
        name && {
          id,
          type: level,
          name,
          ...located(toPlace(middleOf(ward?.wardName, district?.districtName))),
        }
      )
    },
    getSearchAllGisWeb: ({ searchAddress }: { searchAddress: string }) => ({
      ...done,
      gisWebSearchAddressResponse: {
        elasticSearchResult: [pointOf(searchAddress) ?? middleOf()].map((point) => ({
          id: '1',
          type: 'Feature',
          geometry: { type: 'Point', coordinates: toPlace(point) },
          properties: { searchAddress },
        })),
      },
    }),
    getReverseAddress: ({ inputRequest: { boundaryCircleLon, boundaryCircleLat } }: ByCircle) => {
      const found = addressOf(toPoint([boundaryCircleLon, boundaryCircleLat]))
      const { noHouse, road, ward, district } = found ?? {}
      return {
        ...done,
        listNearestStoreAddreass: found
          ? [{ street: `${noHouse} ${road}`, locality: ward, county: district, region: CITY }]
          : [],
      }
    },
    getNearestAddressGisWeb: ({ inputRequest: { lat, lon } }: Located<{ lat: number; lon: number }>) => {
      const found = addressOf(toPoint([lon, lat]))
      return {
        ...done,
        nearestAddressRes: found && { ...found, searchAddress: found.text, location: { lat, lon } },
      }
    },
    routingDirections: ({
      inputRequest: { coordinates },
      inputRoutingProfileRequest: profile,
    }: Located<{ coordinates: number[][] }> & { inputRoutingProfileRequest: string }) => {
      const [from, to] = coordinates.map(toPoint)
      const way = findWay(from, to, profile)
      return {
        features: way
          ? [
              {
                type: 'Feature',
                geometry: { type: 'LineString', coordinates: way.line.map(toPlace) },
                properties: {
                  summary: { distance: Math.round(way.metres) },
                  segments: [{ distance: Math.round(way.metres), duration: Math.round(way.seconds) }],
                },
              },
            ]
          : [],
      }
    },
  },
}
