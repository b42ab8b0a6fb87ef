import { memo, useEffect, useReducer } from 'react'
import { type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Photo } from '@/platform/photo'
import { VectorImage } from '@/platform/vectorImage'
import { Colors } from '../theme/colors'
import { isLate } from './art'
import { LINE } from './art/kit'
import type { PictureName } from './art/later'
import { boxOf, drawingOf, prepareDrawings } from './svg'

export type { PictureName }

/** A catalogue entry, the name of a packaged picture, a link, or a packaged file. */
export type PictureSource = string | number | { uri?: string; headers?: Record<string, string> }

type Fit = 'contain' | 'cover' | 'stretch' | 'center'

export type PictureProps = {
  /** The name of a packaged picture. */
  name?: PictureName
  source?: PictureSource | null
  /** Width and height in points. Without it the style decides, or else the drawing's own size. */
  size?: number
  /** Tint. */
  color?: string
  /** Drawings are shown whole, photos and backgrounds cover their place, unless told otherwise. */
  resizeMode?: Fit
  style?: StyleProp<ImageStyle>
  /** What a screen reader says. Without it the picture is decoration and is passed over. */
  label?: string
  testID?: string
  /** Which pictures of a screen are loaded first. */
  priority?: 'low' | 'normal' | 'high'
  /** Only for pictures from an address: packaged ones are there at once. */
  onLoad?: (size: { width: number; height: number }) => void
  onError?: () => void
}

const ASPECT = { contain: 'xMidYMid meet', center: 'xMidYMid meet', cover: 'xMidYMid slice', stretch: 'none' }
const FIT = { contain: 'contain', center: 'none', cover: 'cover', stretch: 'fill' } as const

/** Packaged pictures have bare names; whatever holds a scheme or a path is an address. */
export const isPictureName = (uri: string) => !/[:/]/.test(uri)

const Drawn = memo(function Drawn({ name, color, fit }: { name: string; color?: string; fit: Fit }) {
  const drawing = drawingOf(name)
  return (
    <VectorImage
      markup={drawing.body}
      viewBox={`0 0 ${boxOf(drawing).join(' ')}`}
      preserveAspectRatio={ASPECT[fit]}
      color={color ?? drawing.color ?? Colors.NEUTRALS_200}
      fill="none"
      stroke="currentColor"
      strokeWidth={drawing.weight ?? LINE}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  )
})

/** Whether the drawing is still on its way. Its picture keeps its place, and is drawn again once it has come. */
function useIsLate(name = ''): boolean {
  const [, drawAgain] = useReducer((times: number) => times + 1, 0)
  const mustWait = name !== '' && isLate(name)
  useEffect(() => {
    if (mustWait) void prepareDrawings().then(drawAgain)
  }, [mustWait])
  return mustWait
}

/** Without width and height a drawing takes its own size; with one of them it keeps its proportions. */
function ownSize(name: string, style: ImageStyle): ViewStyle | undefined {
  if (style.flex !== undefined || style.position === 'absolute' || style.aspectRatio !== undefined)
    return undefined
  const [width, height] = boxOf(drawingOf(name))
  if (style.width === undefined && style.height === undefined) return { width, height }
  return style.width === undefined || style.height === undefined ? { aspectRatio: width / height } : undefined
}

export const Picture = memo(function Picture(props: PictureProps) {
  const { name, source, size, color, resizeMode, style, label, testID, priority, onLoad, onError } = props
  const { tintColor, resizeMode: styleFit, ...place } = StyleSheet.flatten(style) ?? {}
  const tint = color ?? (typeof tintColor === 'string' ? tintColor : undefined)
  const entry = name ?? source ?? ''
  const uri = typeof entry === 'string' ? entry : typeof entry === 'number' ? undefined : (entry.uri ?? '')
  const drawn = uri !== undefined && isPictureName(uri) ? uri : undefined
  const isDrawingLate = useIsLate(drawn)
  const isWhole = drawn !== undefined && !drawingOf(drawn).fills
  const fit = resizeMode ?? (styleFit && styleFit in FIT ? (styleFit as Fit) : isWhole ? 'contain' : 'cover')
  const sized = size === undefined ? undefined : { width: size, height: size }

  return (
    <View
      testID={testID}
      role={label ? 'img' : undefined}
      aria-label={label}
      accessible={!!label}
      aria-hidden={!label}
      style={[
        drawn === undefined ? styles.photo : sized ? undefined : ownSize(drawn, place),
        sized,
        place as ViewStyle,
      ]}
    >
      {drawn === undefined ? (
        <Photo
          source={typeof entry === 'string' ? { uri: entry } : entry}
          fit={FIT[fit]}
          tint={tint}
          priority={priority}
          onLoad={onLoad}
          onError={onError}
        />
      ) : drawn && !isDrawingLate ? (
        <Drawn name={drawn} color={tint} fit={fit} />
      ) : null}
    </View>
  )
})

const styles = StyleSheet.create({ photo: { overflow: 'hidden' } })
