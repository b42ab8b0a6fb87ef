import { Image } from 'expo-image'
import type { Photo as Contract, Prefetch } from './types'

export type { PhotoSource } from './types'

/** In ms. */
const FADE_IN = 150

const FILL = { width: '100%', height: '100%' } as const

export const Photo: Contract = ({ source, fit, tint, priority, onLoad, onError }) => (
  <Image
    source={source}
    style={FILL}
    contentFit={fit}
    tintColor={tint}
    priority={priority}
    transition={FADE_IN}
    onLoad={onLoad && ((event) => onLoad(event.source))}
    onError={onError}
  />
)

export const prefetch: Prefetch = (uri) => {
  Image.prefetch(uri).catch(() => {})
}
