/** What each event changes in the state of a cleaning booking, which is a part of the home slice. */
import { change, type Follow, type On } from '@/features/request/events'
import * as events from './bookingEvents'
import { type BookingRequest, cleanScheduleState, dataCustomerInput } from './cleanSchedule'
import type { BookingPreview } from './records'

export const bookingState = {
  cleanScheduleState,
  createCleanProductParamsForReview: {} as Partial<BookingPreview>,
}
type State = typeof bookingState

const { stateSetClean } = cleanScheduleState

/**
 * How most slots of the booking follow their call. The action carries the answer under the name of the slot's field.
 */
const asBooked = {
  start: <Slot extends BookingRequest>(it: Slot, _: unknown, rest: Slot) =>
    change(it, { ...rest, fetching: true }),
  succeed: <Slot extends BookingRequest>(
    it: Slot,
    { type: _, ...answer }: { type: string } & Omit<Slot, keyof BookingRequest>,
    rest: Slot,
  ) => change(it, { ...rest, isSuccess: true, ...answer }),
  fail: <Slot extends BookingRequest>(it: Slot, { error }: { error: true | Reason }, rest: Slot) => {
    const { descriptionError, errorCode }: Partial<Reason> = error === true ? {} : error
    change(it, { ...rest, isError: true, descriptionError, errorCode })
  },
}
type Reason = { descriptionError: string; errorCode: number }

/** The two slots with promotions keep the last failure while they load. */
const asPromotions = {
  ...asBooked,
  start: <Slot extends BookingRequest>(it: Slot, _: unknown, rest: Slot) => {
    const { descriptionError, errorCode } = it
    change(it, { ...rest, fetching: true, descriptionError, errorCode })
  },
}

