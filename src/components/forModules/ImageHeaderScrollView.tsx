import { useState } from 'react'
import { Animated, type ScrollViewProps, StyleSheet, View } from 'react-native'
import { Picture, type PictureSource } from '@/foundation/pictures/Picture'
import { deviceInfo } from '@/platform/deviceInfo'

type ImageHeaderScrollViewProps = ScrollViewProps & {
  headerImage: PictureSource
  maxHeight?: number
  /** What stays of the picture when the page has scrolled. */
  minHeight?: number
}

/** A page under a picture that folds up as it scrolls. */
export function ImageHeaderScrollView(props: ImageHeaderScrollViewProps) {
  const { headerImage, maxHeight = 200, minHeight = 80, contentContainerStyle, ...page } = props
  const [scrolled] = useState(() => new Animated.Value(0))
  const folded = maxHeight - minHeight
  const translateY = scrolled.interpolate({
    inputRange: [0, folded],
    outputRange: [0, -folded],
    extrapolate: 'clamp',
  })
  return (
    <View style={styles.page}>
      <Animated.ScrollView
        scrollEventThrottle={16}
        {...page}
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { y: scrolled } } }], {
          useNativeDriver: deviceInfo.os !== 'web',
        })}
        contentContainerStyle={[{ paddingTop: maxHeight }, contentContainerStyle]}
      />
      <Animated.View style={[styles.header, { height: maxHeight, transform: [{ translateY }] }]}>
        <Picture source={headerImage} resizeMode="cover" style={StyleSheet.absoluteFill} />
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  header: { position: 'absolute', top: 0, right: 0, left: 0, overflow: 'hidden', pointerEvents: 'none' },
})
