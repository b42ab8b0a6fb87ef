import { carrying, change, event, sliceReducer, typesOf } from '@/features/request/events'
import type { RequestSlot } from '@/features/request/requestSlot'
import type { Customer } from '@/foundation/storage/records'
import type { ShipAddress } from '@/foundation/utils/customer'
import { type CustomError, setCustomError } from '@/network/errors'
import { clearAddresses } from './addressReducer'

export type { ShipAddress }

/** What the customer has, as whole points; the stored record keeps the fractions of the server. */
export type PointByCustomer = {
  availablePoint: number
  expiringPoint: number
  pendingPoint: number
  totalPoint: number
  usablePoint: number
  /** "DD/MM/YYYY" */
  minExpiredDate: string
}

export type UserInfo = Omit<Customer, 'address' | 'point' | 'currentProvince'> & {
  address: ShipAddress[]
  point: Partial<PointByCustomer>
  /** Province of residence; -1 when none was chosen. */
  currentProvince?: number
}

/** A group of products. The one with the id 0 is for groups in the customer's own words. */
export type OfferProduct = {
  /** Absent in choices that were loaded without the groups on offer; `productGroupID` then says the same. */
  interestedProductID?: number
  interestedProduct?: string | null
  isActivated?: boolean | null
  /** 1 when the customer has chosen it. */
  isSelected?: number | null
  productGroupID?: number | null
  /** The customer's own words. */
  productGroupOthers?: string | null
  productGroupCustomerID?: number | null
  pdGroupOthersCustomerID?: number | null
  /** The choice as the server keeps it. */
  ccmProductGroupCustomerResponse?: {
    productGroupCustomerID?: number | null
    pdGroupOthersCustomerID?: number | null
    productGroupID?: number | null
    productGroupOthers?: string | null
  } | null
}

/** A time of day at which the customer may be contacted. */
export type OfferTime = {
  notificationTimeID: number
  /** Clock times such as "08:00:00". */
  timeFrom?: string | null
  timeTo?: string | null
  /** 1 when the customer has chosen it. */
  typeTime?: number | null
  notifiTimeCustomerID?: number | null
  categoryID?: number | null
  brandID?: number | null
}

/** How often an attribute of the profile was changed. */
export type ProfileChanges = { attributeId: number; quantity: number }

/** Null until it is loaded: nobody knows then what the customer has chosen. */
type Choice<Item> = Item[] | null

const outcome = (isSuccess = true) => ({ isSuccess })

export const record = {
  show: event('INIT_USERINFO', (userInfo: UserInfo) => ({ userInfo })),
  start: event('START_UPDATE_USERINFO'),
  update: event('UPDATE_USERINFO', (infoUpdate: Partial<UserInfo>) => ({ infoUpdate })),
  stop: event(
    'STOP_UPDATE_USERINFO',
    (isSuccess: boolean = true, msg: string = '', errorMsg: string = '') => ({ isSuccess, msg, errorMsg }),
  ),
}
export const points = {
  start: event('START_GET_TOTALPOINT'),
  update: event('UPDATE_TOTALPOINT', (point: UserInfo['point']) => ({ point })),
  stop: event('STOP_GET_TOTALPOINT', outcome),
}
export const addresses = {
  start: event('START_GET_ADDRESS'),
  update: event('UPDATE_ADDRESS', (address: ShipAddress[]) => ({ address })),
  stop: event('STOP_GET_ADDRESS', (isSuccess: boolean = true, errorObj: CustomError = setCustomError()) => ({
    isSuccess,
    errorObj,
  })),
  select: event('UPDATE_ADDRESS_SELECT', (addressSelect: ShipAddress | null = null) => ({ addressSelect })),
}
/** `store` takes what is on offer, `storeSelected` what the server knows as chosen, `tick` what is ticked here. */
export const offerProducts = {
  start: event('MODIFYING_OFFER_PRODUCT'),
  stop: event('STOP_MODIFY_OFFER_PRODUCT'),
  store: event('STORE_OFFER_PRODUCTS', carrying<OfferProduct[]>),
  storeSelected: event('STORE_SELECTED_OFFER_PRODUCTS', (data: Choice<OfferProduct> = null) => ({ data })),
  tick: event('STORE_TEMP_SELECTED_OFFER_PRODUCTS', carrying<Choice<OfferProduct>>),
  checkAll: event('UPDATE_STATE_CHECK_ALL_OFFER_PRODUCTS'),
}
export const offerTimes = {
  start: event('MODIFYING_OFFER_TIMES'),
  stop: event('STOP_MODIFY_OFFER_TIMES'),
  store: event('STORE_OFFER_TIMES', carrying<OfferTime[]>),
  storeSelected: event('STORE_SELECTED_OFFER_TIMES', (data: Choice<OfferTime> = null) => ({ data })),
  tick: event('STORE_TEMP_SELECTED_OFFER_TIMES', carrying<Choice<OfferTime>>),
  checkAll: event('UPDATE_STATE_CHECK_ALL_OFFER_TIMES'),
}
export const profileChanges = event('GET_NUMBER_UPDATE_PROFILE', (numberUpdateProfile: ProfileChanges[]) => ({
  numberUpdateProfile,
}))
/** Nothing in the app sends these two; feature modules may. */
const fromModules = {
  point: event('UPDATE_POINT', (point?: UserInfo['point']) => ({ point })),
  appUpdate: event('IS_UPDATE_APP_SUCCESS', (isSuccess: boolean) => ({ isSuccess })),
}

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
  /** The customer record is being changed or loaded; the next three tell how that ended. */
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
  getAddressErrorObj: {} as Partial<CustomError>,
  userInfo: defaultUserState,
  /** How often each attribute of the profile was changed. */
  numberUpdateProfile: [] as ProfileChanges[],
  /** The address that is being picked or edited. */
  addressSelect: null as ShipAddress | null,
  // Preferred product groups and contact times: all of them, those ticked on screen, those the server knows.
  offerProducts: [] as OfferProduct[],
  selectedOfferProducts: [] as Choice<OfferProduct>,
  initSelectedOfferProducts: [] as Choice<OfferProduct>,
  isModifyingOffer: false,
  offerTimes: [] as OfferTime[],
  selectedOfferTimes: [] as Choice<OfferTime>,
  initSelectedOfferTimes: [] as Choice<OfferTime>,
  isModifyingOfferTimes: false,
  isCheckAllOfferTimes: false,
  isCheckAllOfferProducts: false,
  isUpdateAppSuccess: true,
}

