import { parseFrame } from '@/network/socket'
import { backgroundTimer } from '@/platform/backgroundTimer'
import { JanusUtils } from './JanusUtils'

/** What can happen to the connection. */
export const ENUM_STATUS_SOCKET = {
  OPEN: 'OPEN',
  ERROR: 'ERROR',
  CLOSE: 'CLOSE',
  RECONNECTING: 'RECONNECTING',
  RECONNECT_TIMEOUT: 'RECONNECT_TIMEOUT',
} as const

export type SocketStatus = {
  type: keyof typeof ENUM_STATUS_SOCKET
  /** The gateway's reason, or the event of the connection. */
  error?: unknown
  /** Only there when the gateway has refused something. */
  code?: number
}
export type StatusListener = (status: SocketStatus) => void

export type GatewayError = { code: number; reason: string }
export type Description = { type: 'offer' | 'answer'; sdp: string }

/** What a plugin of the gateway tells. Each has some of the fields. */
export type PluginData = {
  result?: { event?: string; sessionid?: number; reason?: string }
  streaming?: string
  destroyed?: number
  videoroom?: string
  room?: number
  id?: number
  private_id?: number
  publishers?: PublisherFacts[]
  leaving?: number | string
  unpublished?: number | string
  rtp_stream?: unknown
}

/** Somebody who sends sound and picture into a video room. */
export type PublisherFacts = {
  id: number
  display?: string
  talking?: boolean
  audio_codec?: string
  video_codec?: string
}

/** What the gateway sends. Each kind has some of the fields. */
export type GatewayFrame = {
  janus: string
  transaction?: string
  session_id?: number
  /** The handle that it is about. */
  sender?: number
  data?: { id: number }
  error?: GatewayError
  plugindata?: { data?: PluginData }
  /** With "media": whether it is the sound or the picture that now arrives, or has stopped (`receiving`). */
  type?: 'audio' | 'video'
  receiving?: boolean
  jsep?: Description
  candidate?: RTCIceCandidateInit & { completed?: boolean }
}
export type GatewayRequest = { janus: string } & Record<string, unknown>

type Handle = { handleID?: number; onMessage(frame: GatewayFrame): void }
type Waiting = { resolve(answer: GatewayFrame): void; reject(reason: unknown): void }

const TO_HANDLES = ['event', 'trickle', 'webrtcup', 'hangup', 'detached', 'media', 'slowlink']
const ANSWERS = ['success', 'error', ...TO_HANDLES]

/** In ms, like the next one. The gateway forgets a session that it hasn't heard of for a minute. */
const KEEP_ALIVE_EVERY = 25_000
const RECONNECTS_AFTER = 5000
const MOST_RECONNECTS = 9

const LOST = new Error('The line to the gateway is lost')

/** The connection to the call centre's gateway. When it breaks off, it is opened again and goes on with its session. */
export class JanusSocket {
  ws?: WebSocket
  sessionID?: number
  /** From the first answer of the gateway until the session is destroyed. */
  connected = false
  private plugins = new Map<number, Handle>()
  private transactions = new Map<string, Waiting>()
  private eventListener?: StatusListener
  private numberReconnect = 0
  private socketConnectTimeOut?: number
  private keepAliveInterval?: number

  constructor(readonly address: string) {}

  /** Rejects with the gateway's error, or when the gateway can't be reached. */
  connect(listener?: StatusListener, claim?: GatewayRequest): Promise<void> {
    this.eventListener = listener
    const ws = new WebSocket(this.address, 'janus-protocol')
    this.ws = ws
    return new Promise((resolve, reject) => {
      let isLost = false
      const lose = () => {
        if (!isLost && this.connected) this.reconnect()
        isLost = true
      }
      ws.onopen = () => {
        this.openSession(claim ?? { janus: 'create' }).then(resolve, reject)
      }
      ws.onmessage = ({ data }) => this.receive(parseFrame(data) as GatewayFrame | undefined)
      ws.onerror = (error) => {
        lose()
        this.onMessageStatus({ type: 'ERROR', error })
      }
      // When a connection breaks off, browsers often send only this event.
      ws.onclose = (error) => {
        lose()
        // After `connect` was called again, the open requests belong to the newer connection.
        if (this.ws === ws) {
          for (const { reject } of this.transactions.values()) reject(LOST)
          this.transactions.clear()
        }
        this.onMessageStatus({ type: 'CLOSE', error })
        reject(LOST)
      }
    })
  }

