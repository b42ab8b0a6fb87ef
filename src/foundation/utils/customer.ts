/** How the app addresses its customer, and the customer's delivery addresses. */
import { useSelector } from 'react-redux'
import { SEX } from '@/foundation/constants/enum'
import { regExpTextVN } from '@/foundation/constants/patterns'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { isProvided, type SharedUserInfo, service } from '@/foundation/services'
import { getObjectStorage } from '@/foundation/storage/store'
import { isEqual } from './validate'

export type ShipAddress = {
  /** Empty or absent until the back-end has stored the address. */
  shipAddressId?: string
  /** House number and street. */
  shipAddress?: string
  shipProvinceId?: number
  shipDistrictId?: number
  shipWardId?: number
  shipCountryId?: number
  provinceName?: string
  districtName?: string
  wardName?: string
  /** 1 for the default address. */
  isDefault?: number
}

/** Without a customer there is only the form of address. */
export type InfoUser = {
  gender: string
  fullName?: string
  phoneNumber?: string
  /** The street of the newest address, or a text that says there is none. */
  address?: string
  /** The given name, which comes last in Vietnamese. */
  shortName?: string
  genderNumber?: number
}

/** The form of address for a value of `SEX`. */
export function genderSerialize(code: unknown): 'Anh' | 'Chị' | 'Anh/Chị' {
  if (code === SEX.MALE) return 'Anh'
  return code === SEX.FEMALE ? 'Chị' : 'Anh/Chị'
}

/** Trim the text first: a blank at its end is refused. */
export function validateFullName(text: unknown): boolean {
  // Some keyboards send a letter and its accent as two characters.
  return typeof text === 'string' && regExpTextVN.test(text.normalize('NFC'))
}

/** The address as one line; without a street there is no line. */
export function displayFullAddress(address?: ShipAddress | null): string {
  const { shipAddress, wardName, districtName, provinceName } = address ?? {}
  if (!shipAddress) return ''
  const areas = [shipAddress, wardName, districtName].filter(Boolean)
  return `${areas.join(', ')}, ${provinceName ?? ''}`
}

function readUserInfo(): SharedUserInfo | undefined {
  return isProvided('store') ? service('store').getState().userReducer?.userInfo : undefined
}

export function getInfoUser(): InfoUser {
  const user = readUserInfo()
  if (!user) return { gender: genderSerialize(undefined) }
  const fullName = user.fullName || ''
  return {
    gender: genderSerialize(user.gender),
    fullName,
    phoneNumber: user.phoneNumber,
    address: user.address?.at(-1)?.shipAddress || 'Không có thông tin',
    shortName: fullName.slice(fullName.lastIndexOf(' ') + 1),
    genderNumber: user.gender,
  }
}

/** `addressFullShip` is the default delivery address, else the first, else an empty record. */
export function getAddressDefault(): InfoUser & { addressFullShip: ShipAddress } {
  const addresses = readUserInfo()?.address ?? []
  const chosen = addresses.find((address) => address?.isDefault === 1) ?? addresses[0]
  return { ...getInfoUser(), addressFullShip: chosen ?? {} }
}

/** What both of these give, for whatever is drawn: it is drawn anew when some of that changes, and only then. */
export const useCustomer = () => useSelector(getAddressDefault, isEqual)

/** The phone number of the customer who is kept on this phone, also after signing out. */
export async function getPhoneNumber(): Promise<string | undefined> {
  const customer = getObjectStorage(CONST_STORAGE.USER_INFO) as { phoneNumber?: string } | null
  return customer?.phoneNumber
}
