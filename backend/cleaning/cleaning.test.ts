/** @jest-environment node */
import { call, type Phone, signIn, startPhone } from '../testing'

const SOUTH = 3
const HANOI = 5
const NO_VISITS = 9

async function start() {
  const phone = startPhone()
  await signIn(phone)
  return phone
}

async function ask(phone: Phone, field: string, fields: string, inputRequest: object) {
  const query = `query ($inputRequest: Any) { ${field}(inputRequest: $inputRequest) { careResponseData { isError messageDetail ${fields} } } }`
  return (await call(phone, query, { inputRequest })).data[field].careResponseData
}

const WALL = { productID: '301', quantity: 1 }
const STANDING = {
  productID: '302',
  quantity: 1,
  dataInputPromotionProducts: [{ promotionID: 3020, promotionIndex: 1 }],
}
const typed = (imei: string) => [{ imei, giftVoucherIssueID: 0, percentageApplied: 0 }]

async function price(phone: Phone, productRequest: object[], vouchers: object[] = [], outputStoreID = SOUTH) {
  const { tmsResponseDataPromotions } = await ask(
    phone,
    'getPromotionProductTMS',
    `tmsResponseDataPromotions {
      giftVoucherResult { isError errorCode dataGiftVoucher { imei } }
      saleOrderPromotionDiscountsNewResponse { totalAmount salePriceTotal giftVoucher totalPayment }
    }`,
    { outputStoreID, productRequest, lstVoucherRequestNews: vouchers },
  )
  const { totalAmount, salePriceTotal, giftVoucher, totalPayment } =
    tmsResponseDataPromotions.saleOrderPromotionDiscountsNewResponse
  return {
    sums: [totalAmount, salePriceTotal, giftVoucher, totalPayment],
    voucher: tmsResponseDataPromotions.giftVoucherResult,
  }
}

test.each([
  ['a fixed promotion', [WALL], SOUTH, [249_000, 50_000, 0, 199_000]],
  ['in Hanoi', [WALL], HANOI, [229_000, 50_000, 0, 179_000]],
  ['the chosen one of several', [STANDING], SOUTH, [399_000, 39_900, 0, 359_100]],
  ['three devices', [{ ...WALL, quantity: 3 }], SOUTH, [747_000, 179_850, 0, 567_150]],
  ['what Hanoi does not offer', [{ productID: '308', quantity: 1 }], HANOI, [0, 0, 0, 0]],
])('the price counts %s', async (_, services, province, sums) => {
  const priced = await price(await start(), services, [], province)
  expect(priced).toEqual({ sums, voucher: null })
})

test.each([
  ['vsml50', false, 0, 149_000],
  ['SINHNHAT20', false, 0, 159_200],
  ['HOADON200', true, 1, 199_000],
  ['HETHAN', true, 1, 199_000],
  ['KHONGCO', true, 1, 199_000],
  ['MAPIN60', true, 30, 199_000],
  ['111111', true, 29, 199_000],
  ['246810', false, 0, 139_000],
])('the voucher %s', async (code, isError, errorCode, totalPayment) => {
  const { sums, voucher } = await price(await start(), [WALL], typed(code))
  expect([voucher.isError, voucher.errorCode, sums[3]]).toEqual([isError, errorCode, totalPayment])
})

const book = (phone: Phone, facts: object) =>
  ask(phone, 'createCareProductV2', 'tmsResponseCreateCareProduct { saleOrderOnlineID saleOrderKey }', {
    provinceID: SOUTH,
    shippAddress: '128 Nguyễn Trãi',
    timeExpectDelivery: '2026-12-21T08:00:00',
    listProductService: [WALL],
    ...facts,
  })

test('a booking costs what was shown, is booked once, and uses up its voucher', async () => {
  const phone = await start()
  const request = { listGiftVoucherRequest: typed('VSML50'), pointOfUse: { isPointOfUse: true } }
  const { saleOrderOnlineID } = (await book(phone, request)).tmsResponseCreateCareProduct
  const { getDetailHistoryByCustomerVudiverResponse: found } = await ask(
    phone,
    'getDetailHistoryByCustomerVudiver',
    `getDetailHistoryByCustomerVudiverResponse {
      detailSaleOrderHistory { crmSaleOrderID salePriceTotal { totalAmount giftVoucher debt } }
    }`,
    { crmSaleOrderID: saleOrderOnlineID },
  )
  expect(found.detailSaleOrderHistory).toEqual({
    crmSaleOrderID: saleOrderOnlineID,
    salePriceTotal: { totalAmount: 199_000, giftVoucher: 50_000, debt: 129_000 },
  })

  expect((await book(phone, request)).isError).toBe(true)
  expect((await price(phone, [WALL], typed('VSML50'))).voucher.isError).toBe(true)
})

test.each([
  ['a time that is over', { timeExpectDelivery: '2026-12-20T08:00:00' }],
  ['a province without technicians', { provinceID: NO_VISITS }],
  ['a voucher that does not fit', { listGiftVoucherRequest: typed('HOADON200') }],
  ['a service without a price', { listProductService: [{ productID: '303', quantity: 1 }] }],
])('nothing is booked for %s', async (_, facts) => {
  expect((await book(await start(), facts)).isError).toBe(true)
})
