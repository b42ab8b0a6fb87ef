import { memo, useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { Skeleton } from '@/components/states/Skeleton'
import { MyText } from '@/components/text/MyText'
import { constants } from '@/foundation/constants/app'
import { eventsTracker } from '@/foundation/logging/tracker'
import { ink } from '@/foundation/theme/roles'
import { radius, SCREEN_MARGIN } from '@/foundation/theme/shape'
import { queries } from '@/network/graphql'
import { openTopBanner } from '../bannerLinks'
import type { TopBanner } from '../state/homeEvents'
import { BannerPicture } from './BannerPicture'
import { useBanners } from './useBanners'

/** The values of `placeID`. The server sends them as numbers or as texts. */
const LARGE = 0
const SMALL = 1

const GAP = 8
const WIDTH = (constants.width - 2 * SCREEN_MARGIN - GAP) / 2

type SlotProps = { banner?: TopBanner; isLarge?: boolean }

function Slot({ banner, isLarge }: SlotProps) {
  const size = isLarge ? styles.large : styles.small
  if (!banner) return <View style={size} />
  const { link: url, placeID, bannerID } = banner
  return (
    <TouchableDebounce
      activeOpacity={0.75}
      accessibilityRole="link"
      accessibilityLabel={banner.content || banner.companyName || 'Xem ưu đãi'}
      onPress={() => {
        eventsTracker.track('press_banner', { type: 'static', url, placeID, bannerID })
        void openTopBanner(banner)
      }}
    >
      <BannerPicture uri={banner.image} priority={isLarge ? 'normal' : 'low'} style={size} />
    </TouchableDebounce>
  )
}

type HomeTopBannerProps = {
  /** The customer has pulled the home tab down. */
  refreshingHome?: boolean
}

/** One large and two small banners under the name of a brand. */
export const HomeTopBanner = memo(function HomeTopBanner({ refreshingHome = false }: HomeTopBannerProps) {
  const { banners, isLoading, refetch } = useBanners<TopBanner>(queries.getBannerTopCMS)
  useEffect(() => {
    if (refreshingHome) refetch()
  }, [refreshingHome, refetch])

  if (isLoading) {
    return (
      <View style={styles.block}>
        <Skeleton type="wave" style={styles.titleWaiting} />
        <View style={styles.row}>
          <Skeleton type="wave" style={styles.large} />
          <View style={styles.column}>
            <Skeleton type="wave" style={styles.small} />
            <Skeleton type="wave" style={styles.small} />
          </View>
        </View>
      </View>
    )
  }
  if (banners.length === 0) return null

  const at = (place: number) => banners.filter(({ placeID }) => Number(placeID ?? Number.NaN) === place)
  const [large] = at(LARGE)
  const [first, second] = at(SMALL)
  return (
    <View style={styles.block}>
      {large?.companyName ? (
        <MyText text={large.companyName} category="h6" accessibilityRole="header" style={styles.title} />
      ) : null}
      <View style={styles.row}>
        <Slot banner={large} isLarge />
        <View style={styles.column}>
          <Slot banner={first} />
          <Slot banner={second} />
        </View>
      </View>
    </View>
  )
})

const styles = StyleSheet.create({
  block: { gap: 12, marginTop: 16, marginHorizontal: SCREEN_MARGIN },
  // As high as the skeleton that stands here while the title loads.
  title: { minHeight: 32, color: ink.strong, lineHeight: 32 },
  titleWaiting: { width: 100, height: 32, borderRadius: radius.small },
  row: { flexDirection: 'row', gap: GAP },
  column: { justifyContent: 'space-between' },
  large: { width: WIDTH, height: (184 * WIDTH) / 168, borderRadius: radius.large },
  small: { width: WIDTH, height: (88 * WIDTH) / 167, borderRadius: radius.large },
})
