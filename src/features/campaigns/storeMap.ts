/** What the map of stores shows, and how that changes with each thing that the customer does there. */
import { isEqual } from '@/foundation/utils/validate'
import type { Place } from '@/platform/position/types'
import type { ValueOf } from './constants'
import { type Coordinates, mapState, NO_WAY } from './state/mapReducer'
import type { CampaignStore } from './state/records'

export const RoutingProfile = {
  motorcycle: 'driving-motorcycle',
  car: 'driving-car',
  walk: 'foot-walking',
} as const
export type Profile = ValueOf<typeof RoutingProfile>

/** The map begins at the middle of the country. The zooms show all of it, a city, or a few streets. */
const COUNTRY: Place = [107.68690085127724, 14.587047680981094]
const ZOOM = { country: 5, city: 12, streets: 16 }

/** Which of its heights the sheet takes, counted from the lowest. */
const SHEET = { low: 0, store: 1 }

export type StoreMapState = {
  /** True: stores around the phone or a pin, with distances and ways to them. False: the stores of a chosen area. */
  usesPosition: boolean
  /** Whenever this changes, the map moves there. In between, the customer can move it elsewhere. */
  center: Place
  zoom: number
  /** Where the phone is, once that is known. */
  position?: Place
  pin?: Place
  /** The customer is asked whether to search around the pin. */
  isConfirmingPin: boolean
  store?: CampaignStore
  sheet: number
  profile: Profile
}

export type StoreMapEvent =
  | { type: 'phoneFound' | 'pinDropped' | 'areaFound'; place: Place }
  | { type: 'storeOpened'; store: CampaignStore }
  | { type: 'profileChosen'; profile: Profile }
  | { type: 'storeClosed' | 'storeLeft' | 'pinRemoved' | 'pinSearched' | 'wayOpened' | 'wayClosed' }

export const openStoreMap = (usesPosition: boolean): StoreMapState => ({
  usesPosition,
  center: COUNTRY,
  zoom: ZOOM.country,
  isConfirmingPin: false,
  sheet: SHEET.low,
  profile: RoutingProfile.motorcycle,
})

export const placeOf = ({ location }: CampaignStore): Place => [location.lon, location.lat]

/** Compares the places, because each search brings new records of the same stores. */
export const isSameStore = (one: CampaignStore, other?: CampaignStore): boolean =>
  isEqual(one.location, other?.location)

/** Where ways start. */
export const originOf = ({ pin, position }: StoreMapState): Place | undefined => pin ?? position

export function nextStoreMap(map: StoreMapState, event: StoreMapEvent): StoreMapState {
  const lookAt = (center: Place, zoom = ZOOM.streets) => ({ center, zoom })
  switch (event.type) {
    case 'phoneFound': {
      // If the customer already looks at a pin or a store, the map stays there.
      const isFirst = !map.position && !map.pin && !map.store
      return { ...map, position: event.place, ...(isFirst && lookAt(event.place)) }
    }
    case 'areaFound':
      return { ...map, ...lookAt(event.place, ZOOM.city) }
    case 'storeOpened': {
      const isOther = !!map.store && !isSameStore(map.store, event.store)
      return {
        ...map,
        ...lookAt(placeOf(event.store)),
        store: event.store,
        isConfirmingPin: false,
        sheet: SHEET.store,
        profile: isOther ? RoutingProfile.motorcycle : map.profile,
      }
    }
    case 'storeClosed':
      return { ...map, ...lookAt(originOf(map) ?? map.center), store: undefined, sheet: SHEET.low }
    // A tap on the map beside an open store: the store stays open, only the way to it goes.
    case 'storeLeft':
      return { ...map, profile: RoutingProfile.motorcycle }
    case 'pinDropped':
      if (!map.usesPosition || map.store) return map
      return { ...map, ...lookAt(event.place), pin: event.place, isConfirmingPin: true, sheet: SHEET.low }
    case 'pinRemoved':
      return { ...map, pin: undefined, isConfirmingPin: false }
    case 'pinSearched':
      return { ...map, store: undefined, isConfirmingPin: false, sheet: SHEET.low }
    case 'wayOpened':
      return { ...map, sheet: SHEET.low }
    case 'wayClosed':
      return { ...map, sheet: SHEET.store, profile: RoutingProfile.motorcycle }
    case 'profileChosen':
      return { ...map, profile: event.profile }
  }
}

/** Nobody has asked for a way yet. */
const isNotAsked = (line: Coordinates[]) => isEqual(line, mapState.lineString)

/** Whether there is something to draw. */
export const isWay = (line: Coordinates[]): boolean =>
  line.length > 1 && !isNotAsked(line) && !isEqual(line, NO_WAY)

/** What the sheet shows. It is "route" even when no way was found: another means of transport may have one. */
export function viewOf({ store, isConfirmingPin }: StoreMapState, line: Coordinates[]) {
  if (isConfirmingPin) return 'confirmation'
  if (!store) return 'list'
  return isNotAsked(line) ? 'store' : 'route'
}
