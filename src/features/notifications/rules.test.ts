import { settings } from '@/platform/settings'
import {
  checkAppNeedUpdate,
  formatTimesNotify,
  getTabKeyFromParam,
  isValidUrlFromNotify,
  mappingBrandFromCRMToWS,
  readNotifyExtraData,
} from './rules'

const { host } = new URL(settings.ALLOWED_LINKS.split(',').find((link) => link.startsWith('https:')) ?? '')

test.each([
  [`https://${host}/a/b?c=d`, true],
  [`https://${host}`, true],
  [`https://${host.toUpperCase()}/ `, true],
  [` https://${host}/`, false],
  [`http://${host}/`, false],
  [`https://${host}.other.example/`, false],
  [`https://user@${host}/`, false],
  [`https://${host}:8443/`, false],
  [`https://other.example/https://${host}/`, false],
  ['', false],
  [null, false],
])('a notification opens links to the allowed hosts only: %s', (link, isAllowed) => {
  expect(isValidUrlFromNotify(link)).toBe(isAllowed)
})

test.each([
  ['2.10.0', '2.9.5', true],
  ['3.0.0', '2.99.99', true],
  ['2.9.5', '2.9.5', false],
  ['2.9.4', '2.10.0', false],
  ['2.10', '2.9.5', false],
  ['2.9.5-beta', '2.9.4', false],
  ['', '2.9.5', false],
  [undefined, '2.9.5', false],
])('a notification for %s in the app %s asks for an update: %s', (required, installed, isNeeded) => {
  expect(checkAppNeedUpdate(required, installed)).toBe(isNeeded)
})

test('the texts of a push become the numbers and flags that the list has', () => {
  const sent = { typeNotifyVudiver: 'SO', brandId: '12', isHistory: '0', ismobile: 'false', giftID: '07' }
  expect(readNotifyExtraData(sent)).toEqual({ ...sent, brandId: 12, isHistory: 0, ismobile: false })
  expect(readNotifyExtraData({ brandId: null })).toEqual({ brandId: null })
  expect(readNotifyExtraData({ copyText: 482913 })).toEqual({ copyText: '482913' })
})

test('a notification of today says so instead of the date', () => {
  jest.useFakeTimers({ now: new Date(2026, 7, 6, 10, 0) })
  expect(formatTimesNotify('2026-08-06T09:05:00')).toBe('09:05 Hôm nay')
  expect(formatTimesNotify('2026-08-05T23:59:00')).toBe('23:59 05/08/2026')
  jest.useRealTimers()
})

test('an unknown filter belongs to no tab, and an unknown site counts as the first', () => {
  expect([[], ['E_BILL'], ['E_BILL', 'OTP']].map(getTabKeyFromParam)).toEqual(['all', 'bill', null])
  expect(['3', 15, 'abc', undefined].map(mappingBrandFromCRMToWS)).toEqual([9, 17, 1, 1])
})
