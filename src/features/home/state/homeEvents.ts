/** What happens on the home tab. Its slice also keeps what belongs to other features, whose events lie with them. */
import * as booking from '@/features/cleaning/state/bookingEvents'
import { earnPoints } from '@/features/points/state/waitingPoints'
import { event, typesOf } from '@/features/request/events'
import { nextTourGuide } from '@/features/tour/state/tour'

const failed = () => ({ error: true as const })

export const banners = {
  start: event('START_GET_BANNER_CMS'),
  succeed: event('STOP_GET_BANNER_CMS', (bannerList: Banner[]) => ({ bannerList })),
  fail: event('ERROR_GET_BANNER', failed),
}
export const topBanners = {
  start: event('START_GET_TOP_CMS'),
  succeed: event('STOP_GET_TOP_CMS', (bannerLink: TopBanner[]) => ({ bannerLink })),
  fail: event('ERROR_GET_TOP_CMS', failed),
  reset: event('RESET_GET_TOP_CMS'),
}
export const appSetting = {
  start: event('START_UPDATE_APPSETTING'),
  stop: event('STOP_UPDATE_APPSETTING', (end?: { isSucess?: boolean; msgError?: string }) => ({
    isSucess: true,
    msgError: '',
    ...end,
  })),
}

export type Banner = { bannerID: number; link: string; image: string }
export type TopBanner = Banner & {
  content: string
  placeID: number
  description: string
  companyName: string
}

const { START_DELIVERY_TIME_TMS, ERROR_GET_BANNER, ...types } = typesOf(
  appSetting,
  { nextTourGuide },
  banners,
  earnPoints,
  topBanners,
  ...Object.values(booking),
)
/** Two names differ from the action types that they stand for. */
export const homeAction = {
  ...types,
  START_GET_DELIVERY_TIME_TMS: START_DELIVERY_TIME_TMS,
  ERROR_GET_BANNER_CMS: ERROR_GET_BANNER,
}
