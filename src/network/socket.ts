/** The connection that the support chat and the notifications are built on: JSON frames over a WebSocket. */
import { ENUM_CREDENTIAL_STAGE, LOG_TYPE, WS_TYPE } from '@/foundation/constants/enum'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { getAccessApp } from '@/foundation/storage/records'
import { storage } from '@/foundation/storage/storage'
import { createEmitter } from '@/foundation/utils/emitter'
import { makeid } from '@/foundation/utils/identifiers'
import { utf8ToHex } from '@/foundation/utils/text'
import { backgroundTimer } from '@/platform/backgroundTimer'
import { currentSession } from './session'

/** One message, in either direction. Each kind uses some of the fields. */
export type ChatSocketFrame = {
  id?: string | number
  type?: string
  /** The client that sent it. */
  source?: string | number
  /** A room, a topic or a group. */
  destination?: string
  payload?: unknown
  /** A value of `MSG_TYPE`. */
  ack?: string
  createdtime?: number | string
  /** Takes the place of `createdtime` when a message is sent again. */
  currentTime?: string
  /** JSON with the sender's `fullname`, `username` and `imagePath`. */
  createdby?: string
  /** A value of `MESSAGE_TYPE`. */
  typeMessage?: string
  /** Part of the history that was asked for. */
  isSync?: boolean
  code?: string
  reason?: string
}

/** Feature modules may give one to `connect`. The app itself listens to `_internalEvent`. */
export type FrameListener = { onmessage?: (frame: ChatSocketFrame) => void }

type State = 'disconnected' | 'connected' | 'closed' | 'error'

/** Why a connection was closed. "UNLEASED": nobody is signed in any more. "FORCE_CONNECT": the chat is not open. */
export const STAGE = {
  INIT: ENUM_CREDENTIAL_STAGE.INIT,
  FORCE_CONNECT: 'FORCE_CONNECT',
  UNLEASED: 'UNLEASED',
} as const

/** In ms. A random time is added to each wait, so that not all phones reach a restarted server at once. */
const FIRST_DELAY = 3000
const GROWTH = 1.4

/** How many sent frames are remembered. Answers come within seconds, so the older ones are no longer needed. */
const MOST_KEPT = 200

const LOG_LEVELS: Record<number, string> = { [LOG_TYPE.WARNING]: 'WARN', [LOG_TYPE.ERROR]: 'ERROR' }

export const generateID = (clientID: unknown, time = Date.now()): string => `${clientID}_${time}_${makeid(4)}`

/** The customer who is signed in. The sign-in record also changes when another page of this browser signs out. */
function signedIn(): string | undefined {
  const { key, access_token } = getAccessApp()
  return access_token ? `${key} ${currentSession()}` : undefined
}

export function parseFrame(text: unknown): ChatSocketFrame | undefined {
  try {
    return JSON.parse(String(text)) ?? undefined
  } catch {
    return undefined
  }
}

/**
 * A WebSocket that connects again by itself. The chat and the notifications each extend this class by what their server
 * needs.
 */
export abstract class FrameSocket {
  connection?: WebSocket
  clientID?: string | number
  /** "connected" only once the server has greeted this client; it takes no frames before. */
  state: State = 'disconnected'
  stageAuthentication: string = STAGE.INIT
  /** The frames that were sent last, to find the one that an answer names. */
  request: ChatSocketFrame[] = []
  /** "onMessage" with each frame, "onClose" and "onError" with the event. A sign-out drops all listeners. */
  _internalEvent = createEmitter<unknown>()
  protected delay = FIRST_DELAY
  private hasOpened = false
  private customer?: string
  private timer?: number
  private listener: FrameListener['onmessage']

  constructor(
    readonly url: string,
    /** In ms. */
    private readonly longestDelay: number,
  ) {}

  protected readonly getSubscription = (): string | null =>
    storage.getItem(CONST_STORAGE.SUBTOKEN_NOTIFICATION)

  /** Whether a connection that has just closed is to be opened again. */
  protected abstract isWanted(subscription: string | null): boolean

  isConnecting = (): boolean => this.connection?.readyState === WebSocket.CONNECTING
  isConnected = (): boolean => this.connection?.readyState === WebSocket.OPEN

