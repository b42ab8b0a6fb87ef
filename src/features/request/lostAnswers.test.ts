/**
 * Plays everything that changes something at the servers, with the answer lost on the way back. It must happen only
 * once, and the customer must not read that it has failed. A new operation that changes something needs a row here, or
 * a test of its own that is named in `elsewhere`.
 */
import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { waitFor } from '@testing-library/react'
import { createIdentity } from '@/device/tillCode/stotp'
import { unlinkGreenBag } from '@/features/account/requests/greenBags'
import { createVerify, deteleVerify } from '@/features/account/requests/linkedApps'
import { register_User_Face, update_avatar_info } from '@/features/account/requests/pictures'
import * as settings from '@/features/account/requests/settings'
import * as addresses from '@/features/addresses/requests/addresses'
import { declineIncomingAudioCall } from '@/features/calls/requests/incomingCalls'
import { createVoucherNewCustomer } from '@/features/cleaning/requests/promotions'
import { get_userInfo } from '@/features/customer/requests/customer'
import * as offers from '@/features/customer/requests/offerPreferences'
import { getTotalPoint } from '@/features/customer/requests/points'
import { update_info, update_info_christmas } from '@/features/customer/requests/profileSave'
import { subscribeNotify, unSubscribeNotify } from '@/features/customer/requests/pushSubscription'
import * as season from '@/features/games/requests/christmasEvent'
import * as wheel from '@/features/games/requests/luckyWheel'
import { confirmGift } from '@/features/gifts/requests/giftWallet'
import * as rewards from '@/features/gifts/requests/rewardPrograms'
import * as popups from '@/features/gifts/requests/wowGifts'
import * as home from '@/features/home/requests/homeCalls'
import * as notices from '@/features/notifications/requests/notifications'
import * as repairs from '@/features/orders/requests/actionGuarantee'
import { cancelSaleOrder } from '@/features/orders/requests/cancellation'
import { GetDetailCareProductTMS, setItemDetailOrder } from '@/features/orders/requests/orderDetail'
import { createAccumulatePoint, createCheckIn } from '@/features/points/requests/earning'
import { acptRejectPendingPoint } from '@/features/points/requests/pendingPoints'
import { create_cheque, deleteCheque } from '@/features/points/requests/spentPoints'
import { confirmFlowCode, requestFlowCode } from '@/features/signIn/requests/flows'
import { getVoiceOTP } from '@/features/signIn/requests/otp'
import { change_code, create_code } from '@/features/signIn/requests/password'
import { get_oauth_tokenV2 } from '@/features/signIn/requests/signIn'
import { logoutDevice } from '@/features/signIn/requests/signOut'
import type { AppThunk } from '@/features/slices'
import { ticketActions as complaints } from '@/features/support/requests/ticketActions'
import { ticketChatActions as requests } from '@/features/support/requests/ticketChatActions'
import { queries, WRITING_QUERIES } from '@/network/graphql'
import type { GraphqlDocument } from '@/network/graphql/documentTypes'
import { texts } from '@/network/graphql/texts'
import { startLocalBackend } from '@/testing/localBackend'
import { openTestApp } from '@/testing/testApp'
import { giftsOf } from '../../../backend/gifts/wallet'
import { readOperation } from '../../../backend/graphql'
import { inboxOf } from '../../../backend/notifications/inbox'
import { pushesAllowed } from '../../../backend/notifications/resolvers'
import { type Subscription, subscriptionsOf } from '../../../backend/notifications/subscriptions'
import { bookingsOf } from '../../../backend/orders/book'
import { entryKeyOf, pointsOf } from '../../../backend/points/account'
import { ask } from './call'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))

const [ANH, BAO, NHUNG] = ['0901234567', '0912345678', '0987654321']

async function start() {
  const app = openTestApp()
  const backend = startLocalBackend()
  await app.dispatch(get_oauth_tokenV2(ANH, 'Zelvano1'))
  await Promise.all([app.dispatch(get_userInfo()), app.dispatch(getTotalPoint())])
  const customer = backend.world.customers.get(ANH)
  if (!customer) throw new Error('The server knows no such customer.')
  return { ...app, ...backend, customer }
}
type App = Awaited<ReturnType<typeof start>>

/**
 * `act` prepares all that is needed and gives what the customer then does. `change` reads what that has changed at the
 * server.
 */
type Row = [act: (app: App) => AppThunk<unknown> | Promise<AppThunk<unknown>>, change?: (app: App) => unknown]

