import { updateMessageV2, updateRooms } from '@/features/database/chatDatabase'
import { database } from '@/features/database/database'
import { setAccessApp } from '@/foundation/storage/records'
import { setCustomError } from '@/network/errors'
import { _UploadFile } from '@/network/uploads'
import { photos } from '@/platform/photos'
import { type Sent, serve } from '@/testing/fakeServer'
import { openTestApp } from '@/testing/testApp'
import { stopFollowing } from '../conversation'
import { roomOf } from '../ticketRules'
import { ticketChatActions as actions } from './ticketChatActions'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))
jest.mock('@/network/uploads', () => ({ _UploadFile: jest.fn() }))

const LOST = new Error('Network request failed')
const inputOf = ({ body }: Sent) => JSON.parse(body).variables

/**
 * A service that keeps tickets like the real one. `fates` say what becomes of the next requests that change something.
 */
function startService(count: number) {
  const row = (ticketID: number, text = `Phiếu ${ticketID}`) => ({
    ticketID,
    statusID: 1,
    contentFeedBack: text,
  })
  let tickets = Array.from({ length: count }, (_, index) => row(count - index))
  const fates: ('lost' | 'missed' | 'refused' | 'lost for long')[] = []
  const line = { isGone: false }
  const change = (field: string, run: () => void) => {
    const fate = fates.shift()
    if (fate === 'refused') return { body: { data: { [field]: { isError: true } } } }
    if (fate !== 'missed') run()
    line.isGone = fate === 'lost for long'
    return fate ? LOST : { body: { data: { [field]: { createTicketFeedBack: { message: 'sớm' } } } } }
  }
  const sent = serve((request) => {
    const { operation } = request
    const { inputRequest, ticketID } = inputOf(request)
    if (line.isGone) return LOST
    if (operation === 'createFeedBackChatRequest')
      return change(operation, () => tickets.unshift(row(100 + tickets.length, inputRequest.contentFeedBack)))
    if (operation === 'updateStatusFeedBackChat')
      return change(operation, () => {
        tickets = tickets.filter((ticket) => !ticketID.includes(ticket.ticketID))
      })
    const { pageIndex, pageSize } = inputRequest
    const page = tickets.slice((pageIndex - 1) * pageSize, pageIndex * pageSize)
    const listTicketFeedBack = page.map((ticket) => ({ ...ticket, totalRow: tickets.length }))
    return { body: { data: { [operation]: { listTicketFeedBack } } } }
  })
  return { sent, fates, line, texts: () => tickets.map(({ contentFeedBack }) => contentFeedBack) }
}

let app: ReturnType<typeof openTestApp>
beforeEach(() => {
  app = openTestApp()
  jest.mocked(_UploadFile).mockReset()
})
const slice = () => app.state().suggesstionReducer
const heldIds = () => slice().dataSuggestion.map(({ ticketID }) => ticketID)

const content = {
  content: 'Tủ lạnh kêu to',
  medias: [] as { path: string; mime: string }[],
  topicId: 3,
  gender: 0,
}
const open = (isResend = false, medias = content.medias) =>
  app.dispatch(actions.sentCommentSuggestion({ _data: { ...content, medias } } as never, isResend))

test.each([
  [['lost' as const], [undefined]],
  [['missed' as const], ['error', undefined]],
  [['refused' as const], ['error', undefined]],
])('a ticket that was %j is opened once', async (fates, errors) => {
  const service = startService(2)
  await app.dispatch(actions.GetDataSuggestion())
  service.fates.push(...fates)
  const outcomes = [await open()]
  if (outcomes[0].error) outcomes.push(await open(true))
  expect(outcomes.map(({ error }) => error && 'error')).toEqual(errors)
  expect(service.texts()).toEqual([content.content, 'Phiếu 2', 'Phiếu 1'])
})

test('when nobody can say whether a ticket was opened, the next try asks first, and uploads nothing again', async () => {
  jest.mocked(_UploadFile).mockResolvedValue({ images: ['https://a/1.jpg', 'https://a/2.mp4'] })
  const service = startService(1)
  await app.dispatch(actions.GetDataSuggestion())
  const medias = [
    { path: 'a', mime: 'image/jpeg' },
    { path: 'b', mime: 'video/mp4' },
  ]
  service.fates.push('lost for long')
  expect((await open(false, medias)).error?.errorReason).toMatch('chưa rõ')
  service.line.isGone = false
  expect((await open(true)).error).toBeUndefined()
  expect(service.texts()).toHaveLength(2)
  expect(_UploadFile).toHaveBeenCalledTimes(1)
  const request = service.sent.find(({ operation }) => operation === 'createFeedBackChatRequest') as Sent
  expect(inputOf(request).inputRequest).toMatchObject({
    topicID: 3,
    gender: 0,
    listURLImage: [
      { image: 'https://a/1.jpg?thumb=true', imageType: 1 },
      { image: 'https://a/2.mp4?thumb=true', imageType: 2 },
    ],
  })
})

test('files that were not taken are told as such, and open nothing', async () => {
  jest.mocked(_UploadFile).mockRejectedValue(setCustomError(1009, 'Lỗi Upload hình', 'mã lỗi 102'))
  const service = startService(0)
  expect(await open(false, [{ path: 'a', mime: 'image/jpeg' }])).toMatchObject({
    error: { errorReason: 'Lỗi Upload hình ảnh/video' },
  })
  expect(service.sent).toEqual([])
  expect(slice().stateSentRequest.infoRequest._data?.content).toBe(content.content)
})

