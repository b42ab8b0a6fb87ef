import { earnedPoints, paidLines } from './payment'
import { getDataCashPayment } from './requests/orderDetail'

test.each([
  [{ cashVND: 200_000, refundMoney: 50_000 }, [{ label: 'Tiền mặt:', amount: -150_000, unit: 'money' }]],
  [{ cashVND: 50_000, refundMoney: 50_000 }, []],
  [{ vudiverPoint: 1000 }, [{ label: 'Tổng điểm sử dụng:', amount: -1000, unit: 'points' }]],
  [{ roundmoneyPLR: 400, totalRemainPLR: 5000 }, []],
])('the payment %j is shown as %j', (payment, lines) => {
  expect(paidLines(getDataCashPayment(payment))).toEqual(lines)
})

const item = (points: number, status: string) => ({
  points,
  status,
  reason: '',
  processTime: 0,
  transactionTitle: 'Tích điểm',
})
const group = (points: number, status: string) => ({
  data: [item(points, status)],
  total: points,
  processTime: 0,
})

test('points that wait are an estimate; booked ones win, and then each transaction can be seen', () => {
  expect(earnedPoints({}, { pending: group(500, 'PENDING') }, false)).toMatchObject({
    title: 'Tổng điểm tạm tính:',
    total: 500,
    items: [],
  })
  const both = { pending: group(500, 'PENDING'), processed: group(120, 'PROCESSED') }
  expect(earnedPoints({}, both, false)).toMatchObject({
    title: 'Tổng điểm tích luỹ:',
    total: 120,
    items: [{ points: 500 }, { points: 120 }],
  })
})

test('without a sum, the points are those of the first line that has some', () => {
  const listSaleOrdersDetail = [{ point: 0 }, { point: 30 }, { point: 50 }]
  expect(earnedPoints({ listSaleOrdersDetail, isProcessed: true }, {}, false)?.total).toBe(30)
  expect(earnedPoints({ listSaleOrdersDetail }, {}, false)).toBeUndefined()
})