const run =
  (work: () => unknown): AppThunk<unknown> =>
  () =>
    work()
/** An `act` that needs some preparation. */
const after =
  (prepare: (app: App) => Promise<unknown>, act: () => AppThunk<unknown>): Row[0] =>
  async (app) => {
    await prepare(app)
    return act()
  }
const answerTo = (document: GraphqlDocument, variables = {}) => ask({ document, variables })

const photo = { path: 'a.jpg', mime: 'image/jpeg' }
const gifts = ({ customer }: App) => giftsOf(customer).map(({ group }) => group)
const balance = ({ customer }: App) => pointsOf(customer).balance
const inbox = ({ customer }: App) => inboxOf(customer).map(({ isSeen }) => isSeen)
const homes = ({ customer }: App) => customer.addresses.map(({ ISDEFAULT }) => ISDEFAULT)
const links = () => answerTo(queries.getAllSuggestVerified, { imei: '' })
const password = ({ customer }: App) => customer.password
const subscriptions = ({ world }: App) => subscriptionsOf(world).size
const repairsOf = async ({ dispatch }: App) => {
  const found = await dispatch(repairs.GetDataGuaranteeInit(false, true))
  return found?.getProductWarranty.listProductWarranty.map(({ description }) => description)
}
const ticket = { _data: { content: 'Giao hàng chậm', medias: [], topicId: 1, partnerID: 8 } }
const ticketsOf = (document: GraphqlDocument) => async () => {
  const answer = await answerTo(document, { inputRequest: { pageIndex: 1, pageSize: 99 } })
  return (answer as { listTicketFeedBack: unknown[] }).listTicketFeedBack.length
}
const choices = () =>
  Promise.all([
    answerTo(queries.getListProductGroupCustomer),
    answerTo(queries.getNotificationTimeCustomer, { inputRequest: {} }),
  ])

/** Ticks other offers than before. */
async function choose({ dispatch, state }: App) {
  await Promise.all([dispatch(offers.getOfferProductsV2()), dispatch(offers.getOfferTimesV2())])
  const [old] = state().userReducer.selectedOfferProducts ?? []
  dispatch(offers.updateSelectedOfferProducts(old))
  dispatch(offers.updateSelectedOfferProducts({ interestedProductID: 4 }))
  dispatch(offers.updateSelectedOfferTimes({ notificationTimeID: 1 }))
}
const chooseTimes: Row = [after(choose, () => offers.updateAllNotificationTimeCustomer()), choices]
const chooseGroups: Row = [after(choose, () => offers.updateAllProductGroupCustomer()), choices]

const waitingPoints = ({ customer }: App) => entryKeyOf(customer, pointsOf(customer).pending[0])
const waitingGift = ({ customer }: App) =>
  giftsOf(customer).findIndex(({ group }) => group === 'giftConfirming')

/** Whether the one-time code that was sent last is accepted. */
const proves = (flow: 'login' | 'forgot' | 'force', phone: string) => async (app: App) =>
  (await app.dispatch(confirmFlowCode(flow, phone, app.lastCode()))).data
const signInBao = ({ dispatch }: App) => dispatch(get_oauth_tokenV2(BAO))
async function forgetPassword({ dispatch, lastCode }: App) {
  await dispatch(requestFlowCode('forgot', ANH))
  await dispatch(confirmFlowCode('forgot', ANH, lastCode()))
}

