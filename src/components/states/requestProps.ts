import type { BaseViewWithLoadingProps } from './BaseViewWithLoading'

/** What a screen reads of a request. Each `RequestSlot` of the store has these fields. */
type Slot = {
  data: unknown
  fetching: boolean
  success: boolean
  error: boolean
  errorReason: string
  errorCode: number
}

const isEmpty = (data: unknown) => !data || (typeof data === 'object' && Object.keys(data).length === 0)

/**
 * What a container or a `ListPage` shows of a request:
 *
 *   <WrapperContainerBase {...requestProps(order, reload)} navigation={navigation} nameTitle="Chi tiết đơn hàng">
 *
 * What was loaded stays in sight while it is loaded anew, and when that fails. A request that has not begun counts as
 * loading: the screen is about to make it. Where the screen draws something other than the slot's `data`, that is what
 * counts: `{ ...order, data: lines }`.
 *
 * Some older slots have other names for their fields. A function `slotOf…` beside their state gives them these.
 */
export function requestProps(slot: Slot, reload?: () => unknown) {
  const { fetching, success, error, errorReason, errorCode } = slot
  const hasData = !isEmpty(slot.data)
  return {
    isLoading: !hasData && (fetching || !(success || error)),
    isSuccess: hasData || success,
    isEmpty: !hasData,
    isError: !hasData && error,
    messageError: errorReason,
    errorCode,
    actionRetry: reload,
  } satisfies BaseViewWithLoadingProps
}
