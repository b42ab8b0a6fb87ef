import type { Janus } from './Janus'
import { JanusPlugin } from './JanusPlugin'
import type { PluginData, PublisherFacts } from './JanusSocket'
import { given, type MediaPorts } from './JanusStreamingPlugin'
import { JanusUtils, noteFailure } from './JanusUtils'

/** Somebody in a video room whom others see and hear. */
export class JanusVideoRoomPublisher {
  readonly id: number
  readonly displayName?: string
  readonly isTalking?: boolean
  readonly codecs: { audio?: string; video?: string }

  constructor({ id, display, talking, audio_codec, video_codec }: PublisherFacts) {
    this.id = id
    this.displayName = display
    this.isTalking = talking
    this.codecs = { audio: audio_codec, video: video_codec }
  }
}

const toPublishers = (facts: PublisherFacts[] = []) => facts.map((one) => new JanusVideoRoomPublisher(one))

/**
 * A handle on a video room, to send sound and picture there, or to receive those of one publisher. Logs its failures.
 */
export class JanusVideoRoomPlugin extends JanusPlugin {
  private roomID?: number
  private displayName?: string
  private userID?: number
  private userPrivateID?: number
  private publishers?: JanusVideoRoomPublisher[]
  private onPublishersListener?: (publishers: JanusVideoRoomPublisher[]) => void
  private onPublisherJoinedListener?: (publisher: JanusVideoRoomPublisher) => void
  private onPublisherLeftListener?: (id: number | string) => void

  constructor(janus: Janus) {
    super('janus.plugin.videoroom', janus)
  }

  setRoomID(id: number): void {
    this.roomID = id
  }
  setDisplayName(name: string): void {
    this.displayName = name
  }
  getUserID = () => this.userID
  getUserPrivateID = () => this.userPrivateID
  /** Who was in the room when this handle joined it. */
  getPublishers = () => this.publishers

  setOnPublishersListener(listener: (publishers: JanusVideoRoomPublisher[]) => void): void {
    this.onPublishersListener = listener
  }
  setOnPublisherJoinedListener(listener: (publisher: JanusVideoRoomPublisher) => void): void {
    this.onPublisherJoinedListener = listener
  }
  setOnPublisherLeftListener(listener: (id: number | string) => void): void {
    this.onPublisherLeftListener = listener
  }

  protected onPluginData(data: PluginData): void {
    const isOfRoom = data.videoroom === 'event' && data.room === this.roomID
    if (!isOfRoom) JanusUtils.log('video room', data)
    else if (data.unpublished !== undefined) JanusUtils.log('unpublished', data.unpublished)
    else if (data.leaving !== undefined) this.onPublisherLeftListener?.(data.leaving)
    else for (const publisher of toPublishers(data.publishers)) this.onPublisherJoinedListener?.(publisher)
  }

  async join(): Promise<void> {
    const body = { request: 'join', room: this.roomID, display: this.displayName, ptype: 'publisher' }
    const answer = await this.sendAsync(body).catch(noteFailure('join'))
    const { videoroom, id, private_id, publishers } = answer?.plugindata?.data ?? {}
    if (videoroom !== 'joined') return JanusUtils.log('join', answer)
    this.userID = id
    this.userPrivateID = private_id
    this.publishers = toPublishers(publishers)
    this.onPublishersListener?.(this.publishers)
  }

  async publish(stream: MediaStream): Promise<void> {
    try {
      for (const track of stream.getTracks()) this.pc?.addTrack(track, stream)
      const none = { offerToReceiveAudio: false, offerToReceiveVideo: false }
      const offer = await this.describe((pc) => pc.createOffer(none))
      const body = { request: 'configure', audio: true, video: true, bitrate: 128_000 }
      const { jsep } = await this.sendAsyncWithJsep(body, offer)
      if (jsep) await this.setRemoteDescription(jsep)
    } catch (failure) {
      noteFailure('publish')(failure)
    }
  }

  async unpublish(): Promise<void> {
    const answer = await this.sendAsync({ request: 'unpublish' }).catch(noteFailure('unpublish'))
    if (answer?.plugindata?.data?.unpublished !== 'ok') JanusUtils.log('unpublish', answer)
  }

  /** Receives the sound and picture of one publisher. `private_id` is that of the handle that has joined the room. */
  async receive(private_id: number, { id: feed }: JanusVideoRoomPublisher): Promise<void> {
    const room = this.roomID
    try {
      const { jsep } = await this.sendAsync({ request: 'join', room, ptype: 'subscriber', feed, private_id })
      if (!jsep) throw new Error('The room has sent no offer')
      await this.setRemoteDescription(jsep)
      const both = { offerToReceiveAudio: true, offerToReceiveVideo: true }
      const answer = await this.describe((pc) => pc.createAnswer(both))
      await this.sendAsyncWithJsep({ request: 'start', room }, answer)
    } catch (failure) {
      noteFailure('receive')(failure)
    }
  }

  /** Gives true once the gateway sends sound and picture on to the host. */
  async forward(options: MediaPorts & { host: string; secret?: string }): Promise<true | undefined> {
    const { host, secret, audioPort, audioPt, videoPort, videoPt } = options
    const answer = await this.sendAsync({
      request: 'rtp_forward',
      publisher_id: this.userID,
      room: this.roomID,
      audio_port: audioPort,
      audio_pt: audioPt,
      video_port: videoPort,
      video_pt: videoPt,
      host,
      ...given({ secret }),
    }).catch(noteFailure('forward'))
    return answer?.plugindata?.data?.rtp_stream ? true : undefined
  }

  /** Leaves the room for good. */
  async detach(): Promise<void> {
    try {
      const hungUp = await this.janus.socket.sendAsync({ janus: 'hangup', ...this.address, ...this.secret })
      const detached = await super.detach()
      this.closePeer()
      this.janus.socket.detachPlugin(this)
      JanusUtils.log('detach', hungUp, detached)
    } catch (failure) {
      noteFailure('detach')(failure)
    }
  }
}
