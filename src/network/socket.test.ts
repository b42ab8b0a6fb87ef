import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { setAccessApp } from '@/foundation/storage/records'
import { storage } from '@/foundation/storage/storage'
import { FakeSocket, installFakeSockets } from '@/testing/fakeSocket'
import { endSession } from './session'
import { FrameSocket, STAGE } from './socket'

class Client extends FrameSocket {
  protected isWanted = (subscription: string | null) => subscription !== null
}

let client: Client
beforeEach(() => {
  jest.useFakeTimers()
  jest.spyOn(Math, 'random').mockReturnValue(0)
  installFakeSockets()
  storage.setItem(CONST_STORAGE.SUBTOKEN_NOTIFICATION, 'abc')
  setAccessApp({ update: { access_token: 't' } })
  client = new Client('ws://server/', 60_000)
  client.connect()
})
afterEach(() => jest.useRealTimers())

test('a server that refuses is asked again after ever longer waits, one that had answered after the shortest', async () => {
  expect([FakeSocket.last.url, FakeSocket.last.protocols]).toEqual(['ws://server/', ['0', '616263']])
  const waits: number[] = []
  for (let count = 0; count < 10; count += 1) {
    const attempts = FakeSocket.all.length
    const closedAt = Date.now()
    FakeSocket.last.close()
    while (FakeSocket.all.length === attempts) await jest.advanceTimersToNextTimerAsync()
    waits.push(Date.now() - closedAt)
  }
  expect(waits).toEqual([4200, 5880, 8232, 11_524, 16_134, 22_588, 31_624, 44_273, 60_000, 60_000])

  FakeSocket.last.greet()
  FakeSocket.last.close()
  jest.advanceTimersByTime(2999)
  expect(FakeSocket.all).toHaveLength(11)
  jest.advanceTimersByTime(1)
  expect(FakeSocket.all).toHaveLength(12)
})

test('frames reach the listeners, pings are answered, and what is no frame is dropped', async () => {
  const heard: unknown[] = []
  client._internalEvent.on('onMessage', (frame) => heard.push(frame))
  FakeSocket.last.greet()
  for (const text of ['no frame', '{"type":"ping"}', '{"type":"text","payload":"Chào"}'])
    FakeSocket.last.say(text)
  expect(heard).toEqual([
    { type: 'CONNECTED', id: 'me' },
    { type: 'ping' },
    { type: 'text', payload: 'Chào' },
  ])
  expect(FakeSocket.last.sent).toEqual(['{"type":"pong"}'])
})

test('a listener of a feature module hears each frame, and its faults stay its own', () => {
  const onmessage = jest.fn(() => {
    throw new Error('broken module')
  })
  client.connect({ onmessage })
  FakeSocket.last.greet()
  expect(onmessage).toHaveBeenCalledWith({ type: 'CONNECTED', id: 'me' })
})

test('there is one connection, however often it is asked for; a frame that finds none opens one', async () => {
  expect(await client.sendWS({ type: 'ack' })).toBe(false)
  client.connect()
  FakeSocket.last.greet()
  client.connect()
  jest.advanceTimersByTime(60_000)
  expect(FakeSocket.all).toHaveLength(1)

  client.updateAuthentication(STAGE.UNLEASED)
  storage.deleteKeys([CONST_STORAGE.SUBTOKEN_NOTIFICATION])
  FakeSocket.last.close()
  jest.advanceTimersByTime(60_000)
  expect(FakeSocket.all).toHaveLength(1)
  // After this sign-out no connection is wanted, so the frame opens none.
  expect(await client.sendWS({ type: 'ack' })).toBe(false)
  jest.advanceTimersByTime(60_000)
  expect(FakeSocket.all).toHaveLength(1)

  storage.setItem(CONST_STORAGE.SUBTOKEN_NOTIFICATION, 'abc')
  expect(await client.sendWS({ type: 'ack' })).toBe(false)
  jest.advanceTimersByTime(3000)
  expect(FakeSocket.all).toHaveLength(2)
})

test('frames for an earlier customer are dropped, and the next customer gets a connection of their own', () => {
  const heard = jest.fn()
  FakeSocket.last.greet()
  client._internalEvent.on('onMessage', heard)
  endSession()
  FakeSocket.last.say('{"type":"notification"}')
  expect(heard).not.toHaveBeenCalled()
  client.connect()
  FakeSocket.last.greet()
  expect([FakeSocket.all.length, heard.mock.calls]).toEqual([2, [[{ type: 'CONNECTED', id: 'me' }]]])
})

test('after a sign-out nothing is heard, kept or opened any more', async () => {
  const heard = jest.fn()
  client._internalEvent.on('onMessage', heard)
  FakeSocket.last.greet()
  heard.mockClear()
  const [old] = FakeSocket.all
  storage.deleteKeys([CONST_STORAGE.SUBTOKEN_NOTIFICATION])
  client.logout()
  old.say('{"type":"text"}')
  jest.advanceTimersByTime(200_000)
  expect(heard).not.toHaveBeenCalled()
  expect([client.state, client.clientID, FakeSocket.all.length]).toEqual(['closed', undefined, 1])
})
