/** The first type that the browser can write is taken. The back-end expects MP4, but older browsers know only WebM. */
const FILM_TYPES = ['video/mp4', 'video/webm']
const BITS_PER_SECOND = 1_500_000

/** Turns on the light beside the camera where there is one. Gives the way to turn it off. */
export function lightTorch(stream: MediaStream): () => void {
  const [track] = stream.getVideoTracks()
  const light = (torch: boolean) =>
    void track.applyConstraints({ advanced: [{ torch } as MediaTrackConstraintSet] }).catch(() => {})
  light(true)
  return () => light(false)
}

/** What `video` shows now, as a JPEG file. */
export async function drawPicture(video: HTMLVideoElement, quality: number) {
  const { videoWidth: width, videoHeight: height } = video
  const canvas = Object.assign(document.createElement('canvas'), { width, height })
  canvas.getContext('2d')?.drawImage(video, 0, 0)
  const blob = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', quality))
  if (!blob) throw new Error('The picture cannot be written.')
  return { uri: URL.createObjectURL(blob), width, height }
}

/** Records until `stop` is called. `film` fails when the camera ends it by itself, and when nothing was recorded. */
export function startRecording(stream: MediaStream): { film: Promise<string>; stop(): void } {
  const mimeType = FILM_TYPES.find((type) => MediaRecorder.isTypeSupported(type))
  const recorder = new MediaRecorder(stream, { mimeType, videoBitsPerSecond: BITS_PER_SECOND })
  const pieces: Blob[] = []
  let isAsked = false
  const film = new Promise<string>((resolve, reject) => {
    recorder.ondataavailable = ({ data }) => pieces.push(data)
    recorder.onstop = () => {
      const blob = new Blob(pieces, { type: mimeType })
      if (isAsked && blob.size > 0) resolve(URL.createObjectURL(blob))
      else reject(new Error('There is no film.'))
    }
    recorder.onerror = reject
  })
  recorder.start()
  return {
    film,
    stop: () => {
      isAsked = true
      if (recorder.state !== 'inactive') recorder.stop()
    },
  }
}
