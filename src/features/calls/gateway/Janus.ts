import { JanusSocket, type StatusListener } from './JanusSocket'

/** A session at the call centre's gateway. */
export class Janus {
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
