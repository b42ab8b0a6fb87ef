import { ANH, type DemoApp, openDemoApp } from '@/testing/localBackend'
import { notify } from '../../../../backend/notifications/inbox'
import { NotifyFilterKey, NotifyTypeEnum } from '../constants'
import { buttonsOf } from '../parts/buttons'
import * as notifications from './notifications'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))

let app: DemoApp['app']
let backend: DemoApp['backend']
beforeEach(async () => {
  ;({ app, backend } = await openDemoApp())
})

const { All, Bill } = NotifyFilterKey
const slice = () => app.state().notifiReducer
const idsIn = (tab: 'all' | 'bill') => slice().dataTabNotify[tab].listDataNotify.map(({ id }) => id)
const load = (filter = All) => app.dispatch(notifications.getUserNotify({}, filter))
const more = (filter = All) => app.dispatch(notifications.loadMoreNotifi(filter))

test('both tabs load at once and grow to their ends, without gaps or doubles', async () => {
  expect(await more()).toEqual({})
  await Promise.all([load(), load(Bill)])
  expect([idsIn('all').length, idsIn('bill').length]).toEqual([10, 10])
  while (!slice().dataTabNotify.all.isFullNotifi) await more()
  const all = slice().dataTabNotify.all.listDataNotify
  expect([all.length, new Set(idsIn('all')).size]).toEqual([45, 45])
  const kinds = new Set(all.map(({ dataExtraJson }) => dataExtraJson?.typeNotifyVudiver))
  expect(kinds).toEqual(new Set(Object.values(NotifyTypeEnum)))

  // A last page that was full asks once more, and finds nothing.
  expect(slice().dataTabNotify.bill.isFullNotifi).toBe(false)
  await more(Bill)
  expect(slice().dataTabNotify.bill).toMatchObject({ isFullNotifi: true, currentPageIndex: 1 })
  expect(idsIn('bill')).toHaveLength(10)
})

test('a further page that was on its way brings nothing back that was deleted meanwhile', async () => {
  await load()
  const last = idsIn('all').at(-1) ?? 0
  const letGo = backend.hold('"pageNumber":1')
  const page = more()
  await app.dispatch(notifications.deleteNotifi([last]))
  letGo()
  await page
  expect(idsIn('all')).toHaveLength(9)
  await more()
  expect(new Set(idsIn('all')).size).toBe(19)
  expect(idsIn('all')).not.toContain(last)
})

test('a customer who comes back to the list keeps the further pages, below what is new', async () => {
  await load()
  while (idsIn('all').length < 30) await more()
  const before = idsIn('all')
  const customer = backend.world.customers.get(ANH)
  if (customer) notify(backend.world, customer, 'Mới', 'Mới', { typeNotifyVudiver: 'POINT' })
  await app.dispatch(notifications.getUserNotify({ isRefetching: true, keepsOlder: true }))
  expect(idsIn('all')).toEqual([expect.any(Number), ...before])
  while (!slice().dataTabNotify.all.isFullNotifi) await more()
  expect([idsIn('all').length, new Set(idsIn('all')).size]).toEqual([46, 46])
  await load()
  expect(idsIn('all')).toHaveLength(10)
})

test('deleting all notifications deletes also those that were not loaded, in both tabs; a failure says so and keeps the rows', async () => {
  await Promise.all([load(), load(Bill)])
  backend.network.isDown = true
  await app.dispatch(notifications.deleteNotifi([], true))
  expect(app.alert).toHaveBeenCalledTimes(1)
  expect(idsIn('all')).toHaveLength(10)

  backend.network.isDown = false
  await app.dispatch(notifications.deleteNotifi(idsIn('all'), true))
  await Promise.all([load(), load(Bill)])
  expect([idsIn('all'), idsIn('bill')]).toEqual([[], []])
})

test('what was deleted goes from the list, also when only the answer got lost', async () => {
  await load()
  const [gone, ...others] = idsIn('all')
  backend.lose('deleteNotify')
  await app.dispatch(notifications.deleteNotifi([gone]))
  expect(idsIn('all')).toEqual(others)
  expect(app.alert).not.toHaveBeenCalled()
})

test('a read mark shows at once in every tab, and the back-end knows it', async () => {
  await Promise.all([load(), load(Bill)])
  await app.dispatch(notifications.getCountNotifi())
  const [id] = idsIn('all')
  // Pushes carry the id as text.
  app.dispatch(notifications.markReadNotifi([String(id)]))
  expect(slice().dataTabNotify.all.listDataNotify[0].isSeen).toBe(1)
  expect(slice().notSeenData).not.toContainEqual(expect.objectContaining({ id }))
  await load()
  expect(slice().dataTabNotify.all.listDataNotify[0]).toMatchObject({ id, isSeen: 1 })
})

test('points that a notification offers are taken once; when that was settled elsewhere, the customer is told', async () => {
  await load()
  const { id, dataExtraJson } = slice().dataTabNotify.all.listDataNotify[0]
  const accept = () =>
    app.dispatch(notifications.startAcceptPoint(dataExtraJson?.entryKey ?? '', id, { points: 1 }))
  const [first, second] = [await accept(), await accept()]
  expect(first.data).toMatchObject({ status: 'KRV001' })
  expect(second.error).toMatchObject({ error: 'KRV002' })
  expect(slice()).toMatchObject({
    isSuccessAcpt: false,
    detail: { points: 1 },
    descriptionError: { type: 'KRV002', message: 'Giao dịch đã được xử lý trước đó' },
  })
})

test('a notification whose points were rejected asks no more, also when the list cannot be loaded anew', async () => {
  await load()
  const offer = () => slice().dataTabNotify.all.listDataNotify[0]
  expect(buttonsOf(offer())).toHaveLength(2)
  await app.dispatch(notifications.startRejectPoint(offer().dataExtraJson?.entryKey ?? '', offer().id, {}))
  expect(buttonsOf(offer())).toEqual([])
})

test('a call that checks first sends the push setting only when it differs', async () => {
  const writes = () => backend.exchanges.filter(({ body }) => body.includes('mutation updateState')).length
  await app.dispatch(notifications.settingNotifi(true, true))
  expect(writes()).toBe(0)
  await app.dispatch(notifications.settingNotifi(false, true))
  expect([writes(), slice().isAllowNotify]).toEqual([1, false])
  await app.dispatch(notifications.settingNotifi(false))
  expect(writes()).toBe(2)
})
