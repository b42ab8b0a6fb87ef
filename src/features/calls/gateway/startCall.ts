import { backgroundTimer } from '@/platform/backgroundTimer'
import { settings } from '@/platform/settings'
import { webRtc } from '@/platform/webRtc'
import type { SipMessage } from './AudioPlugin'
import { JanusAudioPlugin } from './JanusAudioPlugin'
import type { Description, SocketStatus } from './JanusSocket'

/** "talking": both sides can hear each other. "reconnecting": maybe they can't just now. */
export type CallState = 'connecting' | 'ringing' | 'talking' | 'reconnecting' | 'ended'

/** Why a call has ended that the customer didn't end. */
export type CallEnd = 'hungUp' | 'noMicrophone' | 'refused' | 'lost'

export type CallOptions = {
  /** The address of the gateway, unless it is the usual one. */
  uriJanus?: string
  /** The customer's account at the telephone exchange. */
  subscriber: { username: string; password: string; domain?: string }
  /** The number to call. Without it, the call centre's call is taken as soon as it comes through. */
  callee?: string
  tell(state: CallState, end?: CallEnd): void
}

/** In ms. The caller may have hung up while the customer answered; then no call comes through. */
const COMES_WITHIN = 15_000

const STATES: Partial<Record<RTCPeerConnectionState, CallState>> = {
  connected: 'talking',
  disconnected: 'reconnecting',
}

/** One call with the call centre, from the microphone to the last word. Gives the function that hangs up. */
export function startCall({ uriJanus = settings.CALL_GATEWAY, ...options }: CallOptions): () => void {
  const { username, password, domain = settings.CALL_DOMAIN } = options.subscriber
  const { callee, tell } = options
  let microphone: MediaStream | undefined
  let silence = () => {}
  let state: CallState = 'connecting'
  let limit: number | undefined

  const addressOf = (name: string) => `sip:${name}@${domain}`
  const subscriber = new JanusAudioPlugin({
    uriJanus,
    profile: {
      authuser: username,
      proxy: `sip:${domain}`,
      secret: password,
      username: addressOf(username),
    },
    janusListener: hear,
    statusListener: follow,
  })
  const { handle } = subscriber

  function show(next: CallState): void {
    if (state === 'ended') return
    state = next
    tell(next)
  }

  function closeMicrophone(): void {
    if (microphone) webRtc.closeMicrophone(microphone)
  }

  function stopWaiting(): void {
    if (limit !== undefined) backgroundTimer.clearTimeout(limit)
  }

  function end(reason?: CallEnd): void {
    if (state === 'ended') return
    state = 'ended'
    stopWaiting()
    silence()
    handle.closePeer()
    closeMicrophone()
    void subscriber.declinedIncomingCall()
    tell('ended', reason)
  }

  function follow({ type, code }: SocketStatus): void {
    if (state === 'ended') return
    // The sound goes on without this line, but nobody hears of a hang-up.
    if (type === 'RECONNECTING') tell('reconnecting')
    if (type === 'OPEN') tell(state)
    if (type === 'RECONNECT_TIMEOUT' || code !== undefined) end('lost')
  }

  function openPeer(): RTCPeerConnection {
    const peer = handle.createPeer()
    for (const track of microphone?.getTracks() ?? []) peer.addTrack(track)
    peer.onconnectionstatechange = () => {
      const next = STATES[peer.connectionState]
      if (next) show(next)
      if (peer.connectionState === 'failed') end('lost')
    }
    return peer
  }

  async function call(number: string): Promise<void> {
    const peer = openPeer()
    const offer = await peer.createOffer()
    await peer.setLocalDescription(offer)
    await handle.sendAsyncWithJsep({ request: 'call', uri: addressOf(number) }, offer)
  }

  async function take(offer: Description): Promise<void> {
    const peer = openPeer()
    await handle.setRemoteDescription(offer)
    const answer = await peer.createAnswer()
    await peer.setLocalDescription(answer)
    await handle.sendAsyncWithJsep({ request: 'accept' }, answer)
  }

  async function answerTo({ event, jsep }: SipMessage): Promise<void> {
    if (event === 'registered' && callee) await call(callee)
    if (event === 'registration_failed') end('refused')
    if (event === 'incomingcall' && jsep) await take(jsep)
    if (event === 'ringing') show('ringing')
    if (event === 'accepted' && jsep) await handle.setRemoteDescription(jsep)
    if (event === 'hangup') end('hungUp')
    if (['incomingcall', 'ringing', 'accepted'].includes(event)) stopWaiting()
  }

  function hear(message: SipMessage): void {
    answerTo(message).catch(() => end('lost'))
  }

  handle.setOnParticipantJoinedPluginListener((stream) => {
    silence = webRtc.play(stream)
  })

  async function begin(): Promise<void> {
    try {
      microphone = await webRtc.openMicrophone()
    } catch {
      return end('noMicrophone')
    }
    // The customer was faster than the microphone, which would stay on.
    if (state === 'ended') return closeMicrophone()
    limit = backgroundTimer.setTimeout(() => end('lost'), COMES_WITHIN)
    await subscriber.registerJanus()
  }

  begin().catch(() => end('lost'))
  return () => end()
}