const rows: Record<string, Row> = {
  // The account and this phone
  updateUser: [
    () => {
      const claim = () => async () => ({ data: true })
      return update_info_christmas({ form: { birthday: '1990-01-01T00:00:00' }, saveProfile: true, claim })
    },
    ({ customer }) => customer.birthday,
  ],
  updateUserV2: [
    after(choose, () => update_info({ fullName: 'Anh Thư' })),
    () => Promise.all([answerTo(queries.getQuantityUpdateProfile), choices()]),
  ],
  updateAvatarUser: [() => update_avatar_info([photo]), ({ customer }) => customer.avatar?.length],
  'media/upload': [() => update_avatar_info([photo]), ({ customer }) => customer.avatar?.length],
  'face/register': [() => register_User_Face(photo), ({ customer }) => customer.faceId?.length],
  modifyAutoAcceptPoint: [
    () => settings.modifyAutoAcceptPt(false),
    ({ customer }) => pointsOf(customer).acceptsAutomatically,
  ],
  removeCredentialVudiver: [() => settings.deleteAccount(), ({ customer }) => customer.isDeleted],
  updateSettingApp: [() => home.updateAppSetting()],
  createIdentifierCode: [() => run(() => createIdentity().catch(() => {}))],
  createCode: [after(forgetPassword, () => create_code('Zelvano2')), password],
  changeCode: [() => change_code('Zelvano2', 'Zelvano1'), password],
  unleaseDevice: [() => logoutDevice(), ({ customer }) => customer.device?.isHeld],

  // One-time codes
  getOTP: [after(signInBao, () => requestFlowCode('login', BAO)), proves('login', BAO)],
  sendSMSVoiceOTP: [after(signInBao, () => getVoiceOTP(BAO)), proves('login', BAO)],
  forgotCode: [() => requestFlowCode('forgot', ANH), proves('forgot', ANH)],
  changeNewDevice: [() => requestFlowCode('force', NHUNG), proves('force', NHUNG)],
  verifyOTP: [
    async (app) => {
      await signInBao(app)
      await app.dispatch(requestFlowCode('login', BAO))
      return confirmFlowCode('login', BAO, app.lastCode())
    },
    ({ world }) => world.customers.get(BAO)?.device?.isHeld,
  ],
  'oauth/token': [
    async ({ dispatch, lastCode }) => {
      await dispatch(requestFlowCode('forgot', ANH))
      return confirmFlowCode('forgot', ANH, lastCode())
    },
    password,
  ],

  // Addresses
  updateAddress: [
    () => {
      const place = { shipProvinceId: 3, shipDistrictId: 31, shipWardId: 311 }
      return addresses.updateAddressIntoGraphQL({ shipAddress: '1 Lê Lợi', ...place })
    },
    homes,
  ],
  updateDefaultShipAddress: [
    () => addresses.updateDefaultAddress({ shipAddressId: '7002', isDefault: 1 }),
    homes,
  ],
  updateDeleteShipAddress: [() => addresses.updateDeleteAddress({ shipAddressId: '7003' }), homes],

  // Notifications, and what the customer wants to hear of
  subscribeNotifyToken: [() => run(() => subscribeNotify({ forceSubscribe: true })), subscriptions],
  unSubscribeNotifyToken: [
    async () => {
      await subscribeNotify({ forceSubscribe: true })
      return run(unSubscribeNotify)
    },
    subscriptions,
  ],
  settingNotifi: [
    () => notices.settingNotifi(false),
    ({ world }) => pushesAllowed(world, { phone: ANH, subscriberDevices: '' } as Subscription),
  ],
  markReadNotifi: [({ customer }) => notices.markReadNotifi([inboxOf(customer)[0].id]), inbox],
  deleteNotifi: [({ customer }) => notices.deleteNotifi([inboxOf(customer)[0].id]), inbox],
  deleteAllNotifi: [() => notices.deleteNotifi([], true), inbox],
  insertNotificationTimeCustomer: chooseTimes,
  updateNotificationTimeCustomer: chooseTimes,
  insertProductGroupCustomer: chooseGroups,
  updateProductGroupCustomer: chooseGroups,

  // Partner apps and shopping bags
  createVerified: [() => createVerify({ appID: 'mirexa', imei: '', description: '' }), links],
  removeVerified: [() => deteleVerify({ id: 'pimora' }), links],
  authenticatorAppVerify: [() => home.verifyByImeiFromApp({ id: '1', imei: '2' })],
  authenticateVerifyByOpaque: [() => home.verifyByOpaque({ isVerified: true })],
  authenticatorPimoraProfile: [() => settings.loginPimoraService({ authenticatorId: '1', opaque: '2' })],
  actionLinkItemESGByCustomer: [
    () => unlinkGreenBag('TUI0001'),
    () => answerTo(queries.getListItemESGByCustomer),
  ],

  // Points
  createAccumulatePoint: [() => createAccumulatePoint('', 'DIEM01'), balance],
  vudiverEventPreOrder: [() => createCheckIn('EVENT1')],
  acceptPoint: [(app) => notices.startAcceptPoint(waitingPoints(app), 1, { points: 1 }), balance],
  rejectPoint: [
    (app) => notices.startRejectPoint(waitingPoints(app), 1, { points: 1 }),
    ({ customer }) => pointsOf(customer).pending.length,
  ],
  accepPointPending: [
    (app) => acptRejectPendingPoint(true, [{ entryKey: waitingPoints(app), note: '' }]),
    balance,
  ],
  createSEC: [() => create_cheque('50000'), balance],
  deleteSEC: [() => deleteCheque('9001', 'PD90012468'), balance],

  // Gifts
  configGiftService: [(app) => confirmGift(giftsOf(app.customer)[waitingGift(app)].id), gifts],
  doAcceptPopupGift: [
    async ({ dispatch, state }) => {
      await dispatch(popups.getGiftWalletShowPopup())
      return popups.doAcceptPopupGift(state().wowGiftReducer.listWowGiftSelected[0])
    },
    gifts,
  ],
  doBatchAcceptPopupGift: [
    async ({ dispatch }) => {
      await dispatch(popups.getGiftWalletShowPopup())
      return popups.doBatchAcceptPopupGift()
    },
    gifts,
  ],
  updatePopupProgramByCustomer: [
    async ({ dispatch }) => {
      const { data: [popup] = [] } = await dispatch(rewards.getBirthdayPopupService())
      const popupCustomerId = Number(popup?.popupCustomerId)
      const listAttribute = { attributeCode: '', value: 1, valueType: '' }
      return rewards.updatePopupProgramByCustomer({ listAttribute, popupCustomerId })
    },
    () => answerTo(queries.GetPopupProgramByCustomer),
  ],
  updatePopupProgramByCustomerChristmas: [() => season.updatePopupAlreadyOpenedChristmas(1)],
  getRewardIssueGiftByRewardProgram: [
    async ({ dispatch }) => {
      const programme = { rewardProgramIds: 901, attributes: { rewardProgramId: 901 } }
      await dispatch(rewards.getRewardProgramLimit(programme))
      const claim = { voucherConcern: '1', recordType: '', attributes: { rewardProgramID: 901 } }
      return rewards.getRewardIssueGiftByRewardProgram({ rewardProgramId: 901, ...claim }, () => {}, 901)
    },
    gifts,
  ],
  createVoucherNewCustomer: [() => createVoucherNewCustomer()],
  getRandom: [
    async ({ dispatch }) => {
      const { data: [turn] = [] } = await dispatch(wheel.getSearchRandom())
      const { data } = await dispatch(wheel.getDetailByRandomDiscApplyID(turn.randomDiscApplyID))
      return wheel.getRandom(data?.saleOrderDetailID ?? '', data?.sessionID ?? '')
    },
  ],
  getRandomAndDetailDiscountOptionBOList: [
    async ({ dispatch, customer }) => {
      await dispatch(season.initDataApplyRandomChristmasEventService(`${customer.id}_noel`))
      return season.getChristmasWheelInfoService(9001)
    },
  ],

  // Tickets
  requestSuggestion: [() => complaints.sentCommentSuggestion(ticket), ticketsOf(queries.get_lstSuggestion)],
  deleteSugesstion: [
    after(
      ({ dispatch }) => dispatch(complaints.sentCommentSuggestion(ticket)),
      () => complaints.deleteSuggestion([8001]),
    ),
    ticketsOf(queries.get_lstSuggestion),
  ],
  sentFeedbackComplaint: [() => complaints.sentRatingSuggestion({ answerID: 1 })],
  createFeedBackChatRequest: [
    () => requests.sentCommentSuggestion(ticket),
    ticketsOf(queries.getListTicketFeedBackChat),
  ],
  updateStatusFeedBackChat: [
    after(
      ({ dispatch }) => dispatch(requests.sentCommentSuggestion(ticket)),
      () => requests.deleteSuggestion([8001]),
    ),
    ticketsOf(queries.getListTicketFeedBackChat),
  ],

  // Visits, repairs and calls
  cancelSaleOrder: [
    async ({ dispatch, customer, state }) => {
      const visit = bookingsOf(customer).find(({ group }) => group === 2)
      dispatch(setItemDetailOrder({ saleorderId: String(visit?.id), brandId: 12 }))
      await dispatch(GetDetailCareProductTMS())
      const { crmSaleOrderID, saleOrderKey } = state().trackOrderReducer.dataDetailOrder.data
      return cancelSaleOrder('Bận', crmSaleOrderID ?? 0, saleOrderKey)
    },
    ({ customer }) => bookingsOf(customer).map(({ group }) => group),
  ],
  setGuarantee: [
    async ({ dispatch, state }) => {
      await dispatch(repairs.GetDataGuaranteeInit(false, false, 1))
      const [product] = state().guaranteeReducer.stateDataGuarantee.dataGuarantee
      dispatch(repairs.selectProductGuarantee(product))
      const item = { _data: { content: 'Màn hình chớp', medias: [] } }
      return repairs.sentCommentGuarantee(item, false, () => {})
    },
    repairsOf,
  ],
  callcenterCancelEvent: [() => declineIncomingAudioCall({})],
}

