/** What a customer hears whose phone never gets through to the chat server. */

import { setAccessApp } from '@/foundation/storage/records'
import { FakeSocket, installFakeSockets } from '@/testing/fakeSocket'
import { openTestApp } from '@/testing/testApp'
import { WSService } from './chatSocket'

const LONGEST_WAIT = 30_000

test('without a subscription the customer reads that it takes long, then to start the app anew; the app stops trying', async () => {
  jest.useFakeTimers()
  const { alert, showLoader, hideLoader } = openTestApp()
  installFakeSockets()
  setAccessApp({ update: { key: '0901234567', access_token: 't' } })
  WSService.updateAuthentication()
  WSService.connect()
  const heard: string[] = []
  for (let tries = 0; tries < 6; tries += 1) {
    const { last } = FakeSocket
    last.close()
    heard.push(`${showLoader.mock.calls.length} ${alert.mock.calls.length}`)
    await jest.advanceTimersByTimeAsync(LONGEST_WAIT)
    if (FakeSocket.last === last) break
  }
  expect(heard).toEqual(['0 0', '1 0', '1 0', '1 0', '1 1'])
  expect(hideLoader).toHaveBeenCalledTimes(1)

  const { last } = FakeSocket
  WSService.connect()
  expect(FakeSocket.last).not.toBe(last)
  WSService.logout()
  jest.useRealTimers()
})
