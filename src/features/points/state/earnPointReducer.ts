import { type IdentifierData, identifierEvents } from '@/device/tillCode/identifier'
import { change, event, sliceReducer, typesOf } from '@/features/request/events'
import { setCustomError } from '@/network/errors'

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

type EarningEnd = { isSuccess: boolean; point: number; pendingTime: number; errorObj?: EarnPointText }

export const earning = {
  start: event('START_EARN_POINT_BYQRCODE'),
  stop: event('STOP_EARN_POINT_BYQRCODE', (end: EarningEnd) => end),
}
export const earnPointAction = typesOf(identifierEvents, earning)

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

/** Feature modules send these actions too, and may leave out fields. */
export const earnPointReducer = sliceReducer(earnPointState, (on) => {
  on(earning.start, (state) =>
    change(state, {
      earnPoint: {
        isCreatingPoint: true,
        isSuccessCreatePoint: false,
        pointAdded: 0,
        pendingTime: 0,
        isErrorCreatePoint: false,
        errorObj: setCustomError(),
      },
    }),
  )
  on(earning.stop, ({ earnPoint }, { isSuccess = false, point, pendingTime, errorObj }) =>
    change(earnPoint, {
      isCreatingPoint: false,
      isSuccessCreatePoint: isSuccess,
      pointAdded: point || 0,
      pendingTime: pendingTime || HOURS_UNTIL_CREDITED,
      isErrorCreatePoint: !isSuccess,
      errorObj: errorObj ?? earnPoint.errorObj,
    }),
  )
  on(identifierEvents.start, (state) =>
    change(state, {
      isCreatingIdentifier: true,
      isSuccessCreatingIdentifier: false,
      isErrorCreatingIdentifier: false,
      msgErrorCreatingIdentifier: '',
      data: {},
      isOfflineIdentifier: false,
    }),
  )
  on(identifierEvents.stop, (state, { isSuccess = false, data, msg, isOffline }) =>
    change(state, {
      isCreatingIdentifier: false,
      data: data ?? {},
      isSuccessCreatingIdentifier: isSuccess,
      isErrorCreatingIdentifier: !isSuccess,
      msgErrorCreatingIdentifier: msg ?? '',
      isOfflineIdentifier: isOffline ?? false,
    }),
  )
  on(identifierEvents.store, (state, { data }) => change(state, { data: data ?? {} }))
  on(identifierEvents.countDown, ({ data }, { timeLeft }) =>
    change(data, { expired: timeLeft || data.expired }),
  )
  on(identifierEvents.setSTOTP, (state, { isSuccess = false, stotp }) =>
    change(state, { isCreateSTOTPSuccess: isSuccess, stotp: stotp || state.stotp }),
  )
})