  private async openSession(request: GatewayRequest): Promise<void> {
    const { janus, data, session_id, error } = await this.sendAsync(request)
    this.stopReconnect()
    if (janus !== 'success') {
      this.leaveSession()
      this.onMessageStatus({ type: 'ERROR', error: error?.reason, code: error?.code })
      throw error
    }
    this.sessionID = data?.id ?? session_id
    this.connected = true
    this.keepAliveInterval ??= backgroundTimer.setInterval(() => this.keepAlive(), KEEP_ALIVE_EVERY)
    this.onMessageStatus({ type: 'OPEN' })
  }

  private leaveSession(): void {
    this.connected = false
    if (this.keepAliveInterval !== undefined) backgroundTimer.clearInterval(this.keepAliveInterval)
    this.keepAliveInterval = undefined
  }

  private receive(frame?: GatewayFrame): void {
    if (!frame || !ANSWERS.includes(frame.janus)) return
    const { janus, sender, transaction = '' } = frame
    if (TO_HANDLES.includes(janus)) this.plugins.get(Number(sender))?.onMessage(frame)
    this.transactions.get(transaction)?.resolve(frame)
    this.transactions.delete(transaction)
  }

  /** Only the handle that was attached last receives events. */
  attachPlugin(handle: Handle): void {
    this.plugins = new Map([[Number(handle.handleID), handle]])
  }
  detachPlugin(handle: Handle): void {
    this.plugins.delete(Number(handle.handleID))
  }
  setPlugins(plugins: Map<number, Handle>): void {
    this.plugins = plugins
  }

  /** Sends a request whose answer nobody needs. Gives false when there is no connection. */
  send(request: GatewayRequest, transaction = JanusUtils.randomString(12)): boolean {
    if (this.ws?.readyState !== WebSocket.OPEN) return false
    this.ws.send(JSON.stringify({ ...request, transaction }))
    return true
  }

  /** Gives the gateway's answer. Rejects when the connection breaks off before that. */
  sendAsync(request: GatewayRequest): Promise<GatewayFrame> {
    const transaction = JanusUtils.randomString(12)
    return new Promise((resolve, reject) => {
      this.transactions.set(transaction, { resolve, reject })
      if (this.send(request, transaction)) return
      this.transactions.delete(transaction)
      reject(LOST)
    })
  }

  keepAlive(): void {
    this.send({ janus: 'keepalive', session_id: this.sessionID })
  }

  reconnect(): void {
    if (this.numberReconnect === MOST_RECONNECTS) {
      this.stopReconnect()
      this.leaveSession()
      this.onMessageStatus({ type: 'RECONNECT_TIMEOUT' })
      return
    }
    this.numberReconnect += 1
    this.socketConnectTimeOut = backgroundTimer.setTimeout(() => {
      const claim = { janus: 'claim', session_id: this.sessionID }
      // A failure reaches the listener.
      this.connect(this.eventListener, claim).catch(() => {})
    }, RECONNECTS_AFTER)
  }

  stopReconnect(): void {
    if (this.socketConnectTimeOut !== undefined) backgroundTimer.clearTimeout(this.socketConnectTimeOut)
    this.socketConnectTimeOut = undefined
    this.numberReconnect = 0
  }

  /** Ends the session for good, also while it has no connection. */
  async destroy(): Promise<void> {
    const { sessionID: session_id } = this
    this.stopReconnect()
    this.leaveSession()
    await this.sendAsync({ janus: 'destroy', session_id }).catch(() => {})
    this.ws?.close()
  }

  /** While the connection is being opened again, the listener hears just "RECONNECTING", whatever happens. */
  onMessageStatus(status: SocketStatus): void {
    this.eventListener?.(this.numberReconnect > 0 ? { type: 'RECONNECTING' } : status)
  }

  // Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

  setSessionID(id: number): void {
    this.sessionID = id
  }
}
