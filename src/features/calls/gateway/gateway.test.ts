import { FakeSocket, installFakeSockets } from '@/testing/fakeSocket'
import { AudioPlugin, type SipMessage } from './AudioPlugin'
import { Janus } from './Janus'
import type { GatewayError, SocketStatus } from './JanusSocket'

let session: Janus
let statuses: SocketStatus['type'][]
beforeEach(() => {
  jest.useFakeTimers()
  installFakeSockets()
  session = new Janus('ws://gateway/')
  statuses = []
})
afterEach(() => jest.useRealTimers())

const sent = () => FakeSocket.last.sent.map((text) => JSON.parse(text))

/** The gateway's answer to the request that was sent last. */
async function answer(frame: object): Promise<void> {
  const { transaction } = sent().at(-1)
  FakeSocket.last.say(JSON.stringify({ transaction, ...frame }))
  await jest.advanceTimersByTimeAsync(0)
}

const listener = ({ type }: SocketStatus) => statuses.push(type)

async function connect(): Promise<void> {
  const connected = session.connect(listener)
  FakeSocket.last.greet()
  await answer({ janus: 'success', data: { id: 7 } })
  await connected
}

async function attach(): Promise<AudioPlugin> {
  const handle = new AudioPlugin(session)
  const attached = handle.connect()
  await answer({ janus: 'success', data: { id: 9 } })
  await attached
  return handle
}

test('a lost connection is opened again after five seconds, and goes on with its session', async () => {
  await connect()
  expect([FakeSocket.last.protocols, sent()[0].janus]).toEqual(['janus-protocol', 'create'])
  FakeSocket.last.close()
  jest.advanceTimersByTime(4999)
  expect(FakeSocket.all).toHaveLength(1)
  jest.advanceTimersByTime(1)
  FakeSocket.last.greet()
  expect(sent()[0]).toMatchObject({ janus: 'claim', session_id: 7 })
  await answer({ janus: 'success', session_id: 7 })
  expect(statuses).toEqual(['OPEN', 'RECONNECTING', 'OPEN'])
})

test('after nine attempts in a row the connection is given up, and nothing is sent any more', async () => {
  await connect()
  for (let count = 0; count < 10; count += 1) {
    FakeSocket.last.close()
    await jest.advanceTimersByTimeAsync(5000)
  }
  await jest.advanceTimersByTimeAsync(100_000)
  expect(FakeSocket.all).toHaveLength(10)
  expect(statuses.slice(-2)).toEqual(['RECONNECT_TIMEOUT', 'CLOSE'])
})

test('a request fails when the gateway refuses it, and when the connection is lost', async () => {
  const refused = session.connect(listener)
  FakeSocket.last.greet()
  const error: GatewayError = { code: 403, reason: 'Unauthorized' }
  void answer({ janus: 'error', error })
  await expect(refused).rejects.toEqual(error)

  await connect()
  const waiting = session.socket.sendAsync({ janus: 'message' })
  FakeSocket.last.close()
  await expect(waiting).rejects.toThrow('lost')
  await expect(session.socket.sendAsync({ janus: 'message' })).rejects.toThrow('lost')
})

test('the gateway hears of the session every 25 seconds until it is destroyed', async () => {
  await connect()
  await jest.advanceTimersByTimeAsync(50_000)
  expect(sent().map(({ janus }) => janus)).toEqual(['create', 'keepalive', 'keepalive'])
  const destroyed = session.destroy()
  await answer({ janus: 'success' })
  await destroyed
  await jest.advanceTimersByTimeAsync(100_000)
  expect([sent().at(-1).janus, FakeSocket.all.length, statuses]).toEqual(['destroy', 1, ['OPEN', 'CLOSE']])
})

test('an event reaches the handle that it is for, an answer only the request that it belongs to', async () => {
  await connect()
  const handle = await attach()
  const heard: SipMessage[] = []
  handle.setEmitOnMessage((message) => heard.push(message))
  const say = (sender: number, event: string) =>
    FakeSocket.last.say(
      JSON.stringify({ janus: 'event', sender, plugindata: { data: { result: { event } } } }),
    )
  say(9, 'registered')
  say(8, 'hangup')
  FakeSocket.last.say('{"janus":"event","sender":9}')
  expect(heard.map(({ event }) => event)).toEqual(['registered'])

  const asked = handle.sendAsync({ request: 'register' })
  await answer({ janus: 'ack' })
  await answer({ janus: 'success' })
  expect((await asked).janus).toBe('success')
})

test('a hang-up ends the session, with the key only where the gateway asks for it', async () => {
  await connect()
  session.setApiSecret('key')
  const handle = await attach()
  void handle.sendAsync({}).catch(() => {})
  handle.send({})
  expect(sent().map(({ apisecret }) => apisecret)).toEqual([undefined, undefined, 'key', undefined])
  const ended = handle.hangup()
  await answer({ janus: 'success' })
  await answer({ janus: 'success' })
  await ended
  expect(sent().slice(-2)).toMatchObject([
    { janus: 'hangup', session_id: 7, handle_id: 9 },
    { janus: 'destroy', session_id: 7 },
  ])
})
