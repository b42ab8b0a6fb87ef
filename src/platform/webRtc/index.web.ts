import type { WebRtc } from './types'

const { RTCPeerConnection, RTCSessionDescription, RTCIceCandidate, MediaStream } = window

export const webRtc: WebRtc = {
  RTCPeerConnection,
  RTCSessionDescription,
  RTCIceCandidate,
  MediaStream,
  openMicrophone: () => navigator.mediaDevices.getUserMedia({ audio: true }),
  closeMicrophone: (stream) => {
    for (const track of stream.getTracks()) track.stop()
  },
  play: (stream) => {
    const player = new Audio()
    player.srcObject = stream
    // A page that records may play without a tap. What ends the call ends this wait, too.
    player.play().catch(() => {})
    return () => {
      player.srcObject = null
    }
  },
  onPageEnd: (listener) => {
    window.addEventListener('pagehide', listener)
    return () => window.removeEventListener('pagehide', listener)
  },
}
