import { useEffect, useId, useRef, useState } from 'react'
import type { Photo as Contract, PhotoSource, Prefetch } from './types'

export type { PhotoSource } from './types'

const FADE_IN = 'opacity 150ms'

/** Browsers send no headers for an image, so those that need a token are fetched by hand. */
function useAddress(source: PhotoSource, onError?: () => void): string | undefined {
  // Packaged files have numbers on phones only.
  const { uri, headers } = typeof source === 'number' ? {} : source
  const [fetched, setFetched] = useState<string>()
  const fail = useRef(onError)
  fail.current = onError

  useEffect(() => {
    if (!uri || !headers) return
    let address: string | undefined
    const abort = new AbortController()
    fetch(uri, { headers, signal: abort.signal })
      .then((answer) => (answer.ok ? answer.blob() : Promise.reject(answer.status)))
      .then((blob) => {
        if (abort.signal.aborted) return
        address = URL.createObjectURL(blob)
        setFetched(address)
      })
      .catch(() => {
        if (!abort.signal.aborted) fail.current?.()
      })
    return () => {
      abort.abort()
      setFetched(undefined)
      if (address) URL.revokeObjectURL(address)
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
