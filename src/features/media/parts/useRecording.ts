import { type RefObject, useEffect, useRef, useState } from 'react'
import type { MediaItem } from '@/device/media/state/mediaReducer'
import type { CameraHandle } from '@/platform/camera/types'
import { files } from '@/platform/files'
import { photos } from '@/platform/photos'

/** A film, with the seconds that were counted while it was made. */
export type Recorded = { film: MediaItem; seconds: number }

async function saveFilm(path: string): Promise<MediaItem> {
  const thumnail = await photos.save(path)
  if (!thumnail) throw new Error('The film is not in the library.')
  return { index: 0, path, thumnail, filename: `${Date.now()}.mp4`, isVideo: true, type: 'video/mp4' }
}

const drop = (path: string) => void files.delete(path).catch(() => {})

/** Makes a film with the camera, and counts its seconds. A film that nobody `take`s is deleted. */
export function useRecording(camera: RefObject<CameraHandle | null>) {
  const [isRecording, setRecording] = useState(false)
  const [seconds, setSeconds] = useState(0)
  const [recorded, setRecorded] = useState<Recorded>()
  const counted = useRef(0)
  const isMounted = useRef(true)
  const kept = useRef<string>(undefined)

  function keep(film: Recorded | undefined): void {
    if (kept.current) drop(kept.current)
    kept.current = film?.film.path
    setRecorded(film)
  }

  useEffect(() => {
    isMounted.current = true
    return () => {
      isMounted.current = false
      if (kept.current) drop(kept.current)
    }
  }, [])

  useEffect(() => {
    if (!isRecording) return
    const timer = setInterval(() => {
      counted.current += 1
      setSeconds(counted.current)
    }, 1000)
    return () => clearInterval(timer)
  }, [isRecording])

  async function start(): Promise<void> {
    counted.current = 0
    setSeconds(0)
    setRecording(true)
    let path: string | undefined
    try {
      path = await camera.current?.record()
      const length = counted.current
      // The customer may have left meanwhile; then nothing is kept.
      if (!path || !isMounted.current) throw new Error('Nobody waits for the film.')
      const film = await saveFilm(path)
      if (!isMounted.current) throw new Error('Nobody waits for the film.')
      keep({ film, seconds: length })
    } catch {
      // There is no film to send. When the camera has stopped by itself, the counter still runs until the customer
      // presses the button.
      if (path) drop(path)
    }
  }

  function stop(): void {
    setRecording(false)
    camera.current?.stopRecording()
  }

  /** Called when the film is sent with a message: then it isn't deleted. */
  function take(): void {
    kept.current = undefined
  }

  return { isRecording, seconds, recorded, start, stop, take, forget: () => keep(undefined) }
}
