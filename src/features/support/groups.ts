/** Rooms that belong to no topic: those of tickets and repairs, and the groups that the server brings by their label. */

import { database } from '@/features/database/database'
import type { Room } from '@/features/database/records'
import type { ChatSocketFrame } from '@/network/socket'
import { getUserTopics } from './socket/requests'

/** Feature modules know it by this name. */
export { roomOf as getRoomWithID } from './ticketRules'

export const getRoomWithJobCardID = (jobCard: number | string): string => `SYSTEM_warranty_${jobCard}`

type Group = { channelName?: unknown; channelLabel?: unknown; channelAvatar?: string }

const toRoom = ({ channelName, channelLabel, channelAvatar = '' }: Group): Room => ({
  id: String(channelName),
  rid: String(channelName),
  rname: String(channelLabel),
  ravatar: channelAvatar,
  rstatus: '',
  tid: '',
  _updated_at: 0,
})

/** Adds the groups that the phone doesn't know; none of them when one has no name or label. */
export async function updateRoomNew({ update }: { update: readonly Group[] }): Promise<void> {
  await database.active.write('rooms', ({ rooms }) => {
    const added = update.filter(({ channelName }) => !rooms.has(String(channelName)))
    const isComplete = added.every(({ channelName, channelLabel }) => channelName && channelLabel)
    return isComplete ? added.map(toRoom) : []
  })
}

export const handleChannelsFromWS = ({ payload }: ChatSocketFrame) =>
  updateRoomNew({ update: Object(payload).chatChannelUsers ?? [] })

export const successJoinTopic = ({ name, label }: { name: string; label: string }) =>
  updateRoomNew({ update: [{ channelName: name, channelLabel: label }] })

export const getAllRooms = () => database.active.fetch(({ rooms }) => [...rooms.values()])

/** Gives one room at most. */
export const getRoomWithName = (label = '') =>
  database.active.observe(({ rooms }) =>
    [...rooms.values()].filter(({ rname }) => rname === label).slice(0, 1),
  )

const ONLINE_SUPPORT = 'hỗ trợ online'

/**
 * Looks for the group for general questions, and asks the server who is in it. `done` gets the group, or nothing when the
 * phone knows no rooms at all; it is not called when there are others only.
 */
export const initAndCheckChannelForApp =
  (client: Parameters<typeof getUserTopics>[0]) =>
  async (done: (room?: Room) => void): Promise<void> => {
    const rooms = await getAllRooms()
    const room = rooms.find(({ rname }) => rname === ONLINE_SUPPORT)
    if (room) getUserTopics(client, room.rid)
    if (room || rooms.length === 0) done(room)
  }
