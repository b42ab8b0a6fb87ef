import { bookingState, followBooking } from '@/features/cleaning/state/bookingReducer'
import { change, sliceReducer } from '@/features/request/events'
import { type RequestSlot, requestSlot } from '@/features/request/requestSlot'
import * as events from './homeEvents'

export { homeAction, nextTourGuide } from './homeEvents'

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
export const listEarnPoint = {
  fetching: false,
  isSuccess: false,
  isError: false,
  data: {} as unknown,
  length: 0 as number | undefined,
}

export const slotOfEarnPoints = (slot: typeof listEarnPoint): RequestSlot<unknown> => ({
  ...requestSlot(slot.data),
  fetching: slot.fetching,
  success: slot.isSuccess,
  error: slot.isError,
})

/** The number 0 until the tour guide starts, then the text of its step. */
export const toolTipState = { toolTip: 0 as number | string }

export const homeState = {
  bannerCMS,
  topBanner,
  listEarnPoint,
  toolTipState,
  ...bookingState,
}

export const homeReducer = sliceReducer(homeState, (on, slot) => {
  on(events.nextTourGuide, (state, { toolTip }) => change(state, { toolTipState: { toolTip } }))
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
  on(events.earnPoints.start, ({ listEarnPoint: it }) =>
    change(it, { fetching: true, isSuccess: false, isError: false, data: [] }),
  )
  on(events.earnPoints.stop, ({ listEarnPoint: it }, { data: { isSuccess, isError, data, length } }) =>
    change(it, { fetching: false, isSuccess, isError, data, length }),
  )

  followBooking(on, slot)
})
