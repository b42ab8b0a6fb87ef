/**
 * Requests of the store map. Their outcome goes into the map's slice. Answers that nobody needs any more are dropped.
 */
import { abandon, call } from '@/features/request/call'
import type { AppThunk } from '@/features/slices'
import { constants } from '@/foundation/constants/app'
import { tell } from '@/foundation/overlays/tell'
import { isEqual } from '@/foundation/utils/validate'
import { setCustomError } from '@/network/errors'
import { queries } from '@/network/graphql'
import { act, type Coordinates, NO_WAY } from '../state/mapReducer'

const { BRAND_NAME, DISTANCE_TO_SEARCH_STORES, SIZE_TO_SEARCH_STORES } = constants
const { SOURCE_TO_SEARCH_STORES, LAYER_TO_SEARCH_STORES } = constants

const ROUTE = 'map route'
const ADDRESS = 'map address'
const PARTS = 'map address parts'
const AREA = 'map area'
/** For stores around the phone, and around an address. */
const STORES = ['map stores', 'map stores of an address'] as const

const notify =
  (message: string): AppThunk =>
  () =>
    tell({ message, confirmText: 'Đóng' })

/** After a search the map counts as loading a little longer. In ms. */
const STOPS_AFTER = 350
let stopping: ReturnType<typeof setTimeout> | undefined

/** Begins to load. An earlier search that is about to end must not end this loading, too. */
function start() {
  clearTimeout(stopping)
  return act.START()
}
const stopSoon = (): AppThunk => (dispatch) => {
  clearTimeout(stopping)
  stopping = setTimeout(() => dispatch(act.STOP()), STOPS_AFTER)
}

export const startFetching = start
export const finishLoading = act.STOP

export const resetLineString = (): AppThunk => (dispatch) => {
  abandon(ROUTE)
  dispatch(act.RESET_LINE_STRING())
}

/** For the map when it closes. Answers that are still to come may not show at its next visit. */
export const resetAll = (): AppThunk => (dispatch) => {
  clearTimeout(stopping)
  for (const slot of [ROUTE, ADDRESS, PARTS, AREA, ...STORES]) abandon(slot)
  dispatch(act.RESET_DATA())
}

type Directions = { features?: { geometry?: { coordinates?: Coordinates[] } }[] | null } | null

function readRoute(found?: Directions): Coordinates[] {
  if (!found) return NO_WAY
  if (!found.features) throw setCustomError(undefined, '', '')
  return found.features[0]?.geometry?.coordinates ?? NO_WAY
}

/** The way from the first place to the second. */
export const getLineString = (
  coordinates: Coordinates[],
  inputRoutingProfileRequest = 'driving-car',
  language = 'en',
  maneuvers = true,
  departure = '2020-01-31T12:45:00',
) =>
  call({
    document: queries.getLineString,
    variables: {
      inputRequest: { language, maneuvers, departure, coordinates },
      inputRoutingProfileRequest,
    },
    slot: ROUTE,
    read: readRoute,
    events: {
      start,
      succeed: (line: Coordinates[]) => [
        act.SET_LINE_STRING(line),
        ...(isEqual(line, NO_WAY)
          ? [notify('Không tìm thấy chỉ dẫn phù hợp với loại phương tiện đã chọn')]
          : []),
        act.STOP(),
      ],
      fail: () => [notify('Đã có lỗi xảy ra'), act.STOP(), act.RESET_LINE_STRING()],
    },
  })

type NearestAddress = { nearestAddressRes?: { searchAddress?: string | null } | null } | null

export const getNearestAddressGisWeb = (lon: number, lat: number) =>
  call({
    document: queries.getNearestAddressGisWeb,
    variables: { inputRequest: { lat, lon } },
    slot: ADDRESS,
    read: (found?: NearestAddress) => found?.nearestAddressRes?.searchAddress ?? '',
    events: {
      start,
      succeed: (address: string) => [act.STORE_ADDR_FROM_COORDS(address), act.STOP()],
      fail: () => [act.STOP(), act.STORE_ADDR_FROM_COORDS('')],
    },
  })

/** What the searches for stores have in common. The map counts as loading until `stop` says otherwise. */
const storeSearch = (isDefaultAddress: boolean, stop: () => ReturnType<typeof act.STOP> | AppThunk) => {
  const found = isDefaultAddress ? act.GET_STORE_DEFAULT_LOCATE : act.GET_STORE_CURRENT_LOCATE
  return {
    slot: STORES[Number(isDefaultAddress)],
    events: { start, succeed: (stores: unknown[]) => [found(stores), stop()], fail: act.STOP },
  }
}

export const getNearbyStores = (
  boundaryCircleLon: number,
  boundaryCircleLat: number,
  isDefaultAddress = false,
  branhName = BRAND_NAME,
  boundaryCircleRadius = DISTANCE_TO_SEARCH_STORES,
  size = SIZE_TO_SEARCH_STORES,
  source = SOURCE_TO_SEARCH_STORES,
  layer = LAYER_TO_SEARCH_STORES,
) =>
  call({
    document: queries.getNearStoreQuery,
    variables: {
      inputRequest: {
        branhName,
        boundaryCircleLon,
        boundaryCircleLat,
        boundaryCircleRadius,
        source,
        layer,
        size,
      },
    },
    at: 'listNearestStoreAddreass',
    ...storeSearch(isDefaultAddress, act.STOP),
  })

