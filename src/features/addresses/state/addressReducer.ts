const areas = { isFetching: false, data: [] as unknown[], isSuccess: false, isError: false, msg: '' }

export const addressState = { provinceState: areas, districtState: areas, wardState: areas }

export function addressReducer(state = addressState) {
  return state
}
