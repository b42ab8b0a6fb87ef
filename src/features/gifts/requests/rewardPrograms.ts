/** Reward programmes: what the customer may claim, and who has claimed. */

import { call, settle } from '@/features/request/call'
import type { AppThunk } from '@/features/slices'
import { askCustomer, tell } from '@/foundation/overlays/tell'
import { withLoader } from '@/foundation/overlays/withLoader'
import { setCustomError } from '@/network/errors'
import { mutations, queries } from '@/network/graphql'
import {
  attributes,
  claim,
  limits,
  popups,
  programs,
  type RewardIssueResult,
  type RewardProgramAttribute,
  recipients,
  units,
} from '../state/rewardProgramReducer'
import { takenBy } from '../stock'

/** Notifications and popups carry the id as text. */
type ProgramRequest = { rewardProgramId: number | string }
type Refusal = { message?: string | null; messageDetail?: string | null }

const TRY_AGAIN = 'Có lỗi xảy ra, vui lòng thử lại'
const refused = ({ message }: Refusal) => setCustomError(undefined, '', message || TRY_AGAIN)

/** `isRefresh` keeps what is known of the same programme until the answer is there. */
export const getAttributeByRewardProgram = (inputRequest: ProgramRequest, isRefresh = false) =>
  call({
    document: queries.getAttributeByRewardProgram,
    variables: { inputRequest },
    at: 'listAttributeRewardProgramResponse',
    refused,
    key: inputRequest.rewardProgramId,
    keepsData: isRefresh,
    events: attributes,
  })

/**
 * `onEnd` gets the server's code of a refusal: "KRV004" when the programme has ended. It isn't called when a newer
 * request has taken over, or after a sign-out.
 */
export const getAttributeByRewardProgramUnit =
  (inputRequest: ProgramRequest, onEnd: (code?: string) => void): AppThunk<Promise<void>> =>
  async (dispatch) => {
    type Answer = Refusal & {
      isError?: boolean
      listAttributeRewardProgramResponse?: RewardProgramAttribute[]
    }
    let code: string | undefined
    const { data, error } = await dispatch(
      call({
        document: queries.getAttributeByRewardProgram,
        variables: { inputRequest },
        key: inputRequest.rewardProgramId,
        keepsData: true,
        read: (found?: { careResponseData?: Answer | null } | null) => found?.careResponseData ?? {},
        events: {
          ...attributes,
          succeed: ({ isError, listAttributeRewardProgramResponse, message, messageDetail }) => {
            if (listAttributeRewardProgramResponse && !isError)
              return attributes.succeed(listAttributeRewardProgramResponse)
            code = messageDetail ?? undefined
            return attributes.fail(code ?? TRY_AGAIN, message ?? undefined)
          },
        },
      }),
    )
    if (data || error) onEnd(code)
  }

type LimitRequest = {
  rewardProgramIds: number
  attributes: { rewardProgramId: number | string; rewardUnitId?: number }
}

export const getRewardProgramLimit = (inputRequest: LimitRequest, isRefresh = false) =>
  call({
    document: queries.getRewardProgramLimit,
    variables: { inputRequest },
    at: 'listRewardProgramLimitResponse',
    refused,
    key: inputRequest.rewardProgramIds,
    keepsData: isRefresh,
    events: limits,
  })

type ClaimRequest = ProgramRequest & {
  voucherConcern: string
  recordType: string
  attributes: { rewardProgramID: number }
}

/** `gift` is missing when the answer got lost, and only the stock shows that the claim went through. */
type Claimed = { gift?: RewardIssueResult; message: string }
const CLAIMED = 'Lấy quà thành công'

/**
 * Claims a voucher, tells the customer how that went, and gives whether it was claimed. `onConfirm` opens the voucher.
 */
