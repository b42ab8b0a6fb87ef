import type { UnknownAction } from '@reduxjs/toolkit'
import { type IdentifierData, identifierAction } from '@/device/tillCode/identifier'
import { names } from '@/foundation/constants/names'
import { setCustomError } from '@/network/errors'

export const earnPointAction = {
  ...identifierAction,
  ...names('START_EARN_POINT_BYQRCODE', 'STOP_EARN_POINT_BYQRCODE'),
}

/** `errorReason` is the text for the customer, also after a success that has one. */
export type EarnPointText = { code?: number; error?: string | null; errorReason?: string | null }

export type EarnPoint = {
  isCreatingPoint: boolean
  isSuccessCreatePoint: boolean
  pointAdded: number
  /** Hours until the points are credited. */
  pendingTime: number
  isErrorCreatePoint: boolean
  errorObj: EarnPointText
}

export type EarnPointState = {
  /** How the last request with an invoice code went. */
  earnPoint: EarnPoint
  isCreatingIdentifier: boolean
  data: IdentifierData
  isSuccessCreatingIdentifier: boolean
  isErrorCreatingIdentifier: boolean
  msgErrorCreatingIdentifier: string
  /** This phone made the identifier, without the back-end. */
  isOfflineIdentifier: boolean
  isCreateSTOTPSuccess: boolean
  stotp: string
}

/** Stands in for an answer that doesn't name the hours. */
export const HOURS_UNTIL_CREDITED = 24

export const earnPointState: EarnPointState = {
  earnPoint: {
    isCreatingPoint: false,
    isSuccessCreatePoint: false,
    pointAdded: 0,
    pendingTime: HOURS_UNTIL_CREDITED,
    isErrorCreatePoint: false,
    errorObj: setCustomError(),
  },
  isCreatingIdentifier: false,
  data: {},
  isSuccessCreatingIdentifier: false,
  isErrorCreatingIdentifier: false,
  msgErrorCreatingIdentifier: '',
  isOfflineIdentifier: false,
  isCreateSTOTPSuccess: true,
  stotp: 'STOTP:0000000000:0000',
}

type Payload = {
  isSuccess?: boolean
  point?: number
  pendingTime?: number
  errorObj?: EarnPointText
  data?: IdentifierData
  msg?: string
  isOffline?: boolean
  timeLeft?: number
  stotp?: string
}

export function earnPointReducer(state = earnPointState, action: UnknownAction): EarnPointState {
  const { isSuccess = false, ...payload } = action as Payload

  switch (action.type) {
    case earnPointAction.START_EARN_POINT_BYQRCODE:
      return {
        ...state,
        earnPoint: {
          isCreatingPoint: true,
          isSuccessCreatePoint: false,
          pointAdded: 0,
          pendingTime: 0,
          isErrorCreatePoint: false,
          errorObj: setCustomError(),
        },
      }
    case earnPointAction.STOP_EARN_POINT_BYQRCODE:
      return {
        ...state,
        earnPoint: {
          isCreatingPoint: false,
          isSuccessCreatePoint: isSuccess,
          pointAdded: payload.point || 0,
          pendingTime: payload.pendingTime || HOURS_UNTIL_CREDITED,
          isErrorCreatePoint: !isSuccess,
          errorObj: payload.errorObj ?? state.earnPoint.errorObj,
        },
      }
    case earnPointAction.START_CREATE_IDENTIFIERCODE:
      return {
        ...state,
        isCreatingIdentifier: true,
        isSuccessCreatingIdentifier: false,
        isErrorCreatingIdentifier: false,
        msgErrorCreatingIdentifier: '',
        data: {},
        isOfflineIdentifier: false,
      }
    case earnPointAction.STOP_CREATE_IDENTIFIERCODE:
      return {
        ...state,
        isCreatingIdentifier: false,
        data: payload.data ?? {},
        isSuccessCreatingIdentifier: isSuccess,
        isErrorCreatingIdentifier: !isSuccess,
        msgErrorCreatingIdentifier: payload.msg ?? '',
        isOfflineIdentifier: payload.isOffline ?? false,
      }
    case earnPointAction.SET_CODE:
      return { ...state, data: payload.data ?? {} }
    case earnPointAction.COUNT_DOWN:
      return { ...state, data: { ...state.data, expired: payload.timeLeft || state.data.expired } }
    case earnPointAction.SET_STOTP:
      return { ...state, isCreateSTOTPSuccess: isSuccess, stotp: payload.stotp || state.stotp }
    default:
      return state
  }
}
