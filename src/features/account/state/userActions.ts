/** The small actions of the customer slice. Those that talk to the back-end lie beside this file, by subject. */
import type { UnknownAction } from '@reduxjs/toolkit'
import type { AppThunk } from '@/features/slices'
import { type CustomError, setCustomError } from '@/network/errors'
import {
  type OfferProduct,
  type OfferTime,
  type ProfileChanges,
  type ShipAddress,
  type UserInfo,
  userAction,
} from './userReducer'

const sending =
  (action: UnknownAction): AppThunk =>
  (dispatch) => {
    dispatch(action)
  }

export const start_update_userinfo = () => ({ type: userAction.START_UPDATE_USERINFO })
export const action_update_userinfo = (infoUpdate: Partial<UserInfo>) => ({
  type: userAction.UPDATE_USERINFO,
  infoUpdate,
})
export const stop_update_userinfo = (isSuccess = true, msg = '', errorMsg = '') =>
  sending({ type: userAction.STOP_UPDATE_USERINFO, isSuccess, msg, errorMsg })

export const updateAddressSelect = (addressSelect: ShipAddress | null = null) =>
  sending({ type: userAction.UPDATE_ADDRESS_SELECT, addressSelect })
export const updateAddress = (address: ShipAddress[]) => ({ type: userAction.UPDATE_ADDRESS, address })

export const updatePoint = (point: UserInfo['point']) =>
  sending({ type: userAction.UPDATE_TOTALPOINT, point })
export const start_get_totalPoint = () => ({ type: userAction.START_GET_TOTALPOINT })
export const stop_get_totalPoint = (isSuccess = true) => ({ type: userAction.STOP_GET_TOTALPOINT, isSuccess })
export const update_totalPoint = (point: UserInfo['point']) => ({ type: userAction.UPDATE_TOTALPOINT, point })

export const start_get_address = () => ({ type: userAction.START_GET_ADDRESS })
export const stop_get_address = (isSuccess = true, errorObj: CustomError = setCustomError()) => ({
  type: userAction.STOP_GET_ADDRESS,
  isSuccess,
  errorObj,
})

export const getNumberUpdateProfile = (numberUpdateProfile: ProfileChanges[]) =>
  sending({ type: userAction.GET_NUMBER_UPDATE_PROFILE, numberUpdateProfile })

export const startModifyOfferProduct = () => sending({ type: userAction.MODIFYING_OFFER_PRODUCT })
export const stopModifyOfferProduct = () => sending({ type: userAction.STOP_MODIFY_OFFER_PRODUCT })
export const startModifyOfferTime = () => sending({ type: userAction.MODIFYING_OFFER_TIMES })
export const stopModifyOfferTimes = () => sending({ type: userAction.STOP_MODIFY_OFFER_TIMES })
export const updateStateCheckAllOfferTimes = () =>
  sending({ type: userAction.UPDATE_STATE_CHECK_ALL_OFFER_TIMES })
export const updateStateCheckAllOfferProducts = () =>
  sending({ type: userAction.UPDATE_STATE_CHECK_ALL_OFFER_PRODUCTS })

/** All groups on offer, and of them those that the server knows as chosen, or those ticked on this phone. */
export const storeOfferProducts = (data: OfferProduct[]) => ({ type: userAction.STORE_OFFER_PRODUCTS, data })
export const storeSelectedOfferProducts = (data: OfferProduct[] | null = null) => ({
  type: userAction.STORE_SELECTED_OFFER_PRODUCTS,
  data,
})
export const storeTempSelectedOfferProducts = (data: OfferProduct[] | null) => ({
  type: userAction.STORE_TEMP_SELECTED_OFFER_PRODUCTS,
  data,
})
export const storeOfferTimes = (data: OfferTime[]) => ({ type: userAction.STORE_OFFER_TIMES, data })
export const storeSelectedOfferTimes = (data: OfferTime[] | null = null) => ({
  type: userAction.STORE_SELECTED_OFFER_TIMES,
  data,
})
export const storeTempSelectedOfferTimes = (data: OfferTime[] | null) => ({
  type: userAction.STORE_TEMP_SELECTED_OFFER_TIMES,
  data,
})
