/** Loads the cleaning services for the province of the customer's default address, and keeps what is chosen. */

import { call, networkTextOr } from '@/features/request/call'
import type { AppThunk, RootState } from '@/features/slices'
import { getAddressDefault } from '@/foundation/utils/customer'
import { setCustomError } from '@/network/errors'
import { queries } from '@/network/graphql'
import {
  applyChange,
  type CleanSection,
  carryOver,
  chosenServices,
  clearChoice,
  HEADER_CLEAN_PRODUCT,
  type SalePrice,
  type ServiceChange,
  sumUp,
  toCatalogue,
} from '../catalogue'
import { type CataloguePromotions, firstChoice, toPromotions } from '../promotions'
import * as events from '../state/bookingEvents'

const schedule = (state: RootState) => state.homeReducer.cleanScheduleState.DataSchedule

/** Some callers say that they refresh the list (`_isRefresh`). That makes no difference. */
export const GetDataCleanSheduleInitV2 = (_isRefresh = false) =>
  call({
    document: queries.getDataSalePriceVudiver,
    variables: { provinceID: getAddressDefault().addressFullShip.shipProvinceId },
    at: 'listSalePriceResponse',
    refused: () => setCustomError(),
    text: networkTextOr(),
    events: {
      start: events.catalogue.start,
      succeed: (prices: SalePrice[]) => [
        events.catalogue.succeed(toCatalogue(prices)),
        getDataPromotionProductTMS(toPromotions(prices)),
        checkUpdateOldSelect(),
        changeItemCleanSchedule(),
      ],
      fail: ({ errorReason, code }) => events.catalogue.fail(errorReason, code),
    },
  })

/** Sends nothing: the promotions have come with the catalogue. */
export const getDataPromotionProductTMS =
  (promotions: CataloguePromotions): AppThunk =>
  (dispatch) => {
    const { reset, start, succeed, fail } = events.cataloguePromotions
    dispatch(reset())
    dispatch(start())
    try {
      const { lstMainProducts } = promotions.tmsResponseDataPromotions
      if (lstMainProducts.length > 0) dispatch(events.saves.promotions(firstChoice(lstMainProducts)))
      dispatch(succeed(promotions))
    } catch {
      // The back-end has left them incomplete. The catalogue offers to load it again.
      dispatch(fail(setCustomError()))
    }
  }

const select = (section: CleanSection | undefined) =>
  events.catalogue.select({ data: section ? [section] : [], ...sumUp(section) })

/** Changes the choice of services, and adds up their price. Without a `change` it does only the latter. */
export const changeItemCleanSchedule =
  (change?: ServiceChange | null): AppThunk =>
  (dispatch, getState) => {
    const [section] = schedule(getState()).dataCleanSchedule
    dispatch(select(section && change ? applyChange(section, change) : section))
  }

export const checkAgainAmoutTotal = () => changeItemCleanSchedule()

export const deleteAllItemCleanSchedule = (): AppThunk => (dispatch, getState) => {
  const [section] = schedule(getState()).dataCleanSchedule
  const data = section ? [clearChoice(section)] : []
  dispatch(events.catalogue.select({ data, hadData: false, mountTotal: 0 }))
}

/** After a reload the customer finds their choice again. */
export const checkUpdateOldSelect = (): AppThunk => (dispatch, getState) => {
  const { dataCleanSchedule, dataProductHold } = schedule(getState())
  const held = 'data' in dataProductHold ? dataProductHold.data[0] : undefined
  const [section] = dataCleanSchedule
  if (section && held) dispatch(select(carryOver(section, held)))
}

/** Drops the header with its suggestions. */
export const skipCleanProductSuggess = (): AppThunk => (dispatch, getState) => {
  const [section] = schedule(getState()).dataCleanSchedule
  if (!section) return
  const title = {
    type: HEADER_CLEAN_PRODUCT.NONE,
    data: { productFrees: [], listDetailFromDate: [] },
  }
  dispatch(events.catalogue.skipSuggestion([{ ...section, title }]))
  dispatch(changeItemCleanSchedule())
}

export const getListCleanSelected =
  (): AppThunk<ReturnType<typeof chosenServices>> => (_dispatch, getState) =>
    chosenServices(schedule(getState()).dataCleanSchedule[0])

export const checkHadDataSuggestion = (): AppThunk<boolean> => (_dispatch, getState) => {
  const { productFrees = [], listDetailFromDate = [] } =
    schedule(getState()).dataCleanSchedule[0]?.title.data ?? {}
  return [...productFrees, ...listDetailFromDate].some(({ checked }) => checked)
}

export const checkHadDataStream = (): AppThunk<boolean> => (_dispatch, getState) =>
  (schedule(getState()).dataCleanSchedule[0]?.data ?? []).some(({ listProductPromo }) =>
    listProductPromo.some(({ checked }) => checked),
  )

/** Begins the booking anew; with `reload` the catalogue is loaded again. */
export const resetSetClean =
  (reload = false): AppThunk =>
  (dispatch) => {
    dispatch(events.booking.reset())
    if (reload) void dispatch(GetDataCleanSheduleInitV2())
  }
