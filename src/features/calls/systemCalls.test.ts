import { waitFor } from '@testing-library/react'
import type { CallData, CallScreenEvent } from '@/platform/callScreen/types'
import { openTestApp } from '@/testing/testApp'
import { followSystemCalls } from './systemCalls'

type Listener = (callId: string, data: CallData) => void
const mockListeners = new Map<CallScreenEvent, Listener>()
const mockStopTimer = jest.fn()
jest.mock('@/platform/callScreen', () => ({
  callScreen: {
    subscribe: (event: CallScreenEvent, listener: Listener) => mockListeners.set(event, listener),
    onToken: () => {},
    removeEndCallTimer: () => mockStopTimer(),
  },
}))
const mockInsert = jest.fn()
jest.mock('@/features/database/chatDatabase', () => ({
  insertDBCall: (_table: string, row: { receiverUsername: string }) => mockInsert(row.receiverUsername),
}))

const callOf = (name: string): CallData => ({ TYPE_CALL: 'AUDIO_CALL', CALLER_FULLNAME: name })

test('a call that was answered before the script ran is taken, also when another one has come since', async () => {
  const app = openTestApp()
  followSystemCalls()
  const tell = (event: CallScreenEvent, data: CallData) => mockListeners.get(event)?.('id', data)
  tell('didDisplayIncomingCall', callOf('Khoa'))
  tell('answerCall', callOf('Khoa'))
  tell('didDisplayIncomingCall', callOf('Other'))
  expect(app.state().audioCallReducer.incomingAudioCallData).toEqual(callOf('Khoa'))
  expect(mockStopTimer).toHaveBeenCalled()
  await waitFor(() => expect(mockInsert.mock.calls.flat()).toEqual(['Khoa', 'Other']))

  tell('endCall', callOf('Khoa'))
  expect(app.state().audioCallReducer.isReceivedIncomingAudioCall).toBe(false)
})