export function followBooking(on: On<State>, slot: Follow<State>): void {
  slot((state) => state.cleanScheduleState.DataSchedule).follows(events.catalogue, {
    start: (it) => change(it, { ...catalogueAt('fetchingData'), dataCleanSchedule: [] }),
    succeed: (it, { data }) =>
      change(it, { ...catalogueAt('successGetCareProducts'), dataCleanSchedule: data }),
    fail: (it, { error, errorCode }) => {
      const failed = { descriptionError: error, errorCode, dataCleanSchedule: [] }
      change(it, { ...catalogueAt('errorCareProducts'), ...failed })
    },
  })
  on(events.catalogue.select, ({ cleanScheduleState: { DataSchedule: it } }, action) => {
    const { data, hadData, mountTotal } = action
    change(it, { dataCleanSchedule: data, hadData, mountTotal, dataProductHold: action })
  })
  on(events.catalogue.skipSuggestion, ({ cleanScheduleState: { DataSchedule: it } }, { data }) =>
    change(it, { dataCleanSchedule: data }),
  )

  slot((state) => state.cleanScheduleState.stateSetClean.timeSetClean).follows(events.visitTimes, {
    start: (it) => change(it, { ...stateSetClean.timeSetClean, fetching: true }),
    succeed: (it, { data }) => change(it, { ...stateSetClean.timeSetClean, success: true, data }),
    fail: (it, { error }) =>
      change(it, { ...stateSetClean.timeSetClean, error: true, descriptionError: error }),
  })

  slot((state) => state.cleanScheduleState.stateSetClean).follows(
    { ...events.booking, reset: undefined },
    {
      start: (it, { data }) =>
        change(it, { ...olderWayAt('fetchingSetSchedule'), infoSetCleanSuccess: data }),
      succeed: (it, { data }) => {
        change(it, { ...olderWayAt('successSetSchedule'), infoSetCleanSuccess: data, dataCustomerInput })
      },
      fail: (it, { error }) =>
        change(it, { ...olderWayAt('errorSetSchedule'), descriptionSetSchedule: error }),
    },
  )
  on(events.booking.reset, (state) => change(state, { cleanScheduleState }))
  slot((state) => state.cleanScheduleState.stateSetClean).follows(
    { ...events.careOrder, reset: undefined },
    {
      start: (it) => change(it, newerWayAt('fetchingSetScheduleV2')),
      succeed: (it, { data }) => {
        change(it, {
          ...newerWayAt('successSetScheduleV2'),
          infoSetCleanSuccessV2: data,
          dataCustomerInput,
        })
      },
      fail: (it, { error }) =>
        change(it, { ...newerWayAt('errorSetScheduleV2'), descriptionSetScheduleV2: error }),
    },
  )
  on(events.careOrder.reset, ({ cleanScheduleState: { stateSetClean: it } }) =>
    change(it, { ...newerWayAt(), descriptionSetScheduleV2: '', infoSetCleanSuccessV2: {} }),
  )

  on(events.saves.input, ({ cleanScheduleState: { stateSetClean: it } }, { data }) =>
    change(it, { dataCustomerInput: data }),
  )
  on(events.saves.again, (state, { data: dataSetCleanRedup }) => {
    const DataSchedule = { ...cleanScheduleState.DataSchedule, dataSetCleanRedup }
    change(state, { cleanScheduleState: { ...cleanScheduleState, DataSchedule } })
  })
  on(events.saves.promotions, ({ cleanScheduleState: it }, { data }) =>
    change(it, { promotionSelected: data }),
  )
  on(events.saves.vouchers, ({ cleanScheduleState: it }, { data }) =>
    change(it, { lstVoucherRequestNews: data }),
  )
  on(events.saves.voucherForPin, ({ cleanScheduleState: it }, { data }) =>
    change(it, { imeiInputCaseErrorCode30: data }),
  )
  on(events.saves.preview, (state, { data }) => change(state, { createCleanProductParamsForReview: data }))

  const booked = <Slot extends object>(slotOf: (booking: typeof cleanScheduleState) => Slot) =>
    slot((state) => slotOf(state.cleanScheduleState))

  booked((state) => state.stateSetClean.getDeliveryTimeTMSData).follows(events.deliveryTimes, {
    ...asBooked,
    fail: (it, _, rest) => change(it, { ...rest, isError: true }),
  })
  booked((state) => state.cleanSchedulePromotionData.getDataPromotionProductTMSData).follows(
    events.cataloguePromotions,
    {
      ...asPromotions,
      fail: (it, { error }, { errorCode: _, ...rest }) =>
        change(it, { ...rest, isError: true, descriptionError: error }),
    },
  )
  booked((state) => state.cleanSchedulePromotionData.getPromotionProductTMSData).follows(
    events.orderPromotions,
    {
      ...asPromotions,
      fail: (it, { error: { errorMessage, errorCode } }, rest) =>
        change(it, { ...rest, isError: true, descriptionError: errorMessage, errorCode }),
    },
  )
  booked((state) => state.listVoucherByCustomerByVudiverData).follows(events.vouchers, asBooked)
  booked((state) => state.paymentAccountTMSData).follows(events.paymentAccounts, asBooked)
  booked((state) => state.bankAccount).follows(events.bankAccounts, asBooked)
  booked((state) => state.getPaymentMethodsData).follows(events.paymentMethods, asBooked)
  booked((state) => state.checkNewCustomerTMSData).follows(events.newCustomer, asBooked)
  booked((state) => state.createVoucherNewCustomerData).follows(events.newCustomerVoucher, asBooked)
}

const NO_REASON = {}

// The flags of a request, of which at most one is true. There are an older and a newer way to book.
const catalogueAt = (flag: 'fetchingData' | 'successGetCareProducts' | 'errorCareProducts') => ({
  fetchingData: flag === 'fetchingData',
  successGetCareProducts: flag === 'successGetCareProducts',
  errorCareProducts: flag === 'errorCareProducts',
  descriptionError: '',
  mountTotal: 0,
})
const olderWayAt = (flag: 'fetchingSetSchedule' | 'successSetSchedule' | 'errorSetSchedule') => ({
  fetchingSetSchedule: flag === 'fetchingSetSchedule',
  successSetSchedule: flag === 'successSetSchedule',
  errorSetSchedule: flag === 'errorSetSchedule',
  descriptionSetSchedule: NO_REASON,
})
const newerWayAt = (flag?: 'fetchingSetScheduleV2' | 'successSetScheduleV2' | 'errorSetScheduleV2') => ({
  fetchingSetScheduleV2: flag === 'fetchingSetScheduleV2',
  successSetScheduleV2: flag === 'successSetScheduleV2',
  errorSetScheduleV2: flag === 'errorSetScheduleV2',
  descriptionSetScheduleV2: NO_REASON,
})
