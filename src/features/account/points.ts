/** The customer's balance of points. */
import type { AppThunk } from '@/features/slices'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { storage } from '@/foundation/storage/storage'
import { getObjectStorage } from '@/foundation/storage/store'
import { convert_time_format } from '@/foundation/utils/date'
import { queries } from '@/network/graphql'
import { graphqlBase } from '@/network/graphqlBase'
import { currentSession } from '@/network/session'
import type { PointByCustomer } from './state/userReducer'
import { start_get_totalPoint, stop_get_totalPoint, update_totalPoint } from './userActions'

/** Numbers with fractions, and the date in a form of its own. */
type ServerPoints = { [Field in keyof PointByCustomer]?: PointByCustomer[Field] | null }

type Answer = {
  getTotalPointByCustomer?: { isError?: boolean; pointByCustomer?: ServerPoints | null } | null
}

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

/** Loads the balance; one load at a time. The slice tells how it ended. */
export const getTotalPoint =
  (_options: { isSilent?: boolean } = {}): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (getState().userReducer.isFetchingPoint) return
    const session = currentSession()
    dispatch(start_get_totalPoint())
    try {
      const { getTotalPointByCustomer } = await graphqlBase<Answer>('query', queries.getTotalPoints)
      if (session !== currentSession()) return
      const points = getTotalPointByCustomer?.isError ? undefined : getTotalPointByCustomer?.pointByCustomer
      if (points) {
        dispatch(update_totalPoint(setPointByCustomer(points)))
        savePointIntoStorage(points)
      }
      dispatch(stop_get_totalPoint(Boolean(points)))
    } catch {
      if (session === currentSession()) dispatch(stop_get_totalPoint(false))
    }
  }
