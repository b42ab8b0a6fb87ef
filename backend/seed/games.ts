import { DAY, localTime } from '../dates'
import type { Customer } from '../world'

/** The segments of the wheel: amounts off, and percentages. */
export const segments = [
  ['1', '20000', '0'],
  ['2', '5', '1'],
  ['3', '50000', '0'],
  ['4', '10', '1'],
  ['5', '100000', '0'],
  ['6', '3', '1'],
].map(([discountOptionID, discountValue, discountType]) => ({
  discountOptionID,
  discountValue,
  discountType,
  randomDiscProgramID: 'VQ01',
}))

const turn = ({ id, since }: Customer, randomDiscApplyID: number, productName: string, picture: string) => ({
  randomDiscApplyID,
  saleOrderID: 'SO24100017',
  saleOrderDetailID: `SO24100017-${randomDiscApplyID}`,
  customerID: id,
  productID: '202601',
  promotionID: 77,
  randomDiscProgramID: 'VQ01',
  status: 0,
  result: null as string | null,
  discountValue: null as string | null,
  discountType: null as string | null,
  isDeleted: false,
  cusImage: `/static/art/product/${picture}.svg`,
  productName,
  cusExprieTime: localTime(since + 6 * DAY),
  createdDate: localTime(since - DAY),
  isEnableTitle: false,
  cdcVersion: 1,
  sessionID: `VQ-${randomDiscApplyID}`,
  createdUser: 'system',
  updatedUser: 'system',
  cusRandomDiscountOptionBOList: segments,
})

export const seedTurns = (customer: Customer) => [
  turn(customer, 1, 'Điện thoại Nova 12 128GB', 'phone'),
  turn(customer, 2, 'Thẻ nạp 100.000₫', 'card'),
]
