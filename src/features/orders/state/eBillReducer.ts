/** The electronic invoices of one order, or of one notification. */
import { carrying, change, event, phases, sliceReducer, typesOf } from '@/features/request/events'
import type { RequestSlot } from '@/features/request/requestSlot'

/** Invoices that a notification leads to also have an id and a time. */
export type EBillRecord = {
  billID: string
  templateID: string | null
  html: string | null
  templateName: string | null
  id?: string
  createTime?: number | string | null
}

export const eBillState = {
  getBillData: {
    data: [] as EBillRecord[],
    fetching: false,
    success: false,
    error: false,
    errorReason: '',
    code: -1,
    /** The order or the notification that the invoices belong to. */
    owner: '',
  },
}

export const slotOfInvoices = ({
  code: errorCode,
  ...slot
}: typeof eBillState.getBillData): RequestSlot<EBillRecord[]> => ({ ...slot, errorCode })

export const invoices = {
  ...phases('GET_BILL', carrying<EBillRecord[]>),
  start: event('START_GET_BILL', (owner: string) => ({ owner })),
}
export const actionEBill = typesOf(invoices)

export const eBillReducer = sliceReducer(eBillState, (_on, slot) => {
  slot((state) => state.getBillData).follows(invoices, {
    start: (it, { owner }) =>
      change(it, { fetching: true, success: false, error: false, errorReason: '', owner }),
    succeed: (it, { data }) => change(it, { fetching: false, success: true, error: false, data }),
    fail: (it, { error }) => change(it, { fetching: false, success: false, ...error, error: true }),
  })
})
