import { eventsTracker } from '@/foundation/logging/tracker'
import { logCall } from './callLog'
import { ringingTime } from './rules'
import { createProfile } from './screens/HotlineCall'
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

test("a call's account name ends with the chat room, and the log holds nothing of the account", () => {
  const subscriber = { name: 'kh7', password: 'secret' }
  const hotline = { name: 'Tổng đài', phone: '18000001' }
  expect(createProfile({ subscriber, hotline, destination: 'GROUP_NOTHING' })).toMatchObject({
    authuser: 'kh7_GROUP_NOTHING',
    username: expect.stringMatching(/^sip:kh7_GROUP_NOTHING@/),
    secret: 'secret',
    displayAvatar: 'logo_branch_nrba',
  })

  const track = jest.spyOn(eventsTracker, 'track')
  logCall('GIFT', { duration: 5, screen: 'CHAT', subscriber, profile: {}, secret: 'secret' })
  expect(track).toHaveBeenCalledWith('AUDIO_CALL_LOGGER', { duration: 5, screen: 'CHAT' })
})
