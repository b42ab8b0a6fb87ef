import type { Janus } from './Janus'
import { JanusPlugin } from './JanusPlugin'
import type { Description, GatewayFrame } from './JanusSocket'

/** What the telephone exchange behind the gateway tells, by its own names. */
export type SipMessage = {
  /** "registered", "incomingcall", "accepted", "hangup" and others. */
  event: string
  reason?: string
  /** Describes the sound that the other side sends. */
  jsep?: Description
  /** With "should_destroy": this subscriber still has an older session. */
  data?: { oldSessionID?: number; currentSessionID?: number }
}

/** A handle on the gateway's telephone exchange. */
export class AudioPlugin extends JanusPlugin {
  private emitOnMessage?: (message: SipMessage) => void

  constructor(janus: Janus) {
    super('janus.plugin.sip', janus)
  }

  setEmitOnMessage(listener: (message: SipMessage) => void): void {
    this.emitOnMessage = listener
  }

  onMessage(frame: GatewayFrame): void {
    super.onMessage(frame)
    const { janus, plugindata, session_id, jsep } = frame
    const { event, reason, sessionid } = plugindata?.data?.result ?? {}
    if (janus !== 'event' || !event) return
    const data = { oldSessionID: sessionid, currentSessionID: session_id }
    this.emitOnMessage?.({ event, reason, jsep, ...(event === 'should_destroy' && { data }) })
  }

  /** For a subscriber whom the exchange knows from an earlier registration. */
  register(username: string): void {
    this.send({ request: 'register', username })
  }

  /** Ends the call and the session. When the connection is lost, the gateway notices by itself after a while. */
  async hangup(): Promise<void> {
    await this.hangupAsync().catch(() => {})
    this.janus.socket.detachPlugin(this)
    await this.janus.destroy()
  }

  /** Gives whether the gateway has ended that session. */
  async destroyOldSession(oldSessionID?: number, currentSessionID?: number): Promise<boolean> {
    const request = { janus: 'destroy', session_id: oldSessionID, current_session_id: currentSessionID }
    return (await this.janus.socket.sendAsync(request)).janus === 'success'
  }
}
