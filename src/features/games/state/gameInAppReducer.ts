const atRest = {
  data: null as unknown,
  fetching: false,
  success: false,
  error: false,
  descriptionError: '',
  errorCode: -1,
}

export const gameInAppState = {
  luckyWheelGame: {
    turnData: atRest,
    detailByRandomDiscApplyIDData: { ...atRest, retryData: { retryTime: 0, data: '' } },
    winnerData: atRest,
    updateSaleOrderRotationData: {
      ...atRest,
      ERPErrorCode: -1,
      retryData: { retryTime: 0, data: null as unknown },
    },
  },
}

export function gameInAppReducer(state = gameInAppState) {
  return state
}
