/**
 * The record of the signed-in customer, in the state and on the phone. Each change reads, merges and writes in one
 * go, so that two changes at a time can't undo each other.
 */
import { call } from '@/features/request/call'
import type { AppThunk } from '@/features/slices'
import { API_CONST } from '@/foundation/constants/api'
import { ENUM_CREDENTIAL_STAGE, SEX } from '@/foundation/constants/enum'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { LoggerWSInfo } from '@/foundation/logging/logger'
import { getAccessApp, getCustomer, toCustomerTypes } from '@/foundation/storage/records'
import { storage } from '@/foundation/storage/storage'
import { STATUS_CODE_UNKNOW, setCustomError } from '@/network/errors'
import { queries } from '@/network/graphql'
import { action_update_userinfo, start_update_userinfo, stop_update_userinfo } from '../state/userActions'
import { record, type UserInfo } from '../state/userReducer'
import { handlerAddress, notFound, type ServerAddress, textOfCustomerFailure } from './addresses'
import { getRefreshTokenSlient } from './tokens'

const { USER_INFO, ID_ADDRESS_DEFAULT } = CONST_STORAGE
const UPDATE_FAILED = 'Quá trình cập nhật thông tin bị lỗi!'

export type Fields = { [Field in keyof UserInfo]?: UserInfo[Field] | null }

/** The record of a customer of whom nothing is stored yet. */
const NEW_RECORD = {
  customerId: -1,
  fullName: '',
  gender: SEX.OTHER,
  birthday: '',
  email: '',
  avatar: '',
  registerFace: '',
  phoneNumber: '',
  address: [],
  point: { availablePoint: 0, expiringPoint: 0, minExpiredDate: '', pendingPoint: 0, totalPoint: 0 },
}

const MERGED = [...Object.keys(NEW_RECORD), 'currentProvince'] as ReadonlyArray<keyof UserInfo>

const readStored = () => (storage.getItem(USER_INFO) === null ? undefined : (getCustomer() as UserInfo))

/** The stored record with the given fields laid over it, as far as they have a value. */
export function merge(fields: Fields): UserInfo {
  const given = MERGED.filter((name) => {
    const value = fields[name]
    return name === 'address' ? Array.isArray(value) : value !== undefined && value !== null
  })
  const record = readStored() ?? NEW_RECORD
  return { ...record, ...Object.fromEntries(given.map((name) => [name, fields[name]])) } as UserInfo
}

/**
 * Stores a record on the phone and in the state, and ends the update that the state shows as running. Throws a
 * `CustomError` when the phone can't store it.
 */
export const keepRecord =
  (makeRecord: () => UserInfo): AppThunk =>
  (dispatch) => {
    const record = toCustomerTypes(makeRecord())
    if (!storage.setItem(USER_INFO, JSON.stringify(record))) {
      throw setCustomError(STATUS_CODE_UNKNOW, '', UPDATE_FAILED)
    }
    dispatch(action_update_userinfo(record))
    dispatch(stop_update_userinfo())
  }

const changeRecord =
  (makeRecord: () => UserInfo, isSilent = false): AppThunk<Promise<true>> =>
  async (dispatch, getState) => {
    if (!isSilent && !getState().userReducer.isUpdating) dispatch(start_update_userinfo())
    try {
      dispatch(keepRecord(makeRecord))
      return true
    } catch {
      dispatch(stop_update_userinfo(false, UPDATE_FAILED))
      // Callers find the reason in the state.
      throw undefined
    }
  }

/** Changes the fields that have a value; null and absent ones keep what is stored. */
export const update_userInfo = ({ isSilent, ...fields }: Fields & { isSilent?: boolean }) =>
  changeRecord(() => merge(fields), isSilent)

/** Takes every field as it is given, null too. */
export const updateUserInfo = (fields: Fields) =>
  changeRecord(() => ({ ...getCustomer(), ...fields }) as UserInfo)

/** Shows the stored record. The start of the app calls this before the first screen. */
export const initUserInfo = (): AppThunk => (dispatch) => {
  dispatch(record.show(getCustomer() as UserInfo))
}

/** Whether a record belongs to a customer whom the server knows. */
export const hasCustomerId = ({ customerId }: { customerId?: unknown }) =>
  Boolean(customerId) && customerId !== -1

const forgetRecord = (): AppThunk => (dispatch) => {
  storage.deleteKeys([USER_INFO, ID_ADDRESS_DEFAULT])
  dispatch(initUserInfo())
}

/**
 * Deletes the stored record when it belongs to another customer. A new customer has no name or address yet, and would
 * get those of the old one.
 */
const forgetOther =
  (customerId: unknown): AppThunk =>
  (dispatch) => {
    const stored = readStored()
    if (!stored || !hasCustomerId(stored) || !hasCustomerId({ customerId })) return
    if (String(stored.customerId) !== String(customerId)) dispatch(forgetRecord())
  }

