import { actionOfEntry, isOrderOfCallCentre, monthTitle } from './rules'

test.each([
  ['12SO34', false],
  ['1234567890', true],
  ['12345678901234567', false],
])('order %s is one of the call centre: %s', (id, expected) => {
  expect(isOrderOfCallCentre(id)).toBe(expected)
})

const entry = { voucherconcern: 'SO1', point: '50.000' }
test.each([
  ['EARNING_PAYMENT', 'SO1', 'order'],
  ['EARNING_PAYMENT', '', undefined],
  ['EARNING_BY_ROLLBACK_REFUND', 'SO1', undefined],
  ['APPLYING_FOR_EXPIRED_POINT', 'SO1', { message: 'Điểm bị trừ do quá hạn.' }],
])('a tap on an entry of kind %s about "%s"', (pointInformationCode, voucherconcern, action) => {
  expect(actionOfEntry({ ...entry, pointInformationCode, voucherconcern })).toEqual(action)
})

test('months of other years are named with their year', () => {
  const now = new Date('2026-12-23T05:00:00')
  expect(monthTitle('04/2026', now)).toBe('Tháng 04')
  expect(monthTitle('12/2025', now)).toBe('Tháng 12/2025')
})
