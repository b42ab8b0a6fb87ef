import { useState } from 'react'
import { Animated, ScrollView, type ScrollViewProps, StyleSheet, View } from 'react-native'
import { Picture, type PictureSource } from '@/foundation/pictures/Picture'

type ImageHeaderScrollViewProps = ScrollViewProps & {
  headerImage: PictureSource
  maxHeight?: number
  /** What stays of the picture when the page has scrolled. */
  minHeight?: number
}

/** A page under a picture that folds up as it scrolls. */
export function ImageHeaderScrollView(props: ImageHeaderScrollViewProps) {
  const { headerImage, maxHeight = 200, minHeight = 80, ...page } = props
  const [scrolled] = useState(() => new Animated.Value(0))
  const folded = maxHeight - minHeight
  const translateY = scrolled.interpolate({
    inputRange: [0, folded],
    outputRange: [0, -folded],
    extrapolate: 'clamp',
  })
  return (
    <View style={styles.page}>
      <ScrollView
        scrollEventThrottle={16}
        {...page}
        onScroll={(event) => {
          scrolled.setValue(event.nativeEvent.contentOffset.y)
          page.onScroll?.(event)
        }}
        contentContainerStyle={[{ paddingTop: maxHeight }, page.contentContainerStyle]}
      />
      <Animated.View style={[styles.header, { height: maxHeight, transform: [{ translateY }] }]}>
        <Picture source={headerImage} resizeMode="cover" style={StyleSheet.absoluteFill} />
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  header: { position: 'absolute', top: 0, right: 0, left: 0, overflow: 'hidden', pointerEvents: 'none' },
})
