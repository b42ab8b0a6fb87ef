/** The customer's balance of points. */
import { call } from '@/features/request/call'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { storage } from '@/foundation/storage/storage'
import { getObjectStorage } from '@/foundation/storage/store'
import { convert_time_format } from '@/foundation/utils/date'
import { queries } from '@/network/graphql'
import { start_get_totalPoint, stop_get_totalPoint, update_totalPoint } from '../state/userActions'
import type { PointByCustomer } from '../state/userReducer'

/** The balance as the server sends it: points can have fractions, and the date is a timestamp. */
type ServerPoints = { [Field in keyof PointByCustomer]?: PointByCustomer[Field] | null }

const whole = (points?: number | null) => Math.round(points ?? 0)

const setPointByCustomer = (points: ServerPoints): PointByCustomer => ({
  availablePoint: whole(points.availablePoint),
  expiringPoint: whole(points.expiringPoint),
  pendingPoint: whole(points.pendingPoint),
  totalPoint: whole(points.totalPoint),
  usablePoint: whole(points.usablePoint),
  minExpiredDate: points.minExpiredDate ? convert_time_format(points.minExpiredDate, 'DD/MM/YYYY') : '',
})

function savePointIntoStorage(point: ServerPoints): void {
  const record = getObjectStorage(CONST_STORAGE.USER_INFO)
  if (record) storage.setItem(CONST_STORAGE.USER_INFO, JSON.stringify({ ...record, point }))
}

/** Loads the balance. While it loads, a second call gets the outcome of the first. */
export const getTotalPoint = (_options?: { isSilent?: boolean }) =>
  call({
    document: queries.getTotalPoints,
    at: 'pointByCustomer',
    isBusy: (state) => state.userReducer.isFetchingPoint,
    events: {
      start: start_get_totalPoint,
      succeed: (points: ServerPoints) => {
        savePointIntoStorage(points)
        return [update_totalPoint(setPointByCustomer(points)), stop_get_totalPoint()]
      },
      fail: () => stop_get_totalPoint(false),
    },
  })
