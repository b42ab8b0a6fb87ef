import { isOutcomeOpen } from '@/features/request/call'
import { serve } from '@/testing/fakeServer'
import { openDemoApp } from '@/testing/localBackend'
import { typeNames, unloaded } from '@/testing/slices'
import { openTestApp } from '@/testing/testApp'
import * as campaigns from './campaigns'
import {
  createRedeemTransactionManual,
  getListNewCampaignParticipant,
  getRedeemForCampaignDetail,
  getTopRankingUser,
  resetGetTopRankingUser,
} from './campaigns'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))

let app: ReturnType<typeof openTestApp>
beforeEach(() => {
  app = openTestApp()
})

const answer = (careResponseData: object | null) =>
  serve(({ operation }) => ({ body: { data: { [operation]: { careResponseData } } } }))

test('a further page neither takes the ranking away nor shows up without the pages before it', async () => {
  const load = (isLoadMore: boolean) =>
    app.dispatch(getTopRankingUser({ inputRequest: { campaignId: 1 }, isLoadMore }))
  const ranking = () => app.state().challengeCampaignReducer.getTopRankingUserData
  const page = (pageIndex: number) => ({
    campaignTopRankingUserResponse: { pageIndex, lstResponse: [{ userInfo: `Khách ${pageIndex}` }] },
  })
  answer(page(1))
  await load(false)
  answer(null)
  await load(true)
  expect(ranking().data).toMatchObject({ pageIndex: 1, lstResponse: [{ userInfo: 'Khách 1' }] })

  answer(page(2))
  const more = load(true)
  app.dispatch(resetGetTopRankingUser())
  await more
  expect(ranking()).toMatchObject({ data: null, fetching: false })
})

test('the gift wallet keeps the old campaigns while they load anew, when it is told to', async () => {
  const campaigns = [{ campaignId: 1 }]
  const mirror = () => app.state().giftReducer.dataCampaign
  answer({ isError: false, listCampaignParticipantNewResponse: campaigns })
  await app.dispatch(getListNewCampaignParticipant())
  const again = app.dispatch(getListNewCampaignParticipant(true))
  expect(mirror()).toMatchObject({ data: campaigns, fetching: true, refreshing: true })
  await again
  expect(mirror()).toMatchObject({ data: campaigns, fetching: false, success: true, refreshing: false })
})

const request = {
  redeemId: 61,
  campaignId: 501,
  communityId: null,
  quantityRedeem: 1,
  redeemType: 'MANUAL',
}

test('a refused exchange is an answer, a failed one rejects', async () => {
  answer({ isError: true, message: 'Hết quà' })
  expect(await app.dispatch(createRedeemTransactionManual(request))).toMatchObject({ message: 'Hết quà' })
  serve(() => ({ status: 404, body: '' }))
  await expect(app.dispatch(createRedeemTransactionManual(request))).rejects.toMatchObject({ code: 1404 })
})

test('trying again after a lost answer makes no second exchange, but a later one counts as new', async () => {
  let made = 0
  let isAnswering = true
  const sent = serve(({ operation }) => {
    if (operation === 'createRedeemTransactionManual') made += 1
    if (!isAnswering) return { status: 504, body: '' }
    const listCampaignRedeemDetailResponse = [{ redeemId: 61, redeemAmount: made }]
    const careResponseData = { isError: false, message: 'Xong', listCampaignRedeemDetailResponse }
    return { body: { data: { [operation]: { careResponseData } } } }
  })
  const exchange = () => app.dispatch(createRedeemTransactionManual(request))
  const load = () => app.dispatch(getRedeemForCampaignDetail(501))
  await load()
  isAnswering = false
  expect(isOutcomeOpen(await exchange()?.catch((failure) => failure))).toBe(true)
  isAnswering = true
  expect(await exchange()).toMatchObject({ isError: false })
  expect(made).toBe(1)
  await load()
  await exchange()
  expect(made).toBe(2)
  expect(sent.at(-1)?.operation).toBe('createRedeemTransactionManual')
})

/** Feature modules dispatch actions by these names. */
const CAMPAIGN_TYPES = typeNames(
  `GET_LIST_CAMPAIGN_PARTICIPANT_APP GET_LIST_CAMPAIGN_PROMOTE GET_INFO_CAMPAIGN_DETAIL
  GET_REDEEM_FOR_CAMPAIGN_DETAIL GET_RECEIVED_GIFT_FOR_CAMPAIGN_DETAIL GET_CHALLENGE_FOR_CAMPAIGN_DETAIL
  GET_USER_RANKING GET_TOP_RANKING_USER`,
  'GET_PLR_DODU_STORES STORE_PLR_DODU_STORES',
)

test('campaigns load; an empty answer is a failure for a list, but not for the details of a campaign', async () => {
  const { app } = await openDemoApp()
  const campaignId = 501
  await Promise.all([
    app.dispatch(campaigns.getListNewCampaignParticipant()),
    app.dispatch(campaigns.getListCampaignPromote()),
    app.dispatch(campaigns.getInfoCampaignDetail(campaignId)),
    app.dispatch(campaigns.getRedeemForCampaignDetail(campaignId)),
    app.dispatch(campaigns.getReceivedGiftForCampaignDetail(campaignId)),
    app.dispatch(campaigns.getChallengeForCampaignDetail(campaignId)),
    app.dispatch(campaigns.getUserRanking(campaignId)),
    app.dispatch(campaigns.getTopRankingUser({ inputRequest: { campaignId } })),
    app.dispatch(campaigns.getPLRstoreDodu(false, [], 3, null, null, [5])),
  ])
  const { mapDodu, ...slots } = app.state().challengeCampaignReducer
  expect(unloaded(slots)).toEqual([])
  expect(mapDodu).toMatchObject({ isLoading: false, data: { isError: false } })
  expect(Object.keys(campaigns.actionChallengeCampaign).sort()).toEqual(CAMPAIGN_TYPES)

  serve(({ operation }) => ({ body: { data: { [operation]: { careResponseData: null } } } }))
  expect(await app.dispatch(campaigns.getInfoCampaignDetail(1))).toEqual({ data: undefined })
  const { error } = await app.dispatch(campaigns.getListNewCampaignParticipant())
  expect(error).toMatchObject({ code: 1002, errorReason: 'Vì một vài sự cố, vui lòng thử lại' })
})
