import { memo, useEffect, useRef, useState } from 'react'
import { Animated, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native'
import { useCarousel } from '@/components/carousel/useCarousel'
import { Skeleton } from '@/components/states/Skeleton'
import { constants } from '@/foundation/constants/app'
import { eventsTracker } from '@/foundation/logging/tracker'
import { isMotionReduced } from '@/foundation/theme/reducedMotion'
import { radius, SCREEN_MARGIN } from '@/foundation/theme/shape'
import { deviceInfo } from '@/platform/deviceInfo'
import { openBanner } from '../bannerLinks'
import type { Banner } from '../state/homeEvents'
import { useHomeInSight } from '../useHomeInSight'
import { BannerPicture } from './BannerPicture'

const useNativeDriver = deviceInfo.os !== 'web'
const HEIGHT = 100
/** On either side of the row. */
const COPIES = 2

type SlideProps = {
  banner: Banner
  /** For screen readers: the server gives slides no name. */
  label: string
  width: number
  /** From 0 beside the shown slide to 1 on it. */
  emphasis: Animated.Value
  isShown: boolean
  onPress: (banner: Banner) => void
}

const Slide = memo(function Slide({ banner, label, width, emphasis, isShown, onPress }: SlideProps) {
  const from = (rest: number) => emphasis.interpolate({ inputRange: [0, 1], outputRange: [rest, 1] })
  return (
    <Animated.View style={{ width, opacity: from(0.7), transform: [{ scale: from(0.94) }] }}>
      {banner.image ? (
        <TouchableOpacity
          accessibilityRole="link"
          accessibilityLabel={label}
          aria-hidden={!isShown}
          focusable={isShown}
          activeOpacity={1}
          onPress={() => onPress(banner)}
        >
          <BannerPicture uri={banner.image} style={styles.picture} />
        </TouchableOpacity>
      ) : null}
    </Animated.View>
  )
})

type RowProps = { banners: readonly Banner[]; slideWidth: number; isLocked: boolean }

function Row({ banners, slideWidth, isLocked }: RowProps) {
  const count = banners.length
  const isInSight = useHomeInSight()
  const { index, position, row } = useCarousel({
    count,
    width: slideWidth,
    isPlaying: isInSight && !isLocked && !isMotionReduced(),
    isLocked,
  })
  const [emphases] = useState(() => banners.map((_, place) => new Animated.Value(place === 0 ? 1 : 0)))

  // Only the slide that goes and the one that comes: browsers draw each step of a spring.
  const last = useRef(index)
  useEffect(() => {
    for (const place of new Set([last.current, index])) {
      Animated.spring(emphases[place], {
        toValue: place === index ? 1 : 0,
        friction: 4,
        tension: 40,
        // Nobody sees the rest of the movement.
        restDisplacementThreshold: 0.01,
        restSpeedThreshold: 0.1,
        useNativeDriver,
      }).start()
    }
    last.current = index
  }, [emphases, index])
  useEffect(
    () => () => {
      for (const emphasis of emphases) emphasis.stopAnimation()
    },
    [emphases],
  )

  const shown = banners[index]
  useEffect(() => {
    eventsTracker.track('view_banner', { type: 'dynamic', bannerID: shown.bannerID, url: shown.link })
  }, [shown])

  function press({ bannerID, link }: Banner) {
    if (!row.wasPressed()) return
    eventsTracker.track('press_banner', { type: 'dynamic', url: shown.link, bannerID })
    void openBanner(link)
  }

  const copies = count > 1 ? COPIES : 0
  const start = (constants.width - slideWidth) / 2 - copies * slideWidth
  const translateX = position.interpolate({ inputRange: [0, 1], outputRange: [start, start - slideWidth] })
  return (
    <View {...row.panHandlers} style={[styles.frame, SCROLLS_DOWN_ONLY]}>
      <Animated.View style={[styles.row, { transform: [{ translateX }] }]}>
        {Array.from({ length: count + 2 * copies }, (_, slot) => {
          const place = slot - copies
          const own = (place + count * COPIES) % count
          return (
            <Slide
              key={place}
              banner={banners[own]}
              label={`Xem ưu đãi ${own + 1} trên ${count}`}
              width={slideWidth}
              emphasis={emphases[own]}
              isShown={place === index}
              onPress={press}
            />
          )
        })}
      </Animated.View>
    </View>
  )
}

type BannerCarouselProps = Omit<RowProps, 'isLocked'> & { isLoading: boolean; isLocked?: boolean }

/** Banners that turn by themselves, while the customer looks at them. */
export function BannerCarousel({ banners, slideWidth, isLoading, isLocked = false }: BannerCarouselProps) {
  if (banners.length === 0) {
    return isLoading ? <Skeleton type="wave" style={[styles.picture, styles.placeholder]} /> : null
  }
  // Another number of banners is another row, which begins at its first slide.
  return <Row key={banners.length} banners={banners} slideWidth={slideWidth} isLocked={isLocked} />
}

/** Browsers would take a finger that moves sideways for the start of a scroll, and end the touch. */
const SCROLLS_DOWN_ONLY = { touchAction: 'pan-y' } as ViewStyle

const styles = StyleSheet.create({
  frame: { width: constants.width, height: HEIGHT, marginTop: 16, overflow: 'hidden' },
  row: { flexDirection: 'row' },
  picture: { width: '100%', height: HEIGHT, borderRadius: radius.large },
  placeholder: { width: constants.width - 2 * SCREEN_MARGIN, marginTop: 16, alignSelf: 'center' },
})
