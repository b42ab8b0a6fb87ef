import { backgroundTimer } from '@/platform/backgroundTimer'
import { settings } from '@/platform/settings'
import { sound } from '@/platform/sound'
import { webRtc } from '@/platform/webRtc'
import { talk } from '../talk'
import type { SipMessage } from './AudioPlugin'
import { JanusAudioPlugin } from './JanusAudioPlugin'
import type { Description, SocketStatus } from './JanusSocket'

/** "talking": both sides can hear each other. "reconnecting": maybe they can't just now. */
export type CallState = 'connecting' | 'ringing' | 'talking' | 'reconnecting' | 'ended'

/** Why a call has ended, if not by the customer. */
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

export type RunningCall = {
  hangUp(): void
  /** Keeps from the other side what is said here. */
  mute(isMuted: boolean): void
  /** Whether the customer can choose between earpiece and loudspeaker. Each call begins at the earpiece. */
  hasEarpiece: boolean
  setLoudspeaker(isOn: boolean): void
  /** A key for the menus of the other side: a digit, "*" or "#". */
  press(key: string): void
}

/** How long to wait for the call, in ms. If the caller hung up while the customer answered, none comes. */
const COMES_WITHIN = 15_000
/** How long to wait for the sound to come back, in ms. The phone may be looking for another network. */
const COMES_BACK_WITHIN = 30_000

let endRunning = () => {}

/** One call with the call centre, from opening the microphone to hanging up. Ends another call that still runs. */
export function startCall({ uriJanus = settings.CALL_GATEWAY, ...options }: CallOptions): RunningCall {
  const { username, password, domain = settings.CALL_DOMAIN } = options.subscriber
  const { callee, tell } = options
  let microphone: MediaStream | undefined
  let isMuted = false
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

  /** Whether both sides have heard each other. */
  const isUnderWay = () => state === 'talking' || state === 'reconnecting'

  function closeMicrophone(): void {
    if (microphone) webRtc.closeMicrophone(microphone)
  }

  function stopWaiting(): void {
    if (limit !== undefined) backgroundTimer.clearTimeout(limit)
    limit = undefined
  }

  function waitAtMost(ms: number): void {
    limit ??= backgroundTimer.setTimeout(() => end('lost'), ms)
  }

  function end(reason?: CallEnd): void {
    if (state === 'ended') return
    state = 'ended'
    talk.isOn = false
    stopWaiting()
    stopFollowing()
    silence()
    handle.closePeer()
    closeMicrophone()
    void sound.endCall().catch(() => {})
    void subscriber.declinedIncomingCall()
    tell('ended', reason)
  }

  function follow({ type, code }: SocketStatus): void {
    if (state === 'ended') return
    // The sound goes on without the gateway, but if the other side hangs up now, the app doesn't learn of it.
    if (type === 'RECONNECTING') tell('reconnecting')
    if (type === 'OPEN') {
      tell(state)
      if (state === 'reconnecting') findNewWay()
    }
    if (type === 'RECONNECT_TIMEOUT' || code !== undefined) end('lost')
  }

  /** When the phone changes its network, both sides have to find out again how they reach each other. */
  function findNewWay(): void {
    waitAtMost(COMES_BACK_WITHIN)
    const body = { request: 'update' }
    const offer = handle.describe((pc) => pc.createOffer({ iceRestart: true }))
    // If the gateway can't be reached, `follow` does this again once it can.
    offer.then((jsep) => handle.sendAsyncWithJsep(body, jsep)).catch(() => {})
  }

  function followSound(peer: RTCPeerConnection): void {
    const { connectionState } = peer
    if (connectionState === 'connected') {
      stopWaiting()
      show('talking')
    }
    if (connectionState !== 'disconnected' && connectionState !== 'failed') return
    if (isUnderWay()) {
      show('reconnecting')
      findNewWay()
    } else end('lost')
  }

  function openPeer(): RTCPeerConnection {
    const peer = handle.createPeer()
    for (const track of microphone?.getTracks() ?? []) peer.addTrack(track)
    peer.onconnectionstatechange = () => followSound(peer)
    return peer
  }

  async function call(number: string): Promise<void> {
    openPeer()
    const offer = await handle.describe((pc) => pc.createOffer())
    const sent = handle.sendAsyncWithJsep({ request: 'call', uri: addressOf(number) }, offer)
    await sent.catch((failure) => {
      // Some exchanges tell by events alone how the call goes, and never answer the request itself. It then fails when
      // the line is lost, which must not end the talk.
      if (!isUnderWay()) throw failure
    })
  }

  async function take(offer: Description): Promise<void> {
    openPeer()
    await handle.setRemoteDescription(offer)
    const answer = await handle.describe((pc) => pc.createAnswer())
    await handle.sendAsyncWithJsep({ request: 'accept' }, answer)
  }

  /** The other side's answer to our call, or to `findNewWay`. Some exchanges send it twice. */
  async function takeAnswer(answer: Description): Promise<void> {
    if (handle.pc?.signalingState !== 'have-local-offer') return
    await handle.setRemoteDescription(answer)
    if (handle.pc?.connectionState === 'connected') followSound(handle.pc)
  }

  async function answerTo({ event, jsep }: SipMessage): Promise<void> {
    // Some exchanges send "registered" again in the middle of a call.
    if (event === 'registered' && callee && !handle.pc) await call(callee)
    if (event === 'registration_failed') end('refused')
    if (event === 'incomingcall' && jsep) await take(jsep)
    if (event === 'ringing') show('ringing')
    if (jsep?.type === 'answer') await takeAnswer(jsep)
    if (event === 'hangup') end('hungUp')
    if (['incomingcall', 'ringing', 'accepted'].includes(event)) stopWaiting()
  }

  function hear(message: SipMessage): void {
    answerTo(message).catch(() => end('lost'))
  }

  handle.setOnParticipantJoinedPluginListener((stream) => {
    silence = webRtc.play(stream)
  })

  function applyMute(): void {
    for (const track of microphone?.getAudioTracks() ?? []) track.enabled = !isMuted
  }

  function setLoudspeaker(isOn: boolean): void {
    void sound.routeCall(isOn ? 'loudspeaker' : 'earpiece').catch(() => {})
  }

  async function begin(): Promise<void> {
    try {
      microphone = await webRtc.openMicrophone()
    } catch {
      return end('noMicrophone')
    }
    // The customer has hung up before the microphone was open. Without this it would stay on.
    if (state === 'ended') return closeMicrophone()
    applyMute()
    sound.beginCall('Cuộc gọi với tổng đài')
    setLoudspeaker(false)
    waitAtMost(COMES_WITHIN)
    await subscriber.registerJanus()
  }

  endRunning()
  endRunning = () => end('hungUp')
  talk.isOn = true
  // In browsers, closing the page ends the call. Otherwise the other side would talk to nobody for a while.
  const stopFollowing = webRtc.onPageEnd(() => end())
  begin().catch(() => end('lost'))
  return {
    hangUp: () => end(),
    mute(next) {
      isMuted = next
      applyMute()
    },
    hasEarpiece: sound.hasEarpiece,
    setLoudspeaker,
    press: (key) => void handle.send({ request: 'dtmf_info', digit: key }),
  }
}
