type Wanted = { isFront?: boolean; hasSound?: boolean; width: number; height: number }
type Listeners = {
  ready: (stream: MediaStream) => void
  /** There is no picture, or none any more. */
  fail: () => void
}

/** Shows the camera's picture in `video`. Gives the function that turns the camera off. */
export function showCamera(video: HTMLVideoElement, wanted: Wanted, tell: Listeners): () => void {
  let isOpen = true
  let stream: MediaStream | undefined

  function close(): void {
    isOpen = false
    for (const track of stream?.getTracks() ?? []) {
      track.removeEventListener('ended', fail)
      track.stop()
    }
    // `video` may already show the picture of a newer call.
    if (video.srcObject === stream) video.srcObject = null
  }
  function fail(): void {
    if (!isOpen) return
    close()
    tell.fail()
  }

  async function run(): Promise<void> {
    stream = await navigator.mediaDevices.getUserMedia({
      audio: wanted.hasSound === true,
      video: {
        facingMode: wanted.isFront ? 'user' : 'environment',
        width: { ideal: wanted.width },
        height: { ideal: wanted.height },
      },
    })
    // The customer has left before the camera was open. It would stay on.
    if (!isOpen) return close()
    const [track] = stream.getVideoTracks()
    track.addEventListener('ended', fail)
    // Customers expect a mirror, unless the camera looks away from them.
    const isMirror = track.getSettings().facingMode !== 'environment'
    video.style.transform = isMirror ? 'scaleX(-1)' : ''
    video.srcObject = stream
    await video.play()
    if (isOpen) tell.ready(stream)
  }
  run().catch(fail)
  return close
}
