import type { BaseViewWithLoadingProps } from './BaseViewWithLoading'

/** The names that slices have for the fields of a request. */
const NAMES = {
  isRunning: [
    'fetching',
    'isFetching',
    'isfetching',
    'isLoading',
    'loading',
    'fetchingData',
    'fetchingDetail',
  ],
  hasSucceeded: [
    'success',
    'isSuccess',
    'successGetTrackOrder',
    'successGetGuarantee',
    'successGetCareProducts',
    'successGetDetail',
    'sussessDetail',
  ],
  hasFailed: [
    'error',
    'isError',
    'errorTrackOrder',
    'errorGuarantee',
    'errorCareProducts',
    'errorGetDetail',
    'errorDetail',
  ],
  reason: [
    'errorReason',
    'descriptionError',
    'descriptionErrorDetail',
    'descriptionDetail',
    'description',
    'msg',
  ],
  code: ['errorCode', 'code'],
} as const

type Field = (typeof NAMES)[keyof typeof NAMES][number]
type OneOf<Names extends string> = { [Name in Names]: Record<Name, unknown> }[Names]

/** A request as the store keeps it: a `RequestSlot`, or one with older names. Without a known name for its failure it doesn't compile. */
export type Slot = OneOf<(typeof NAMES)['hasFailed'][number]> & { [Name in Field | 'data']?: unknown }

type Failure = {
  errorReason?: unknown
  msg?: unknown
  message?: unknown
  code?: unknown
  errorCode?: unknown
}

const isEmpty = (content: unknown) =>
  !content || (typeof content === 'object' && Object.keys(content).length === 0)

/**
 * What a container or a `ListPage` shows of a request:
 *
 *   <WrapperContainerBase {...requestProps(order, reload)} navigation={navigation} nameTitle="Chi tiết đơn hàng">
 *
 * What was loaded stays in sight while it is loaded anew, and when that fails. A request that has not begun counts as
 * loading: the screen is about to make it. `content` is what the screen draws, where that isn't the slot's `data`.
 *
 * Where one record keeps several requests, name the flags of the one that is meant:
 *
 *   requestProps({ fetching: user.isFetchingPoint, success: user.pointSuccess, error: user.pointError })
 */
export function requestProps(slot: Slot, reload?: () => unknown, content: unknown = slot.data) {
  const read = (field: keyof typeof NAMES) =>
    NAMES[field].map((name) => slot[name]).find((value) => value !== undefined)
  const [isRunning, hasFailed] = [read('isRunning'), read('hasFailed')]
  // Some slices don't keep whether a request has succeeded.
  const hasSucceeded = read('hasSucceeded') ?? !(isRunning || hasFailed)

  const hasContent = !isEmpty(content)
  const reason = read('reason')
  const failure: Failure = reason && typeof reason === 'object' ? reason : { errorReason: reason }
  const text = failure.errorReason ?? failure.msg ?? failure.message
  const code = read('code') ?? failure.code ?? failure.errorCode
  return {
    isLoading: !hasContent && (!!isRunning || !(hasSucceeded || hasFailed)),
    isSuccess: hasContent || !!hasSucceeded,
    isEmpty: !hasContent && ('data' in slot || content !== undefined),
    isError: !hasContent && !!hasFailed,
    messageError: typeof text === 'string' ? text : undefined,
    errorCode: typeof code === 'number' ? code : undefined,
    actionRetry: reload,
  } satisfies BaseViewWithLoadingProps
}
