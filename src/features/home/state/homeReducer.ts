import { bookingState, followBooking } from '@/features/cleaning/state/bookingReducer'
import { followEarnPoints, listEarnPoint } from '@/features/points/state/waitingPoints'
import { change, sliceReducer } from '@/features/request/events'
import { nextTourGuide, toolTipState } from '@/features/tour/state/tour'
import * as events from './homeEvents'

type List<
  Event extends (...args: never[]) => object,
  Field extends keyof ReturnType<Event>,
> = ReturnType<Event>[Field]

export const bannerCMS = {
  isfetching: false,
  bannerList: [] as List<typeof events.banners.succeed, 'bannerList'>,
  error: false,
}
export const topBanner = {
  isfetching: false,
  bannerLink: [] as List<typeof events.topBanners.succeed, 'bannerLink'>,
  error: false,
}
export const homeState = {
  bannerCMS,
  topBanner,
  listEarnPoint,
  toolTipState,
  ...bookingState,
}

export const homeReducer = sliceReducer(homeState, (on, slot) => {
  on(nextTourGuide, (state, { toolTip }) => change(state, { toolTipState: { toolTip } }))
  slot((state) => state.bannerCMS).follows(events.banners, {
    start: (it) => change(it, { isfetching: true }),
    succeed: (it, { bannerList }) => change(it, { isfetching: false, bannerList }),
    fail: (it) => change(it, { isfetching: false, error: true }),
  })
  slot((state) => state.topBanner).follows(events.topBanners, {
    start: (it) => change(it, { isfetching: true }),
    succeed: (it, { bannerLink }) => change(it, { isfetching: false, bannerLink }),
    fail: (it) => change(it, { isfetching: false, error: true }),
  })

  followEarnPoints(on)
  followBooking(on, slot)
})
