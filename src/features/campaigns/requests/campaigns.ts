/** Requests about the challenge campaigns. */

import { updateCampaignToGift } from '@/features/gifts/requests/giftWallet'
import { abandon, ask, type Call, call, settle } from '@/features/request/call'
import type { AppThunk, RootState } from '@/features/slices'
import { constants } from '@/foundation/constants/app'
import { setCustomError } from '@/network/errors'
import { mutations, queries } from '@/network/graphql'
import {
  challenge,
  type challengeCampaignState,
  info,
  participants,
  promoted,
  receivedGifts,
  redeems,
  stores,
  topRanking,
  userRanking,
} from '../state/challengeCampaignReducer'
import type {
  CampaignParticipant,
  CampaignRedeem,
  CampaignStore,
  CampaignStores,
  CampaignTopRankingPage,
  ProductId,
} from '../state/records'

export { setCustomError as convertErrorObject } from '@/network/errors'
export { actionChallengeCampaign } from '../state/challengeCampaignReducer'

const slice = (state: RootState) => state.challengeCampaignReducer

/** A slot is not loaded twice at once, except for another campaign. */
const once = (slot: Exclude<keyof typeof challengeCampaignState, 'mapDodu'>, campaignID?: number) => ({
  isBusy: (state: RootState) => slice(state)[slot].fetching,
  key: campaignID,
})

export const getDataCampaignFeature = (): AppThunk => (dispatch) => {
  void dispatch(getListNewCampaignParticipant())
  void dispatch(getListCampaignPromote())
}

/**
 * The gift wallet shows the same list, but from a slice of its own, which is updated here as well. With `keepsOld` it
 * shows the old list until the new one arrives.
 */
export const getListNewCampaignParticipant =
  (keepsOld = false): Call<CampaignParticipant[]> =>
  (dispatch, getState) => {
    const old = slice(getState()).getListCampaignParticipantAppData.data ?? []
    const idle = { descriptionError: '', error: false, fetching: false, isEmpty: false, success: false }
    const mirror = (state: Partial<typeof idle>, data: CampaignParticipant[] = [], refreshing = false) =>
      updateCampaignToGift({ ...idle, ...state, data, refreshing })
    return dispatch(
      call({
        document: queries.getListNewCampaignParticipant,
        at: 'listCampaignParticipantNewResponse',
        ...once('getListCampaignParticipantAppData'),
        events: {
          ...participants,
          start: () => [participants.start(), mirror({ fetching: true }, keepsOld ? old : [], keepsOld)],
          succeed: (list) => [participants.succeed(list), mirror({ success: true }, list)],
          fail: (failure) => [
            participants.fail(failure),
            mirror({ error: true, descriptionError: failure.errorReason }),
          ],
        },
      }),
    )
  }

export const getUserRanking = (campaignId: number) =>
  call({
    document: queries.getUserRankingParticipantApp,
    variables: { campaignId },
    at: 'campaignUserRanking',
    events: userRanking,
  })

export const startGetTopRankingUser = topRanking.start
export const resetGetTopRankingUser = topRanking.reset

type RankingRequest = { inputRequest: { campaignId: number }; isLoadMore?: boolean }

export const getTopRankingUser =
  ({ inputRequest: { campaignId }, isLoadMore }: RankingRequest): Call<CampaignTopRankingPage | undefined> =>
  (dispatch, getState) => {
    const held = () => (isLoadMore ? slice(getState()).getTopRankingUserData.data : undefined)
    const pageIndex = (held()?.pageIndex ?? 0) + 1
    return dispatch(
      call({
        document: queries.getTopRankingUserParticipantApp,
        variables: { inputRequest: { campaignId, pageSize: constants.ISDEV ? 4 : 20, pageIndex } },
        at: 'careResponseData?.campaignTopRankingUserResponse',
        ...once('getTopRankingUserData', campaignId),
        keepsData: true,
        events: {
          ...topRanking,
          start: () => topRanking.start(isLoadMore),
          succeed: (page?: CampaignTopRankingPage) => {
            // The customer has left the ranking meanwhile, and its first pages are gone. Alone, this one would look
            // like the top.
            if (pageIndex > 1 && !held()) return []
            const entries = [...(held()?.lstResponse ?? []), ...(page?.lstResponse ?? [])]
            return topRanking.succeed(page ? { ...page, lstResponse: entries } : (held() ?? undefined))
          },
        },
      }),
    )
  }

const campaign = (campaignID: number) => ({ inputRequest: { campaignID, campaignCode: '' } })

export const getInfoCampaignDetail = (campaignID: number) =>
  call({
    document: queries.getInfoCampaignDetail,
    variables: campaign(campaignID),
    at: 'careResponseData?.campaignDetailInfoRes',
    ...once('getInfoCampaignDetailData', campaignID),
    events: info,
  })

export const getRedeemForCampaignDetail = (campaignID: number) =>
  call({
    document: queries.getRedeemForCampaignDetail,
    variables: campaign(campaignID),
    at: 'careResponseData?.listCampaignRedeemDetailResponse',
    ...once('getRedeemForCampaignDetailData', campaignID),
    events: redeems,
  })

