import { waitFor } from '@testing-library/react'
import { get_oauth_tokenV2 } from '@/features/signIn/requests/signIn'
import { serve } from '@/testing/fakeServer'
import { startLocalBackend } from '@/testing/localBackend'
import { openTestApp } from '@/testing/testApp'
import { QUERY_TYPE } from '../constants'
import * as wallet from './giftWallet'
import * as wow from './wowGifts'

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

const answer = (careResponseData: object | null) =>
  serve(({ operation }) => ({ body: { data: { [operation]: { careResponseData } } } }))

const popup = () => app.state().wowGiftReducer

test('gifts that wait for the customer are taken one by one, then all that are left', async () => {
  const { exchanges } = await signIn()
  await app.dispatch(wow.getGiftWalletShowPopup())
  const waiting = popup().listWowGiftSelected
  expect([waiting.length, popup().listWowGiftNormal.length]).toEqual([2, 1])

  await app.dispatch(wow.doAcceptPopupGift(waiting[0]))
  expect(popup().listWowGiftSelected.map(({ isClaimed }) => isClaimed)).toEqual([true, false])
  // Memoised rows draw a change only when they get a new object.
  expect(waiting[0].isClaimed).toBe(false)

  await app.dispatch(wow.doBatchAcceptPopupGift())
  expect(popup().listWowGiftSelected.every(({ isClaimed }) => isClaimed)).toBe(true)
  const { inputRequest } = JSON.parse(exchanges.at(-1)?.body ?? '').variables
  expect(inputRequest).toEqual([
    expect.objectContaining({ giftWalletID: Number(waiting[1].giftWalletID), customerID: null }),
  ])
})

test('a refusal marks no gift as taken, and sends the customer to the wallet', async () => {
  await signIn()
  await app.dispatch(wow.getGiftWalletShowPopup())
  answer({ isError: true, message: 'internal' })
  const { error } = await app.dispatch(wow.doBatchAcceptPopupGift())
  expect(error?.errorReason).toBe('Hệ thống tạm gián đoạn. Vui lòng vào Quà của tôi để nhận quà')
  expect(popup().listWowGiftSelected.some(({ isClaimed }) => isClaimed)).toBe(false)
  expect(popup().dataDoBatchAcceptPopupGift).toMatchObject({ error: true, errorCode: -1 })

  await app.dispatch(wow.getGiftWalletShowPopup())
  expect(popup()).toMatchObject({
    dataGiftWalletShowPopup: { success: true, data: [] },
    listWowGiftSelected: [],
  })
})

const withState = (data: unknown, groupCode = 'EXTRA_DATAS') => ({
  giftDetail: [
    { groupCode: 'NEED_CONFIRM', attributeList: null },
    { groupCode, attributeList: [{ giftAttributeCode: 'CONFIRM_STATE', data }] },
  ],
})
test.each([
  [withState('-1'), true],
  [withState('1'), false],
  [withState(''), false],
  [withState(-1), false],
  [withState('-1', 'OTHER'), false],
  [{ giftDetail: null }, false],
  [undefined, false],
])('a gift waits only when its state says so: %j', (gift, isWaiting) => {
  expect(wow.isNeedToConfirmWowGift(gift as never)).toBe(isWaiting)
})

test('the lists of the wallet grow page by page, and a page that fails takes nothing away', async () => {
  await signIn()
  const slots = () => app.state().giftReducer
  const load = (isFirstPage: boolean, queryType: 1 | 2 | 4, pageSize?: number) =>
    app.dispatch(wallet.getGiftWalletListByCustomerId(isFirstPage, queryType, pageSize))

  await load(true, QUERY_TYPE.NEW_VOUCHER, 2)
  await load(false, QUERY_TYPE.NEW_VOUCHER, 2)
  const held = slots().dataNewGift.data
  expect(new Set(held.map(({ giftWalletID }) => giftWalletID)).size).toBe(4)

  await Promise.all([load(true, QUERY_TYPE.OLD_VOUCHER), load(true, QUERY_TYPE.SPECIAL_OFFER)])
  expect(slots().dataOldGift.data.map(({ title, data }) => [title, data.length])).toEqual([
    ['Quà đã sử dụng', 1],
    ['Quà hết hạn', 1],
    ['Quà từ chối', 1],
  ])
  expect(slots().dataSpecialGift.data).toHaveLength(2)

  answer({ isError: true })
  await load(false, QUERY_TYPE.NEW_VOUCHER, 2)
  expect(slots()).toMatchObject({ isLoadMore: false, dataNewGift: { error: true, data: held } })
})

test('a gift opens with its codes; one that the service hides says why', async () => {
  await signIn()
  const opened = () => app.state().giftReducer.dataDetailGift
  await app.dispatch(wallet.getDetailGiftNew(5001))
  await waitFor(() =>
    expect(opened()).toMatchObject({
      successGetDetail: true,
      data: {
        title: 'Phiếu mua hàng 200.000₫',
        codeGift: { codeQR: 'QUA50017731', codeText: 'QUA50017731' },
        groupList: [{ groupCode: 'CONDITIONAL_USAGE' }],
        privateLink: null,
      },
    }),
  )
  await app.dispatch(wallet.getDetailGiftNew(1))
  expect(opened()).toMatchObject({
    errorGetDetail: true,
    descriptionErrorDetail: { code: -1, msg: 'Quà tặng không tồn tại.' },
  })
})

test("the badge counts the gifts that can be used, and goes when the number can't be loaded", async () => {
  await signIn()
  const count = () => app.state().giftReducer.countAvailableGift
  await app.dispatch(wallet.countAvailableGift())
  expect(count()).toBe(9)
  answer(null)
  await app.dispatch(wallet.countAvailableGift())
  expect(count()).toBe(0)
})