test('further pages follow those that are held, which stay when one fails', async () => {
  const service = startService(18)
  await app.dispatch(actions.GetDataSuggestion())
  service.line.isGone = true
  expect((await app.dispatch(actions.GetDataSuggestion(true))).error).toBeDefined()
  expect(heldIds()).toHaveLength(15)
  service.line.isGone = false
  await app.dispatch(actions.GetDataSuggestion(true))
  expect([heldIds().at(-1), slice().totalRow]).toEqual([1, 18])
})

test.each([
  ['lost', undefined, 16],
  ['missed', 'error', 18],
] as const)('deleting two tickets, one far down, whose answer was %s', async (fate, error, left) => {
  const service = startService(18)
  await app.dispatch(actions.GetDataSuggestion())
  await app.dispatch(actions.GetDataSuggestion(true))
  service.fates.push(fate)
  const outcome = await app.dispatch(actions.deleteSuggestion([18, 2]))
  expect(outcome.error && 'error').toBe(error)
  expect(app.alert).toHaveBeenCalledTimes(error ? 1 : 0)
  expect(service.texts()).toHaveLength(left)
})

test('an empty list is no failure', async () => {
  startService(0)
  expect(await app.dispatch(actions.GetDataSuggestion())).toEqual({ data: [] })
})

test('a deletion that nobody could confirm is not taken for the next one', async () => {
  const service = startService(3)
  await app.dispatch(actions.GetDataSuggestion())
  service.fates.push('lost for long')
  expect((await app.dispatch(actions.deleteSuggestion([3]))).error).toBeDefined()
  service.line.isGone = false
  await app.dispatch(actions.deleteSuggestion([1]))
  expect(service.texts()).toEqual(['Phiếu 2'])
})

test('what is said about one ticket stays out of another', async () => {
  setAccessApp({ update: { key: '0901234567', access_token: 't' } })
  await database.active.write('users', () => [{ id: 'me', _id: 'me', name: '', username: '' }])
  await updateRooms({ update: [{ id: roomOf(1) }, { id: roomOf(2) }] })
  let time = 0
  const write = (ticketID: number, source: string, payload: string) => {
    time += 1
    const frame = {
      id: payload,
      type: 'text',
      createdtime: time,
      ack: 'ACK_SERVER',
      destination: roomOf(ticketID),
    }
    return updateMessageV2({ update: [{ ...frame, source, payload }] })
  }
  serve((request) => {
    const { ticketID } = inputOf(request)
    const detailTicketFeedBack = {
      ticketID,
      channelID: roomOf(ticketID),
      contentFeedBack: `Phiếu ${ticketID}`,
    }
    return { body: { data: { [request.operation]: { detailTicketFeedBack } } } }
  })
  const shown = () =>
    slice().dataDetailSuggestion.suggestions?.[0]?.data.map((entry) =>
      'isMe' in entry ? [entry.contentFeedBack, entry.isMe] : entry.contentFeedBack,
    )
  const settle = () => new Promise((resolve) => setTimeout(resolve))

  app.dispatch(actions.selectTicketSuggestion({ ticketID: 1 }))
  await app.dispatch(actions.query())
  await write(1, 'staff', 'Dạ chào Anh')
  await write(1, 'me', 'Chào em')
  await settle()
  expect(shown()).toEqual([['Chào em', true], ['Dạ chào Anh', false], 'Phiếu 1'])

  app.dispatch(actions.selectTicketSuggestion({ ticketID: 2 }))
  await write(1, 'staff', 'Em kiểm tra ạ')
  await settle()
  expect(shown()).toBeUndefined()
  await app.dispatch(actions.query())
  await write(1, 'staff', 'Xong rồi ạ')
  await write(2, 'staff', 'Còn máy này ạ?')
  await settle()
  expect(shown()).toEqual([['Còn máy này ạ?', false], 'Phiếu 2'])

  stopFollowing(2)
  await write(2, 'staff', 'Anh còn đó không ạ?')
  await settle()
  expect(shown()).toHaveLength(2)
})

test('photos that are sent about a ticket are made smaller first', async () => {
  setAccessApp({ update: { key: '0901234567', access_token: 't' } })
  await updateRooms({ update: [{ id: roomOf(1) }] })
  jest.mocked(_UploadFile).mockResolvedValue({ images: ['https://a/1.jpg'] })
  const size = { width: 2048, height: 1536 }
  const resize = jest.spyOn(photos, 'resize').mockResolvedValue({ path: '/s', uri: 'file:///s', ...size })
  const photo = { uri: 'file:///l', path: 'file:///l', width: 4000, height: 3000, mime: 'image/jpeg' }
  await app.dispatch(actions.sendMediasMessage({ arrImage: [photo], source: 'me', destination: roomOf(1) }))
  expect(resize).toHaveBeenCalledWith(expect.objectContaining({ uri: photo.uri, ...size }))
  expect(jest.mocked(_UploadFile).mock.calls[0][0][0].path).toBe('file:///s')
})
