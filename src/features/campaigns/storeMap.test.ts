import type { Place } from '@/platform/position/types'
import { mapState, NO_WAY } from './state/mapReducer'
import type { CampaignStore } from './state/records'
import { isWay, nextStoreMap, openStoreMap, originOf, type StoreMapEvent, viewOf } from './storeMap'

const storeAt = (lon: number, lat: number) => ({ location: { lon, lat } }) as CampaignStore
const near = storeAt(106.68, 10.76)
const far = storeAt(106.7, 10.79)
const PHONE: Place = [106.69, 10.77]
const PIN: Place = [106.71, 10.78]
const WAY = [[...PHONE], [106.68, 10.76]]
const AT_REST = mapState.lineString

const after = (usesPosition: boolean, events: StoreMapEvent[]) =>
  events.reduce(nextStoreMap, openStoreMap(usesPosition))

const phoneFound: StoreMapEvent = { type: 'phoneFound', place: PHONE }
const pinDropped: StoreMapEvent = { type: 'pinDropped', place: PIN }
const open = (store: CampaignStore): StoreMapEvent => ({ type: 'storeOpened', store })
const walk: StoreMapEvent = { type: 'profileChosen', profile: 'foot-walking' }
const MOTORCYCLE = 'driving-motorcycle'

test.each<[string, StoreMapEvent[], number[][], string, object]>([
  ['the phone is found', [phoneFound], AT_REST, 'list', { center: PHONE, zoom: 16, sheet: 0 }],
  ['a store opens', [phoneFound, open(near)], AT_REST, 'store', { center: [106.68, 10.76], sheet: 1 }],
  [
    'a store opens and closes',
    [phoneFound, open(near), { type: 'storeClosed' }],
    AT_REST,
    'list',
    { center: PHONE, sheet: 0 },
  ],
  ['the way to a store opens', [phoneFound, open(near), { type: 'wayOpened' }], WAY, 'route', { sheet: 0 }],
  [
    'there is no way to the store',
    [phoneFound, open(near), walk],
    NO_WAY,
    'route',
    { profile: 'foot-walking' },
  ],
  [
    'the way to a store closes',
    [phoneFound, open(near), walk, { type: 'wayClosed' }],
    AT_REST,
    'store',
    { sheet: 1, profile: MOTORCYCLE },
  ],
  [
    'the map is tapped beside an open store',
    [phoneFound, open(near), walk, { type: 'storeLeft' }],
    AT_REST,
    'store',
    { store: near, profile: MOTORCYCLE },
  ],
  [
    'another store is tapped',
    [phoneFound, open(near), walk, open(far)],
    AT_REST,
    'store',
    { store: far, profile: MOTORCYCLE },
  ],
  [
    'the same store is tapped again after another search',
    [phoneFound, open(near), walk, open(storeAt(106.68, 10.76))],
    AT_REST,
    'store',
    { profile: 'foot-walking' },
  ],
  [
    'a closed store keeps the means of transport',
    [phoneFound, open(near), walk, { type: 'storeClosed' }, open(far)],
    AT_REST,
    'store',
    { profile: 'foot-walking' },
  ],
  ['a pin is dropped', [phoneFound, pinDropped], AT_REST, 'confirmation', { center: PIN, pin: PIN }],
  [
    'a pin is moved',
    [phoneFound, pinDropped, { type: 'pinDropped', place: PHONE }],
    AT_REST,
    'confirmation',
    { pin: PHONE },
  ],
  ['a pin is removed', [phoneFound, pinDropped, { type: 'pinRemoved' }], AT_REST, 'list', { pin: undefined }],
  [
    'stores are searched around a pin',
    [phoneFound, pinDropped, { type: 'pinSearched' }],
    AT_REST,
    'list',
    { pin: PIN },
  ],
  [
    'a store opens while the pin still waits for an answer',
    [phoneFound, pinDropped, open(near)],
    AT_REST,
    'store',
    { pin: PIN },
  ],
  [
    'no pin falls while a store is open',
    [phoneFound, open(near), pinDropped],
    AT_REST,
    'store',
    { center: [106.68, 10.76] },
  ],
  [
    'the phone is found after a pin was dropped',
    [pinDropped, phoneFound],
    AT_REST,
    'confirmation',
    { center: PIN },
  ],
])('%s', (_name, events, line, view, expected) => {
  const map = after(true, events)
  expect(viewOf(map, line)).toBe(view)
  expect(map).toMatchObject(expected)
})

test('ways start at the pin while there is one, then again at the phone', () => {
  const origin = (...events: StoreMapEvent[]) => originOf(after(true, events))
  expect(origin()).toBeUndefined()
  expect(origin(phoneFound, pinDropped, { type: 'pinSearched' })).toEqual(PIN)
  expect(origin(phoneFound, pinDropped, { type: 'pinRemoved' })).toEqual(PHONE)
})

test('the map of an area takes no pin, and stays where a store has been closed', () => {
  const area: StoreMapEvent = { type: 'areaFound', place: [106.7, 10.79] }
  expect(after(false, [area, pinDropped])).toMatchObject({ center: [106.7, 10.79], zoom: 12 })
  expect(after(false, [area, open(near), { type: 'storeClosed' }]).center).toEqual([106.68, 10.76])
})

test('only a way that leads somewhere is drawn', () => {
  expect([WAY, AT_REST, NO_WAY, [], [[1, 2]]].map(isWay)).toEqual([true, false, false, false, false])
})