/** Looks for stores in a rectangle, given by two of its corners. Does nothing while the map loads something. */
export const getStoreDistanceGisWebMap =
  (location: Coordinates, first: Coordinates, second: Coordinates, isDefaultAddress: boolean): AppThunk =>
  (dispatch, getState) => {
    if (getState().mapReducer.isLoading) return
    const bbox = [second[0], first[1], first[0], second[1]]
    void dispatch(
      call({
        document: queries.getStoreDistanceGisWebMap,
        variables: { inputRequest: { bbox, location, brand: '', max: 30, units: 'km' } },
        at: 'listDistanceStoreRes',
        ...storeSearch(isDefaultAddress, stopSoon),
      }),
    )
  }

/** The service wants the name of a brand. When a caller gives its number, the usual brand is searched. */
const isBrand = (brand: unknown): brand is string =>
  typeof brand === 'string' && brand !== '' && !/^\d+$/.test(brand)

export const getStoreDistanceRadiusGisWebMap = (
  location: Coordinates,
  isDefaultAddress: boolean,
  brand?: unknown,
) =>
  call({
    document: queries.getStoreDistanceRadiusGisWebMap,
    variables: {
      inputRequest: {
        brand: isBrand(brand) ? brand : BRAND_NAME,
        location,
        max: 30,
        units: 'km',
        radius: 5,
      },
    },
    at: 'listDistanceStoreRes',
    ...storeSearch(isDefaultAddress, stopSoon),
  })

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

export const setCenterCoords = act.UPDATE_CENTER_COORDS
type AddressParts = { street: string; locality: string; county: string; region: string }

export const getAddressFromCoords = (
  boundaryCircleLat: number,
  boundaryCircleLon: number,
  boundaryCircleRadius = DISTANCE_TO_SEARCH_STORES,
  source = 'osm',
  layer = 'county',
) =>
  call({
    document: queries.searchAddressFromLocation,
    variables: {
      inputRequest: { boundaryCircleLon, boundaryCircleLat, boundaryCircleRadius, source, layer },
    },
    slot: PARTS,
    at: 'listNearestStoreAddreass',
    events: {
      start,
      succeed: ([found]: AddressParts[]) => [
        ...(found
          ? [
              act.SET_STREET(found.street),
              act.SET_WARD(found.locality),
              act.SET_DISTRICT(found.county),
              act.SET_PROVINCE(found.region),
            ]
          : []),
        act.STOP(),
      ],
      fail: act.STOP,
    },
  })

type Found = {
  gisWebSearchAddressResponse?: {
    elasticSearchResult?: { geometry?: { coordinates?: Coordinates } }[] | null
  } | null
} | null

const placeOfAddress = (
  searchAddress: string,
  next: (place: Coordinates) => AppThunk | ReturnType<typeof act.STOP>,
) =>
  call({
    document: queries.getSearchAllGisWeb,
    variables: { searchAddress },
    slot: AREA,
    read: (found?: Found) =>
      found?.gisWebSearchAddressResponse?.elasticSearchResult?.[0]?.geometry?.coordinates,
    events: {
      succeed: (place?: Coordinates) =>
        place ? [act.GET_COORDS_DEFAULT_LOCATE([...place]), next([...place])] : [],
    },
  })

export const getSearchAllGisWeb = (searchAddress: string) => placeOfAddress(searchAddress, act.STOP)

export const getNearestStoreByDefAddr = (searchAddress: string, brand?: unknown) =>
  placeOfAddress(searchAddress, (place) => (dispatch) => {
    void dispatch(getStoreDistanceRadiusGisWebMap(place, true, brand))
  })

const searchAround =
  (lon: number, lat: number): AppThunk =>
  (dispatch) => {
    dispatch(act.GET_COORDS_DEFAULT_LOCATE([lon, lat]))
    void dispatch(getNearbyStores(lon, lat, true))
  }

const placeOfNames = (wardName: string, districtName: string, provinceName: string) =>
  call({
    document: queries.searchLocationFromAddress,
    variables: { inputRequest: { provinceName, districtName, wardName } },
    slot: AREA,
    at: 'listNearestStoreAddreass',
    events: {
      succeed: ([found]: { coordinates?: Coordinates }[]) =>
        found?.coordinates ? searchAround(found.coordinates[0], found.coordinates[1]) : [],
      fail: act.STOP,
    },
  })

type Area = { lon?: number | null; lat?: number | null }

/** Stores around the middle of an area, which the service knows by its id or else by its names. */
export const getCoordsFromAddress = (
  wardName: string,
  districtName: string,
  provinceName: string,
  id: number | string,
  level = 'ward',
) =>
  call({
    document: queries.getCoordsFromAddress,
    variables: { inputRequest: { level, id } },
    slot: AREA,
    read: (area?: Area | null) => area ?? undefined,
    events: {
      succeed: (area?: Area) => [
        ...(area
          ? area.lon && area.lat
            ? [searchAround(area.lon, area.lat)]
            : []
          : [placeOfNames(wardName, districtName, provinceName)]),
        act.STOP(),
      ],
      fail: act.STOP,
    },
  })
