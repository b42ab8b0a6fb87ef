import { settings } from '@/platform/settings'
import { AudioPlugin, type SipMessage } from './AudioPlugin'
import { Janus } from './Janus'
import type { StatusListener } from './JanusSocket'

/** The customer's account at the telephone exchange. */
export type SipProfile = { authuser: string; proxy: string; secret: string; username: string }

type Props = {
  uriJanus: string
  profile: SipProfile
  janusListener: (message: SipMessage) => void
  /** Hears when the connection to the gateway opens, breaks off or comes back. */
  statusListener?: StatusListener
}

/** Phones behind most home routers reach each other only by way of this host. */
function iceServers(): RTCIceServer[] {
  const { CALL_RELAY: host, CALL_RELAY_USER: username, CALL_RELAY_CREDENTIAL: credential } = settings
  if (!host) return []
  return [{ urls: `turn:${host}:3478`, username, credential }, { urls: `stun:${host}:3478` }]
}

/** The customer as a subscriber of the call centre. After the event "registered" they can call and be called. */
export class JanusAudioPlugin {
  private readonly session: Janus
  readonly handle: AudioPlugin

  constructor(private readonly props: Props) {
    this.session = new Janus(props.uriJanus)
    this.session.setApiSecret(settings.CALL_GATEWAY_SECRET)
    this.session.setIceServers(iceServers())
    this.handle = new AudioPlugin(this.session)
    this.handle.setEmitOnMessage((message) => this.hear(message))
  }

  /** Rejects with the gateway's error, or when the gateway can't be reached. Ends an earlier session first. */
  async registerJanus(): Promise<void> {
    if (this.session.socket.connected) await this.declinedIncomingCall()
    await this.session.connect(this.props.statusListener)
    try {
      await this.handle.connect()
    } catch (refusal) {
      await this.session.destroy()
      throw refusal
    }
    this.register()
  }

  private register(): void {
    this.handle.send({ request: 'register', ...this.props.profile })
  }

  private hear(message: SipMessage): void {
    this.props.janusListener(message)
    if (message.event !== 'should_destroy') return
    const { oldSessionID, currentSessionID } = message.data ?? {}
    this.handle.destroyOldSession(oldSessionID, currentSessionID).then(
      (isGone) => isGone && this.register(),
      () => {},
    )
  }

  declinedIncomingCall = (): Promise<void> => this.handle.hangup()
}
