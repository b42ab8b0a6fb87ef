import { done } from '../answers'
import { localTime } from '../dates'
import type { CustomerCall, Feature } from '../feature'
import { billsOf } from '../orders/papers'
import { billOf, checkBill } from '../seed/bills'

type BillRequest = { inputRequest: { typePayment: string; collectionCode: string } }

const PROVIDERS: Record<string, string> = {
  EVN: 'Điện lực thành phố',
  WATER: 'Nước sạch thành phố',
  CREDIT: 'Trả góp Tín Tâm',
}

const refusal = (messageDetail: string) => ({ ...done, isError: true, messageDetail })

/** The newest payment under this number, or an open bill: providers know every number of six characters and more. */
function findBill({ inputRequest }: BillRequest, { customer }: CustomerCall) {
  const { typePayment, collectionCode } = inputRequest
  const known = billsOf(customer).find(({ contractId }) => contractId === collectionCode)
  if (known?.check === 'changed') {
    const { totalAmountNew, totalRemain } = checkBill(known)
    return { ...known, amount: totalAmountNew, totalRemain }
  }
  if (known || !/^\w{6,}$/.test(collectionCode)) return known
  const amount =
    100_000 + 1000 * ([...collectionCode].reduce((sum, letter) => sum + letter.charCodeAt(0), 0) % 900)
  const id = `HD${String(2_500_001 + billsOf(customer).length)}`
  const bill = billOf(customer, [0, id, typePayment, 'NOT_PAID', PROVIDERS[typePayment], amount, 0])
  return { ...bill, contractId: collectionCode }
}

/** What the payment modules ask of the providers of electricity, water and credit. */
export const providerBills: Feature = {
  customers: {
    findProviderBill: (request: BillRequest, call) => {
      const bill = findBill(request, call)
      if (!bill) return refusal('Không tìm thấy hoá đơn. Vui lòng kiểm tra lại mã.')
      const { contractId: collectionCode, totalRemain, amount, ...shown } = bill
      const isPaid = totalRemain === 0
      return {
        ...done,
        providerBill: { ...shown, collectionCode, amount: isPaid ? amount : totalRemain, isPaid },
      }
    },
    payProviderBill: (request: BillRequest, call) => {
      const bill = findBill(request, call)
      if (!bill?.totalRemain) return refusal('Hoá đơn kỳ này đã được thanh toán.')
      const bills = billsOf(call.customer)
      const paid = {
        ...bill,
        voucherDate: localTime(call.world.now()),
        status: 'SUCCESS',
        totalPaid: bill.amount,
        totalRemain: 0,
        check: undefined,
      }
      bills.splice(
        0,
        bills.length,
        paid,
        ...bills.filter(({ saleOrderId }) => saleOrderId !== bill.saleOrderId),
      )
      return { ...done, saleOrderId: bill.saleOrderId }
    },
  },
}
