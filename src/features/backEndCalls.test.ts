import { get_oauth_tokenV2 } from '@/features/signIn/requests/signIn'
import { serve } from '@/testing/fakeServer'
import { startLocalBackend } from '@/testing/localBackend'
import { openTestApp } from '@/testing/testApp'
import * as campaigns from './campaigns/requests/campaigns'
import * as gifts from './gifts/requests/rewardPrograms'
import * as home from './home/requests/actionHome'
import { homeReducer, homeState } from './home/state/homeReducer'
import * as detail from './orders/requests/orderDetail'
import { _RefeshLoadmoreTrackOrder, GetDataTrackOrderInit } from './orders/requests/orderLists'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))

let app: ReturnType<typeof openTestApp>
beforeEach(() => {
  app = openTestApp()
})

async function signIn() {
  const backend = startLocalBackend()
  await app.dispatch(get_oauth_tokenV2('0901234567', 'Zelvano1'))
  return backend
}

/** The slots of a slice that are not loaded. */
const unloaded = (slice: object) =>
  Object.entries(slice).flatMap(([name, { success, fetching }]) => (success && !fetching ? [] : name))

const words = (text: string) => text.split(/\s+/)
/** The names of action types, sorted. Most calls have four, of which `calls` holds the common part. */
const typeNames = (calls: string, others: string) =>
  [
    ...words(calls).flatMap((name) =>
      ['START', 'SUCCESS', 'ERROR', 'RESET'].map((phase) => `${phase}_${name}`),
    ),
    ...words(others),
  ].sort()

/** Feature modules dispatch actions by these names. */
const CAMPAIGN_TYPES = typeNames(
  `GET_LIST_CAMPAIGN_PARTICIPANT_APP GET_LIST_CAMPAIGN_PROMOTE GET_INFO_CAMPAIGN_DETAIL
  GET_REDEEM_FOR_CAMPAIGN_DETAIL GET_RECEIVED_GIFT_FOR_CAMPAIGN_DETAIL GET_CHALLENGE_FOR_CAMPAIGN_DETAIL
  GET_USER_RANKING GET_TOP_RANKING_USER`,
  'GET_PLR_DODU_STORES STORE_PLR_DODU_STORES',
)
const HOME_TYPES = typeNames(
  `GET_DATA_PROMOTION_PRODUCT_TMS GET_PROMOTION_PRODUCT_TMS GET_DELIVERY_TIME_TMS CREATE_CARE_PRODUCT_V2
  GET_LIST_VOUCHER_BY_CUSTOMER_VUDIVER GET_PAYMENT_ACCOUNT_TMS GET_BANK_ACCOUNT GET_PAYMENT_METHOD
  CHECK_NEW_CUSTOMER_TMS CREATE_VOUCHER_NEW_CUSTOMER`,
  `START_GET_DATA_CLEAN_SCHEDULE SET_DATA_CLEAN_SCHEDULE ERROR_GET_DATA_CLEAN_SCHEDULE
  CHANGE_SELECTED HIDE_HEADER_SUGGESTION
  START_GET_TIME_SET_CLEAN SET_TIME_SET_CLEAN ERROR_TIME_SET_CLEAN RESET_TIME_CLEAN
  START_FETCHING_CLEAN_SCHEDULE SUCCESS_CLEAN_SCHEDULE ERROR_CLEAN_SCHEDULE RESET_CLEAN_SCHEDULE
  SAVE_INFO_CUSTOMER_INPUT SAVE_DATA_SET_CLEAN_REDUP SAVE_PROMOTION_SELECTED SAVE_LST_VOUCHER_REQUEST_NEWS
  SAVE_PROMOTION_IMEI_ERROR_CODE_30_REQUIRE_PINCODE SAVE_CREATE_CLEAN_PRODUCT_PARAMS_FOR_PREVEW
  START_GET_BANNER_CMS STOP_GET_BANNER_CMS ERROR_GET_BANNER_CMS
  START_GET_TOP_CMS STOP_GET_TOP_CMS ERROR_GET_TOP_CMS RESET_GET_TOP_CMS
  START_GET_LIST_EARN_POINT STOP_GET_LIST_EARN_POINT
  START_UPDATE_APPSETTING STOP_UPDATE_APPSETTING NEXT_TOUR_GUIDE`,
)

test('a claim tells the customer of the voucher, and loads the programmes and the stock again', async () => {
  await signIn()
  await Promise.all([
    app.dispatch(gifts.getAttributeByRewardProgram({ rewardProgramId: 901 })),
    app.dispatch(gifts.GetRewardUnitDescription({ rewardProgramId: 901 })),
    app.dispatch(gifts.getBirthdayPopupService()),
    app.dispatch(gifts.getReportRuzIder({ rewardProgramId: 901, pageIndex: 1, pageSize: 2 })),
  ])
  await app.dispatch(gifts.getReportRuzIder({ rewardProgramId: 901, pageIndex: 2, pageSize: 2 }, true))
  const request = { voucherConcern: '', recordType: 'APPZLV', attributes: { rewardProgramID: 901 } }
  await app.dispatch(
    gifts.getRewardIssueGiftByRewardProgram({ rewardProgramId: 901, ...request }, () => {}, 901),
  )
  expect(app.alert).toHaveBeenCalledWith(expect.objectContaining({ message: 'Lấy quà thành công' }))
  expect(app.hideLoader).toHaveBeenCalledTimes(1)

  await app.dispatch(
    gifts.getRewardProgramLimit({ rewardProgramIds: 901, attributes: { rewardProgramId: 901 } }),
  )
  expect(unloaded(app.state().rewardProgramReducer)).toEqual([])
  expect(app.state().rewardProgramReducer.getReportRuzIder.data).toHaveLength(4)
})