export const getRewardIssueGiftByRewardProgram =
  (inputRequest: ClaimRequest, onConfirm: () => void, rewardProgramIds: number): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const loadStock = () =>
      getRewardProgramLimit({ rewardProgramIds, attributes: { rewardProgramId: rewardProgramIds } }, true)
    const reload = [getListRewardProgramByCustomer(), loadStock()]
    const before = takenBy(getState().rewardProgramReducer.getRewardProgramLimit.data)
    const { data, error } = await withLoader(
      dispatch(
        call({
          document: queries.getRewardIssueGiftByRewardProgram,
          variables: { inputRequest },
          at: 'careResponseData',
          refused: ({ message }) => notClaimed(message),
          read: (answer: Refusal & { rewardIssueGiftByRewardProgramRes?: RewardIssueResult }): Claimed => {
            const { rewardIssueGiftByRewardProgramRes: gift, message } = answer
            if (!gift) throw notClaimed(message)
            return { gift, message: message || CLAIMED }
          },
          isBusy: (state) => state.rewardProgramReducer.getRewardIssueGiftByRewardProgram.fetching,
          key: rewardProgramIds,
          landed: async (dispatch): Promise<Claimed | undefined> => {
            const isTaken = takenBy(await settle(dispatch(loadStock()))) > before
            return isTaken ? { message: CLAIMED } : undefined
          },
          events: {
            ...claim,
            succeed: ({ gift }) => [...reload, claim.succeed(gift)],
            fail: (failure) => [...reload, claim.fail(failure)],
          },
        }),
      ),
    )
    if (data) {
      const { message } = data
      askCustomer({
        type: 'success',
        message,
        confirmText: 'Xem quà',
        onConfirmPressed: onConfirm,
      })
    }
    if (error) tell({ message: error.errorReason, confirmText: 'Đóng' })
    return data !== undefined
  }

const notClaimed = (message?: string | null) =>
  setCustomError(
    undefined,
    'getRewardIssueGiftByRewardProgram_error',
    message || 'Lỗi lấy voucher, vui lòng thử lại',
  )

type RecipientsRequest = ProgramRequest & {
  pageIndex: number
  pageSize: number
  fromDate?: null
  toDate?: null
}

export const getReportRuzIder = (inputRequest: RecipientsRequest, isMore = false) =>
  call({
    document: queries.getRewardEntryByCustomer,
    variables: { inputRequest },
    at: 'reportRuzIderRes',
    refused,
    isBusy: (state) => state.rewardProgramReducer.getReportRuzIder.fetching,
    key: inputRequest.rewardProgramId,
    keepsData: isMore,
    events: recipients,
  })

export const getListRewardProgramByCustomer = () =>
  call({
    document: queries.getListRewardProgramByCustomer,
    at: 'listRewardProgramByCustomerRes',
    refused,
    events: programs,
  })

/**
 * Loads the gifts that a programme lets choose from, and forgets the limits, which belong to the programme that was
 * open before.
 */
export const GetRewardUnitDescription = (inputRequest: ProgramRequest) =>
  call({
    document: queries.GetRewardUnitDescription,
    variables: { inputRequest },
    at: 'listRewardUnitDescriptionRes?',
    events: { ...units, start: () => [units.start(), limits.reset()] },
  })

export const getBirthdayPopupService = () =>
  call({
    document: queries.GetPopupProgramByCustomer,
    at: 'listPopupProgramByCustomerResponse',
    // The home tab and its popup ask at the same moment.
    isBusy: (state) => state.rewardProgramReducer.dataPopupGift.fetching,
    events: {
      start: popups.start,
      succeed: (list: Parameters<typeof popups.end>[0]) => popups.end(list, true),
      fail: () => popups.end([], false),
    },
  })

type SeenRequest = {
  listAttribute: { attributeCode: string; value: number; valueType: string }
  popupCustomerId: number
}

export const updatePopupProgramByCustomer = (inputRequest: SeenRequest) =>
  call({ document: mutations.updatePopupProgramByCustomer, variables: { inputRequest } })

export const findRewardWithAttributeKey = (
  list: readonly RewardProgramAttribute[] | null | undefined,
  code: string,
): RewardProgramAttribute | undefined => list?.find(({ attributeCode }) => attributeCode === code)

const NEW_YEAR_CAPTIONS = [
  'Rắn Chắc Mặc Bền',
  'Rắn Rỏi Thành Tài',
  'Rồng Rắn Lên Lương',
  'Rắn Tay Tháo Vát',
  'Cứng Rắn Bứt Phá',
  'Rắn Up Hoá Rồng',
]

export const getConfettiExtraContent = (): string =>
  `NHẢ LỘC - ${NEW_YEAR_CAPTIONS[Math.floor(Math.random() * NEW_YEAR_CAPTIONS.length)]}`

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

export { setCustomError as convertErrorObject } from '@/network/errors'
export { actionRewardProgram } from '../state/rewardProgramReducer'