/** The digits after the country code or the leading 0: the server may write a number otherwise than the customer. */
const subscriber = (phoneNumber: string) => phoneNumber.replace(/\D/g, '').slice(-9)

export const isSameNumber = (one: string, other: string): boolean => subscriber(one) === subscriber(other)

/**
 * Deletes the stored record when it has another phone number. Otherwise the app would greet the customer who has just
 * signed in by the name of the one before, until their own record is loaded.
 */
export const forgetOtherNumber =
  (phoneNumber: string): AppThunk =>
  (dispatch) => {
    const { phoneNumber: stored } = readStored() ?? {}
    if (stored && !isSameNumber(stored, phoneNumber)) dispatch(forgetRecord())
  }

/** A sign-in by a one-time code gives no refresh token. This asks for one. */
const completeTokens = (): AppThunk => () => {
  const { credential_stage, access_token, deviceToken, refresh_token } = getAccessApp()
  const isByCode = credential_stage === ENUM_CREDENTIAL_STAGE.OTP_UPDATED
  if (isByCode && access_token && deviceToken && !refresh_token) void getRefreshTokenSlient()
}

type ServerCustomer = {
  CUSTOMERID?: string | number | null
  FULLNAME?: string | null
  GENDER?: number | null
  BIRTHDAY?: string | number | null
  EMAIL?: string | null
  AVATAR_IMAGE?: string | null
  UIDFACERECOGNITION?: string | null
  MOBILE?: string | null
  RESIDENCEPROVINCEID?: number | null
  SHIPADDRESS?: ServerAddress[] | null
}

function toFields(customer: ServerCustomer): Fields {
  // Right after a sign-in the stored birth date is 0, which would be read as 1 January 1970. An empty text replaces it,
  // whereas null keeps what is stored.
  const noBirthday = hasCustomerId(getCustomer()) ? null : ''
  return {
    customerId: customer.CUSTOMERID,
    fullName: customer.FULLNAME,
    gender: customer.GENDER,
    birthday: customer.BIRTHDAY ?? noBirthday,
    email: customer.EMAIL,
    avatar: customer.AVATAR_IMAGE,
    registerFace: customer.UIDFACERECOGNITION,
    phoneNumber: customer.MOBILE || getAccessApp().key,
    address: handlerAddress(customer.SHIPADDRESS),
    currentProvince: customer.RESIDENCEPROVINCEID,
  }
}

const customerQuery = () => ({
  document: queries.get_userInfo,
  uri: API_CONST.API_REQUEST_GRAPHQL_CDP,
  at: 'customerInfo' as const,
  refused: notFound,
})

/**
 * Loads the record from the server, and tells whether that worked. Unlike `get_userInfo` it also does so while the
 * record is being changed; only a load that already runs is shared.
 */
export const loadCustomer = (): AppThunk<Promise<boolean>> => async (dispatch) => {
  const { data } = await dispatch(
    call({
      ...customerQuery(),
      isBusy: () => true,
      text: textOfCustomerFailure,
      events: {
        start: start_update_userinfo,
        succeed: (customer: ServerCustomer) => [
          forgetOther(customer.CUSTOMERID),
          keepRecord(() => merge(toFields(customer))),
          completeTokens(),
        ],
        fail: ({ errorReason }) => stop_update_userinfo(false, errorReason),
      },
    }),
  )
  return data !== undefined
}

/** Loads the record unless it is being loaded or changed already. */
export const get_userInfo =
  (_options?: { isRefreshing?: boolean }): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!getState().userReducer.isUpdating) await dispatch(loadCustomer())
  }

/** Asks the server whether the sign-in is still valid. Gives undefined while the record is being changed. */
export const checkStatusUser = (): AppThunk<Promise<boolean | undefined>> => async (dispatch, getState) => {
  if (getState().userReducer.isUpdating) return undefined
  const { access_token, deviceToken } = getAccessApp()
  const needed = [access_token, deviceToken, storage.getItem(USER_INFO)]
  if (needed.some((item) => item === undefined || item === null)) return false
  const { data, error } = await dispatch(call({ ...customerQuery(), text: ({ errorReason }) => errorReason }))
  if (error) return error.errorReason === '' ? undefined : false
  if (!data) return undefined
  LoggerWSInfo('checkStatusUser', true)
  return true
}

/**
 * Sends a query only to see whether it is refused. That happens when the account was meanwhile used to sign in on
 * another phone, and the network layer then tells the customer.
 */
export const isStillAlive = (): AppThunk => (dispatch, getState) => {
  if (getState().authenReducer.isSignIn) void dispatch(call(customerQuery()))
}
