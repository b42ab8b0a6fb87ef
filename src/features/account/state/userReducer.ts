import type { UnknownAction } from '@reduxjs/toolkit'
import { names } from '@/foundation/constants/names'
import type { Customer } from '@/foundation/storage/records'
import type { ShipAddress } from '@/foundation/utils/customer'
import type { CustomError } from '@/network/errors'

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

export const userAction = names(
  'INIT_USERINFO',
  'START_UPDATE_USERINFO',
  'UPDATE_USERINFO',
  'STOP_UPDATE_USERINFO',
  'UPDATE_POINT',
  'UPDATE_ADDRESS_SELECT',
  'START_GET_TOTALPOINT',
  'STOP_GET_TOTALPOINT',
  'UPDATE_TOTALPOINT',
  'START_GET_ADDRESS',
  'UPDATE_ADDRESS',
  'STOP_GET_ADDRESS',
  'STORE_OFFER_PRODUCTS',
  'STORE_SELECTED_OFFER_PRODUCTS',
  'STORE_TEMP_SELECTED_OFFER_PRODUCTS',
  'STORE_TEMP_SELECTED_OFFER_TIMES',
  'MODIFYING_OFFER_PRODUCT',
  'STOP_MODIFY_OFFER_PRODUCT',
  'STOP_MODIFY_OFFER_TIMES',
  'STORE_OFFER_TIMES',
  'STORE_SELECTED_OFFER_TIMES',
  'MODIFYING_OFFER_TIMES',
  'IS_UPDATE_APP_SUCCESS',
  'UPDATE_STATE_CHECK_ALL_OFFER_TIMES',
  'UPDATE_STATE_CHECK_ALL_OFFER_PRODUCTS',
  'GET_NUMBER_UPDATE_PROFILE',
)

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

type State = typeof userInfoState

/** Fields of all the actions below; each reads its own. */
type Payload = {
  userInfo: UserInfo
  infoUpdate: Partial<UserInfo>
  isSuccess: boolean
  msg: string
  point?: UserInfo['point']
  address?: ShipAddress[]
  addressSelect: ShipAddress | null
  errorObj: CustomError
  data: never[]
  numberUpdateProfile: ProfileChanges[]
}

const changeUser = ({ userInfo }: State, change: Partial<UserInfo>) => ({
  userInfo: { ...userInfo, ...change },
})

/** What each action replaces. */
const changes: Record<string, (action: Payload, state: State) => Partial<State>> = {
  INIT_USERINFO: ({ userInfo }) => ({ userInfo }),
  START_UPDATE_USERINFO: () => ({
    isUpdating: true,
    updateSuccess: false,
    updateError: false,
    msgUpdate: '',
  }),
  UPDATE_USERINFO: ({ infoUpdate }, state) => changeUser(state, infoUpdate),
  STOP_UPDATE_USERINFO: ({ isSuccess, msg }) => ({
    isUpdating: false,
    updateSuccess: isSuccess,
    updateError: !isSuccess,
    msgUpdate: msg,
  }),
  UPDATE_POINT: ({ point = {} }, state) => changeUser(state, { point }),
  UPDATE_ADDRESS_SELECT: ({ addressSelect }) => ({ addressSelect }),
  /** Sent by the address book. */
  CLEAR_SELECT_ADDRESS: () => ({ addressSelect: null }),
  START_GET_TOTALPOINT: () => ({ isFetchingPoint: true, pointSuccess: false, pointError: false }),
  UPDATE_TOTALPOINT: ({ point }, state) => (point ? changeUser(state, { point }) : {}),
  STOP_GET_TOTALPOINT: ({ isSuccess }) => ({
    isFetchingPoint: false,
    pointSuccess: isSuccess,
    pointError: !isSuccess,
  }),
  START_GET_ADDRESS: () => ({ isFetchingAddress: true, getAddressSuccess: false, getAddressError: false }),
  UPDATE_ADDRESS: ({ address }, state) => (address ? changeUser(state, { address }) : {}),
  STOP_GET_ADDRESS: ({ isSuccess, errorObj }) => ({
    isFetchingAddress: false,
    getAddressSuccess: isSuccess,
    getAddressError: !isSuccess,
    getAddressErrorObj: errorObj,
  }),
  MODIFYING_OFFER_PRODUCT: () => ({ isModifyingOffer: true }),
  STOP_MODIFY_OFFER_PRODUCT: () => ({ isModifyingOffer: false }),
  STORE_OFFER_PRODUCTS: ({ data }) => ({ offerProducts: data, isModifyingOffer: false }),
  STORE_SELECTED_OFFER_PRODUCTS: ({ data }) => ({
    selectedOfferProducts: data,
    initSelectedOfferProducts: data,
    isModifyingOffer: false,
  }),
  STORE_TEMP_SELECTED_OFFER_PRODUCTS: ({ data }) => ({ selectedOfferProducts: data }),
  MODIFYING_OFFER_TIMES: () => ({ isModifyingOfferTimes: true }),
  STOP_MODIFY_OFFER_TIMES: () => ({ isModifyingOfferTimes: false }),
  STORE_OFFER_TIMES: ({ data }) => ({ offerTimes: data, isModifyingOfferTimes: false }),
  STORE_SELECTED_OFFER_TIMES: ({ data }) => ({
    selectedOfferTimes: data,
    initSelectedOfferTimes: data,
    isModifyingOfferTimes: false,
  }),
  STORE_TEMP_SELECTED_OFFER_TIMES: ({ data }) => ({ selectedOfferTimes: data }),
  IS_UPDATE_APP_SUCCESS: ({ isSuccess }) => ({ isUpdateAppSuccess: isSuccess }),
  UPDATE_STATE_CHECK_ALL_OFFER_TIMES: (_, state) => ({ isCheckAllOfferTimes: !state.isCheckAllOfferTimes }),
  UPDATE_STATE_CHECK_ALL_OFFER_PRODUCTS: (_, state) => ({
    isCheckAllOfferProducts: !state.isCheckAllOfferProducts,
  }),
  GET_NUMBER_UPDATE_PROFILE: ({ numberUpdateProfile }) => ({ numberUpdateProfile }),
}

export function userReducer(state: State = userInfoState, action: UnknownAction): State {
  const change = Object.hasOwn(changes, action.type) && changes[action.type]
  return change ? { ...state, ...change(action as unknown as Payload, state) } : state
}
