import { DAY, localTime } from '../dates'
import type { Customer } from '../world'

type Segment = {
  discountOptionID: string
  discountValue: string
  discountType: string
  randomDiscProgramID: string
}

const wheel = (randomDiscProgramID: string, prizes: readonly (readonly [value: string, type: '0' | '1'])[]) =>
  prizes.map(
    ([discountValue, discountType], index): Segment => ({
      discountOptionID: String(index + 1),
      discountValue,
      discountType,
      randomDiscProgramID,
    }),
  )

/** Amounts off, and percentages. */
export const segments = wheel('VQ01', [
  ['20000.0', '0'],
  ['5', '1'],
  ['75000.0', '0'],
  ['10', '1'],
  ['100000.0', '0'],
  ['15', '1'],
])

/** Vouchers only. */
export const seasonSegments = wheel('NOEL', [
  ['50000', '0'],
  ['100000', '0'],
  ['20000', '0'],
  ['200000', '0'],
  ['30000', '0'],
  ['500000', '0'],
  ['10000', '0'],
  ['1000000', '0'],
])

/** The campaign of the seasonal wheel. */
export const SEASON_CAMPAIGN = 590

const fir = (x: number, size: number) =>
  `<g transform="translate(${x} 200) scale(${size})"><path fill="#7A3B10" d="M-6-20H6V0H-6z"/>` +
  '<path fill="#187C62" d="M0-110l30 40H18l24 32H26l20 26h-92l20-26h-16l24-32h-12z"/>' +
  '<circle cy="-112" r="7" fill="#FFC62D"/></g>'

/** The card that invites to the wheel, with places for the customer's form of address and name. */
export const seasonCard = `<style>
  html, body { height: 100%; margin: 0 }
  body { display: flex; flex-direction: column; background: #0B4C96; color: #FFF; text-align: center; overflow: hidden }
  main { flex: 1; display: flex; flex-direction: column; justify-content: center; padding: 0 32px; font-size: 17px }
  h1 { margin: 0 0 12px; font-size: 30px; line-height: 1.3 }
  p { margin: 0 0 12px }
  svg { display: block; width: 100%; flex-shrink: 0 }
</style>
<main>
  <h1>Giáng sinh an lành</h1>
  <p>Chúc {gioitinh} {tenkhach} và gia đình một mùa lễ thật ấm áp.</p>
  <p>Zelvano gửi tặng một lượt quay, lượt nào cũng có phiếu mua hàng.</p>
</main>
<svg viewBox="0 0 390 230" aria-hidden="true">
  <path fill="#E3F8FF" d="M0 150c90-50 200 30 390-20v100H0z"/>${fir(80, 1.2)}${fir(310, 0.9)}
  <path fill="#FFF" d="M0 200c120-30 240 20 390-10v40H0z"/>
</svg>`

type Purchase = {
  order: string
  product: string
  picture?: string
  hasCaption?: boolean
  lastDay?: number | null
}

/** The order system fills its texts with blanks up to the width of a column. One blank stands for them here. */
const column = (text: string) => `${text} `

const turn = ({ id, since }: Customer, randomDiscApplyID: number, purchase: Purchase) => {
  const { order, product, picture, hasCaption = false, lastDay = 6 } = purchase
  return {
    randomDiscApplyID,
    saleOrderID: column(order),
    saleOrderDetailID: column(`${order}-${randomDiscApplyID}`),
    customerID: id,
    productID: column('202601'),
    promotionID: 77,
    randomDiscProgramID: 'VQ01',
    status: 0,
    result: null as string | null,
    discountValue: null as string | null,
    discountType: null as string | null,
    isDeleted: false,
    cusImage: picture ? `/static/art/product/${picture}.svg` : '',
    productName: column(product),
    cusExprieTime: lastDay === null ? null : `${localTime(since + lastDay * DAY).slice(0, 10)}T23:59:00`,
    createdDate: localTime(since - DAY),
    isEnableTitle: hasCaption,
    cdcVersion: 1,
    sessionID: `VQ-${randomDiscApplyID}`,
    createdUser: 'system',
    updatedUser: 'system',
    cusRandomDiscountOptionBOList: segments,
  }
}

/** The last two can't be spun, and phones leave them out: one has no deadline, the other's is over. */
const PURCHASES: readonly Purchase[] = [
  { order: 'SO24100017', product: 'Điện thoại Nova 12 128GB', picture: 'phone', hasCaption: true },
  { order: 'SO24100012', product: 'Máy giặt Oska 9 kg', lastDay: 13 },
  { order: 'SO24100017', product: 'Thẻ nạp 100.000₫', picture: 'card' },
  { order: 'SO24100017', product: 'Phần mềm văn phòng 1 năm', picture: 'laptop' },
  { order: 'SO24100017', product: 'Thẻ nạp 50.000₫', picture: 'card', lastDay: null },
  { order: 'SO24100011', product: 'Túi mua sắm xanh', picture: 'bag', lastDay: -3 },
]

export const seedTurns = (customer: Customer) =>
  (customer.openingPoints === 0 ? [] : PURCHASES).map((purchase, index) =>
    turn(customer, index + 1, purchase),
  )