/** What takes many steps to reach has a test of its own, which loses the answer too. */
const elsewhere: Record<string, string> = {
  setCleanSchedule: 'src/features/cleaning/requests/booking.test.ts',
  createCareProductV2: 'src/features/cleaning/requests/booking.test.ts',
  initDataApplyRandom: 'src/features/games/season.test.ts',
  updateSaleOrderAndProcessCurrentChallenges: 'src/features/games/season.test.ts',
  updateSaleOrderRotation: 'src/features/games/requests/luckyWheel.test.ts',
  createSaleOrderAndAddRewardTransaction: 'e2e/addresses.spec.ts',
  createRedeemTransactionManual: 'e2e/campaigns.spec.ts',
  payProviderBill: 'e2e/modules.spec.ts',
  insertCommentProduct: 'src/features/reviews/requests/requests.test.ts',
  sendQuestionUpdateSurvey: 'src/features/reviews/requests/requests.test.ts',
}

/** The field of the data graph, or the end of the address, that answers. */
function answerOf(name: string): string {
  const text = texts.mutations[name] ?? texts.queries[name]
  return text ? readOperation(text).field : name
}

/**
 * What customers may read after a lost answer. The first two texts don't say that nothing was done. The third does, and
 * is true: without its photo nothing was sent.
 */
