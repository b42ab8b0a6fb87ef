import { care, done } from '../answers'
import { FRESH } from '../brands'
import type { Feature } from '../feature'
import { memory } from '../memory'
import { checkBill, invoiceHtml, seedBills } from '../seed/bills'
import type { Customer } from '../world'
import { ordersOf } from './book'

/** Templates of invoices; the app knows by itself what the first is called at Pellora. */
const TEMPLATES = [
  { templateID: 'pos_plr_offline', templateName: '', title: 'Phiếu thanh toán' },
  {
    templateID: 'pos_erp_ebill_content',
    templateName: 'Biên nhận thanh toán kiêm phiếu giao hàng',
    title: 'Biên nhận thanh toán',
  },
]

function invoicesOf(customer: Customer, billID: string) {
  const order = ordersOf(customer).find(({ id, state }) => id === billID && state === 'delivered')
  if (!order) return []
  const ownName = order.brand === FRESH ? '' : `Phiếu thanh toán ${order.brand.name}`
  return TEMPLATES.map(({ title, templateID, templateName }) => ({
    billID,
    templateID,
    templateName: templateName || ownName,
    html: invoiceHtml(title, order),
  }))
}

export const invoicePage = (customer: Customer, billID: string): string | undefined =>
  invoicesOf(customer, billID)[0]?.html

export const billsOf = memory((customer: Customer) => seedBills(customer))
const findBill = (customer: Customer, id: string) =>
  billsOf(customer).find(({ saleOrderId }) => saleOrderId === id)
const NO_BILL = { ...done, isError: true, messageDetail: 'Không tìm thấy giao dịch.' }

type InvoiceRequest = { billID: string; templateIDs?: string[] | null; id?: string }

/** Invoices, and bills that were paid through the app. */
export const papers: Feature = {
  customers: {
    getEbillForOrder: ({ inputRequest }: { inputRequest: InvoiceRequest }, { customer }) => {
      const { billID, templateIDs } = inputRequest
      const invoices = invoicesOf(customer, billID)
      return care({
        listEbillResponse: invoices.filter(({ templateID }) => templateIDs?.includes(templateID) ?? true),
      })
    },
    getBillFromNoti: ({ inputRequest }: { inputRequest: InvoiceRequest }, { world, customer }) => {
      const [invoice] = invoicesOf(customer, inputRequest.billID)
      return care({
        listBillFromNotiResponse: invoice && [{ ...invoice, id: inputRequest.id, createTime: world.now() }],
      })
    },

    historyPaymentCollectionService: (_: unknown, { customer }) => ({
      ...done,
      historyPaymentCollectionServiceResponse: billsOf(customer),
    }),
    detailHistoryPaymentCollectionService: (
      { inputRequest }: { inputRequest: { saleOrderId: string } },
      { customer },
    ) => {
      const bill = findBill(customer, inputRequest.saleOrderId)
      if (!bill) return NO_BILL
      return {
        ...done,
        detailHistoryPaymentCollectionServiceResponse: {
          ...bill,
          airtimeTransactionTypeId: bill.airTimeTransactionTypeId,
          serviceInfo: bill,
          paymentInfo: { ...bill, totalAmount: bill.amount, paymentType: 'Chuyển khoản' },
        },
      }
    },
    checkBillChangeService: ({ inputRequest }: { inputRequest: { saleOrderID: string } }, { customer }) => {
      const bill = findBill(customer, inputRequest.saleOrderID)
      return bill ? { ...done, billChangeResponse: { ...inputRequest, ...checkBill(bill) } } : NO_BILL
    },
  },
}