test('a claim that is repeated after a lost answer brings the same voucher', async () => {
  const { exchanges } = await signIn()
  const rewardRecords = []
  for (const voucherConcern of ['1', '1', '2']) {
    const request = { voucherConcern, recordType: 'APPZLV', attributes: { rewardProgramID: 901 } }
    const claim = gifts.getRewardIssueGiftByRewardProgram({ rewardProgramId: 901, ...request }, () => {}, 901)
    expect(await app.dispatch(claim)).toBe(true)
    const { answer = '' } = exchanges.findLast(({ body }) => body.includes('voucherConcern')) ?? {}
    rewardRecords.push(/"rewardRecordId":\d+/.exec(answer)?.[0])
  }
  const [first, repeated, next] = rewardRecords
  expect(repeated).toBe(first)
  expect(next).not.toBe(first)
})

test('who asks for a programme that has ended is told so', async () => {
  const careResponseData = { isError: true, messageDetail: 'KRV004', message: 'Đã kết thúc' }
  serve(() => ({ body: { data: { getAttributeByRewardProgram: { careResponseData } } } }))
  const onEnd = jest.fn()
  await app.dispatch(gifts.getAttributeByRewardProgramUnit({ rewardProgramId: 901 }, onEnd))
  expect(onEnd).toHaveBeenCalledWith('KRV004')
  const slot = app.state().rewardProgramReducer.getAttributeByRewardProgram
  expect(slot).toMatchObject({ errorReason: 'KRV004', message: 'Đã kết thúc', fetching: false })
})

test('both lists of orders load at once; a refresh keeps the rows; every kind of order opens', async () => {
  await signIn()
  const orders = () => app.state().trackOrderReducer
  await Promise.all([
    app.dispatch(GetDataTrackOrderInit()),
    app.dispatch(GetDataTrackOrderInit({ isHistory: '1' })),
  ])
  expect(orders().dataTrackOrderDelivering).toMatchObject({ successGetTrackOrder: true, fetchingData: false })
  const [{ data: rows }] = orders().dataTrackOrder

  const refresh = app.dispatch(_RefeshLoadmoreTrackOrder(true, 1))
  expect(orders()).toMatchObject({ isRefresh: true, dataTrackOrder: [{ data: rows }] })
  await refresh
  expect(orders()).toMatchObject({ isRefresh: false, dataTrackOrder: [{ data: rows }] })

  for (const order of rows) {
    app.dispatch(detail.setItemDetailOrder(order))
    const load = order.brandId === 12 ? detail.GetDetailCareProductTMS : detail.GetDetailTrackOrder
    await Promise.all([app.dispatch(load()), app.dispatch(detail.getPointBySO())])
    expect(orders()).toMatchObject({ dataDetailOrder: { sussessDetail: true }, dataPoint: { success: true } })
  }
})

test('campaigns load; an empty answer is a failure for a list, but not for the details of a campaign', async () => {
  await signIn()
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

test('the home tab loads, and the booking begins anew with the services of an earlier order', async () => {
  await signIn()
  await Promise.all([
    app.dispatch(home.getBannerCMS()),
    app.dispatch(home.getBannerTopMainCMS()),
    app.dispatch(home.startGetEarnPoint()),
  ])
  const { bannerCMS, topBanner, listEarnPoint } = app.state().homeReducer
  expect([bannerCMS.bannerList.length, topBanner.bannerLink.length, listEarnPoint.length]).not.toContain(0)
  expect(Object.keys(home.actionHome).sort()).toEqual(HOME_TYPES)

  const after = (...actions: { type: string }[]) => actions.reduce(homeReducer, homeState).cleanScheduleState
  const { DataSchedule, ...others } = homeState.cleanScheduleState
  expect(after(home.startGetBankAccount({}), home.setCleanRedup([1]))).toEqual({
    ...others,
    DataSchedule: { ...DataSchedule, dataSetCleanRedup: [1] },
  })
  const failure = { code: 5, errorReason: 'Hết hàng' }
  const { cleanSchedulePromotionData } = after(
    home.errorGetDataPromotionProductTMS(failure),
    home.startGetDataPromotionProductTMS(),
  )
  expect(cleanSchedulePromotionData.getDataPromotionProductTMSData).toMatchObject({
    fetching: true,
    descriptionError: failure,
  })
})
