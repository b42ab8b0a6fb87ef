/**
 * The product groups of which the customer wants offers, and the times at which they want them: loads both, ticks and
 * unticks them in the state, and saves them on the server.
 */
import { ask, type Call, call, request } from '@/features/request/call'
import type { AppThunk, RootState } from '@/features/slices'
import { STATUS_CODE_UNKNOW, setCustomError, TIME_OUT } from '@/network/errors'
import { mutations, queries } from '@/network/graphql'
import { NO_WORDS, OWN_WORDS, ownWordsOf, productId, timeId, toggle } from '../offers'
import {
  startModifyOfferProduct,
  startModifyOfferTime,
  stopModifyOfferProduct,
  stopModifyOfferTimes,
  storeOfferProducts,
  storeOfferTimes,
  storeSelectedOfferProducts,
  storeSelectedOfferTimes,
  storeTempSelectedOfferProducts,
  storeTempSelectedOfferTimes,
} from '../state/userActions'
import type { OfferProduct, OfferTime } from '../state/userReducer'

/** Under this category and brand the server keeps the contact times of all customers of the app. */
const PLACE = { categoryID: 12_579, brandID: 0 }

const isChosen = (flag?: number | null) => flag === 1

const readList = <Item>(list?: Item[] | null) => list ?? []
const products = { start: startModifyOfferProduct, fail: stopModifyOfferProduct }
const times = { start: startModifyOfferTime, fail: stopModifyOfferTimes }

export const getOfferProductsV2 = () =>
  call({
    document: queries.getListProductProfileV2,
    at: 'careResponseData.listProductPimProfileResponse?',
    read: readList<OfferProduct>,
    isBusy: (state) => state.userReducer.isModifyingOffer,
    slot: 'getOfferProducts',
    events: {
      ...products,
      succeed: (list: OfferProduct[] = []) => [
        storeOfferProducts(list),
        storeSelectedOfferProducts(list.filter(({ isSelected }) => isChosen(isSelected))),
      ],
    },
  })

export const getOfferProducts = () =>
  call({
    document: queries.getListProductInterestedProfile,
    at: 'careResponseData.listProductPimProfileResponse?',
    read: readList<OfferProduct>,
    isBusy: (state) => state.userReducer.isModifyingOffer,
    slot: 'getOfferProducts',
    events: { ...products, succeed: (list: OfferProduct[] = []) => storeOfferProducts(list) },
  })

export const getSelectedOfferProducts = () =>
  call({
    document: queries.getListProductGroupCustomer,
    at: 'careResponseData.listCCMProductGroup?',
    read: readList<OfferProduct>,
    slot: 'getSelectedOfferProducts',
    events: { ...products, succeed: (list: OfferProduct[] = []) => storeSelectedOfferProducts(list) },
  })

export const getOfferTimesV2 = () =>
  call({
    document: queries.getNotificationTimeV2,
    at: 'careResponseData.listNotifycationTimeSelect?',
    read: readList<OfferTime>,
    isBusy: (state) => state.userReducer.isModifyingOfferTimes,
    slot: 'getOfferTimes',
    events: {
      ...times,
      succeed: (list: OfferTime[] = []) => [
        storeOfferTimes(list),
        storeSelectedOfferTimes(list.filter(({ typeTime }) => isChosen(typeTime))),
      ],
    },
  })

export const getSelectedOfferTimes = () =>
  call({
    document: queries.getNotificationTimeCustomer,
    variables: { inputRequest: PLACE },
    at: 'careResponseData.listNotifycationTimeSelect?',
    read: readList<OfferTime>,
    slot: 'getSelectedOfferTimes',
    events: { ...times, succeed: (list: OfferTime[] = []) => storeSelectedOfferTimes(list) },
  })

/** Ticks or unticks a group in the state. Does nothing before the customer's choices are loaded. */
export const updateSelectedOfferProducts =
  (item: OfferProduct): AppThunk =>
  (dispatch, getState) => {
    const list = getState().userReducer.selectedOfferProducts
    if (list) dispatch(storeTempSelectedOfferProducts(toggle(list, item, productId)))
  }

export const updateSelectedOfferTimes =
  (item: OfferTime): AppThunk =>
  (dispatch, getState) => {
    const list = getState().userReducer.selectedOfferTimes
    if (list) dispatch(storeTempSelectedOfferTimes(toggle(list, item, timeId)))
  }

/** Keeps in the state what the customer writes for "other products". */
export const updateOptionOtherOfferProducts =
  (productGroupOthers: string): AppThunk =>
  (dispatch, getState) => {
    const list = getState().userReducer.selectedOfferProducts
    if (!list) return
    const renamed = list.map((item) =>
      productId(item) === OWN_WORDS ? { ...item, productGroupOthers } : item,
    )
    dispatch(storeTempSelectedOfferProducts(renamed))
  }

/** For a screen that closes: forgets the choices, and so whatever was ticked but not saved. */
export const resetSelectedOfferProducts = (): AppThunk => (dispatch) => {
  dispatch(storeSelectedOfferProducts())
  dispatch(storeSelectedOfferTimes())
}

const refusedBy = (name: string, subject: string) => () =>
  setCustomError(STATUS_CODE_UNKNOW, `error ${name}`, `Lỗi không xác định khi cập nhật ${subject} khuyến mãi`)

type Write = { isNeeded: boolean; send: () => Promise<unknown> }

