import { eventsTracker } from '@/foundation/logging/tracker'
import { storage } from '@/foundation/storage/storage'
import { callNotice } from '@/platform/callNotice'
import { http } from '@/platform/http'
import { webRtc } from '@/platform/webRtc'
import { serve } from '@/testing/fakeServer'
import { openTestApp } from '@/testing/testApp'
import { startCall } from '../gateway/startCall'
import { OUTGOING, saveDBCall } from '../history'
import type { IncomingCall } from '../state/audioCallReducer'
import {
  answerIncomingAudioCall,
  declineIncomingAudioCall,
  handleReceiveIncomingAudioCall,
  noteIncomingCall,
} from './incomingCalls'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))
const mockInsert = jest.fn()
jest.mock('@/features/database/chatDatabase', () => ({
  insertDBCall: (_table: string, row: object) => mockInsert(row),
}))

const NOW = Date.parse('2026-12-20T03:00:00Z')
let app: ReturnType<typeof openTestApp>
let missed: jest.SpyInstance

/** `custom_notification` is what tells one call from another, so it differs in the time of sending and the name. */
const callOf = (name: string, secondsAgo: number, facts: IncomingCall = {}): IncomingCall => ({
  TYPE_CALL: 'AUDIO_CALL',
  TYPE_NOTIFY: 'INCOMING_CALL',
  CALLER_FULLNAME: name,
  ttl_popup: '30',
  custom_notification: JSON.stringify({ timeSend: Date.now() - secondsAgo * 1000, name }),
  ...facts,
})
const ended = ({ custom_notification }: IncomingCall): IncomingCall => ({
  TYPE_CALL: 'AUDIO_CALL',
  ACTION: 'TURN_OFF_POPUP',
  custom_notification,
})

const receive = (call: IncomingCall) => app.dispatch(handleReceiveIncomingAudioCall(call))
const ringing = () => app.state().audioCallReducer.ringingCall?.CALLER_FULLNAME
const missedCalls = () => missed.mock.calls.map(([name, { CALLER_FULLNAME }]) => [name, CALLER_FULLNAME])

beforeEach(() => {
  jest.useFakeTimers({ now: NOW })
  app = openTestApp()
  jest.mocked(http).mockRejectedValue(new Error('no network'))
  missed = jest.spyOn(eventsTracker, 'track')
  missed.mockClear()
  mockInsert.mockClear()
})
afterEach(() => {
  jest.runOnlyPendingTimers()
  jest.useRealTimers()
})

test('a call rings for the rest of its time, is in the history, and counts as missed three seconds later', async () => {
  receive(callOf('Video', 0, { TYPE_CALL: 'VIDEO_CALL' }))
  receive(callOf('Late', 31))
  expect(ringing()).toBeUndefined()

  const call = callOf('Khoa', 10)
  receive(call)
  // The same call is announced by push and by the socket.
  receive({ ...call })
  await jest.advanceTimersByTimeAsync(19_999)
  expect([ringing(), missedCalls()]).toEqual(['Khoa', []])
  await jest.advanceTimersByTimeAsync(1)
  expect([ringing(), missedCalls()]).toEqual([undefined, []])
  await jest.advanceTimersByTimeAsync(3000)
  expect(missedCalls()).toEqual([['event_miss_call', 'Khoa']])
  expect(mockInsert.mock.calls).toEqual([
    [
      expect.objectContaining({
        receiverUsername: 'Khoa',
        audioCallStatus: 'INCOMING_CALL',
        duration: 0,
        hideNumber: true,
      }),
    ],
  ])
})

test('on a phone whose clock is ahead a call rings as long as on others', () => {
  storage.setItem('DELTA_TIME', '-31000')
  const call = callOf('Khoa', -31)
  jest.setSystemTime(NOW)
  receive({ ...call, custom_notification: JSON.stringify({ timeSend: NOW - 31_000 }) })
  expect(ringing()).toBe('Khoa')
})

test('when one call ends, another one rings on; only the call that nobody took counts as missed', async () => {
  const [first, second] = [callOf('First', 0), callOf('Second', 1)]
  receive(first)
  receive(second)
  receive(ended(first))
  expect(ringing()).toBe('Second')
  app.dispatch(declineIncomingAudioCall(second))
  expect(ringing()).toBeUndefined()
  await jest.advanceTimersByTimeAsync(40_000)
  expect(missedCalls()).toEqual([['event_miss_call', 'First']])
})

test('a message that some caller has hung up ends the ringing call, unless the message is older', () => {
  receive(callOf('Khoa', 5))
  receive(ended(callOf('', 6)))
  expect(ringing()).toBe('Khoa')
  receive(ended(callOf('', 1)))
  expect(ringing()).toBeUndefined()
})

test('while an answered call lasts, no other one rings', async () => {
  const call = callOf('Khoa', 0)
  receive(call)
  app.dispatch(answerIncomingAudioCall(call))
  receive(callOf('Other', 1))
  expect(ringing()).toBeUndefined()
  expect(app.state().audioCallReducer).toMatchObject({
    isReceivedIncomingAudioCall: true,
    incomingAudioCallData: call,
  })
  await jest.advanceTimersByTimeAsync(40_000)
  expect(missedCalls()).toEqual([['event_miss_call', 'Other']])
})

test('none rings into a call that the customer has begun, until that ends', () => {
  jest.spyOn(webRtc, 'openMicrophone').mockReturnValue(new Promise(() => {}))
  const talk = startCall({ subscriber: { username: '1001', password: 'x' }, callee: '1800', tell: () => {} })
  receive(callOf('Khoa', 0))
  expect(ringing()).toBeUndefined()
  talk.hangUp()
  receive(callOf('Other', 0))
  expect(ringing()).toBe('Other')
})

test.each([
  ['until the server takes it', () => {}, [0, 1000, 3000]],
  ['but not once another call rings', () => receive(callOf('Next', 0)), [0]],
  [
    'but not once Android shows another one',
    () => {
      jest.spyOn(callNotice, 'show').mockReturnValueOnce(true)
      receive(callOf('Shown by Android', 0))
    },
    [0],
  ],
  ['but not once an iPhone shows another one', () => noteIncomingCall(callOf('Shown by iOS', 0)), [0]],
])('a refusal that does not get through is sent again, %s', async (_until, meanwhile, expected) => {
  const times: number[] = []
  serve(({ operation }) => {
    if (operation !== 'callcenterCancelEvent') return new Error('no network')
    times.push(Date.now() - NOW)
    const status = [429, 403][times.length - 1]
    return status ? { status, body: {} } : { body: { data: { callcenterCancelEvent: { error: false } } } }
  })
  app.dispatch(declineIncomingAudioCall(callOf('Khoa', 0)))
  await jest.advanceTimersByTimeAsync(500)
  meanwhile()
  await jest.advanceTimersByTimeAsync(60_000)
  expect(times).toEqual(expected)
})

test('facts that are missing about the other side stay empty in the history', async () => {
  await saveDBCall({ userName: 'Tổng đài', numberPhone: '18000001', image: '' }, OUTGOING)
  expect(mockInsert).toHaveBeenCalledWith(
    expect.objectContaining({ audioCallStatus: 'OUTGOING_CALL', imageReceiver: null, firstNameReceiver: '' }),
  )
})
