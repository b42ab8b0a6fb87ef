import { memo, useCallback, useEffect, useRef } from 'react'
import { StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native'
import { useCarousel } from '@/components/carousel/useCarousel'
import { Skeleton } from '@/components/states/Skeleton'
import { constants } from '@/foundation/constants/app'
import { eventsTracker } from '@/foundation/logging/tracker'
import { isMotionReduced } from '@/foundation/theme/reducedMotion'
import { radius, SCREEN_MARGIN } from '@/foundation/theme/shape'
import { cubicBezier, MotionView } from '@/platform/motion'
import { openBanner } from '../bannerLinks'
import type { Banner } from '../state/homeEvents'
import { BannerPicture } from './BannerPicture'
import { useHomeInSight } from './useHomeInSight'

const HEIGHT = 100
/** How many slides are repeated on either side of the row, so that it seems to have no end. */
const COPIES = 2

type SlideProps = {
  banner: Banner
  /** For screen readers: the server gives slides no name. */
  label: string
  width: number
  /** The shown slide and its copies. */
  isRaised: boolean
  isShown: boolean
  onPress: (banner: Banner) => void
}

const Slide = memo(function Slide({ banner, label, width, isRaised, isShown, onPress }: SlideProps) {
  return (
    <MotionView style={[{ width }, SETTLING, isRaised ? styles.raised : styles.resting]}>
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
    </MotionView>
  )
})

type RowProps = { banners: readonly Banner[]; slideWidth: number; isLocked: boolean }

function Row({ banners, slideWidth, isLocked }: RowProps) {
  const count = banners.length
  const isInSight = useHomeInSight()
  const { index, position, turning, row } = useCarousel({
    count,
    width: slideWidth,
    isPlaying: isInSight && !isLocked && !isMotionReduced(),
    isLocked,
  })

  const shown = banners[index]
  const latest = useRef(shown)
  useEffect(() => {
    latest.current = shown
    eventsTracker.track('view_banner', { type: 'dynamic', bannerID: shown.bannerID, url: shown.link })
  }, [shown])

  const press = useCallback(
    ({ bannerID, link }: Banner) => {
      if (!row.wasPressed()) return
      // The event has the link of the slide in the middle, but the id of the pressed one.
      eventsTracker.track('press_banner', { type: 'dynamic', url: latest.current.link, bannerID })
      void openBanner(link)
    },
    [row],
  )

  const copies = count > 1 ? COPIES : 0
  const translateX = (constants.width - slideWidth) / 2 - (copies + position) * slideWidth
  return (
    <View {...row.panHandlers} style={[styles.frame, SCROLLS_DOWN_ONLY]}>
      <MotionView style={[styles.row, { transform: [{ translateX }] }, turning]}>
        {Array.from({ length: count + 2 * copies }, (_, slot) => {
          const place = slot - copies
          const bannerIndex = (place + count * COPIES) % count
          return (
            <Slide
              key={place}
              banner={banners[bannerIndex]}
              label={`Xem ưu đãi ${bannerIndex + 1} trên ${count}`}
              width={slideWidth}
              isRaised={bannerIndex === index}
              isShown={place === index}
              onPress={press}
            />
          )
        })}
      </MotionView>
    </View>
  )
}

type BannerCarouselProps = Omit<RowProps, 'isLocked'> & { isLoading: boolean; isLocked?: boolean }

/** Banners that turn by themselves, while the customer looks at them. */
export function BannerCarousel({ banners, slideWidth, isLoading, isLocked = false }: BannerCarouselProps) {
  if (banners.length === 0) {
    return isLoading ? <Skeleton type="wave" style={[styles.picture, styles.placeholder]} /> : null
  }
  // With another number of banners the row begins anew, at its first slide.
  return <Row key={banners.length} banners={banners} slideWidth={slideWidth} isLocked={isLocked} />
}

/** Browsers would take a finger that moves sideways for the start of a scroll, and end the touch. */
const SCROLLS_DOWN_ONLY = { touchAction: 'pan-y' } as ViewStyle

/** Swings a little too far and back, like a spring. */
const SETTLING = {
  transitionProperty: ['opacity', 'transform'],
  transitionDuration: '350ms',
  transitionTimingFunction: cubicBezier(0.28, 0.14, 0.33, 1.82),
}

const styles = StyleSheet.create({
  raised: { opacity: 1, transform: [{ scale: 1 }] },
  resting: { opacity: 0.7, transform: [{ scale: 0.94 }] },
  frame: { width: constants.width, height: HEIGHT, marginTop: 16, overflow: 'hidden' },
  row: { flexDirection: 'row' },
  picture: { width: '100%', height: HEIGHT, borderRadius: radius.large },
  placeholder: { width: constants.width - 2 * SCREEN_MARGIN, marginTop: 16, alignSelf: 'center' },
})
