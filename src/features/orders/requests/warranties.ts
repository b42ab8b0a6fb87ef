/** What the warranty screens load. They belong to a feature module, which takes a failure as a rejected promise. */

import { call, networkTextOr, type Outcome, settle } from '@/features/request/call'
import { joinPages, nextPage, PAGE_SIZE } from '@/features/request/pages'
import type { AppThunk, RootState } from '@/features/slices'
import { getInfoUser } from '@/foundation/utils/customer'
import { setCustomError } from '@/network/errors'
import { queries } from '@/network/graphql'
import { lists, product, reminders, view } from '../state/guaranteeReducer'
import type {
  MaintenanceReminder,
  WarrantyDetailEntry,
  WarrantyProduct,
  WarrantySection,
} from '../state/warrantyRecords'
import { CONST_STATE_GUARANTEE } from '../warrantyTables'

const slice = (state: RootState) => state.guaranteeReducer

const loads = new Map<string, Promise<Outcome<unknown>>>()

/** When a newer load overtakes another one, the caller of the older gets what the newer brings. */
function orNewer<Data>(slot: string, load: Promise<Outcome<Data>>): Promise<Outcome<Data>> {
  const outcome: Promise<Outcome<Data>> = load.then((ended) => {
    const isOvertaken = !ended.data && !ended.error && loads.get(slot) !== outcome
    return isOvertaken ? (loads.get(slot) as typeof outcome) : ended
  })
  loads.set(slot, outcome)
  return outcome
}

type Products = { isSyncingData?: boolean | null; listProductWarranty: WarrantyProduct[] }

const idOf = ({ outputVoucherDetailId, iMei, jobCardId }: WarrantyProduct) =>
  [outputVoucherDetailId, iMei, jobCardId].filter(Boolean).join(' ')

/** A refresh and further pages take the filter that the customer has chosen, not the one that is given. */
export const GetDataGuaranteeInit =
  (
    isMore = false,
    isRefresh = false,
    typeWarranty = -1,
    forceHistory = false,
  ): AppThunk<Promise<{ getProductWarranty: Products } | undefined>> =>
  (dispatch, getState) => {
    const { keyFilter, keyFilterHis, ...shown } = slice(getState())
    const isFinish = forceHistory ? 1 : shown.isFinish
    const isFirst = !isMore && !isRefresh
    const chosen = isFinish === 1 ? keyFilterHis : keyFilter
    const filter = isFirst ? typeWarranty : chosen
    const { nameRedux } =
      CONST_STATE_GUARANTEE.find(({ brandId }) => brandId === filter) ?? CONST_STATE_GUARANTEE[0]
    const hasHistory = isFinish === 1 && nameRedux === 'stateDataGuaranteeAll'
    const held = () => slice(getState())[nameRedux][hasHistory ? 'hisGuarantee' : 'dataGuarantee']
    const events = lists[nameRedux]

    const slot = `${nameRedux} ${hasHistory}`
    const load = call({
      document: queries.get_Guarantee,
      variables: {
        inputRequest: {
          pageIndex: isMore ? nextPage(held()) : 1,
          pageSize: PAGE_SIZE,
          isFinish,
          typeWarranty: filter,
        },
      },
      timeout: 30_000,
      at: 'getProductWarranty',
      refused: ({ message }) => setCustomError(undefined, '', message ?? ''),
      read: (answer: Products) => {
        if (!answer.listProductWarranty) throw setCustomError()
        return { getProductWarranty: answer }
      },
      slot,
      events: {
        start: isFirst ? () => events.start(isFinish) : undefined,
        succeed: ({ getProductWarranty: { isSyncingData, listProductWarranty: page } }) => {
          if (page.length === 0 && isSyncingData) return view.sync()
          return events.succeed(isMore ? joinPages(held(), page, idOf) : page, isFinish)
        },
        fail: ({ errorReason, code }) => events.fail(errorReason, code, isFinish),
      },
    })
    return settle(orNewer(slot, dispatch(load)))
  }

/** Loads the steps of the open product's repair. */
export const getDetailGuarantee =
  (): AppThunk<Promise<WarrantySection[] | undefined>> => (dispatch, getState) => {
    const openedIn = (state: RootState) => slice(state).dataDetailGuarantee.itemDetail
    const { productId, outputVoucherDetailId, jobCardId, ticketWarrantyID } = openedIn(getState())
    const inputRequest = {
      productID: productId,
      outputVoucherDetailID: outputVoucherDetailId,
      jobCardID: jobCardId,
      ticketWarrantyID: ticketWarrantyID ?? null,
    }
    const { fullName } = getInfoUser()
    const avatar = getState().userReducer.userInfo.avatar ?? ''
    const load = call({
      document: queries.get_Detail_Guarantee,
      variables: { inputRequest },
      timeout: 20_000,
      read: (answer?: { listProductWarrantyDetail?: WarrantyDetailEntry[] | null } | null) => {
        const entries = answer?.listProductWarrantyDetail
        if (!entries?.length) throw setCustomError()
        return [{ title: new Date(), data: entries.map((entry) => ({ ...entry, fullName, avatar })) }]
      },
      text: networkTextOr(),
      key: openedIn,
      events: {
        start: product.start,
        succeed: product.succeed,
        fail: ({ errorReason, code }) => product.fail(errorReason, code),
      },
    })
    return settle(orNewer('detail', dispatch(load)))
  }

export const getRemindCustomer = () =>
  call({
    document: queries.getRemindCustomer,
    // Without reminders the service may leave out the list.
    at: 'listRemindCustomerRes?',
    keepsData: true,
    events: { ...reminders, succeed: (due: MaintenanceReminder[] = []) => reminders.succeed(due) },
  })
