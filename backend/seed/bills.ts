import { DAY, localTime } from '../dates'
import type { Customer } from '../world'
import type { Order } from './orders'

/** What the provider says of an open bill when it is to be paid again. */
type Check = 'as it was' | 'changed' | 'paid elsewhere'

/** Days ago, number, kind, state, provider, amount, how much of it is paid, and the provider's word. */
type BillRow = [number, string, string, string, string, number, number, Check?]
const BILLS: BillRow[] = [
  [1, 'HD2400109', 'WATER', 'NOT_PAID', 'Nước sạch thành phố', 186_000, 0, 'as it was'],
  [3, 'HD2400108', 'EVN', 'PARTIALLY_PAID', 'Điện lực thành phố', 742_000, 300_000, 'changed'],
  [4, 'HD2400107', 'CREDIT', 'NOT_PAID', 'Trả góp Tín Tâm', 1_150_000, 0, 'paid elsewhere'],
  [6, 'HD2400106', 'EVN', 'NOT_PAID', 'Điện lực thành phố', 655_000, 0, 'as it was'],
  [9, 'HD2400105', 'CREDIT', 'PENDING', 'Trả góp Tín Tâm', 1_150_000, 1_150_000],
  [20, 'HD2400104', 'EVN', 'SUCCESS', 'Điện lực thành phố', 702_000, 702_000],
  [33, 'HD2400103', 'CREDIT', 'FAIL', 'Trả góp Tín Tâm', 1_150_000, 1_150_000],
  [51, 'HD2400102', 'WATER', 'SUCCESS', 'Nước sạch thành phố', 171_000, 171_000],
]

export function billOf({ since, fullName, addresses: [home] }: Customer, row: BillRow) {
  const [daysAgo, saleOrderId, keyPayment, status, productName, amount, totalPaid, check] = row
  const createdDate = localTime(since - daysAgo * DAY)
  const [dueYear, dueMonth, dueDay] = localTime(since + (14 - daysAgo) * DAY).split(/[-T]/)
  return {
    saleOrderId,
    keyPayment,
    status,
    productName,
    amount,
    fee: 0,
    contractId: `PE0${saleOrderId.slice(-6)}`,
    contractName: fullName,
    customerAddress: home?.SHIPADDRESS ?? '128 Nguyễn Trãi, Quận 1',
    productId: `P-${keyPayment}`,
    airTimeTransactionTypeId: 2,
    createdDate,
    expireDate: `Hạn thanh toán: ${dueDay}/${dueMonth}/${dueYear}`,
    voucherDate: totalPaid > 0 ? createdDate : null,
    totalPaid,
    totalRemain: amount - totalPaid,
    check,
  }
}

type Bill = ReturnType<typeof billOf>

export const seedBills = (customer: Customer): Bill[] =>
  (customer.openingPoints === 0 ? [] : BILLS).map((row) => billOf(customer, row))

/** By how much a changed bill has grown. */
const RISE = 26_000

export function checkBill({ check, amount, totalPaid, totalRemain }: Bill) {
  const isBillsChange = check === 'changed'
  const known = {
    isBillsChange,
    isBillsDebtPaid: check === 'paid elsewhere',
    totalAmountOld: amount,
    totalPaid,
  }
  if (check === 'as it was') return { ...known, totalAmountNew: amount, totalRemain }
  if (isBillsChange) return { ...known, totalAmountNew: amount + RISE, totalRemain: totalRemain + RISE }
  return { ...known, totalAmountNew: 0, totalRemain: 0 }
}

const money = (amount: number) => `${amount.toLocaleString('vi-VN')}₫`

/** An invoice as the chains' tills print it. */
export function invoiceHtml(title: string, { id, lines }: Order): string {
  const rows = lines.map(
    ({ productName, quantity, price }) =>
      `<tr><td>${productName}</td><td>${quantity}</td><td>${money(price * quantity)}</td></tr>`,
  )
  const total = lines.reduce((sum, { price, quantity }) => sum + price * quantity, 0)
  return `<!doctype html><html lang="vi"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<style>body{font:14px system-ui;margin:24px;color:#222}h1{font-size:18px;text-align:center}
table{width:100%;border-collapse:collapse;margin:16px 0}td,th{border-bottom:1px solid #ddd;padding:8px 4px;text-align:left}
td:last-child,th:last-child{text-align:right}</style>
<h1>${title.toUpperCase()}</h1><p>Số: ${id}<br>Người bán: Công ty Zelvano</p>
<table><tr><th>Hàng hoá</th><th>SL</th><th>Thành tiền</th></tr>${rows.join('')}</table>
<p><b>Tổng cộng: ${money(total)}</b></p></html>`
}
