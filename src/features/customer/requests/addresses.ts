/** The delivery addresses as the customer record holds them. */
import { ask, call } from '@/features/request/call'
import type { AppThunk } from '@/features/slices'
import { API_CONST } from '@/foundation/constants/api'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { getCustomer } from '@/foundation/storage/records'
import { storage } from '@/foundation/storage/storage'
import { getInfoUser } from '@/foundation/utils/customer'
import { IsValidateObject } from '@/foundation/utils/validate'
import { type CustomError, STATUS_CODE_SUCCESS_WITH_ERROR, setCustomError } from '@/network/errors'
import { formatErrorCdp, TXT_ERROR_SYSTEM } from '@/network/errorTexts'
import { queries } from '@/network/graphql'
import {
  action_update_userinfo,
  start_get_address,
  start_update_userinfo,
  stop_get_address,
  stop_update_userinfo,
  updateAddress,
} from '../state/userActions'
import type { ShipAddress, UserInfo } from '../state/userReducer'

type ServerField =
  | 'SHIPADDRESSID'
  | 'SHIPADDRESS'
  | 'SHIPDISTRICTID'
  | 'SHIPWARDID'
  | 'SHIPPROVINCEID'
  | 'SHIPCOUNTRYID'
  | 'PROVINCENAME'
  | 'DISTRICTNAME'
  | 'WARDNAME'
  | 'ISDEFAULT'

export type ServerAddress = { [Field in ServerField]?: string | number | null }

const text = (value: unknown) => String(value ?? '')
const id = (value: ServerAddress[ServerField]) =>
  value === undefined || value === null || value === '' ? undefined : Number(value)

const toShipAddress = (address: ServerAddress): ShipAddress => ({
  shipAddressId: text(address.SHIPADDRESSID),
  // Older ones may have been saved with a blank at the end.
  shipAddress: text(address.SHIPADDRESS).trim(),
  shipDistrictId: id(address.SHIPDISTRICTID),
  shipWardId: id(address.SHIPWARDID),
  shipProvinceId: id(address.SHIPPROVINCEID),
  shipCountryId: id(address.SHIPCOUNTRYID),
  provinceName: text(address.PROVINCENAME),
  districtName: text(address.DISTRICTNAME),
  wardName: text(address.WARDNAME),
  isDefault: Number(address.ISDEFAULT ?? 0),
})

const VIETNAM = 2

/** The address as the server takes it. It makes a new one of an address without an id. */
export const toServerAddress = ({ shipAddressId, ...address }: ShipAddress) => ({
  SHIPADDRESS: address.shipAddress?.trim() ?? '',
  SHIPCOUNTRYID: address.shipCountryId ?? VIETNAM,
  SHIPPROVINCEID: address.shipProvinceId ?? 0,
  SHIPDISTRICTID: address.shipDistrictId ?? 0,
  SHIPWARDID: address.shipWardId ?? 0,
  ...(shipAddressId && { SHIPADDRESSID: shipAddressId }),
})

const COMPARED = ['SHIPADDRESS', 'SHIPPROVINCEID', 'SHIPDISTRICTID', 'SHIPWARDID'] as const

/** Whether the two name the same street of the same ward, whatever their ids. */
export function isSamePlace(one: ShipAddress, other: ShipAddress): boolean {
  const [first, second] = [toServerAddress(one), toServerAddress(other)]
  return COMPARED.every((field) => String(first[field]) === String(second[field]))
}

/** Converts the server's list. As long as the phone knows no default address, the last one of the list becomes it. */
export function handlerAddress(list?: readonly (ServerAddress | null)[] | null): ShipAddress[] {
  const addresses = (Array.isArray(list) ? list : []).filter(IsValidateObject).map(toShipAddress)
  const last = addresses.at(-1)
  if (last && storage.getItem(CONST_STORAGE.ID_ADDRESS_DEFAULT) === null) {
    storage.setItem(CONST_STORAGE.ID_ADDRESS_DEFAULT, last.shipAddressId)
  }
  return addresses
}

/** The text that the customer reads when a call about their record fails. */
export const textOfCustomerFailure = ({ code, errorReason }: Partial<CustomError>) =>
  formatErrorCdp(code, errorReason, TXT_ERROR_SYSTEM(getInfoUser().gender))

export const notFound = () =>
  setCustomError(STATUS_CODE_SUCCESS_WITH_ERROR, '', 'Không tìm thấy thông tin của user.')

const question = {
  document: queries.getUserAddress,
  uri: API_CONST.API_REQUEST_GRAPHQL_CDP,
  at: 'customerInfo' as const,
  refused: notFound,
  read: ({ SHIPADDRESS }: { SHIPADDRESS?: ServerAddress[] | null }) => handlerAddress(SHIPADDRESS),
}

/** Asks which addresses the server has, without changing the state: to find out whether a change has arrived there. */
export const askAddresses = () => ask({ ...question, landed: true })

export const getUserAddress = () =>
  call({
    ...question,
    text: textOfCustomerFailure,
    events: {
      start: start_get_address,
      succeed: (addresses) => [updateAddress(addresses), stop_get_address()],
      fail: (failure) => stop_get_address(false, failure),
    },
  })

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

/** Replaces the addresses in the state, but not in the record that is stored on the phone. */
export const update_address =
  ({ address }: { address?: ShipAddress[] }): AppThunk =>
  (dispatch) => {
    dispatch(start_update_userinfo())
    const record = getCustomer() as UserInfo
    dispatch(action_update_userinfo(address?.length ? { ...record, address } : record))
    dispatch(stop_update_userinfo())
  }
