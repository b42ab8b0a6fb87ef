/** Loads electronic invoices. */
import { call } from '@/features/request/call'
import type { RootState } from '@/features/slices'
import { STATUS_CODE_SUCCESS_WITH_ERROR, setCustomError } from '@/network/errors'
import { queries } from '@/network/graphql'
import { type EBillRecord, invoices } from '../state/eBillReducer'

/**
 * The invoices of one order or notification at a time. Screens that ask for the same ones share a request; those of
 * another order replace them.
 */
const slotOf = (owner: string, templateID = '') => ({
  key: `${owner} ${templateID}`,
  keepsData: true,
  isBusy: (state: RootState) => state.eBillReducer.getBillData.fetching,
  events: { ...invoices, start: () => invoices.start(owner) },
})

export const getEBillInfoFromOrder = (billID: string, templateID?: string | null) =>
  call({
    document: queries.getEbillForOrder,
    variables: { inputRequest: { billID, templateIDs: templateID ? [templateID] : null } },
    at: 'listEbillResponse',
    ...slotOf(billID, templateID ?? ''),
  })

/** Takes the `tempID` of the notification. */
export const getEBillInfoFromNotify = (billID: string, tempID: string | number) =>
  call({
    document: queries.getBillFromNoti,
    variables: { inputRequest: { billID, id: String(tempID) } },
    at: 'listBillFromNotiResponse',
    read: (bills: EBillRecord[]) => {
      if (bills[0]?.html) return bills
      throw setCustomError(STATUS_CODE_SUCCESS_WITH_ERROR, '', 'Vì một vài sự cố, vui lòng thử lại')
    },
    ...slotOf(String(tempID)),
  })

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

export { setCustomError as convertErrorObject } from '@/network/errors'
export { actionEBill } from '../state/eBillReducer'

export const resetDataGetEBill = invoices.reset
