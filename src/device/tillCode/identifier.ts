/**
 * A second identifier, kept in the store and asked for anew each time its minute is over. No screen shows it; other
 * code may read the storage keys that it fills.
 */
import type { ThunkDispatch, UnknownAction } from '@reduxjs/toolkit'
import { LoggerWSInfo } from '@/foundation/logging/logger'
import { getAccessApp } from '@/foundation/storage/records'
import { event } from '@/foundation/store/event'
import { getInfoUser } from '@/foundation/utils/customer'
import { encryptData } from '@/foundation/utils/encrypt'
import {
  countDownTimerIdentifier,
  getCodeIdentifer,
  getDataIdentifer,
  getExpiredTime,
  getIntervalIdExpiredTime,
  setIntervalIdExpiredTime,
} from '@/foundation/utils/timers'
import { currentSession } from '@/network/session'
import { createIdentity, deviceCode, type ServerIdentity } from './stotp'

export type IdentifierData = {
  identifier?: string
  /** The text of the QR code. */
  qrCodeIdentifier?: string
  /** Seconds left; -1 once the countdown has ended. */
  expired?: number
}

export const identifierEvents = {
  start: event('START_CREATE_IDENTIFIERCODE'),
  stop: event(
    'STOP_CREATE_IDENTIFIERCODE',
    (isSuccess: boolean = true, data: IdentifierData = {}, msg: string = '', isOffline: boolean = false) => ({
      isSuccess,
      data,
      msg,
      isOffline,
    }),
  ),
  store: event('SET_CODE', (data: IdentifierData) => ({ data })),
  countDown: event('COUNT_DOWN', (timeLeft: number) => ({ timeLeft })),
  /** Nothing in the app sends it; feature modules may. */
  setSTOTP: event('SET_STOTP', (isSuccess: boolean, stotp: string) => ({ isSuccess, stotp })),
}
const { start: start_create_code, stop: stop_create_code } = identifierEvents

export type IdentifierState = {
  earnPointReducer: {
    isCreatingIdentifier: boolean
    isSuccessCreatingIdentifier: boolean
    data: IdentifierData
  }
}
export type IdentifierDispatch = ThunkDispatch<IdentifierState, undefined, UnknownAction>
type Thunk<Result = void> = (dispatch: IdentifierDispatch, getState: () => IdentifierState) => Result

const LIFETIME_SECONDS = 60
const NO_HANDLE = '-1'

const setData = ({ identifier, datas }: ServerIdentity): IdentifierData => ({
  identifier: identifier ?? '',
  qrCodeIdentifier: datas ?? '',
  expired: LIFETIME_SECONDS,
})

/** The QR code for a phone without a connection. It is encrypted with this phone's device token. */
async function getBase64QRcode(phone: string, deviceToken: string): Promise<string> {
  try {
    const expiry = Date.now() + LIFETIME_SECONDS * 1000
    const { cipher } = await encryptData(`IDENTITY_EXPIRED:${expiry}:${phone}`, deviceToken)
    return btoa(`SELF,${phone},${cipher}`)
  } catch {
    return ''
  }
}

async function getTOTP(): Promise<Required<Pick<ServerIdentity, 'identifier' | 'datas'>>> {
  const { deviceToken } = getAccessApp()
  if (!deviceToken) return { identifier: '', datas: '' }
  const datas = await getBase64QRcode(getInfoUser().phoneNumber ?? '', deviceToken)
  return { identifier: deviceCode(deviceToken, Date.now()), datas }
}

async function askServer(): Promise<ServerIdentity | undefined> {
  const id = Date.now()
  LoggerWSInfo(`REQUEST IDENTIFIER CODE ID ${id}`)
  try {
    const answer = await createIdentity()
    LoggerWSInfo(`RESPONSE ID ${id}`)
    const { identifier, datas } = answer.createIdentity ?? {}
    return identifier && datas ? { identifier, datas } : undefined
  } catch (failure) {
    LoggerWSInfo(`RESPONSE ERROR ID ${id} ${JSON.stringify(failure)}`)
    return undefined
  }
}

export const createIdentifierCode = (): Thunk<Promise<void>> => async (dispatch, getState) => {
  if (getState().earnPointReducer.isCreatingIdentifier) return
  const session = currentSession()
  dispatch(start_create_code())

  const issued = await askServer()
  const identity = issued ?? (await getTOTP())
  // The customer has signed out: the next one must not find this identifier.
  if (session !== currentSession()) return
  dispatch(identity.datas ? stop_create_code(true, setData(identity), '', !issued) : stop_create_code(false))
}

export const countDownTimer =
  (timeLeft: number): Thunk =>
  (dispatch, getState) => {
    const { expired } = getState().earnPointReducer.data
    if (!expired || expired !== timeLeft) dispatch(identifierEvents.countDown(timeLeft))
  }

/** Puts a stored identifier back into the store. */
export const set_code =
  ({ code = '', barCode = '' }): Thunk =>
  (dispatch, getState) => {
    const { expired = LIFETIME_SECONDS } = getState().earnPointReducer.data
    dispatch(identifierEvents.store({ identifier: code, qrCodeIdentifier: barCode, expired }))
  }

let newestCheck = 0

/**
 * Counts down what the stored identifier has left, or asks for a new one. With `isRefresh` a running countdown ends at
 * once, and its end is what asks for a new identifier.
 */
export const checkAndExcuteExpireTime =
  ({ isRefresh = false } = {}): Thunk<Promise<void>> =>
  async (dispatch) => {
    const check = ++newestCheck
    const seconds = await getExpiredTime()
    if (!(seconds > 0)) return dispatch(createIdentifierCode())

    const running = await getIntervalIdExpiredTime()
    if (running !== NO_HANDLE) {
      await setIntervalIdExpiredTime(NO_HANDLE)
      clearInterval(Number(running))
      if (isRefresh) return dispatch(countDownTimer(-1))
    }
    // Two checks at once would leave two countdowns, and only one of them could be stopped.
    if (check !== newestCheck) return

    const countdown = countDownTimerIdentifier(
      seconds,
      1000,
      (left) => dispatch(countDownTimer(left)),
      () => {
        clearInterval(countdown)
        dispatch(countDownTimer(-1))
        void setIntervalIdExpiredTime(NO_HANDLE)
      },
    )
    await setIntervalIdExpiredTime(String(countdown))

    const [code, barCode] = [await getCodeIdentifer(), await getDataIdentifer()]
    if (code && barCode) dispatch(set_code({ code, barCode }))
    else await dispatch(createIdentifierCode())
  }
