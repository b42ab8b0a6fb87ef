import { database } from '@/features/database/database'
import { setAccessApp } from '@/foundation/storage/records'
import type { ChatSocketFrame } from '@/network/socket'
import { openTestApp } from '@/testing/testApp'
import { getAllRooms, handleChannelsFromWS, initAndCheckChannelForApp, updateRoomNew } from './groups'
import { getInfoWithClientID, joinGroupSupportOnline } from './socket/requests'

let sent: ChatSocketFrame[]
const client = {
  clientID: 42,
  sendWS: async (frame: ChatSocketFrame) => sent.push(frame) > 0,
}
const names = async () => (await getAllRooms()).map(({ rid, rname }) => `${rid} ${rname}`)

beforeEach(() => {
  sent = []
  openTestApp()
  setAccessApp({ update: { key: '0901', access_token: 'token' } })
})
afterEach(() => database.active.reset())

test('groups are added only once, and only when each of them is complete', async () => {
  const help = { channelName: 'G1', channelLabel: 'hỗ trợ online' }
  await handleChannelsFromWS({ payload: { chatChannelUsers: [help] } })
  await updateRoomNew({ update: [{ ...help, channelLabel: 'khác' }, { channelName: 'G2' }] })
  expect(await names()).toEqual(['G1 hỗ trợ online'])
})

test('the server is asked who is in the group for general questions', async () => {
  const done = jest.fn()
  const look = initAndCheckChannelForApp(client)
  await look(done)
  expect(done).toHaveBeenLastCalledWith(undefined)
  await updateRoomNew({ update: [{ channelName: 'G1', channelLabel: 'khác' }] })
  await look(done)
  expect(done).toHaveBeenCalledTimes(1)
  await updateRoomNew({ update: [{ channelName: 'G2', channelLabel: 'hỗ trợ online' }] })
  await look(done)
  expect(done).toHaveBeenLastCalledWith(expect.objectContaining({ rid: 'G2' }))
  expect(sent).toEqual([expect.objectContaining({ type: 'members', destination: 'G2', payload: '' })])
})

test('a listed group is joined by its name, and then carries the id of the request', () => {
  const group = { id: 2, name: 'G2' }
  expect(joinGroupSupportOnline({ payload: [{ id: 1, name: 'G1' }, group] }, client)).toBe(group)
  expect(sent).toEqual([{ id: group.id, type: 'join', destination: 'G2', payload: '' }])
  for (const payload of [[{ id: '2', name: 'G2' }], [{ id: 2 }], undefined])
    expect(joinGroupSupportOnline({ payload }, client)).toEqual({})
  expect(sent).toHaveLength(1)
  expect(getInfoWithClientID('42', client)).toMatchObject({ type: 'info', payload: [42] })
})
