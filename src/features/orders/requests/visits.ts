/** The customer's visits of the home service, page by page. */
import { type Call, call, networkTextOr } from '@/features/request/call'
import { joinPages, nextPage, PAGE_SIZE } from '@/features/request/pages'
import { queries } from '@/network/graphql'
import { type CareHistoryItem, visits } from '../state/historyReducer'

/** How a load ended: `isEnd` when there are no further pages. */
type Loaded = { success: true; isEnd: boolean }

export const GetCleanSchedule =
  (isMore = false, isRefresh = false, isCompleteDeliverID = -1): Call<Loaded> =>
  (dispatch, getState) => {
    const slot = () => getState().historyReducer.cleanSchedule
    const held = () => slot().dataHistory[0]?.data ?? []
    if (isMore && (slot().isEnd || held().length < PAGE_SIZE)) {
      return Promise.resolve({ data: { success: true, isEnd: true } })
    }

    const anew = isRefresh ? visits.refresh : visits.start
    return dispatch(
      call({
        document: queries.getListHistoryByCustomer,
        variables: {
          inputRequest: {
            isCompleteDeliverID,
            pageIndex: isMore ? nextPage(held()) : 1,
            pageSize: PAGE_SIZE,
          },
        },
        at: 'careResponseData.getListHistoryByCustomerResponse.getHistoryCareServiceByPhone',
        read: (page: CareHistoryItem[]) => ({ success: true as const, isEnd: page.length < PAGE_SIZE, page }),
        text: networkTextOr(),
        slot: 'visits',
        // A further page waits for a load that is running, as it begins where that ends.
        isBusy: () => isMore || slot().fetching,
        events: {
          start: isMore ? visits.loadMore : anew,
          succeed: ({ page, isEnd }) => {
            const joined = joinPages(isMore ? held() : [], page, ({ shipmentOrderID }) => shipmentOrderID)
            return visits.succeed(joined, isEnd || (isMore && joined.length === held().length))
          },
          fail: ({ errorReason, code }) => visits.fail(errorReason, code),
        },
      }),
    )
  }
