import { memo } from 'react'
import { constants } from '@/foundation/constants/app'
import { SCREEN_MARGIN } from '@/foundation/theme/shape'
import { queries } from '@/network/graphql'
import { BannerCarousel } from './BannerCarousel'
import { useBanners } from './useBanners'

const PLACE = { placeId: '8078' }

/** The banners of the place right under the utilities. */
export const FixedBanner = memo(function FixedBanner() {
  return (
    <BannerCarousel
      {...useBanners(queries.getBannerByPlaceIdCMS, PLACE)}
      slideWidth={constants.width - 2 * SCREEN_MARGIN}
    />
  )
})