  /** Does nothing while this customer has a connection, or when nobody is signed in. */
  connect({ onmessage }: FrameListener = {}): void {
    this.listener = onmessage ?? this.listener
    this.stopWaiting()
    const isOpen = this.isConnecting() || this.isConnected()
    const customer = signedIn()
    if (!customer || (isOpen && this.customer === customer)) return
    this.customer = customer
    const before = this.connection
    this.connection = undefined
    before?.close()
    const subscription = utf8ToHex(this.getSubscription() ?? '')
    const connection = new WebSocket(this.url, subscription ? ['0', subscription] : ['0'])
    this.connection = connection
    // The events of a connection that was given up say nothing about the one after it.
    const isCurrent = () => this.connection === connection
    connection.onopen = () => isCurrent() && this.onOpen()
    connection.onerror = (event) => isCurrent() && this.onError(event)
    connection.onclose = (event) => isCurrent() && this.onClose(event)
    connection.onmessage = ({ data }) => {
      if (!isCurrent()) return
      // The customer has changed: this frame was meant for the one before.
      if (this.customer !== signedIn()) return connection.close()
      const frame = parseFrame(data)
      if (!frame) return
      this.onMessage(frame)
      try {
        this.listener?.(frame)
      } catch {
        // Uncaught, the fault of a module would ask the customer to close the app.
      }
    }
  }

  onOpen(): void {
    this.stageAuthentication = STAGE.INIT
    this.hasOpened = true
  }

  onMessage(frame: ChatSocketFrame): void {
    this._internalEvent.emit('onMessage', frame)
    if (frame.type === WS_TYPE.CONNECTED) {
      this.clientID = frame.id
      this.state = 'connected'
      this.delay = FIRST_DELAY
    }
    if (frame.type === 'ping') void this.sendWS({ type: 'pong' })
  }

  onError(event: unknown): void {
    this.state = 'error'
    this._internalEvent.emit('onError', event)
    this.connection?.close()
  }

  onClose(event?: unknown): void {
    const hadOpened = this.hasOpened
    this.hasOpened = false
    this.state = 'closed'
    this._internalEvent.emit('onClose', event)
    if (this.isWanted(this.getSubscription())) this.reConnection(hadOpened)
    else this.delay = FIRST_DELAY
  }

  /** Each attempt in a row that fails makes the next one wait longer. */
  reConnection(hadOpened: boolean): void {
    this.stopWaiting()
    this.delay = hadOpened ? FIRST_DELAY : Math.min(this.delay * GROWTH, this.longestDelay)
    this.timer = backgroundTimer.setTimeout(
      () => {
        this.timer = undefined
        this.connect()
      },
      this.delay * (1 + Math.random()),
    )
  }

  /**
   * Gives whether the frame went out. Without a connection it is lost, and a new connection is on its way, unless none is
   * wanted: after a sign-out, or behind a chat that was closed.
   */
  async sendWS(frame: ChatSocketFrame): Promise<boolean> {
    if (this.state !== 'connected') {
      const isOnItsWay = this.timer !== undefined || this.isConnecting()
      if (!isOnItsWay && this.isWanted(this.getSubscription())) this.reConnection(true)
      return false
    }
    if (frame.id !== undefined) this.request = [...this.request, frame].slice(-MOST_KEPT)
    if (!this.isConnected()) return false
    this.connection?.send(JSON.stringify(frame))
    return true
  }

  /** Gives the reason when no chat room is named to send the text to. */
  sendText({ id = String(Date.now()), msg = '', nameRoom = '' }): string | undefined {
    if (this.state !== 'connected') return undefined
    if (!nameRoom) return 'Lỗi không thể gửi được message'
    void this.sendWS({ id, type: WS_TYPE.TEXT, payload: msg, source: '', destination: nameRoom })
    return undefined
  }

  sendLog(level: number = LOG_TYPE.DEBUG, ...values: unknown[]): void {
    const texts = values.map((value) => (typeof value === 'object' ? JSON.stringify(value) : value))
    const destination = LOG_LEVELS[level] ?? 'DEBUG'
    void this.sendWS({ id: generateID(this.clientID), payload: texts.join(), destination, type: 'log' })
  }

  updateAuthentication(stage: string = STAGE.INIT): void {
    this.stageAuthentication = stage
  }

  /** Ends the connection, which may have gone silent, and opens another one if one is wanted. */
  drop(): void {
    const { connection } = this
    // The close event of a silent one may come only minutes later, so the end is handled at once.
    this.connection = undefined
    connection?.close()
    this.onClose()
  }

  /** Ends the connection and forgets everything about it. */
  logout(stage = this.stageAuthentication): void {
    const { connection } = this
    this.stopWaiting()
    this.stageAuthentication = stage
    this.connection = undefined
    connection?.close()
    if (connection) this.onClose()
    this.clientID = undefined
    this.request = []
    this._internalEvent.removeAllListeners()
    this.listener = undefined
  }

  private stopWaiting(): void {
    if (this.timer !== undefined) backgroundTimer.clearTimeout(this.timer)
    this.timer = undefined
  }
}
