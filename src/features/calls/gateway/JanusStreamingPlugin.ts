import { settings } from '@/platform/settings'
import type { Janus } from './Janus'
import { JanusPlugin } from './JanusPlugin'
import type { PluginData } from './JanusSocket'
import { JanusUtils, noteFailure } from './JanusUtils'

export type MediaPorts = { audioPort: number; audioPt: number; videoPort: number; videoPt: number }

type Mountpoint = MediaPorts & { name?: string; description?: string; pin?: string; secret?: string }

/** Leaves out what is empty. */
export const given = (fields: Record<string, unknown>): object =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value))

const BOTH = { offerToReceiveAudio: true, offerToReceiveVideo: true }

/** A handle on the gateway's streams, which send the same sound and picture to many. Failures are only logged. */
export class JanusStreamingPlugin extends JanusPlugin {
  constructor(janus: Janus) {
    super('janus.plugin.streaming', janus)
  }

  protected onPluginData(data: PluginData): void {
    JanusUtils.log('streaming', data)
  }

  /** Plays a stream over the connection that `createPeer` has made before. */
  async watch(id: number, { pin }: { pin?: string }): Promise<void> {
    try {
      const media = { offer_audio: true, offer_video: true, offer_data: false }
      const { jsep } = await this.sendAsync({ request: 'watch', id, ...media, ...given({ pin }) })
      if (!jsep) return
      await this.setRemoteDescription(jsep)
      await this.sendAsyncWithJsep({ request: 'start' }, await this.describe((pc) => pc.createAnswer(BOTH)))
    } catch (failure) {
      noteFailure('watch')(failure)
    }
  }

  /** Gives whether the gateway has made the stream; undefined when it can't be reached. */
  async create(id: number, options: Mountpoint): Promise<boolean | undefined> {
    const { audioPort, audioPt, videoPort, videoPt, name, description, pin, secret } = options
    const body = {
      request: 'create',
      type: 'rtp',
      id,
      metadata: '',
      is_private: true,
      audio: true,
      video: true,
      data: false,
      permanent: false,
      audioport: audioPort,
      audiopt: audioPt,
      audiortpmap: 'opus/48000/2',
      audiofmtp: String(audioPt),
      videoport: videoPort,
      videopt: videoPt,
      videortpmap: 'VP8/90000',
      videofmtp: String(videoPt),
      videobufferkf: true,
      ...given({ name, description, pin, secret }),
    }
    const answer = await this.sendAsync(body).catch(noteFailure('create'))
    return answer && answer.plugindata?.data?.streaming === 'created'
  }

  /** Gives whether the stream is gone; undefined when the gateway can't be reached. */
  async destroy(id: number): Promise<boolean | undefined> {
    const body = { request: 'destroy', id, secret: settings.CALL_STREAM_SECRET, permanent: false }
    const answer = await this.sendAsync(body).catch(noteFailure('destroy'))
    return answer && answer.plugindata?.data?.destroyed === id
  }
}