/** Removes the old choices, then inserts the new ones. */
const replace = (removal: Write, insertion: Write): Call<true> =>
  request({
    async send(checkAwaited) {
      if (removal.isNeeded) await removal.send()
      checkAwaited()
      if (insertion.isNeeded) await insertion.send()
      return true as const
    },
  })

const at = 'careResponseData'
const timeout = 3 * TIME_OUT

export const updateAllNotificationTimeCustomer = (): Call<true> => (dispatch, getState) => {
  const { initSelectedOfferTimes: old, selectedOfferTimes: chosen } = getState().userReducer
  const removed = (old ?? []).map(({ notifiTimeCustomerID, categoryID, brandID }) => ({
    notificationTimeCustomerID: notifiTimeCustomerID,
    categoryID,
    brandID,
  }))
  const lstNotificationTime = (chosen ?? []).map(({ notificationTimeID }) => ({ notificationTimeID }))
  const removal = {
    document: mutations.updateNotificationTimeCustomer,
    variables: { inputRequest: removed },
    refused: refusedBy('updateNotificationTimeCustomer', 'thời gian'),
  }
  const insertion = {
    document: mutations.insertNotificationTimeCustomer,
    variables: { inputRequest: { ...PLACE, lstNotificationTime } },
    refused: refusedBy('insertNotificationTimeCustomer', 'thời gian'),
  }
  return dispatch(
    replace(
      { isNeeded: removed.length > 0, send: () => ask({ ...removal, at, timeout }) },
      { isNeeded: lstNotificationTime.length > 0, send: () => ask({ ...insertion, at, timeout }) },
    ),
  )
}

export const updateAllProductGroupCustomer = (): Call<true> => (dispatch, getState) => {
  const { initSelectedOfferProducts: old, selectedOfferProducts: chosen } = getState().userReducer
  const removed = (old ?? []).map(({ ccmProductGroupCustomerResponse: saved, ...choice }) => ({
    productGroupCustomerID: choice.productGroupCustomerID ?? saved?.productGroupCustomerID,
    pdGroupOthersCustomerID: choice.pdGroupOthersCustomerID ?? saved?.pdGroupOthersCustomerID,
  }))
  const added = (chosen ?? []).map((item) => ({
    productGroupID: productId(item),
    productGroupOthers: productId(item) === OWN_WORDS ? ownWordsOf(item) : NO_WORDS,
  }))
  const removal = {
    document: mutations.updateProductGroupCustomer,
    variables: { inputRequest: removed },
    refused: refusedBy('updateProductGroupCustomer', 'nhóm sản phẩm'),
  }
  const insertion = {
    document: mutations.insertProductGroupCustomer,
    variables: { inputRequest: added },
    refused: refusedBy('insertProductGroupCustomer', 'nhóm sản phẩm'),
  }
  return dispatch(
    replace(
      { isNeeded: removed.length > 0, send: () => ask({ ...removal, at, timeout }) },
      { isNeeded: added.length > 0, send: () => ask({ ...insertion, at, timeout }) },
    ),
  )
}

/**
 * What single changes have in common: after each of them the app loads the choices again. While one runs, the same one
 * isn't sent twice, but others are sent.
 */
const groupChange = <Choices>(inputRequest: Choices) => ({
  variables: { inputRequest },
  timeout,
  slot: 'changeProductGroups',
  key: JSON.stringify(inputRequest),
  isBusy: (state: RootState) => state.userReducer.isModifyingOffer,
  events: { ...products, succeed: () => getSelectedOfferProducts() },
})
const timeChange = <Choices>(inputRequest: Choices) => ({
  variables: { inputRequest },
  timeout,
  slot: 'changeNotificationTimes',
  key: JSON.stringify(inputRequest),
  isBusy: (state: RootState) => state.userReducer.isModifyingOfferTimes,
  events: { ...times, succeed: () => getSelectedOfferTimes() },
})

export const insertProductGroupCustomer = (
  inputRequest: Pick<OfferProduct, 'productGroupID' | 'productGroupOthers'>[],
) => call({ document: mutations.insertProductGroupCustomer, ...groupChange(inputRequest) })

/** Removes choices; "update" is the server's word for it. */
export const updateProductGroupCustomer = (
  inputRequest: Pick<OfferProduct, 'productGroupCustomerID' | 'pdGroupOthersCustomerID'>[],
) => call({ document: mutations.updateProductGroupCustomer, ...groupChange(inputRequest) })

type Place = typeof PLACE

export const insertNotificationTimeCustomer = (
  inputRequest: Place & { lstNotificationTime: Pick<OfferTime, 'notificationTimeID'>[] },
) => call({ document: mutations.insertNotificationTimeCustomer, ...timeChange(inputRequest) })

/** Removes choices; "update" is the server's word for it. */
export const updateNotificationTimeCustomer = (
  inputRequest: (Place & { notificationTimeCustomerID: OfferTime['notifiTimeCustomerID'] })[],
) => call({ document: mutations.updateNotificationTimeCustomer, ...timeChange(inputRequest) })

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

/** Adds all ticked times to those that the server has. */
export const insertAllNotificationTimeCustomer = (): Call<unknown> => (dispatch, getState) => {
  const ticked = getState().userReducer.selectedOfferTimes ?? []
  const lstNotificationTime = ticked.map(({ notificationTimeID }) => ({ notificationTimeID }))
  return dispatch(insertNotificationTimeCustomer({ ...PLACE, lstNotificationTime }))
}
