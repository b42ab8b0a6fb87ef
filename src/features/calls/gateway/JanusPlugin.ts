import { Janus } from './Janus'
import type { Description, GatewayFrame, GatewayRequest, PluginData } from './JanusSocket'
import { JanusUtils, noteFailure } from './JanusUtils'

/** A handle on one of the gateway's plugins, with the connection that carries its sound. */
export abstract class JanusPlugin {
  handleID?: number
  pc?: RTCPeerConnection
  /** Ways to reach the other side. They can arrive before its description, and have to wait for that. */
  private cachedCandidates: RTCIceCandidateInit[] = []
  /** Whether the connection stands, and what arrives from the other side at the moment. */
  isWebRtcUp = false
  isReceivingAudio = false
  isReceivingVideo = false
  private onWebRTCUpListener?: () => void
  private onParticipantJoinedPluginListener?: (stream: MediaStream) => void

  constructor(
    /** The plugin's name at the gateway. */
    readonly id: string,
    readonly janus: Janus,
  ) {}

  /** Takes the events that the gateway has for this handle. */
  onMessage({ janus, candidate, type, receiving = false, plugindata }: GatewayFrame): void {
    if (janus === 'trickle' && candidate?.candidate)
      this.addCandidate(candidate).catch(noteFailure('trickle'))
    if (janus === 'webrtcup') {
      this.isWebRtcUp = true
      this.onWebRTCUpListener?.()
    }
    if (janus === 'media' && type === 'audio') this.isReceivingAudio = receiving
    if (janus === 'media' && type === 'video') this.isReceivingVideo = receiving
    if (janus === 'event' && plugindata?.data) this.onPluginData(plugindata.data)
  }

  /** Takes what the plugin itself tells. */
  protected onPluginData(_data: PluginData): void {}

  protected get address() {
    return { session_id: this.janus.socket.sessionID, handle_id: this.handleID }
  }

  protected get secret() {
    return this.janus.apiSecret ? { apisecret: this.janus.apiSecret } : {}
  }

  /** Attaches the handle. Rejects with the gateway's error. */
  async connect(): Promise<void> {
    const { socket } = this.janus
    socket.setPlugins(new Map())
    const { janus, data, error } = await socket.sendAsync({
      janus: 'attach',
      plugin: this.id,
      opaque_id: `janus-${JanusUtils.randomString(12)}`,
      session_id: socket.sessionID,
    })
    if (janus !== 'success') throw error
    this.handleID = data?.id
    socket.attachPlugin(this)
  }

  setOnWebRTCUpListener(listener: () => void): void {
    this.onWebRTCUpListener = listener
  }
  setOnParticipantJoinedPluginListener(listener: (stream: MediaStream) => void): void {
    this.onParticipantJoinedPluginListener = listener
  }

  /** Makes the connection for sound and picture. There is only one at a time: an earlier one is closed. */
  createPeer(): RTCPeerConnection {
    this.closePeer()
    const pc = new Janus.dependencies.RTCPeerConnection({ iceServers: [...this.janus.iceServers] })
    pc.onicecandidate = ({ candidate }) => {
      // The search ends with an event without a candidate, or with one that only says so.
      const isEnd = !candidate?.candidate || candidate.candidate.indexOf('endOfCandidates') > 0
      if (!isEnd) this.sendCandidateAsync(candidate)
    }
    // Exchanges don't always name the stream that a track belongs to.
    pc.ontrack = ({ track, streams: [stream] }) => {
      const tracks = stream?.getTracks() ?? [track]
      this.onParticipantJoinedPluginListener?.(new Janus.dependencies.MediaStream(tracks))
    }
    this.pc = pc
    return pc
  }

  closePeer(): void {
    if (!this.pc) return
    this.pc.onicecandidate = null
    this.pc.ontrack = null
    this.pc.onconnectionstatechange = null
    this.pc.close()
    this.pc = undefined
  }

  protected async addCandidate(candidate: RTCIceCandidateInit): Promise<void> {
    if (this.pc?.remoteDescription)
      await this.pc.addIceCandidate(new Janus.dependencies.RTCIceCandidate(candidate))
    else this.cachedCandidates.push(candidate)
  }

  async setRemoteDescription(description: Description): Promise<void> {
    await this.pc?.setRemoteDescription(new Janus.dependencies.RTCSessionDescription(description))
    for (const candidate of this.cachedCandidates.splice(0)) await this.addCandidate(candidate)
  }

  /** Makes the description of this side's sound and picture, which the caller then has to send to the other side. */
  async describe(make: (pc: RTCPeerConnection) => Promise<RTCSessionDescriptionInit>) {
    if (!this.pc) throw new Error('There is no connection to describe')
    const description = await make(this.pc)
    await this.pc.setLocalDescription(description)
    return description
  }

  send(body: object): boolean {
    return this.janus.socket.send({ janus: 'message', ...this.address, body })
  }
  sendAsync(body: object): Promise<GatewayFrame> {
    return this.janus.socket.sendAsync({ janus: 'message', ...this.address, body, ...this.secret })
  }
  sendAsyncWithJsep(body: object, jsep: RTCSessionDescriptionInit): Promise<GatewayFrame> {
    const { type, sdp } = jsep
    return this.janus.socket.sendAsync({ janus: 'message', ...this.address, body, jsep: { type, sdp } })
  }
  sendCandidateAsync(candidate: RTCIceCandidate): boolean {
    return this.janus.socket.send({ janus: 'trickle', ...this.address, candidate })
  }
  hangupAsync(): Promise<GatewayFrame> {
    return this.janus.socket.sendAsync({ janus: 'hangup', ...this.address })
  }
  detach(): Promise<unknown> {
    return this.janus.socket.sendAsync({ janus: 'detach', ...this.address, ...this.secret })
  }

  // Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

  sendClaim(request: GatewayRequest): Promise<GatewayFrame> {
    return this.janus.socket.sendAsync(request)
  }
}
