import { carrying, change, event, sliceReducer } from '@/features/request/events'

/** Longitude and latitude. */
export type Coordinates = number[]

/** The store map: the way to a store, the address of a place, and what searches for stores have found. */
export const mapState = {
  dataCrrGPS: [] as unknown[],
  dataDefAddress: [] as unknown[],
  defAddressCoords: [] as Coordinates,
  isLoading: true,
  street: '',
  ward: '',
  district: '',
  province: '',
  /** These two points stand for "no route". */
  lineString: [
    [0, 0],
    [0, 0],
  ] as Coordinates[],
  centerCoords: [0, 0] as Coordinates,
  addressFromCoords: '',
}

/** In place of a route, when there is none for the chosen means of transport. */
export const NO_WAY: Coordinates[] = [
  [0, 0],
  [-1, -1],
]

const list = carrying<unknown[]>
const text = carrying<string>

export const act = {
  GET_STORE_CURRENT_LOCATE: event('GET_STORE_CURRENT_LOCATE_SUCCESS', list),
  GET_STORE_DEFAULT_LOCATE: event('GET_STORE_DEFAULT_LOCATE_SUCCESS', list),
  GET_COORDS_DEFAULT_LOCATE: event('GET_COORDS_CURRENT_LOCATE_SUCCESS', carrying<Coordinates>),
  STOP: event('LOADING_SUCCESS'),
  START: event('PROCESS_LOADING'),
  SET_STREET: event('SET_STREET', text),
  SET_WARD: event('SET_WARD', text),
  SET_DISTRICT: event('SET_DISTRICT', text),
  SET_PROVINCE: event('SET_PROVINCE', text),
  SET_LINE_STRING: event('SET_LINE_STRING', carrying<Coordinates[]>),
  RESET_LINE_STRING: event('RESET_LINE_STRING'),
  UPDATE_CENTER_COORDS: event('UPDATE_CENTER_COORDS', carrying<Coordinates>),
  RESET_DATA: event('RESET_DATA'),
  STORE_ADDR_FROM_COORDS: event('STORE_ADDR_FROM_COORDS', text),
}

export const mapReducer = sliceReducer(mapState, (on) => {
  on(act.GET_STORE_CURRENT_LOCATE, (it, { data }) => change(it, { dataCrrGPS: data, isLoading: true }))
  on(act.GET_STORE_DEFAULT_LOCATE, (it, { data }) => change(it, { dataDefAddress: data, isLoading: true }))
  on(act.GET_COORDS_DEFAULT_LOCATE, (it, { data }) => change(it, { defAddressCoords: data, isLoading: true }))
  on(act.STOP, (it) => change(it, { isLoading: false }))
  on(act.START, (it) => change(it, { isLoading: true, street: '', ward: '', district: '', province: '' }))
  on(act.SET_STREET, (it, { data }) => change(it, { street: data }))
  on(act.SET_WARD, (it, { data }) => change(it, { ward: data }))
  on(act.SET_DISTRICT, (it, { data }) => change(it, { district: data }))
  on(act.SET_PROVINCE, (it, { data }) => change(it, { province: data }))
  on(act.SET_LINE_STRING, (it, { data }) => change(it, { lineString: data }))
  on(act.RESET_LINE_STRING, (it) => change(it, { lineString: mapState.lineString }))
  on(act.UPDATE_CENTER_COORDS, (it, { data }) => change(it, { centerCoords: data }))
  on(act.RESET_DATA, (it) => change(it, mapState))
  on(act.STORE_ADDR_FROM_COORDS, (it, { data }) => change(it, { addressFromCoords: data }))
})
