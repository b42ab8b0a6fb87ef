export const earnPointState = {
  earnPoint: {
    isCreatingPoint: false,
    isSuccessCreatePoint: false,
    pointAdded: 0,
    /** Hours until the points are credited. */
    pendingTime: 24,
    isErrorCreatePoint: false,
    errorObj: { code: -1, error: '', errorReason: '' },
  },
  isCreatingIdentifier: false,
  data: {} as { identifier?: string; qrCodeIdentifier?: string; expired?: number },
  isSuccessCreatingIdentifier: false,
  isErrorCreatingIdentifier: false,
  msgErrorCreatingIdentifier: '',
  isOfflineIdentifier: false,
  isCreateSTOTPSuccess: true,
  stotp: 'STOTP:0000000000:0000',
}

export function earnPointReducer(state = earnPointState) {
  return state
}
