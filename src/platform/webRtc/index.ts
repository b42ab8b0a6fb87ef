import * as library from '@livekit/react-native-webrtc'
import type { WebRtc } from './types'

// The library's parts behave like the browser's as far as calls use them; its types only resemble them.
const { RTCPeerConnection, RTCSessionDescription, RTCIceCandidate, MediaStream } =
  library as unknown as WebRtc

export const webRtc: WebRtc = {
  RTCPeerConnection,
  RTCSessionDescription,
  RTCIceCandidate,
  MediaStream,
  openMicrophone: () =>
    library.mediaDevices.getUserMedia({ audio: true }) as Promise<unknown> as Promise<MediaStream>,
  // `stop` would only mute the microphone, and not give it back to the phone.
  closeMicrophone: (stream) => (stream as unknown as library.MediaStream).release(),
  // Phones play whatever sound a connection brings.
  play: () => () => {},
  onPageEnd: () => () => {},
}
