import { waitFor } from '@testing-library/react'
import { get_oauth_tokenV2 } from '@/features/signIn/requests/signIn'
import { getAppSettings, setAccessApp } from '@/foundation/storage/records'
import { sleep } from '@/foundation/utils/timers'
import { permissions } from '@/platform/permissions'
import { push } from '@/platform/push'
import { startLocalBackend } from '@/testing/localBackend'
import { openTestApp } from '@/testing/testApp'
import { subscriptionsOf } from '../../../backend/notifications/subscriptions'
import { handleSubscribeNotify, subscribe } from './subscription'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))
jest.mock('@/foundation/utils/timers', () => {
  const timers = jest.requireActual('@/foundation/utils/timers')
  return { ...timers, sleep: jest.fn(timers.sleep) }
})

let backend: ReturnType<typeof startLocalBackend>
let isAllowed: jest.SpyInstance
/** Tells of a new token. Only the first subscription in this file sets the listener, which stays for all tests. */
let refresh: (token: string) => void
beforeEach(async () => {
  backend = startLocalBackend()
  await openTestApp().dispatch(get_oauth_tokenV2('0901234567', 'Zelvano1'))
  isAllowed = jest.spyOn(permissions, 'check').mockResolvedValue('granted')
  jest.spyOn(push, 'register').mockResolvedValue()
  jest.spyOn(push, 'onTokenRefresh').mockImplementation((listener) => {
    refresh = listener
    return () => {}
  })
  jest.spyOn(push, 'getToken').mockResolvedValue('token-1')
})

/** How the back-end reaches this phone. */
const reached = () =>
  [...subscriptionsOf(backend.world).values()].map((phone) => [phone.subscriberType, phone.notificationToken])
const countSubscriptions = () =>
  backend.exchanges.filter(({ body }) => body.includes('subscribeNotifyToken')).length

test('until the push service gives a token, notifications come over the socket', async () => {
  jest.mocked(push.getToken).mockRejectedValueOnce(new Error('SERVICE_NOT_AVAILABLE'))
  await subscribe()
  expect(reached()[0][0]).toBe('SUB_SOCK')
  refresh('token-1')
  await waitFor(() => expect(reached()).toEqual([['SUB_FB', 'token-1']]))
  expect(getAppSettings()).toMatchObject({ subscriberType: 'SUB_FB', fcmToken: 'token-1' })
})

test('the back-end knows how the phone is reached now, and hears of it once', async () => {
  await Promise.all([subscribe(), handleSubscribeNotify(), subscribe()])
  expect([reached(), countSubscriptions()]).toEqual([[['SUB_FB', 'token-1']], 1])

  isAllowed.mockResolvedValue('blocked')
  await handleSubscribeNotify()
  expect(reached()[0][0]).toBe('SUB_SOCK')

  isAllowed.mockResolvedValue('granted')
  jest.mocked(push.getToken).mockResolvedValue('token-2')
  await handleSubscribeNotify()
  expect([reached(), countSubscriptions()]).toEqual([[['SUB_FB', 'token-2']], 3])
})

test('a new token of the push service reaches the back-end at once, unless nobody is signed in', async () => {
  await subscribe()
  refresh('token-1')
  refresh('token-3')
  await waitFor(() => expect(reached()).toEqual([['SUB_FB', 'token-3']]))
  setAccessApp({ keyRemove: ['access_token'] })
  refresh('token-4')
  await waitFor(() => expect(getAppSettings().fcmToken).toBe('token-4'))
  await subscribe()
  expect(countSubscriptions()).toBe(2)
})

test('a subscription that failed is made at the next occasion', async () => {
  backend.network.isDown = true
  await subscribe()
  backend.network.isDown = false
  await subscribe()
  expect(reached()).toEqual([['SUB_FB', 'token-1']])
})

test('a push service that answers late holds nothing up, and is used from then on', async () => {
  jest.mocked(sleep).mockResolvedValueOnce()
  let answer = (_token: string) => {}
  jest.mocked(push.getToken).mockReturnValueOnce(new Promise((resolve) => (answer = resolve)))
  await subscribe()
  expect(reached()[0][0]).toBe('SUB_SOCK')
  answer('token-1')
  await waitFor(() => expect(reached()).toEqual([['SUB_FB', 'token-1']]))
})
