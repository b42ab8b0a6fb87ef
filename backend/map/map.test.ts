/** @jest-environment node */
import { seedStores } from '../seed/maps'
import { call, signIn, startPhone } from '../testing'
import { addressOf, pointOf } from './addresses'
import { between, distance, nearestShare, type Place, type Point, segmentsOf, toPoint } from './plane'
import { allStreets } from './streets'
import { findWay } from './ways'

const doorOf = (address: string): Point => {
  const door = pointOf(address)
  if (!door) throw new Error(`${address} isn't on the map`)
  return door
}
const home = doorOf('128 Nguyễn Trãi, Quận 1')

test.each(['128 Nguyễn Trãi, Quận 1', ...seedStores.map(({ address }) => address)])(
  '%s lies where the map says so',
  (address) => {
    const [house, district] = address.split(', ')
    expect(addressOf(doorOf(address))?.text).toMatch(new RegExp(`^${house}, Phường [^,]+, ${district}, `))
  },
)

test('nobody lives at sea', () => {
  expect(addressOf(toPoint([107.5, 10.2]))).toBeUndefined()
})

describe.each(['driving-car', 'driving-motorcycle', 'foot-walking'])('%s', (profile) => {
  test.each(seedStores)('the way to $name keeps to the streets', ({ address }) => {
    const way = findWay(home, doorOf(address), profile)
    const streets = allStreets().flatMap(({ joints }) => segmentsOf(joints))
    const isOnStreet = (point: Point) =>
      streets.some((street) => distance(between(...street, nearestShare(street, point)), point) < 1)
    const middles = segmentsOf(way?.line ?? []).map((step) => between(...step, 0.5))
    expect(middles.length).toBeGreaterThan(0)
    expect(middles.filter((point) => !isOnStreet(point))).toEqual([])
  })
})

test('a customer on foot takes the lanes, which are too narrow for cars', () => {
  const store = doorOf('75 Võ Văn Tần, Quận 3')
  const [walk, drive] = ['foot-walking', 'driving-car'].map((profile) => findWay(home, store, profile))
  expect(walk?.metres).toBeLessThan(drive?.metres ?? 0)
  expect(walk?.seconds).toBeGreaterThan(drive?.seconds ?? 0)
})

test('there is no way across the sea', () => {
  expect(findWay(home, toPoint([112, 16.5]), 'driving-car')).toBeUndefined()
})

test('the services answer over the same streets', async () => {
  const phone = startPhone()
  await signIn(phone)
  const here: Place = [106.68896, 10.76848]

  const { data: found } = await call(
    phone,
    `query ($inputRequest: GISWebMapDistanceRequest) {
      getStoreByCampaignHelmet(inputRequest: $inputRequest) {
        listDistanceStoreRes { searchName distance location { lat lon } }
      }
    }`,
    { inputRequest: { brand: 'PLR', location: here, address: null, listProductInventory: [] } },
  )
  const { listDistanceStoreRes: stores } = found.getStoreByCampaignHelmet
  expect(stores[0]).toMatchObject({ searchName: 'Pellora Cống Quỳnh', distance: 0.2 })

  const { lat, lon } = stores[0].location
  const { data: way } = await call(
    phone,
    `query ($inputRequest: RouteRequest!, $profile: String) {
      routingDirections(inputRequest: $inputRequest, inputRoutingProfileRequest: $profile) {
        features { geometry { coordinates } }
      }
    }`,
    { inputRequest: { coordinates: [here, [lon, lat]] }, profile: 'foot-walking' },
  )
  expect(way.routingDirections.features[0].geometry.coordinates.length).toBeGreaterThan(2)
})