export const getReceivedGiftForCampaignDetail = (campaignID: number) =>
  call({
    document: queries.getReceivedGiftForCampaignDetail,
    variables: campaign(campaignID),
    at: 'careResponseData?.listCampaignReceivedGiftDetailResponse',
    ...once('getReceivedGiftForCampaignDetailData', campaignID),
    events: receivedGifts,
  })

export const getChallengeForCampaignDetail = (campaignID: number) =>
  call({
    document: queries.getChallengeForCampaignDetail,
    variables: campaign(campaignID),
    at: 'careResponseData?.challengeForCampaignDetailRes',
    ...once('getChallengeForCampaignDetailData', campaignID),
    events: challenge,
  })

export const getListCampaignPromote = () =>
  call({
    document: queries.getListCampaignPromote,
    at: 'careResponseData?.listCampaignParticipantNewResponse',
    ...once('getListCampaignPromoteData'),
    events: promoted,
  })

export const resetGetInfoCampaignDetail = info.reset
export const resetGetRedeemForCampaignDetail = redeems.reset
export const resetGetReceivedGiftForCampaignDetail = receivedGifts.reset
export const resetGetChallengeForCampaignDetail = challenge.reset
export const resetGetListCampaignPromote = promoted.reset

export const resetAllDataCampaignDetail = (): AppThunk => (dispatch) => {
  for (const { reset } of [info, redeems, receivedGifts, challenge]) dispatch(reset())
}

type RedeemRequest = {
  redeemId: number
  campaignId: number
  communityId: null
  quantityRedeem: number
  redeemType: string
}
type RedeemAnswer = { isError?: boolean; message?: string }

/** Shown after an exchange when the service sends no text of its own. */
export const EXCHANGED = 'Đổi quà thành công.'

/** Asks the service how often the customer has exchanged for this gift. */
const countExchanges = async ({ campaignId, redeemId }: RedeemRequest): Promise<number> => {
  const list: CampaignRedeem[] | undefined = await ask({
    document: queries.getRedeemForCampaignDetail,
    variables: campaign(campaignId),
    at: 'careResponseData?.listCampaignRedeemDetailResponse',
    landed: true,
  })
  return list?.find((redeem) => redeem.redeemId === redeemId)?.redeemAmount ?? 0
}

/** Exchanges what was collected for a gift. A refusal is no error but an answer, with a text for the customer. */
export const exchangeForGift =
  (request: RedeemRequest): Call<RedeemAnswer | undefined> =>
  (dispatch, getState) => {
    const { data: redeems } = slice(getState()).getRedeemForCampaignDetailData
    const made = redeems?.find(({ redeemId }) => redeemId === request.redeemId)?.redeemAmount
    const exchange = call({
      document: mutations.createRedeemTransactionManual,
      variables: { inputRequest: request },
      read: (answer?: { careResponseData?: RedeemAnswer | null } | null) => {
        if (!answer?.careResponseData) throw setCustomError()
        return answer.careResponseData
      },
      // When an answer gets lost, the customer tries again. By this key the second try is known as the same exchange
      // and first looks for it at the service, even if the page already counts it.
      key: request.redeemId,
      landed:
        made === undefined
          ? undefined
          : async () =>
              (await countExchanges(request)) > made ? { isError: false, message: EXCHANGED } : undefined,
    })
    return dispatch(exchange)
  }

/** `exchangeForGift` for feature modules, which expect a rejected promise when the call fails. */
export const createRedeemTransactionManual =
  (request: RedeemRequest): AppThunk<Promise<RedeemAnswer | undefined>> =>
  (dispatch) =>
    settle(dispatch(exchangeForGift(request)))

export const startGetPLRstoreDodu = (): AppThunk => (dispatch) => {
  dispatch(stores.start())
}

const isOnMap = ({ location }: CampaignStore) =>
  Math.abs(location?.lat ?? Number.NaN) <= 90 && Math.abs(location?.lon ?? Number.NaN) <= 180

export const getPLRstoreDodu = (
  usesLocation: boolean,
  location: number[],
  provinceID: number | null,
  districtID: number | null,
  wardID: number | null,
  listProductInventory: ProductId[],
) =>
  call({
    document: queries.getStoreByCampaignHelmet,
    variables: {
      inputRequest: {
        brand: 'PLR',
        location: usesLocation ? location : null,
        address: usesLocation ? null : { provinceID, districtID, wardID },
        listProductInventory,
      },
    },
    read: (found?: CampaignStores | null) => ({
      ...found,
      isError: found?.isError === true,
      // The map can't draw a store without a place, and would then show none at all.
      listDistanceStoreRes: found?.listDistanceStoreRes?.filter(isOnMap) ?? [],
    }),
    events: {
      start: stores.start,
      succeed: stores.store,
      fail: ({ errorReason: messageDetail }) =>
        stores.store({ isError: true, messageDetail, listDistanceStoreRes: [] }),
    },
  })

/** For the store map when it closes: its next visit begins without stores, even if a search still runs. */
export const leaveStores = (): AppThunk => (dispatch) => {
  abandon(stores.start.type)
  dispatch(stores.store({ isError: undefined, listDistanceStoreRes: [] }))
}
