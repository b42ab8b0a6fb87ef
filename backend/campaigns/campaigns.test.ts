/** @jest-environment node */
import { call, type Phone, signIn, startPhone } from '../testing'

const EXCHANGE = `mutation createRedeemTransactionManual($inputRequest: Request) {
  createRedeemTransactionManual(inputRequest: $inputRequest) { careResponseData { isError message } }
}`
const FIELDS = {
  getRedeemForCampaignDetail: 'listCampaignRedeemDetailResponse { redeemId redeemAmount remainingAmount }',
  getReceivedGiftForCampaignDetail: 'listCampaignReceivedGiftDetailResponse { redeemCode }',
  getChallengeForCampaignDetail:
    'challengeForCampaignDetailRes { challengeList { challengeDetailList { challengeCurrent } } }',
}

type Counter = { challengeCurrent: number }

const scenario = (phone: Phone, name: string, payload: object = {}) =>
  phone.server.inject({ url: `/dev/scenario/${name}`, method: 'POST', payload })

async function exchange(phone: Phone, redeemId: number, rest = {}) {
  const inputRequest = { campaignId: 505, redeemId, quantityRedeem: 1, redeemType: 'MANUAL', ...rest }
  return (await call(phone, EXCHANGE, { inputRequest })).data.createRedeemTransactionManual.careResponseData
}

async function look(phone: Phone, campaignID: number) {
  const [redeems, gifts, progress] = await Promise.all(
    Object.entries(FIELDS).map(async ([field, record]) => {
      const query = `query ($inputRequest: Request) {
        ${field}(inputRequest: $inputRequest) { careResponseData { ${record} } }
      }`
      const { data } = await call(phone, query, { inputRequest: { campaignID } })
      return Object.values(data[field].careResponseData)[0]
    }),
  )
  const [{ challengeDetailList }] = (progress as { challengeList: [Record<string, Counter[]>] }).challengeList
  return {
    redeems: redeems as { remainingAmount: number }[],
    gifts: (gifts as object[]).length,
    amounts: challengeDetailList.map(({ challengeCurrent }) => challengeCurrent),
  }
}

test('an exchange takes what it costs; a customer with too little, or who asks for a gift that is gone, keeps everything', async () => {
  const phone = startPhone()
  await signIn(phone)
  expect(await exchange(phone, 633)).toMatchObject({ isError: false })
  expect(await look(phone, 505)).toMatchObject({
    amounts: [6, 0],
    gifts: 1,
    redeems: [{ redeemAmount: 0 }, {}, { redeemAmount: 1, remainingAmount: 0 }],
  })
  expect(await exchange(phone, 631)).toEqual({
    isError: true,
    message: 'Bạn chưa tích đủ nắp để đổi phần quà này.',
  })
  expect(await exchange(phone, 632)).toMatchObject({ isError: true, message: 'Phần quà này đã hết.' })
  expect(await exchange(phone, 611)).toMatchObject({ isError: true })
  expect(await exchange(phone, 631, { quantityRedeem: -1 })).toMatchObject({ isError: true })
  expect((await look(phone, 505)).amounts).toEqual([6, 0])
})

test('the last gift goes to one customer only', async () => {
  const phone = startPhone()
  const other = { ...phone, deviceId: 'phone-2' }
  await signIn(phone)
  await phone.server.inject({
    url: '/dev/scenario/new-customer',
    method: 'POST',
    payload: { password: 'Zelvano1', fullName: 'Khách Khác', openingPoints: 1000 },
  })
  await signIn(other, '0930000000')
  await scenario(phone, 'last-campaign-gift')
  const ends = await Promise.all([exchange(phone, 633), exchange(other, 633)])
  expect(ends.map(({ isError }) => isError).sort()).toEqual([false, true])
  expect((await look(other, 505)).redeems[2].remainingAmount).toBe(0)
})

test('gifts without a button come as soon as enough is collected', async () => {
  const phone = startPhone()
  await signIn(phone)
  expect(await look(phone, 503)).toMatchObject({ amounts: [3], gifts: 1 })
  await scenario(phone, 'campaign-purchase')
  expect(await look(phone, 503)).toMatchObject({ amounts: [4], gifts: 1 })
  await scenario(phone, 'campaign-purchase')
  expect(await look(phone, 503)).toMatchObject({ amounts: [0], gifts: 2, redeems: [{ redeemAmount: 2 }] })
  // Each purchase adds 150 to the 350 at the start, which is enough for the ladder's highest step.
  expect(await look(phone, 501)).toMatchObject({ amounts: [650], gifts: 3 })
})

test('a new customer begins with nothing, and collects from there', async () => {
  const phone = startPhone()
  await scenario(phone, 'new-customer', { password: 'Zelvano1', fullName: 'Khách Mới' })
  await signIn(phone, '0930000000')
  expect(await look(phone, 503)).toMatchObject({ amounts: [0], gifts: 0 })
  await scenario(phone, 'campaign-purchase')
  expect(await look(phone, 503)).toMatchObject({ amounts: [1], gifts: 0 })
})
