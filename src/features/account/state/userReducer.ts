import type { Customer } from '@/foundation/storage/records'

/** A delivery address. */
export type ShipAddress = {
  /** Absent or empty until the back-end has stored the address. */
  shipAddressId?: string
  shipAddress?: string
  shipProvinceId?: number
  shipDistrictId?: number
  shipWardId?: number
  shipCountryId?: number
  provinceName?: string
  districtName?: string
  wardName?: string
  /** 1 for the default address, else 0. */
  isDefault?: number
}

export type UserInfo = Omit<Customer, 'address'> & { address: ShipAddress[] }

export const defaultUserState: UserInfo = {
  address: [],
  avatar: '',
  birthday: 0,
  customerId: '',
  email: '',
  fullName: '',
  gender: 0,
  phoneNumber: '',
  point: {},
  registerFace: '',
  status: '',
}

export const userInfoState = {
  isUpdating: false,
  updateSuccess: false,
  updateError: false,
  msgUpdate: '',
  isFetchingPoint: false,
  pointSuccess: false,
  pointError: false,
  isFetchingAddress: false,
  getAddressSuccess: false,
  getAddressError: false,
  getAddressErrorObj: {} as Record<string, unknown>,
  userInfo: defaultUserState,
  numberUpdateProfile: [] as unknown[],
  addressSelect: null as ShipAddress | null,
  offerProducts: [] as unknown[],
  selectedOfferProducts: [] as unknown[],
  initSelectedOfferProducts: [] as unknown[],
  isModifyingOffer: false,
  offerTimes: [] as unknown[],
  selectedOfferTimes: [] as unknown[],
  initSelectedOfferTimes: [] as unknown[],
  isModifyingOfferTimes: false,
  isCheckAllOfferTimes: false,
  isCheckAllOfferProducts: false,
  isUpdateAppSuccess: true,
}

export function userReducer(state = userInfoState) {
  return state
}
