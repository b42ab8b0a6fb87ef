import { type ReactNode, useState } from 'react'
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Photo } from '@/platform/photo'

export type ImageLoadProps = {
  /** Only its web address counts. */
  source: { uri?: string }
  style?: StyleProp<ViewStyle>
  borderRadius?: number
  /** Shows that the picture is on its way. */
  isShowActivity?: boolean
  loadingStyle?: { size?: 'small' | 'large' | number; color?: string }
  /** Lies over the whole picture. */
  children?: ReactNode
}

/** A picture from the web. One that fails leaves its place empty. */
export function ImageLoad({ source, style, borderRadius, ...props }: ImageLoadProps) {
  const [hasEnded, setHasEnded] = useState(false)
  const end = () => setHasEnded(true)
  if (!source.uri) return null
  return (
    <View style={[styles.box, style, borderRadius !== undefined && { borderRadius }]}>
      <Photo source={{ uri: source.uri }} fit="cover" onLoad={end} onError={end} />
      {props.isShowActivity && !hasEnded ? (
        <View style={styles.cover}>
          <ActivityIndicator
            size={props.loadingStyle?.size ?? 'small'}
            color={props.loadingStyle?.color ?? 'gray'}
          />
        </View>
      ) : null}
      {props.children ? <View style={StyleSheet.absoluteFill}>{props.children}</View> : null}
    </View>
  )
}

const styles = StyleSheet.create({
  box: { overflow: 'hidden' },
  cover: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
})
