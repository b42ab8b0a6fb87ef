import { FakeSocket, installFakeSockets } from '@/testing/fakeSocket'
import { Janus, JanusStreamingPlugin, JanusVideoRoomPlugin } from '.'
import { JanusAudioPlugin } from './JanusAudioPlugin'
import type { JanusPlugin } from './JanusPlugin'

/** Each connection, with what it was asked to do, in order. */
const peers: { done: unknown[]; ontrack?: (event: object) => void }[] = []

class FakePeer {
  done: unknown[] = []
  remoteDescription?: object
  constructor(configuration: object) {
    peers.push(this)
    this.done.push(configuration)
  }
  addTrack = (track: unknown) => this.done.push(['track', track])
  createOffer = async () => ({ type: 'offer', sdp: 'own offer' })
  createAnswer = async () => ({ type: 'answer', sdp: 'own answer' })
  setLocalDescription = async ({ sdp }: { sdp: string }) => this.done.push(['local', sdp])
  setRemoteDescription = async (description: { sdp: string }) => {
    this.remoteDescription = description
    this.done.push(['remote', description.sdp])
  }
  addIceCandidate = async ({ candidate }: { candidate: string }) => this.done.push(['candidate', candidate])
  close = () => this.done.push('closed')
}

/** Has the fields that it is made with. */
const Copy = class {
  constructor(facts: object) {
    Object.assign(this, facts)
  }
}
const own = Janus.dependencies

beforeEach(() => {
  installFakeSockets()
  jest.spyOn(console, 'debug').mockImplementation()
  peers.length = 0
  Janus.setDependencies({
    RTCPeerConnection: FakePeer,
    RTCSessionDescription: Copy,
    RTCIceCandidate: Copy,
    MediaStream: Copy,
  } as never)
})
afterEach(() => Janus.setDependencies(own))

const sent = () => FakeSocket.last.sent.map((text) => JSON.parse(text))
const settled = () => new Promise((resolve) => setTimeout(resolve, 0))

async function answer(frame: object): Promise<void> {
  await settled()
  FakeSocket.last.say(JSON.stringify({ transaction: sent().at(-1).transaction, sender: 9, ...frame }))
  await settled()
}
const event = (data: object, more: object = {}) => ({ janus: 'event', plugindata: { data }, ...more })
const say = (frame: object) => FakeSocket.last.say(JSON.stringify({ sender: 9, ...frame }))
const trickle = (candidate: string) => say({ janus: 'trickle', candidate: { candidate } })

async function attach<Handle extends JanusPlugin>(Plugin: new (janus: Janus) => Handle): Promise<Handle> {
  const session = new Janus('ws://gateway/')
  session.setApiSecret('key')
  const connected = session.connect()
  FakeSocket.last.greet()
  await answer({ janus: 'success', data: { id: 7 } })
  await connected
  const handle = new Plugin(session)
  const attached = handle.connect()
  await answer({ janus: 'success', data: { id: 9 } })
  await attached
  return handle
}

test("watching a stream answers the gateway's offer, and uses the candidates that came before it", async () => {
  const stream = await attach(JanusStreamingPlugin)
  const play = jest.fn()
  stream.setOnParticipantJoinedPluginListener(play)
  stream.createPeer()
  const watching = stream.watch(3, { pin: '1234' })
  trickle('early')
  await answer(event({}, { jsep: { type: 'offer', sdp: 'their offer' } }))
  trickle('late')
  await answer(event({}))
  await watching
  const [watch, start] = sent().slice(-2)
  expect(watch).toMatchObject({ apisecret: 'key', body: { request: 'watch', id: 3, pin: '1234' } })
  expect(start).toMatchObject({ body: { request: 'start' }, jsep: { type: 'answer', sdp: 'own answer' } })
  expect(peers[0].done.slice(1)).toEqual([
    ['remote', 'their offer'],
    ['candidate', 'early'],
    ['local', 'own answer'],
    ['candidate', 'late'],
  ])
  const both = ['sound', 'picture']
  for (const track of both) peers[0].ontrack?.({ track, streams: [{ getTracks: () => both }] })
  expect(play).toHaveBeenLastCalledWith(expect.objectContaining({ ...both }))
})

