import { toBuffer } from 'qrcode'
import { care, done } from '../answers'
import { DAY, localTime } from '../dates'
import type { CustomerCall, Feature } from '../feature'
import { bookingsOf } from '../orders/book'
import { bankAccounts, seedCleaning, services } from '../seed/cleaning'
import { seedStores } from '../seed/maps'

type Chosen = { productID: string; quantity: number }

/** Price and name of the chosen services; unknown ones don't count. */
const chosenServices = (chosen: Chosen[]) =>
  chosen.flatMap(({ productID, quantity }) => {
    const service = services.find((entry) => entry.productID === String(productID).trim())
    return service ? [{ ...service, quantity, total: service.salePrice * quantity }] : []
  })

const sumOf = (chosen: { total: number }[]) => chosen.reduce((sum, { total }) => sum + total, 0)

function book(
  { world, customer }: Pick<CustomerCall, 'world' | 'customer'>,
  chosen: ReturnType<typeof chosenServices>,
  visit: string,
): number {
  const bookings = bookingsOf(customer)
  const id = Math.max(810_000, ...bookings.map((booking) => booking.id)) + 1
  const visitAt = Date.parse(visit)
  bookings.unshift({
    id,
    createdAt: world.now(),
    visitAt: Number.isNaN(visitAt) ? world.now() + DAY : visitAt,
    group: 2,
    service: chosen.map(({ shortProductName }) => shortProductName).join(', '),
    price: sumOf(chosen),
  })
  return id
}

/** An account with its QR code as a picture too, which one of the two payment screens shows. */
async function showBankAccount(account: (typeof bankAccounts)[number]) {
  const picture = await toBuffer(account.qrCodeDataRaw, { width: 528, margin: 2 })
  return { ...account, qrCodeData: picture.toString('base64') }
}

type EarlierOrder = { saleOrderDetailList: Chosen[]; deliveryTime: string }

export const cleaning: Feature = {
  seed: seedCleaning,
  customers: {
    getDeliveryTimeTMS: (_: unknown, { world }) =>
      care({
        tmsGetDeliveryTimeResponse: [1, 2, 3].map((days) => {
          const day = localTime(world.now() + days * DAY).slice(0, 10)
          return {
            storeID: seedStores[1].id,
            storeName: seedStores[1].name,
            deliveryTime: `${day}T00:00:00`,
            deliveryTimeStamp: Date.parse(`${day}T00:00:00+07:00`),
            listDeliveryTimeValue: ['08:00', '10:00', '14:00'].map((hour) => ({
              deliveryDate: `${day}T00:00:00`,
              deliveryTime: `${day}T${hour}:00`,
              deliveryText: `${hour} - ${Number(hour.slice(0, 2)) + 2}:00`,
              isWarning: false,
              deliveryTypeID: 1,
            })),
          }
        }),
      }),
    getPromotionProductTMS: ({ inputRequest }: { inputRequest: { productRequest: Chosen[] } }) => {
      const chosen = chosenServices(inputRequest.productRequest)
      const total = sumOf(chosen)
      return care({
        tmsResponseDataPromotions: {
          dataSalePricePromotionProductResponses: chosen,
          giftVoucherResult: [],
          erpPromotionGetData: [],
          promotionByProductByWebResponse: { lstMainProducts: chosen },
          saleOrderPromotionDiscountsNewResponse: {
            giftVoucher: 0,
            paid: 0,
            totalAmount: total,
            totalPayment: total,
            totalPromotion: 0,
            salePriceTotal: 0,
            totalPoint: Math.floor(total / 100),
            pointOfUse: 0,
          },
        },
      })
    },
    getPaymentAccount: async () => care({ listTMSPaymentAccount: [await showBankAccount(bankAccounts[0])] }),
    getBankAccount: async () =>
      care({ accountReponses: await Promise.all(bankAccounts.map(showBankAccount)) }),
    createCareProductV2: (
      { inputRequest }: { inputRequest: { listProductService: Chosen[]; timeExpectDelivery: string } },
      { world, customer },
    ) => {
      const chosen = chosenServices(inputRequest.listProductService)
      if (!chosen.length) return care({ isError: true, messageDetail: 'Vui lòng chọn dịch vụ.' })
      const id = book({ world, customer }, chosen, `${inputRequest.timeExpectDelivery}+07:00`)
      return care({
        tmsResponseCreateCareProduct: {
          saleOrderOnlineID: id,
          saleOrderKey: `KEY${id}`,
          callBackTime: null,
          messageCallBackTime: 'Chúng tôi sẽ gọi xác nhận trong 30 phút.',
        },
      })
    },
    /** The older way to book. */
    createCareOrder: (
      { inputRequest }: { inputRequest: { saleOrderList: EarlierOrder[] } },
      { world, customer },
    ) => {
      const [order] = inputRequest.saleOrderList
      const chosen = chosenServices(order?.saleOrderDetailList ?? [])
      if (!chosen.length) return { ...done, isError: true, message: 'Vui lòng chọn dịch vụ.' }
      const saleOrderID = String(book({ world, customer }, chosen, order.deliveryTime))
      const totalAmount = sumOf(chosen)
      const saleOrderResponse = [{ ...order, saleOrderID, totalAmount, saleOrderDetailData: chosen }]
      return { ...done, resultObject: saleOrderID, saleOrderResponse }
    },
    createVoucherNewCustomer: (_: unknown, { world }) =>
      care({
        status: '1',
        dataGiftVoucherAppForTMS: {
          imei: 'MOI100',
          imeiCreatedDate: localTime(world.now()),
          imeiExpireTime: localTime(world.now() + 30 * DAY),
          amountAppliedMax: 100_000,
          isPercentageGiftVoucher: false,
          applyProductGiftVCResult: [],
        },
      }),
  },
}
