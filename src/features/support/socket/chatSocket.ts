/** The connection with the support staff. What it brings goes into the chat's records, where the screens see it. */

import { updateMessageV2, updateRooms, updateTopics, updateUserInfo } from '@/features/database/chatDatabase'
import { database } from '@/features/database/database'
import type { RoomItem, TopicItem } from '@/features/database/rules'
import { dispatch } from '@/features/store'
import { API_CONST } from '@/foundation/constants/api'
import { MSG_TYPE, WS_TYPE } from '@/foundation/constants/enum'
import { tell } from '@/foundation/overlays/tell'
import { withLoader } from '@/foundation/overlays/withLoader'
import { service } from '@/foundation/services'
import { getInfoUser } from '@/foundation/utils/customer'
import { type ChatSocketFrame, type FrameListener, FrameSocket, STAGE } from '@/network/socket'
import { backgroundTimer } from '@/platform/backgroundTimer'
import { resquestRegister, setRegistered } from '../state/serviceReducer'
import { createHistories } from './histories'
import { messagesToSend, toFrame } from './outbox'
import { getAllChannels, getAllTopics, sendFrame, sendMsgUnread } from './requests'
import { resumeUploads } from './uploads'

const LONGEST_DELAY = 15_000
/** In ms. When waits have grown so long, a customer whose phone has no subscription hears that it takes time … */
const SLOW_FROM = 4000
/** … and then that it won't work without another start of the app. */
const HOPELESS_FROM = 10_000
const NOTICE_STAYS = 4000
/** In ms. A burst of messages, such as a history, is stored at once when it has ended, or after a while. */
const QUIET = 1000
const LONGEST_BURST = 3000
/** In ms. The wait after a history, and before messages are acknowledged. */
const PAUSE = 100
/** In ms. Messages wait no longer for the history of their room, which tells what has arrived before. */
const LONGEST_WAIT = 10_000
/** In ms. The server tells of each message at once. A line without a word for so long is dead, though nobody has closed it. */
const LONGEST_SILENCE = 15_000
/** How many messages of a room's history come at once. */
const HISTORY = 50
/** The server's code for a room that takes no messages any more. */
const ROOM_CLOSED = 'E014'

type Channel = { channelName: string; fatherChannelName?: string }

class ChatSocket extends FrameSocket {
  /** Messages that wait to be stored. */
  messageQueues: ChatSocketFrame[] = []
  private storing?: ReturnType<typeof setTimeout>
  private burstEndsAt = 0
  /** Messages of rooms that the phone doesn't know. They wait until the server has listed all rooms once more. */
  private homeless: ChatSocketFrame[] = []
  /** Rooms that were looked for in the server's list already. */
  private searched = new Set<string>()
  private histories = createHistories()
  /** Ids of the messages that have gone out over this connection. */
  private sent = new Set<string>()
  /** Rooms whose history has come over this connection. */
  private upToDate = new Set<string>()
  /** The rooms in the server's latest list. */
  private listed = new Set<string>()
  private greetedAt = 0
  private heardAt = 0
  private hasToldSlow = false
  /** The customer was asked to start the app anew. */
  private isHopeless = false
  private endNotice = () => {}

  constructor() {
    super(API_CONST.WEBSOCKET_URL_VUDIVER, LONGEST_DELAY)
  }

  protected isWanted = () => this.stageAuthentication === STAGE.INIT && !this.isHopeless

  connect(listener?: FrameListener): void {
    this.isHopeless = false
    super.connect(listener)
    // The server greets a connection once. One that was open before stays registered.
    if (!this.isConnected()) dispatch(resquestRegister(this.state))
  }

  onOpen(): void {
    super.onOpen()
    this.endNotice()
  }

  onMessage(frame: ChatSocketFrame): void {
    this.heardAt = Date.now()
    super.onMessage(frame)
    this.take(frame).catch(() => {})
  }

  onClose(event?: unknown): void {
    dispatch(setRegistered({ registered: false, type: 'CLOSED', known: '' }))
    if (this.isWanted() && !this.getSubscription()) this.tellTrouble()
    super.onClose(event)
  }

  private tellTrouble(): void {
    const { gender } = getInfoUser()
    if (this.delay > HOPELESS_FROM) {
      this.isHopeless = true
      this.hasToldSlow = false
      const message = `${gender} vui lòng đóng ứng dụng và bắt đầu lại. Vì một vài gián đoạn, xin lỗi ${gender.toLowerCase()} vì sự bất tiện này.`
      tell({ message, confirmText: 'Đóng' })
    } else if (this.delay > SLOW_FROM && !this.hasToldSlow) {
      this.hasToldSlow = true
      const end = new Promise<void>((resolve) => {
        this.endNotice = resolve
        setTimeout(resolve, NOTICE_STAYS)
      })
      void withLoader(end, `Phản hồi từ hệ thống chậm. ${gender} vui lòng đợi trong giây lát`)
    }
  }

