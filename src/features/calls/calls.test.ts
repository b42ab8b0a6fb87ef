import { configureStore } from '@reduxjs/toolkit'
import { receiveIncomingCall } from './requests/audioCall'
import { ringingTime } from './rules'
import { audioCallReducer, goToAudioScreen, type IncomingCall } from './state/audioCallReducer'

const NOW = Date.parse('2026-12-20T03:00:00Z')

const sentBefore = (seconds: number, facts: IncomingCall = {}): IncomingCall => ({
  TYPE_CALL: 'AUDIO_CALL',
  TYPE_NOTIFY: 'INCOMING_CALL',
  ttl_popup: '30',
  custom_notification: JSON.stringify({ timeSend: NOW - seconds * 1000 }),
  ...facts,
})

test.each([
  [sentBefore(10), 20_000],
  [sentBefore(30), 0],
  [sentBefore(31), undefined],
  [sentBefore(0, { custom_notification: 'now' }), undefined],
])('%j still rings for %s ms', (call, left) => expect(ringingTime(call, NOW)).toBe(left))

test('a call rings until its time is over or it is taken back, and not while the customer talks', () => {
  jest.useFakeTimers({ now: NOW })
  const store = configureStore({ reducer: { audioCallReducer } })
  const receive = (call: IncomingCall) => store.dispatch(receiveIncomingCall(call) as never)
  const isRinging = () => store.getState().audioCallReducer.ringingCall !== null
  receive(sentBefore(10, { TYPE_CALL: 'VIDEO_CALL' }))
  expect(isRinging()).toBe(false)

  receive(sentBefore(10))
  jest.advanceTimersByTime(19_999)
  expect(isRinging()).toBe(true)
  jest.advanceTimersByTime(1)
  expect(isRinging()).toBe(false)

  receive(sentBefore(-20))
  receive({ TYPE_CALL: 'AUDIO_CALL', ACTION: 'TURN_OFF_POPUP' })
  expect(isRinging()).toBe(false)

  store.dispatch(goToAudioScreen({}))
  receive(sentBefore(-20))
  expect(isRinging()).toBe(false)
  jest.useRealTimers()
})
