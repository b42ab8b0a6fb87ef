import { WSServiceNotify } from '@/features/customer/notificationSocket'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { setAccessApp } from '@/foundation/storage/records'
import { storage } from '@/foundation/storage/storage'
import { FakeSocket, installFakeSockets } from '@/testing/fakeSocket'
import { openTestApp } from '@/testing/testApp'
import { handleAppBackgroundToActive } from './comeBack'

jest.mock('@/features/notifications/subscription', () => ({ handleSubscribeNotify: jest.fn() }))
jest.mock('@/features/account/requests/appVersion', () => ({ checkForceUpdateVersionApp: jest.fn() }))

test('the notification server hears that the customer is back; a lost connection is opened at once', async () => {
  openTestApp()
  installFakeSockets()
  await handleAppBackgroundToActive()
  expect(FakeSocket.all).toEqual([])

  storage.setItem(CONST_STORAGE.SUBTOKEN_NOTIFICATION, 'abc')
  setAccessApp({ update: { access_token: 't' } })
  WSServiceNotify.connect()
  FakeSocket.last.greet()
  await handleAppBackgroundToActive()
  expect(FakeSocket.last.sent.map((text) => JSON.parse(text))).toEqual([
    { id: expect.stringMatching(/^me_\d+_\w{4}$/), type: 'remove_background' },
  ])

  FakeSocket.last.close()
  await handleAppBackgroundToActive()
  expect(FakeSocket.all).toHaveLength(2)
  WSServiceNotify.logout()
})
