import { care, done } from '../answers'
import { MOBILE } from '../brands'
import { DAY, localTime } from '../dates'
import type { Customer } from '../world'

const bill = (
  since: number,
  saleOrderId: string,
  keyPayment: string,
  status: string,
  productName: string,
  amount: number,
  daysAgo: number,
) => ({
  saleOrderId,
  keyPayment,
  status,
  productName,
  amount,
  fee: 0,
  contractId: `PE0${saleOrderId.slice(-6)}`,
  contractName: 'Nguyễn Minh Anh',
  customerAddress: '128 Nguyễn Trãi, Quận 1',
  productId: `P-${keyPayment}`,
  airTimeTransactionTypeId: 2,
  createdDate: localTime(since - daysAgo * DAY),
  voucherDate: status === 'SUCCESS' ? localTime(since - daysAgo * DAY) : null,
  totalPaid: status === 'SUCCESS' ? amount : 0,
  totalRemain: status === 'SUCCESS' ? 0 : amount,
})

/** A paid, an open and a failed bill. */
export const billsOf = ({ since }: Customer) => [
  bill(since, 'HD2400103', 'WATER', 'NOT_PAID', 'Nước sạch thành phố', 186_000, 1),
  bill(since, 'HD2400102', 'EVN', 'SUCCESS', 'Điện lực thành phố', 742_000, 20),
  bill(since, 'HD2400101', 'CREDIT', 'FAIL', 'Trả góp Tín Tâm', 1_150_000, 33),
]

export const invoiceHtml = (id: string) => `<!doctype html><html lang="vi"><meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<style>body{font:14px system-ui;margin:24px;color:#222}h1{font-size:18px;text-align:center}table{width:100%;border-collapse:collapse;margin:16px 0}
td,th{border-bottom:1px solid #ddd;padding:8px 4px;text-align:left}td:last-child,th:last-child{text-align:right}</style>
<h1>HOÁ ĐƠN GIÁ TRỊ GIA TĂNG</h1><p>Số: ${id.replace(/[^\w-]/g, '')}<br>Người bán: Công ty Zelvano</p>
<table><tr><th>Hàng hoá</th><th>SL</th><th>Thành tiền</th></tr><tr><td>Điện thoại Nova 12 128GB</td><td>1</td><td>6.990.000₫</td></tr>
<tr><td>Thẻ nạp 100.000₫</td><td>2</td><td>200.000₫</td></tr></table><p><b>Tổng cộng: 7.190.000₫</b></p></html>`

/** Warranties: one product in its time, one that is being repaired, one out of time. */
export const seedWarranty = ({ since, phone }: Customer) => {
  const product = (
    id: number,
    productName: string,
    boughtDaysAgo: number,
    years: number,
    jobCardId: string | null,
  ) => ({
    mobilePhone: phone,
    productId: `20260${id}`,
    productName,
    iMei: `35901234567890${id}`,
    outOfSystemDate: since - boughtDaysAgo * DAY,
    toDate: since + (years * 365 - boughtDaysAgo) * DAY,
    typeWarranty: years * 365 > boughtDaysAgo ? 'Còn bảo hành' : 'Hết bảo hành',
    brandID: 8,
    thumnailBranch: MOBILE.logo,
    createdDate: jobCardId ? since - 3 * DAY : 0,
    jobCardId,
    jobCardStatusID: jobCardId ? 0 : null,
    jobCardStatus: jobCardId ? 'Đã tiếp nhận' : null,
    description: jobCardId ? 'Tai nghe bên trái không có tiếng' : null,
    outputVoucherId: `OV${id}`,
    outputVoucherDetailId: `OVD${id}`,
    quantityRemaining: 1,
    totalNumber: 3,
    rowNumber: id,
  })
  return [
    product(1, 'Điện thoại Nova 12 128GB', 30, 1, null),
    product(2, 'Tai nghe chụp tai Sora', 120, 1, 'JC5501'),
    product(3, 'Tủ lạnh Frosta 236 lít', 900, 2, null),
  ]
}

export const seedReminders = ({ since, phone, fullName }: Customer) =>
  care({
    listRemindCustomerRes: [
      {
        productID: '302',
        productName: 'Máy lọc nước Suối',
        filterProductID: '303',
        filterProductName: 'Lõi lọc số 1',
        filterProductShortName: 'Lõi số 1',
        customerName: fullName,
        customerPhone: phone,
        salePrice: 190_000,
        beginDate: localTime(since - 180 * DAY),
        remindDate: localTime(since + 5 * DAY),
        monthly: 6,
        imageLocation: '/static/art/product/filter.svg',
        stt: 1,
      },
    ],
  })

export const noChange = {
  ...done,
  billChangeResponse: { isBillsChange: false, isBillsDebtPaid: false },
}
