import { webRtc } from '@/platform/webRtc'
import type { WebRtc } from '@/platform/webRtc/types'
import { JanusSocket, type StatusListener } from './JanusSocket'

type Dependencies = Pick<
  WebRtc,
  'RTCSessionDescription' | 'RTCPeerConnection' | 'RTCIceCandidate' | 'MediaStream'
>

/** A session at the call centre's gateway. */
export class Janus {
  static dependencies: Dependencies = webRtc
  /** Replaces the phone's or browser's own means for sound and pictures. */
  static setDependencies(dependencies: Dependencies): void {
    Janus.dependencies = dependencies
  }

  apiSecret?: string
  iceServers: RTCIceServer[] = []
  readonly socket: JanusSocket

  constructor(address: string) {
    this.socket = new JanusSocket(address)
  }

  connect = (listener?: StatusListener): Promise<void> => this.socket.connect(listener)
  destroy = (): Promise<void> => this.socket.destroy()

  setApiSecret(secret: string): void {
    this.apiSecret = secret
  }
  setIceServers(servers: RTCIceServer[]): void {
    this.iceServers = servers
  }
}