  /** Goes out directly, and is not kept for a repetition: the server doesn't answer it. */
  registerChannel(channel: string): void {
    if (this.state !== 'connected' || !this.isConnected()) return
    const frame = {
      id: String(Date.now()),
      type: 'register',
      payload: [channel],
      source: '',
      destination: '',
    }
    this.connection?.send(JSON.stringify(frame))
  }

  /** `stage` says why the connection ends: unless told otherwise, because the customer has signed out. */
  logout(stage: string = STAGE.UNLEASED): void {
    clearTimeout(this.storing)
    this.messageQueues = []
    this.homeless = []
    super.logout(stage)
  }

  /** Sends what waits to go out. All messages take this way, so that none overtakes another. */
  async sendWaiting(): Promise<void> {
    await database.active.fetch((tables) => {
      if (this.state !== 'connected' || !this.isConnected()) return
      const { sent, upToDate, greetedAt } = this
      const isUpToDate = (room: string) => upToDate.has(room) || Date.now() - greetedAt >= LONGEST_WAIT
      const messages = messagesToSend(tables, { sent, isUpToDate })
      for (const message of messages) {
        sent.add(message.id)
        void this.sendWS(toFrame(message))
      }
      if (messages.length > 0) this.expectWord()
    })
  }

  /**
   * Called when the server must have told something since then. If no word of it comes, the connection is dead and is
   * made anew.
   */
  expectWord(since = Date.now()): void {
    const { connection } = this
    backgroundTimer.setTimeout(() => {
      // One that has closed meanwhile is being made anew already.
      const isOpen = this.state === 'connected' && connection === this.connection
      if (isOpen && this.heardAt < since) this.drop()
    }, LONGEST_SILENCE)
  }

  /** Sends a message again that has gone out over this connection before: it was refused, or nobody has answered. */
  sendAgain(id: string): Promise<void> {
    this.sent.delete(id)
    return this.sendWaiting()
  }

  private async take(frame: ChatSocketFrame): Promise<unknown> {
    const { type, destination, ack, payload } = frame
    switch (type) {
      case WS_TYPE.CONNECTED:
        return this.begin(frame)
      case 'topics':
        return updateTopics({ update: [payload ?? []].flat() as TopicItem[] })
      case 'channels':
        return this.takeChannels(Object(payload).chatChannelUsers ?? [])
      case 'text':
      case 'image':
      case 'video':
      case 'unsent':
      case 'sync':
        return this.storeLater([frame])
      case 'closed':
        if (ack !== MSG_TYPE.SERVER || !destination) return undefined
        return updateRooms({ update: [{ id: destination, rstatus: 'CLOSED' }] })
      case WS_TYPE.SUCCESS:
        return this.takeRoom(frame)
      case 'ERROR':
        return this.fail(frame)
      default:
        return undefined
    }
  }

  private async begin(frame: ChatSocketFrame): Promise<void> {
    this.sent = new Set()
    this.upToDate = new Set()
    this.histories = createHistories()
    this.searched = new Set()
    this.homeless = []
    this.greetedAt = Date.now()
    this.hasToldSlow = false
    setTimeout(() => void this.sendWaiting(), LONGEST_WAIT)
    dispatch(setRegistered({ ...(frame as object), registered: true, known: '' }))
    getAllTopics(this)
    getAllChannels(this)
    sendMsgUnread(this)
    await updateUserInfo(frame.id)
    await resumeUploads()
    await this.sendWaiting()
  }

  private async takeChannels(channels: readonly Channel[]): Promise<void> {
    for (const { channelName } of channels) sendFrame(this, 'sync', channelName, [HISTORY, 0])
    const rooms = channels.map(({ channelName, fatherChannelName }) => ({
      id: channelName,
      tid: fatherChannelName,
    }))
    this.listed = new Set(rooms.map(({ id }) => id))
    await updateRooms({ update: rooms }, true)
    dispatch(setRegistered({ known: 'rooms' }))
    this.lookForHistory()
    const frames = this.homeless.splice(0)
    for (const { destination } of frames) this.searched.add(String(destination))
    this.storeLater(frames)
  }

  /** The answer to a request for support, or a room that the staff has opened. */
  private async takeRoom(frame: ChatSocketFrame): Promise<void> {
    const asked = this.request.find(({ id }) => id === frame.id)
    const isRoom = asked ? asked.destination : frame.destination && frame.ack === MSG_TYPE.SERVER
    if (!isRoom) return
    const { upToDate } = this
    const id = String(frame.source)
    // A new room has no history.
    if (!(await database.active.fetch(({ rooms }) => rooms.has(id)))) upToDate.add(id)
    await updateRooms({ update: [{ ...(frame as Partial<RoomItem>), id, tid: asked?.destination }] })
  }

