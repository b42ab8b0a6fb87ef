const request = { isFetching: false, isSuccess: false, isError: false, msgError: '' }

export const codeState = { createCode: request, changeCode: request }

export function codeReducer(state = codeState) {
  return state
}
