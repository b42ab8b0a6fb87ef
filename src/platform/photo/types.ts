import type { ComponentType } from 'react'

/** A packaged file, or an address, with headers where the server asks for a token. */
export type PhotoSource = number | { uri?: string; headers?: Record<string, string> }

export type PhotoProps = {
  source: PhotoSource
  fit: 'contain' | 'cover' | 'fill' | 'none'
  /** Fills the photo's shape with one colour. */
  tint?: string
  /** Which photos of a screen are loaded first. */
  priority?: 'low' | 'normal' | 'high'
  onLoad?: (size: { width: number; height: number }) => void
  onError?: () => void
}

/** An image of pixels. It fills its parent, and fades in once it is there. */
export type Photo = ComponentType<PhotoProps>

/** Begins to load a photo that a later screen shows. Never fails. */
export type Prefetch = (uri: string) => void
