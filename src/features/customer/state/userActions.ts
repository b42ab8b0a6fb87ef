/** The small actions of the customer slice. Those that talk to the back-end lie in `requests/`, by subject. */
import { asThunk } from '@/features/request/events'
import { addresses, offerProducts, offerTimes, points, profileChanges, record } from './userReducer'

export const start_update_userinfo = record.start
export const action_update_userinfo = record.update
export const stop_update_userinfo = asThunk(record.stop)

export const updateAddressSelect = asThunk(addresses.select)
export const updateAddress = addresses.update
export const start_get_address = addresses.start
export const stop_get_address = addresses.stop

export const start_get_totalPoint = points.start
export const stop_get_totalPoint = points.stop
export const update_totalPoint = points.update

export const getNumberUpdateProfile = asThunk(profileChanges)

export const startModifyOfferProduct = asThunk(offerProducts.start)
export const stopModifyOfferProduct = asThunk(offerProducts.stop)
export const storeOfferProducts = offerProducts.store
export const storeSelectedOfferProducts = offerProducts.storeSelected
export const storeTempSelectedOfferProducts = offerProducts.tick

export const startModifyOfferTime = asThunk(offerTimes.start)
export const stopModifyOfferTimes = asThunk(offerTimes.stop)
export const storeOfferTimes = offerTimes.store
export const storeSelectedOfferTimes = offerTimes.storeSelected
export const storeTempSelectedOfferTimes = offerTimes.tick

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

export const updatePoint = asThunk(points.update)
export const updateStateCheckAllOfferProducts = asThunk(offerProducts.checkAll)
export const updateStateCheckAllOfferTimes = asThunk(offerTimes.checkAll)
