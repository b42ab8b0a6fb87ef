/** Cancelling a visit of the home service, with a reason. */

import { type Call, call, settle } from '@/features/request/call'
import { withLoader } from '@/foundation/overlays/withLoader'
import { getInfoUser } from '@/foundation/utils/customer'
import { setCustomError } from '@/network/errors'
import { mutations, queries } from '@/network/graphql'
import type { CancelReason } from '../state/records'
import { cancellation, cancelReasons, detail } from '../state/trackOrderReducer'
import { CANCELLED_VISIT, isCancelledVisit } from '../status'
import { GetDetailCareProductTMS } from './orderDetail'

export const getDataNoteCancel = () =>
  call({
    document: queries.getDataNoteCancel,
    at: 'tmsDataNoteCancelResponse',
    read: (reasons: CancelReason[]) => {
      if (reasons.length === 0) throw setCustomError()
      return reasons
    },
    isBusy: (state) => state.trackOrderReducer.dataNoteCancel.fetching,
    events: cancelReasons,
  })

type Answer = { isError?: boolean | null; message?: string | null }
const REFUSED = 'cancelSaleOrder'

/** Cancels the opened visit. Takes its number and key as its detail has them. */
export const cancelSaleOrder =
  (note: string | undefined, saleOrderID: string | number, saleOrderKey?: string | null): Call<Answer> =>
  (dispatch, getState) => {
    const { gender, fullName } = getInfoUser()
    if (!note) {
      const error = setCustomError(undefined, '', `${gender} vui lòng chọn lý do huỷ đơn`)
      dispatch(cancellation.fail(error))
      return Promise.resolve({ error })
    }
    const customer = fullName ? `${gender} ${fullName}` : gender
    const refused = ({ message }: Answer) =>
      setCustomError(undefined, REFUSED, message?.trim() || `Đã có lỗi xảy ra, ${customer} vui lòng thử lại`)

    /** The visit itself, while its page is the one that is open. */
    function opened() {
      const { data } = getState().trackOrderReducer.dataDetailOrder
      const ids = [data.crmSaleOrderID, data.saleOrderOnlineID]
      return ids.some((id) => String(id) === String(saleOrderID)) ? data : undefined
    }
    const { erpSaleOrderID } = opened() ?? {}
    const inputRequest = {
      saleOrderID: Number.parseInt(String(saleOrderID), 10),
      note,
      lstERPSaleOrderID: erpSaleOrderID ? [erpSaleOrderID] : [],
      saleOrderKey,
    }
    const sent = dispatch(
      call({
        document: mutations.cancelSaleOrder,
        variables: { inputRequest },
        at: 'careResponseData',
        refused,
        read: (answer: Answer) => {
          // Only a plain "no error" says that the visit is off.
          if (answer.isError !== false) throw refused(answer)
          return answer
        },
        isBusy: (state) => state.trackOrderReducer.cancelSaleOrder.fetching,
        key: saleOrderID,
        landed: async (): Promise<Answer | undefined> => {
          const visit = await settle(dispatch(GetDetailCareProductTMS(true)))
          return visit && isCancelledVisit(visit) ? { isError: false } : undefined
        },
        text: ({ error, errorReason }) =>
          error === REFUSED ? errorReason : 'Có chút gián đoạn trong quá trình xử lý. Vui lòng thử lại sau.',
        events: {
          ...cancellation,
          succeed: (answer: Answer) => {
            const visit = opened()
            // The open visit is marked as cancelled at once. If it couldn't be loaded again, its page would go on
            // asking for money.
            return [
              cancellation.succeed(answer),
              ...(visit ? [detail.succeed({ ...visit, ...CANCELLED_VISIT })] : []),
            ]
          },
          // The technician may have been there meanwhile. Then the page shouldn't go on offering to cancel.
          fail: (failure) => [
            cancellation.fail(failure),
            ...(failure.error === REFUSED && opened() ? [GetDetailCareProductTMS(true)] : []),
          ],
        },
      }),
    )
    return withLoader(sent, 'Đang gửi yêu cầu hủy lịch')
  }

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

export const {
  reset: resetGetDataNoteCancel,
  start: startGetDataNoteCancel,
  succeed: sucessGetDataNoteCancel,
  fail: errorGetDataNoteCancel,
} = cancelReasons
export const {
  reset: resetCancelSaleOrder,
  start: startCancelSaleOrder,
  succeed: sucessCancelSaleOrder,
  fail: errorCancelSaleOrder,
} = cancellation
