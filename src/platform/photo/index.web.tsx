import { useEffect, useId, useRef, useState } from 'react'
import type { Photo as Contract, PhotoSource, Prefetch } from './types'

export type { PhotoSource } from './types'

const FADE_IN = 'opacity 150ms'

type Held = { users: number; address?: string; loading: Promise<string>; abort: AbortController }

/** The fetched photos in use. A chat shows the same one beside each message. */
const held = new Map<string, Held>()

/** Fetches a photo once for all who show it. */
function hold(uri: string, headers: Record<string, string>): Held {
  const known = held.get(uri)
  if (known) {
    known.users += 1
    return known
  }
  const abort = new AbortController()
  async function load(): Promise<string> {
    const answer = await fetch(uri, { headers, signal: abort.signal })
    if (!answer.ok) throw new Error(`The photo is refused: ${answer.status}`)
    const blob = await answer.blob()
    if (abort.signal.aborted) throw new Error('Nobody shows the photo any more')
    photo.address = URL.createObjectURL(blob)
    return photo.address
  }
  const photo: Held = { users: 1, loading: load(), abort }
  held.set(uri, photo)
  // Who asks next may have a better token.
  photo.loading.catch(() => forget(uri, photo))
  return photo
}

function forget(uri: string, photo: Held): void {
  if (held.get(uri) === photo) held.delete(uri)
}

function release(uri: string, photo: Held): void {
  photo.users -= 1
  if (photo.users > 0) return
  forget(uri, photo)
  photo.abort.abort()
  if (photo.address) URL.revokeObjectURL(photo.address)
}

/** Browsers send no headers for an image, so those that need a token are fetched by hand. */
function useAddress(source: PhotoSource, onError?: () => void): string | undefined {
  // Packaged files have numbers on phones only.
  const { uri, headers } = typeof source === 'number' ? {} : source
  const [fetched, setFetched] = useState<string>()
  const fail = useRef(onError)
  fail.current = onError

  useEffect(() => {
    if (!uri || !headers) return
    let isShown = true
    const photo = hold(uri, headers)
    photo.loading.then(
      (address) => isShown && setFetched(address),
      () => isShown && fail.current?.(),
    )
    return () => {
      isShown = false
      setFetched(undefined)
      release(uri, photo)
    }
  }, [uri, headers])

  return headers ? fetched : uri
}

const Tint = ({ id, color }: { id: string; color: string }) => (
  <svg width={0} height={0} style={{ position: 'absolute' }} aria-hidden>
    <filter id={id} colorInterpolationFilters="sRGB">
      <feFlood floodColor={color} />
      <feComposite in2="SourceAlpha" operator="in" />
    </filter>
  </svg>
)

export const Photo: Contract = ({ source, fit, tint, priority = 'normal', onLoad, onError }) => {
  const address = useAddress(source, onError)
  const [shown, setShown] = useState<string>()
  const id = useId()
  if (!address) return null
  return (
    <>
      {tint ? <Tint id={id} color={tint} /> : null}
      <img
        key={address}
        alt=""
        src={address}
        fetchPriority={priority === 'normal' ? 'auto' : priority}
        draggable={false}
        onLoad={({ currentTarget: { naturalWidth, naturalHeight } }) => {
          setShown(address)
          onLoad?.({ width: naturalWidth, height: naturalHeight })
        }}
        onError={onError}
        style={{
          width: '100%',
          height: '100%',
          objectFit: fit,
          opacity: shown === address ? 1 : 0,
          transition: FADE_IN,
          filter: tint && `url("#${id}")`,
        }}
      />
    </>
  )
}

export const prefetch: Prefetch = (uri) => {
  new Image().src = uri
}
