import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { WSServiceNotify } from '@/features/customer/notificationSocket'
import { runSignOutSteps } from '@/features/signIn/sessionSteps'
import { detail } from '@/features/support/state/suggesstionReducer'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { setAccessApp } from '@/foundation/storage/records'
import { storage } from '@/foundation/storage/storage'
import { changeScreen } from '@/foundation/store/screenReducer'
import { notifications } from '@/platform/notifications'
import { push } from '@/platform/push'
import { FakeSocket, installFakeSockets } from '@/testing/fakeSocket'
import { openTestApp } from '@/testing/testApp'
import { followNotifications } from './arrivals'

class PushService extends EventTarget {
  static last: PushService
  constructor() {
    super()
    PushService.last = this
  }
  close() {}
}

const follower = { open: jest.fn(), receive: jest.fn(() => false) }
let app: ReturnType<typeof openTestApp>
let stop: () => void

beforeEach(async () => {
  app = openTestApp()
  installFakeSockets()
  Object.assign(window, { EventSource: PushService })
  await push.register()
  storage.setItem(CONST_STORAGE.SUBTOKEN_NOTIFICATION, 'abc')
  setAccessApp({ update: { access_token: 't' } })
  follower.receive.mockReturnValue(false)
  stop = followNotifications(follower)
  WSServiceNotify.connect()
  FakeSocket.last.greet()
})
afterEach(async () => {
  stop()
  await runSignOutSteps()
})

function byPush(id: number): void {
  const message = { title: `Quà ${id}`, body: 'Mới', data: { NOTIFICATION_ID: String(id), brandId: '12' } }
  PushService.last.dispatchEvent(new MessageEvent('push', { data: JSON.stringify(message) }))
}
const bySocket = (id: number, ack = 'ACK_SERVER') =>
  FakeSocket.last.say(
    JSON.stringify({
      id: `frame-${id}`,
      type: 'notification',
      source: 'SERVER',
      ack,
      payload: JSON.stringify({ id, subject: `Quà ${id}`, content: 'Mới', dataExtra: '{"brandId":"12"}' }),
    }),
  )
const acknowledged = () => FakeSocket.last.sent.map((text) => JSON.parse(text).payload[0])
const shown = () => screen.queryAllByRole('alert').map((alert) => /Quà \d/.exec(alert.textContent ?? '')?.[0])

test('a notification that comes both ways is shown once, and the server hears that it arrived', async () => {
  byPush(1)
  bySocket(1)
  bySocket(2)
  await waitFor(() => expect(acknowledged()).toEqual(['frame-1', 'frame-2']))
  byPush(2)
  bySocket(3, 'ACK_SENT')
  await waitFor(() => expect(shown()).toEqual(['Quà 1', 'Quà 2']))
  expect(follower.receive.mock.calls).toEqual([
    [expect.objectContaining({ brandId: 12, NOTIFICATION_ID: '1' })],
    [expect.objectContaining({ brandId: 12, NOTIFICATION_ID: 2 })],
  ])
})

test('a tap that comes before the home tab waits for it, and counts once', async () => {
  stop()
  byPush(1)
  const { onclick } = await waitFor(() => ({ onclick: screen.getByRole('button', { name: /Quà 1/ }) }))
  fireEvent.click(onclick)
  fireEvent.click(onclick)
  expect(follower.open).not.toHaveBeenCalled()
  stop = followNotifications(follower)
  expect(follower.open.mock.calls).toEqual([[expect.objectContaining({ brandId: 12 })]])
})

test('what the phone has shown by itself is not shown again, be it tapped or still in the tray', async () => {
  for (const id of ['1', '2'])
    await notifications.post({ id, title: `Quà ${id}`, message: '', data: { NOTIFICATION_ID: id } })
  fireEvent.click(screen.getByRole('button', { name: /Quà 1/ }))
  const post = jest.spyOn(notifications, 'post')
  bySocket(1)
  bySocket(2)
  await waitFor(() => expect(acknowledged()).toEqual(['frame-1', 'frame-2']))
  await act(async () => {})
  expect(post).not.toHaveBeenCalled()
})

const group = { destination: 'GROUP_7' }
const feedback = { destination: 'SYSTEM_feedback_6003' }
const warranty = { destination: 'SYSTEM_warranty_7' }

test.each([
  ['Home', { ...group, createdby: '{"fullname":"Lan","username":"l1"}' }, ['Tin nhắn mới', 'Lan: Quà 1']],
  ['Home', { ...group, source: 'me' }, null],
  ['Home', { ...group, ack: 'ACK_SENT' }, null],
  ['Chat', group, null],
  ['Chat', { ...feedback, createdby: 'no JSON' }, ['Góp ý - Khiếu nại', 'Quà 1']],
  ['DetailTicketChat', feedback, null],
  ['DetailTicketChat', { destination: 'SYSTEM_feedback_60' }, ['Góp ý - Khiếu nại', 'Quà 1']],
  ['Home', { ...warranty, createdby: '{"username":"l1"}' }, ['Hỗ trợ bảo hành, đổi trả', 'l1: Quà 1']],
  ['Home', { destination: 'ROOM_7' }, null],
  ['Home', { destination: undefined }, null],
])('over the screen %s, a chat message %j shows %j', async (currentScreen, frame, texts) => {
  app.dispatch(changeScreen(currentScreen, ''))
  app.dispatch(detail.select({ ticketID: 6003 }))
  const post = jest.spyOn(notifications, 'post').mockResolvedValue()
  const message = { id: 'c1', type: 'text', source: 'lan', ack: 'ACK_SERVER', payload: 'Quà 1', ...frame }
  FakeSocket.last.say(JSON.stringify(message))
  await act(() => new Promise((resolve) => setTimeout(resolve)))
  const posted = post.mock.calls.map(([{ title, message, data }]) => [title, message, data?.destination])
  post.mockRestore()
  expect(posted).toEqual(texts ? [[...texts, frame.destination]] : [])
})

test('what the app opens at once needs no notice', async () => {
  follower.receive.mockReturnValue(true)
  byPush(1)
  bySocket(2)
  await waitFor(() => expect(follower.receive).toHaveBeenCalledTimes(2))
  expect(shown()).toEqual([])
})

test('nothing of a customer is shown after the sign-out', async () => {
  bySocket(1)
  await waitFor(() => expect(shown()).toEqual(['Quà 1']))
  bySocket(2)
  storage.deleteAllKeys()
  await runSignOutSteps()
  await act(() => new Promise((resolve) => setTimeout(resolve, 200)))
  expect([shown(), await notifications.getDelivered()]).toEqual([[], []])
  expect(app.state().notifiReducer.totalAllNotify).toBe(0)
})
