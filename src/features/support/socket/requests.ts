/** What the app asks the chat server for. Each sends its frame and gives it back: answers name it. */
import { type ChatSocketFrame, type FrameSocket, generateID } from '@/network/socket'

type Client = Pick<FrameSocket, 'clientID' | 'sendWS'>

export function sendFrame(
  client: Client,
  type: string,
  destination = '',
  payload: unknown = '',
): ChatSocketFrame {
  const frame = { id: generateID(client.clientID), type, destination, payload }
  void client.sendWS(frame)
  return frame
}

export const getAllTopics = (client: Client) => sendFrame(client, 'topics', '', 'VUDIVER')
export const getAllChannels = (client: Client) => sendFrame(client, 'channels')
export const sendMsgUnread = (client: Client) => sendFrame(client, 'unread')
/** Who takes part in a room. */
export const getUserTopics = (client: Client, room = '') => sendFrame(client, 'members', room)

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

export const getInfoWithClientID = (clientID: unknown, client: Client) =>
  sendFrame(client, 'info', '', [Number(clientID)])

/** By this id the server lists the group for general questions. */
const ONLINE_SUPPORT = 2

/** Takes the server's list of groups. Gives the group, which now carries the id of the request; nothing without one. */
export function joinGroupSupportOnline({ payload }: ChatSocketFrame, client: Client): ChatSocketFrame {
  const groups = Array.isArray(payload) ? (payload as (ChatSocketFrame & { name?: string })[]) : []
  const group = groups.find((each) => each?.id === ONLINE_SUPPORT)
  if (!group?.name) return {}
  const { id, type } = sendFrame(client, 'join', group.name)
  return Object.assign(group, { id, type })
}
