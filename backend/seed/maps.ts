import { done } from '../answers'
import { logoOf } from '../brands'

export const seedStores = [
  {
    id: 11,
    name: 'Norbavia Nguyễn Trãi',
    address: '135 Nguyễn Trãi, Quận 1',
    lon: 106.6889,
    lat: 10.7683,
  },
  { id: 12, name: 'Velmora Lê Văn Sỹ', address: '210 Lê Văn Sỹ, Quận 3', lon: 106.6791, lat: 10.7874 },
  {
    id: 13,
    name: 'Pellora Đa Kao',
    address: '18 Đinh Tiên Hoàng, Quận 1',
    lon: 106.6982,
    lat: 10.7901,
  },
]

/** A store is named after its chain. */
const chainOf = (name: string) => name.split(' ')[0]

const mapStores = seedStores.map(({ id, name, address, lon, lat }, index) => ({
  id: String(id),
  searchName: name,
  searchAddress: address,
  distance: 0.8 + index * 1.3,
  rating: 5,
  province: 'TP. Hồ Chí Minh',
  imageBrand: logoOf(chainOf(name)),
  location: { lat, lon },
  inventorySagaResponse: [{ quantity: 5, itemName: 'Quà tặng', storeId: id, storeName: name }],
}))

const nearStores = seedStores.map(({ id, name, address, lon, lat }) => ({
  storeID: id,
  storeName: name,
  storeAddress: address,
  companyName: chainOf(name),
  thumnailBranch: logoOf(chainOf(name)),
  coordinates: [lon, lat],
  country: 'Việt Nam',
  region: 'TP. Hồ Chí Minh',
  county: 'Quận 1',
  locality: 'Phường Bến Thành',
  street: address,
}))

const [start] = seedStores
const near = { ...done, listNearestStoreAddreass: nearStores }
const onMap = { ...done, listDistanceStoreRes: mapStores }

export const seedMaps = () => ({
  getStoreByCampaignHelmet: onMap,
  getStoreDistanceGisWebMap: onMap,
  getStoreDistanceRadiusGisWebMap: onMap,
  getNearestStoreNameAddress: near,
  searchLocationMap: near,
  getReverseAddress: near,
  administrativeByLevelAndId: {
    id: 311,
    type: 'ward',
    name: 'Phường Bến Thành',
    lon: start.lon,
    lat: start.lat,
  },
  getSearchAllGisWeb: {
    ...done,
    gisWebSearchAddressResponse: {
      elasticSearchResult: [
        {
          id: '1',
          type: 'Feature',
          geometry: { type: 'Point', coordinates: [start.lon, start.lat] },
          properties: {},
        },
      ],
    },
  },
  getNearestAddressGisWeb: {
    ...done,
    nearestAddressRes: { searchAddress: start.address, location: { lat: start.lat, lon: start.lon } },
  },
  routingDirections: {
    features: [
      {
        type: 'Feature',
        geometry: {
          type: 'LineString',
          coordinates: [
            [106.6889, 10.7683],
            [106.6912, 10.7729],
            [106.6953, 10.7791],
            [106.6982, 10.7901],
          ],
        },
        properties: { summary: { distance: 2900, duration: 640 } },
      },
    ],
  },
})