  private storeLater(frames: readonly ChatSocketFrame[]): void {
    if (frames.length === 0) return
    if (this.messageQueues.length === 0) this.burstEndsAt = Date.now() + LONGEST_BURST
    this.messageQueues.push(...frames)
    clearTimeout(this.storing)
    // After a history no more messages are expected.
    const quiet = frames.at(-1)?.type === 'sync' ? PAUSE : QUIET
    const wait = Math.max(0, Math.min(quiet, this.burstEndsAt - Date.now()))
    this.storing = setTimeout(() => void this.storeMessages(), wait)
  }

  private async storeMessages(): Promise<void> {
    const frames = this.messageQueues.splice(0)
    const messages = frames.filter(({ type }) => type !== 'sync').map((frame) => this.readMessage(frame))
    const isKnown = await this.findKnown(messages)
    await updateMessageV2({ update: messages })
    const isStored = await this.findKnown(messages)
    this.findRooms(messages.filter((frame) => !isStored(frame)))
    for (const frame of messages)
      if (frame.isSync) this.histories.take(frame, isStored(frame) && !isKnown(frame))
    for (const frame of frames) if (frame.type === 'sync') this.endHistory(frame)
    void this.sendWaiting()
    this.acknowledge(messages.filter(isStored))
  }

  private findKnown(frames: readonly ChatSocketFrame[]): Promise<(frame: ChatSocketFrame) => boolean> {
    return database.active.fetch(({ messages }) => {
      const known = new Set(frames.filter(({ id }) => messages.has(String(id))).map(({ id }) => id))
      return ({ id }) => known.has(id)
    })
  }

  /** The staff may have opened a room of which this phone has not heard. What has no room then is dropped. */
  private findRooms(frames: readonly ChatSocketFrame[]): void {
    const lost = frames.filter(({ id, destination }) => id && !this.searched.has(String(destination)))
    if (lost.length > 0 && this.homeless.length === 0) getAllChannels(this)
    this.homeless.push(...lost)
  }

  /**
   * A phone that was away for long has missed more than one part of the history. Each part is twice as long as the
   * last.
   */
  private endHistory({ destination }: ChatSocketFrame): void {
    const room = String(destination)
    this.upToDate.add(room)
    this.lookForHistory()
    const count = this.histories.end(room)
    if (count !== undefined) sendFrame(this, 'sync', room, [Math.max(HISTORY, count), count])
  }

  private lookForHistory(): void {
    if ([...this.listed].every((room) => this.upToDate.has(room)))
      dispatch(setRegistered({ known: 'history' }))
  }

  private acknowledge(frames: readonly ChatSocketFrame[]): void {
    const unconfirmed = frames.filter(
      ({ ack, source }) => ack === MSG_TYPE.SERVER && String(source) !== String(this.clientID),
    )
    const inRoom = (room: string) => unconfirmed.filter(({ destination }) => String(destination) === room)
    const rooms = new Set(unconfirmed.map(({ destination }) => String(destination)))
    this.updateMessageAckWithIds(Object.fromEntries([...rooms].map((room) => [room, inRoom(room)])))
  }

  /** Tells the server which messages of each room have arrived. */
  updateMessageAckWithIds(rooms: Readonly<Record<string, readonly ChatSocketFrame[]>>): void {
    for (const [room, frames] of Object.entries(rooms)) {
      const ids = new Set(frames.map(({ id }) => id))
      if (ids.size > 0) setTimeout(() => sendFrame(this, 'ack', room, [...ids]), PAUSE)
    }
  }

  private readMessage(frame: ChatSocketFrame): ChatSocketFrame {
    if (frame.type === 'image') return { ...frame, payload: String(frame.payload).split(',') }
    const isForCustomer = !frame.isSync && String(frame.destination) === String(this.clientID)
    return isForCustomer ? { ...frame, destination: 'GROUP_SYSTEM' } : frame
  }

  private async fail({ id, code, reason }: ChatSocketFrame): Promise<void> {
    const room = this.request.find((request) => request.id === id)?.destination
    const isClosed = code === ROOM_CLOSED && reason && room
    if (isClosed) await updateRooms({ update: [{ id: room, rstatus: 'CLOSED' }] })
    if (id) await updateMessageV2({ update: [{ id, ack: MSG_TYPE.FAILED }] })
    if (isClosed) service('showFlashMessage')('bottom', { message: reason, duration: 2500, type: 'danger' })
  }
}

/** The one connection of the app. */
export const WSService = new ChatSocket()
