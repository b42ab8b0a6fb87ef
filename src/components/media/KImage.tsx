import { memo, type ReactNode, useMemo, useState } from 'react'
import { type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { isPictureName, Picture, type PictureProps, type PictureSource } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { mediaSource } from './mediaSource'

type ImageSize = { width: number; height: number }

export type KImageProps = {
  /** A link or the name of a packaged picture, alone or as `uri`. */
  source?: PictureSource | null
  /** Style of the whole image or, with `containerStyle`, of the picture inside its container. */
  style?: StyleProp<ImageStyle>
  containerStyle?: StyleProp<ViewStyle>
  resizeMode?: PictureProps['resizeMode']
  priority?: 'low' | 'normal' | 'high'
  /** Stands in until the picture has loaded, and for good when there is none. */
  PlaceholderContent?: ReactNode
  placeholderStyle?: StyleProp<ViewStyle>
  /** Shows the picture at its natural size, as far as there is room. */
  isFullSize?: boolean
  getSizeImage?: (width: number, height: number) => void
  accessibilityLabel?: string
  testID?: string
}

function sourceOf(source: KImageProps['source']): Exclude<PictureSource, string> {
  if (typeof source === 'number') return source
  const { uri, headers } = typeof source === 'string' ? { uri: source, headers: undefined } : (source ?? {})
  return headers ? { uri, headers } : mediaSource(uri)
}

/** Every picture that comes from an address. */
export const KImage = memo(function KImage(props: KImageProps) {
  const { source, style, containerStyle, PlaceholderContent, isFullSize, getSizeImage } = props
  const given = typeof source === 'object' ? source : undefined
  const link = typeof source === 'object' ? source?.uri : source
  // A new object at each drawing would load the picture again.
  const entry = useMemo(
    () => sourceOf(given?.headers ? { uri: given.uri, headers: given.headers } : link),
    [link, given?.uri, given?.headers],
  )
  const [loaded, setLoaded] = useState<{ entry: unknown } & ImageSize>()

  const uri = typeof entry === 'number' ? undefined : (entry.uri ?? '')
  const isPackaged = uri === undefined || (uri !== '' && isPictureName(uri))
  const isShown = isPackaged || loaded?.entry === entry
  const natural =
    isFullSize && loaded ? { width: loaded.width, aspectRatio: loaded.width / loaded.height } : null

  if (isPackaged && !containerStyle) {
    return (
      <Picture
        source={entry}
        style={style}
        resizeMode={props.resizeMode}
        label={props.accessibilityLabel}
        testID={props.testID}
      />
    )
  }
  return (
    <View
      style={[
        styles.container,
        containerStyle ?? (style as StyleProp<ViewStyle>),
        natural && [styles.natural, natural],
      ]}
      testID={props.testID}
    >
      {uri === '' ? null : (
        <Picture
          source={entry}
          style={containerStyle && style ? style : styles.fill}
          resizeMode={props.resizeMode ?? 'cover'}
          priority={props.priority}
          label={props.accessibilityLabel}
          onLoad={({ width, height }) => {
            setLoaded({ entry, width, height })
            getSizeImage?.(width, height)
          }}
        />
      )}
      {PlaceholderContent && !isShown ? (
        <View style={[styles.placeholder, props.placeholderStyle]}>{PlaceholderContent}</View>
      ) : null}
    </View>
  )
})

const styles = StyleSheet.create({
  container: { overflow: 'hidden' },
  fill: { width: '100%', height: '100%' },
  natural: { maxWidth: '100%', height: 'auto' },
  placeholder: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.NEUTRALS_GRAY_4,
  },
})