export const slotOfAddresses = (state: typeof userInfoState): RequestSlot<ShipAddress[]> => ({
  data: state.userInfo.address ?? [],
  fetching: state.isFetchingAddress,
  success: state.getAddressSuccess,
  error: state.getAddressError,
  errorReason: state.getAddressErrorObj.errorReason ?? '',
  errorCode: state.getAddressErrorObj.code ?? -1,
})

export const userReducer = sliceReducer(userInfoState, (on) => {
  on(record.show, (state, { userInfo }) => change(state, { userInfo }))
  on(record.start, (state) =>
    change(state, { isUpdating: true, updateSuccess: false, updateError: false, msgUpdate: '' }),
  )
  on(record.update, ({ userInfo }, { infoUpdate }) => change(userInfo, infoUpdate))
  on(record.stop, (state, { isSuccess, msg }) =>
    change(state, { isUpdating: false, updateSuccess: isSuccess, updateError: !isSuccess, msgUpdate: msg }),
  )

  on(points.start, (state) =>
    change(state, { isFetchingPoint: true, pointSuccess: false, pointError: false }),
  )
  on(points.update, ({ userInfo }, { point }) => {
    if (point) change(userInfo, { point })
  })
  on(points.stop, (state, { isSuccess }) =>
    change(state, { isFetchingPoint: false, pointSuccess: isSuccess, pointError: !isSuccess }),
  )
  on(fromModules.point, ({ userInfo }, { point = {} }) => change(userInfo, { point }))

  on(addresses.start, (state) =>
    change(state, { isFetchingAddress: true, getAddressSuccess: false, getAddressError: false }),
  )
  on(addresses.update, ({ userInfo }, { address }) => {
    if (address) change(userInfo, { address })
  })
  on(addresses.stop, (state, { isSuccess, errorObj }) =>
    change(state, {
      isFetchingAddress: false,
      getAddressSuccess: isSuccess,
      getAddressError: !isSuccess,
      getAddressErrorObj: errorObj,
    }),
  )
  on(addresses.select, (state, { addressSelect }) => change(state, { addressSelect }))
  on(clearAddresses, (state) => change(state, { addressSelect: null }))

  on(offerProducts.start, (state) => change(state, { isModifyingOffer: true }))
  on(offerProducts.stop, (state) => change(state, { isModifyingOffer: false }))
  on(offerProducts.store, (state, { data }) =>
    change(state, { offerProducts: data, isModifyingOffer: false }),
  )
  on(offerProducts.storeSelected, (state, { data }) =>
    change(state, {
      selectedOfferProducts: data,
      initSelectedOfferProducts: data,
      isModifyingOffer: false,
    }),
  )
  on(offerProducts.tick, (state, { data }) => change(state, { selectedOfferProducts: data }))
  on(offerProducts.checkAll, (state) =>
    change(state, { isCheckAllOfferProducts: !state.isCheckAllOfferProducts }),
  )

  on(offerTimes.start, (state) => change(state, { isModifyingOfferTimes: true }))
  on(offerTimes.stop, (state) => change(state, { isModifyingOfferTimes: false }))
  on(offerTimes.store, (state, { data }) => change(state, { offerTimes: data, isModifyingOfferTimes: false }))
  on(offerTimes.storeSelected, (state, { data }) =>
    change(state, { selectedOfferTimes: data, initSelectedOfferTimes: data, isModifyingOfferTimes: false }),
  )
  on(offerTimes.tick, (state, { data }) => change(state, { selectedOfferTimes: data }))
  on(offerTimes.checkAll, (state) => change(state, { isCheckAllOfferTimes: !state.isCheckAllOfferTimes }))

  on(profileChanges, (state, { numberUpdateProfile }) => change(state, { numberUpdateProfile }))
  on(fromModules.appUpdate, (state, { isSuccess }) => change(state, { isUpdateAppSuccess: isSuccess }))
})

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

export const userAction = typesOf(
  record,
  points,
  addresses,
  offerProducts,
  offerTimes,
  { profileChanges },
  fromModules,
)
