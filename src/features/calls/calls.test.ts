import { ringingTime } from './rules'
import type { IncomingCall } from './state/audioCallReducer'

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
  [sentBefore(0, { ttl_popup: undefined }), undefined],
])('%j still rings for %s ms', (call, left) => expect(ringingTime(call, NOW)).toBe(left))
