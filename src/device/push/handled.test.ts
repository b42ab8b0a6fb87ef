import { storage } from '@/foundation/storage/storage'
import { saveMessageinStorage } from './handled'

beforeEach(() => storage.deleteAllKeys())

const push = (id?: number | string) => saveMessageinStorage({ data: { NOTIFICATION_ID: id } })
const frame = (id?: number | string) => saveMessageinStorage({ id }, true)

test('a notification is new only once, whether it comes by push or socket, and with its id as a number or a text', async () => {
  expect([await push(42), await push('42'), await frame(42)]).toEqual(['success', 'exits', 'exits'])
  expect((await Promise.all([push(7), frame('7')])).sort()).toEqual(['exits', 'success'])
})

test('a push without an id is new each time; a socket record without one is refused', async () => {
  expect([await push(), await push(), await frame(-1)]).toEqual(['success', 'success', 'success'])
  expect([await frame(), await saveMessageinStorage({ data: null })]).toEqual(['failed', 'failed'])
})

test('the list stays short enough to be read at each notification', async () => {
  for (let id = 0; id < 400; id += 1) await frame(id)
  expect([await frame(399), JSON.parse(storage.getItem('messages') ?? '').length]).toEqual(['exits', 300])
})
