import type { NotificationRequest } from 'expo-notifications'
import { dataOf, idOf } from './data'
import { push } from './index.web'

class Service extends EventTarget {
  static readonly CLOSED = 2
  static last: Service
  readyState = 1
  close = jest.fn()
  constructor(readonly url: URL) {
    super()
    Service.last = this
  }
}

test('a registered page gets its messages until it gives its token back', async () => {
  Object.assign(window, { EventSource: Service })
  const titles: (string | undefined)[] = []
  const refreshed = jest.fn()
  push.onForegroundMessage(({ title }) => titles.push(title))
  push.onTokenRefresh(refreshed)

  const token = await push.getToken()
  expect(await push.getToken()).toBe(token)
  await push.register()
  expect(Service.last.url.pathname).toBe(`/push/${token}`)
  Service.last.dispatchEvent(new MessageEvent('push', { data: '{"title":"Quà","data":{}}' }))
  expect(titles).toEqual(['Quà'])

  await push.deleteToken()
  expect([Service.last.close.mock.calls.length, push.isRegistered()]).toEqual([1, false])
  expect(await push.getToken()).not.toBe(token)
  expect(refreshed).toHaveBeenCalledTimes(2)
})

test('a registered page connects again when the browser has given up', async () => {
  Object.assign(window, { EventSource: Service })
  jest.useFakeTimers()
  const connectsAgain = () => {
    const given = Object.assign(Service.last, { readyState: Service.CLOSED })
    given.dispatchEvent(new Event('error'))
    jest.runAllTimers()
    return Service.last !== given
  }
  await push.register()
  expect(connectsAgain()).toBe(false)
  Service.last.dispatchEvent(new Event('open'))
  expect([connectsAgain(), connectsAgain()]).toEqual([true, true])
  await push.unregister()
  expect(connectsAgain()).toBe(false)
  jest.useRealTimers()
})

test.each([
  ['Android', { data: { brandId: '12' } }, { type: 'push' }],
  ['iOS', { data: null }, { type: 'push', payload: { aps: { alert: 'Quà' }, brandId: '12' } }],
])('what a push carries is found on %s', (_system, content, trigger) => {
  expect(dataOf({ content, trigger } as unknown as NotificationRequest)).toEqual({ brandId: '12' })
})

test.each([
  ['42', '42'],
  ['expo-notifications://foreign_notifications?tag=42&id=0', '42'],
  ['expo-notifications://foreign_notifications?id=7', 'expo-notifications://foreign_notifications?id=7'],
])('the notification that the library calls %s has the id %s', (identifier, id) => {
  expect(idOf({ identifier })).toBe(id)
})