const TRUE_WORDS = /chưa rõ yêu cầu đã được ghi nhận hay chưa|tạm gián đoạn|tải ảnh bị lỗi/

/** Does what a row says, and does it again when it seems to have failed, as a customer would. */
async function play([act, change]: Row, lost?: string, ofGateway?: string, reachesServer?: boolean) {
  const app = await start()
  const tap = await act(app)
  const before = await change?.(app)
  app.alert.mockClear()
  if (lost) app.lose(lost, ofGateway, reachesServer)
  const outcome = await app.dispatch(tap)
  await waitFor(() => expect(app.isLosing()).toBe(false))
  const { error, isSuccess = Boolean(outcome) && !error } = Object(outcome)
  const told: string[] = app.alert.mock.calls.map(([{ message }]) => message)
  if (error) told.push(error.errorReason)
  if (!isSuccess) await app.dispatch(tap)
  return { before, after: await change?.(app), told }
}

test.each(Object.entries(rows))('%s', async (name, row) => {
  const usual = await play(row)
  if (row[1]) expect(usual.after).not.toEqual(usual.before)
  const { after, told } = await play(row, answerOf(name))
  expect(after).toEqual(usual.after)
  for (const text of told) if (!usual.told.includes(text)) expect(text).toMatch(TRUE_WORDS)
})

test.each([
  'createSEC',
  'createAccumulatePoint',
  'updateAddress',
  'updateUserV2',
  'createFeedBackChatRequest',
])('%s happens once also when a gateway answers for its service', async (name) => {
  const usual = await play(rows[name])
  const field = answerOf(name)
  for (const rest of ['null}', '{"isError":null}}', 'null},"errors":[{"message":"504 Gateway Timeout"}]']) {
    for (const reachesServer of [true, false]) {
      const { after } = await play(rows[name], field, `{"data":{"${field}":${rest}}`, reachesServer)
      expect(after).toEqual(usual.after)
    }
  }
})

const root = join(__dirname, '../../..')
const read = (file: string) => readFileSync(join(root, file), 'utf8')

test.each(Object.entries(elsewhere))('%s: %s loses its answer', (name, file) => {
  expect(read(file)).toMatch(new RegExp(`(lose|lost).*'${answerOf(name)}'`))
})

test('every operation that changes something is tested here or elsewhere', () => {
  const files = ['src', 'modules'].flatMap((folder) =>
    readdirSync(join(root, folder), { recursive: true, encoding: 'utf8' }).map((file) => join(folder, file)),
  )
  const code = files
    .filter((file) => /\.(tsx?|graphql)$/.test(file) && !/\.test\.|documents/.test(file))
    .map(read)
  const named = code.flatMap((text) =>
    [...text.matchAll(/\bmutations?(?:\.|: '| )(\w+)/g)].map(([, name]) => name),
  )
  const sent = [...named.filter((name) => name in texts.mutations), ...WRITING_QUERIES]
  expect(sent.filter((name) => !(name in rows || name in elsewhere))).toEqual([])
})
