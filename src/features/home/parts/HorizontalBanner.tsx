import { memo } from 'react'
import { useAppSelector } from '@/features/store'
import { constants } from '@/foundation/constants/app'
import { queries } from '@/network/graphql'
import { BannerCarousel } from './BannerCarousel'
import { useBanners } from './useBanners'

const PROVINCE = { provinceID: 3 }
/** The room beside the shown slide, in which the edges of its neighbours can be seen. */
const SIDES = 88

/** The general banners. They hold still while the floating report button is dragged over them. */
export const HorizontalBanner = memo(function HorizontalBanner() {
  const isDragging = useAppSelector((state) => state.uiReducer.isDragging)
  return (
    <BannerCarousel
      {...useBanners(queries.getBannerCMS, PROVINCE)}
      slideWidth={constants.width - SIDES}
      isLocked={isDragging}
    />
  )
})
