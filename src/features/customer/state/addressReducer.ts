/** Provinces, districts and wards to choose from. The customer's own addresses lie in `userReducer.ts`. */
import { carrying, change, event, sliceReducer, typesOf } from '@/features/request/events'
import type { RequestSlot } from '@/features/request/requestSlot'

export type Province = { countryID?: number; provinceID: number; provinceName: string }
export type District = { districtID: number; districtName: string }
export type Ward = { wardID: number; wardName: string }

const level = <Area>(data: Area[]) => ({ isFetching: false, data, isSuccess: false, isError: false, msg: '' })
type Level<Area> = ReturnType<typeof level<Area>>

export const slotOfAreas = <Area>(level: Level<Area>): RequestSlot<Area[]> => ({
  data: level.data,
  fetching: level.isFetching,
  success: level.isSuccess,
  error: level.isError,
  errorReason: level.msg,
  errorCode: -1,
})

/** Each level holds the areas of the one that was chosen above it. */
export const addressState = {
  provinceState: level<Province>([]),
  districtState: level<District>([]),
  wardState: level<Ward>([]),
}

const outcome = (isSuccess = true, msgError = '') => ({ isSuccess, msgError })
const area = (ids: { provinceID?: number; districtID?: number } = {}) => ids

export const provinces = {
  start: event('START_GET_PROVINCE'),
  update: event('UPDATE_PROVINCE', carrying<Province[]>),
  stop: event('STOP_GET_PROVINCE', outcome),
}
export const districts = {
  start: event('START_GET_DISTRICT', area),
  update: event('UPDATE_DISTRICT', carrying<District[]>),
  stop: event('STOP_GET_DISTRICT', outcome),
}
export const wards = {
  start: event('START_GET_WARD', area),
  update: event('UPDATE_WARD', carrying<Ward[]>),
  stop: event('STOP_GET_WARD', outcome),
}
/** Also ends the editing of an address. */
export const clearAddresses = event('CLEAR_SELECT_ADDRESS')

const begin = (state: Level<unknown>) =>
  change(state, { isFetching: true, isSuccess: false, isError: false, msg: '' })
const fill = <Area>(state: Level<Area>, { data }: { data: Area[] }) =>
  change(state, { data } as Partial<Level<Area>>)
const end = (state: Level<unknown>, { isSuccess, msgError }: ReturnType<typeof outcome>) =>
  change(state, { isFetching: false, isSuccess, isError: !isSuccess, msg: msgError })

export const addressReducer = sliceReducer(addressState, (on) => {
  on(provinces.start, (state) => {
    begin(state.provinceState)
    change(state, { districtState: level<District>([]), wardState: level<Ward>([]) })
  })
  on(provinces.update, (state, action) => fill(state.provinceState, action))
  on(provinces.stop, (state, action) => end(state.provinceState, action))
  on(districts.start, (state) => {
    begin(state.districtState)
    change(state, { wardState: level<Ward>([]) })
  })
  on(districts.update, (state, action) => fill(state.districtState, action))
  on(districts.stop, (state, action) => end(state.districtState, action))
  on(wards.start, (state) => begin(state.wardState))
  on(wards.update, (state, action) => fill(state.wardState, action))
  on(wards.stop, (state, action) => end(state.wardState, action))
  on(clearAddresses, (state) => change(state, addressState))
})

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

export const addressAction = typesOf(provinces, districts, wards, { clearAddresses })