const PORTS = { audioPort: 5002, audioPt: 111, videoPort: 5004, videoPt: 100 }

test('streams are made and taken down, and what is empty is not sent', async () => {
  const stream = await attach(JanusStreamingPlugin)
  const created = stream.create(3, { ...PORTS, name: 'Quầy 1', pin: '' })
  await answer(event({ streaming: 'created' }))
  expect(await created).toBe(true)
  const { body } = sent().at(-1)
  expect(body).toMatchObject({ name: 'Quầy 1', audiofmtp: '111', videofmtp: '100', permanent: false })
  expect(Object.keys(body)).not.toContain('pin')

  const gone = stream.destroy(3)
  await answer(event({ destroyed: '3' }))
  expect(await gone).toBe(false)
  FakeSocket.last.close()
  expect(await stream.destroy(3)).toBeUndefined()
})

test('somebody in a video room hears who comes and goes there, and nothing of other rooms', async () => {
  const room = await attach(JanusVideoRoomPlugin)
  const heard: unknown[] = []
  room.setRoomID(5)
  room.setOnPublishersListener((all) => heard.push(all.map(({ displayName }) => displayName)))
  room.setOnPublisherJoinedListener(({ id, codecs }) => heard.push([id, codecs.audio]))
  room.setOnPublisherLeftListener((id) => heard.push(id))
  const joined = room.join()
  await answer(event({ videoroom: 'joined', id: 1, private_id: 2, publishers: [{ id: 8, display: 'Khoa' }] }))
  await joined
  say(event({ videoroom: 'event', room: 5, publishers: [{ id: 3, audio_codec: 'opus' }, { id: 4 }] }))
  say(event({ videoroom: 'event', room: 5, unpublished: 3, leaving: 3 }))
  say(event({ videoroom: 'event', room: 6, leaving: 4 }))
  say(event({ videoroom: 'event', room: 5, leaving: 4 }))
  expect(heard).toEqual([['Khoa'], [3, 'opus'], [4, undefined], 4])
  expect([room.getUserID(), room.getUserPrivateID()]).toEqual([1, 2])

  room.createPeer()
  const left = room.detach()
  await answer({ janus: 'success' })
  await answer({ janus: 'success' })
  await left
  expect(
    sent()
      .slice(-2)
      .map(({ janus, apisecret }) => [janus, apisecret]),
  ).toEqual([
    ['hangup', 'key'],
    ['detach', 'key'],
  ])
  expect(peers[0].done.at(-1)).toBe('closed')
})

test('a subscriber registers again once an older session is destroyed; a refused one leaves no session', async () => {
  const heard: string[] = []
  const subscriber = () =>
    new JanusAudioPlugin({
      uriJanus: 'ws://gateway/',
      profile: { authuser: 'kh1', proxy: 'sip:x', secret: 's', username: 'sip:kh1@x' },
      janusListener: ({ event: name }) => heard.push(name),
    })
  const registered = subscriber().registerJanus()
  FakeSocket.last.greet()
  await answer({ janus: 'success', data: { id: 7 } })
  await answer({ janus: 'success', data: { id: 9 } })
  await registered
  say({ ...event({ result: { event: 'should_destroy', sessionid: 6 } }), session_id: 7 })
  await settled()
  expect(sent().at(-1)).toMatchObject({ janus: 'destroy', session_id: 6, current_session_id: 7 })
  await answer({ janus: 'success' })
  expect([heard, sent().at(-1).body.request]).toEqual([['should_destroy'], 'register'])

  const refused = subscriber().registerJanus()
  refused.catch(() => {})
  FakeSocket.last.greet()
  await answer({ janus: 'success', data: { id: 7 } })
  await answer({ janus: 'error', error: { code: 460, reason: 'No such plugin' } })
  expect(sent().at(-1).janus).toBe('destroy')
  await answer({ janus: 'success' })
  await expect(refused).rejects.toMatchObject({ code: 460 })
})
