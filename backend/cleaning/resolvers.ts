import { toBuffer } from 'qrcode'
import { namesOf as areasOf } from '../addresses/resolvers'
import { care, done } from '../answers'
import { DAY, localTime } from '../dates'
import type { CustomerCall, Feature } from '../feature'
import { memory } from '../memory'
import { bookingsOf, moveBookedPoints } from '../orders/book'
import { pointsOf } from '../points/account'
import { provinces } from '../seed/areas'
import { bankAccounts, seedCleaning } from '../seed/cleaning'
import { seedStores } from '../seed/maps'
import type { Booking } from '../seed/orders'
import type { Customer, World } from '../world'
import { listPrices, type PricedService, priceOrder, priceServices, type Wanted } from './prices'
import { applyVoucher, listVouchers, type VoucherRequest } from './vouchers'

/** No technician of the home service lives there. */
const WITHOUT_VISITS = 9

/** The hours at which technicians can come on the next days. */
const HOURS = [[8, 10, 14, 16], [8, 10, 14], []]

const twoDigits = (hour: number) => String(hour).padStart(2, '0')

/**
 * The hours that are taken, by their start. Each customer has their own, so that browser tests don't disturb each
 * other.
 */
const takenHours = memory((_customer: Customer) => new Set<string>())

const visitDays = (world: World, customer: Customer) =>
  HOURS.map((hours, index) => {
    const day = localTime(world.now() + (index + 1) * DAY).slice(0, 10)
    const slots = hours.map((hour) => ({
      deliveryDate: `${day}T00:00:00`,
      deliveryTime: `${day}T${twoDigits(hour)}:00:00`,
      deliveryText: `${twoDigits(hour)}:00 - ${twoDigits(hour + 2)}:00`,
      isWarning: false,
      deliveryTypeID: 1,
    }))
    return {
      storeID: seedStores[index].id,
      storeName: seedStores[index].name,
      deliveryTime: `${day}T00:00:00`,
      deliveryTimeStamp: Date.parse(`${day}T00:00:00+07:00`),
      listDeliveryTimeValue: slots.filter(({ deliveryTime }) => !takenHours(customer).has(deliveryTime)),
    }
  })

const freeHours = (world: World, customer: Customer) =>
  visitDays(world, customer).flatMap(({ listDeliveryTimeValue }) => listDeliveryTimeValue)

/** Somebody else books the first hour that is free. */
export function takeFirstHour(world: World, customer: Customer): void {
  const [first] = freeHours(world, customer)
  if (first) takenHours(customer).add(first.deliveryTime)
}

/** Points that a customer may spend on one booking. */
const MOST_POINTS = 20_000

/** The order with its price, which is the same before the booking and in it. */
function priceWithVoucher(call: CustomerCall, services: PricedService[], [request]: VoucherRequest[]) {
  const order = priceOrder(services)
  const voucher = request && applyVoucher(request, call, services, order.due)
  const totalPayment = order.due - (voucher?.amount ?? 0)
  const pointOfUse = Math.min(MOST_POINTS, pointsOf(call.customer).balance)
  return { ...order, voucher, totalPayment, pointOfUse }
}

type PricingRequest = {
  outputStoreID: number
  productRequest: Wanted[]
  lstVoucherRequestNews: VoucherRequest[]
}

function showPricing(call: CustomerCall, request: PricingRequest) {
  const services = priceServices(request.outputStoreID, request.productRequest)
  const order = priceWithVoucher(call, services, request.lstVoucherRequestNews)
  return {
    dataSalePricePromotionProductResponses: services.map((service) => ({
      ...service,
      isError: false,
      productShotName: service.shortProductName,
      productListGroups: [],
      promotionProduct: { discountMoney: service.discount },
      shAmount: service.salePrice * service.quantity,
    })),
    // An answer without a voucher must not speak of one.
    giftVoucherResult: order.voucher?.result ?? null,
    erpPromotionGetData: order.promotions.map(({ id, name, option, discountMoney }) => ({
      promotionID: id,
      promotionName: name,
      isRequired: true,
      isFixed: true,
      optionData: [{ ...option, promotionID: id, promotionIndex: 1, discountMoney, isSelect: true }],
    })),
    promotionByProductByWebResponse: {
      lstMainProducts: services.map(({ giftPromotionItem, discount, ...service }) => ({
        ...service,
        appliedQuantity: service.quantity,
        salePricePromotion: discount > 0 ? service.salePrice - discount : 0,
        giftPromotions: {
          subCategoryPromotions: [
            {
              productListGroups: giftPromotionItem.map((group) => ({ ...group, productLists: group.items })),
            },
          ],
        },
      })),
    },
    saleOrderPromotionDiscountsNewResponse: {
      giftVoucher: order.voucher?.amount ?? 0,
      paid: 0,
      totalAmount: order.totalAmount,
      totalPayment: order.totalPayment,
      totalPromotion: order.salePriceTotal,
      salePriceTotal: order.salePriceTotal,
      totalPoint: Math.floor(order.totalPayment / 100),
      pointOfUse: order.pointOfUse,
    },
  }
}

const namesOf = (services: PricedService[]) =>
  services.map(({ shortProductName }) => shortProductName).join(', ')

function book(
  { world, customer }: CustomerCall,
  booking: Omit<Booking, 'id' | 'createdAt' | 'group'>,
): number {
  const bookings = bookingsOf(customer)
  const id = Math.max(810_000, ...bookings.map((one) => one.id)) + 1
  bookings.unshift({ ...booking, id, createdAt: world.now(), group: 2 })
  return id
}

type BookingRequest = {
  provinceID: number
  districtID: number
  wardID: number
  shippAddress: string
  contactName: string
  contactGender: number
  contactMobile: string
  timeExpectDelivery: string
  listProductService: Wanted[]
  listGiftVoucherRequest?: VoucherRequest[] | null
  listAttachnment?: { attachmentName: string }[] | null
  note?: string | null
  pointOfUse?: { isPointOfUse: boolean } | null
}

const refuse = (messageDetail: string) => care({ isError: true, message: messageDetail, messageDetail })

function createBooking(call: CustomerCall, request: BookingRequest) {
  const { world, customer } = call
  const services = priceServices(request.provinceID, request.listProductService)
  if (services.length === 0 || services.length < request.listProductService.length)
    return refuse('Dịch vụ đã chọn không còn được cung cấp tại khu vực này.')
  const isOffered = freeHours(world, customer).some(
    ({ deliveryTime }) => deliveryTime === request.timeExpectDelivery,
  )
  if (!isOffered || request.provinceID === WITHOUT_VISITS)
    return refuse('Thời gian đã chọn không còn nhận lịch. Vui lòng chọn thời gian khác.')

  const visitAt = Date.parse(`${request.timeExpectDelivery}+07:00`)
  const service = namesOf(services)
  const isSame = (one: Booking) => one.group === 2 && one.visitAt === visitAt && one.service === service
  if (bookingsOf(customer).some(isSame))
    return refuse('Lịch hẹn này đã được đặt. Vui lòng xem trong lịch sử đặt lịch.')

  const order = priceWithVoucher(call, services, request.listGiftVoucherRequest ?? [])
  if (order.voucher?.result.isError) return refuse(order.voucher.result.message)
  const points = request.pointOfUse?.isPointOfUse ? Math.min(order.pointOfUse, order.totalPayment) : 0
  const { code, amount = 0 } = order.voucher ?? {}
  const { wardName, districtName, provinceName } = areasOf(request)
  const id = book(call, {
    visitAt,
    service,
    price: order.totalPayment - points,
    note: request.note ?? undefined,
    lines: services.map(({ productID, shortProductName, quantity, salePrice, discount }) => ({
      productID,
      name: shortProductName,
      quantity,
      price: salePrice - discount,
    })),
    voucher: code ? { code, amount } : undefined,
    points,
    contact: {
      contactName: request.contactName,
      contactGender: request.contactGender,
      contactPhone: request.contactMobile,
      deliveryAddress: [request.shippAddress, wardName, districtName, provinceName]
        .filter(Boolean)
        .join(', '),
    },
    attachments: request.listAttachnment?.map(({ attachmentName }) => attachmentName),
  })
  if (points > 0) moveBookedPoints(world, customer, id, -points)
  return care({
    tmsResponseCreateCareProduct: {
      saleOrderOnlineID: id,
      saleOrderKey: `KEY${id}`,
      callBackTime: null,
      messageCallBackTime: 'trong vòng 30 phút,',
    },
  })
}

/** In tests, filters would take most of the time, to save a few kilobytes. `npm start` gains nothing by this. */
const PLAIN = { filterType: 0, deflateStrategy: 0 }

/** An account with its QR code as a picture too, which one of the two payment screens shows. */
async function showBankAccount(account: (typeof bankAccounts)[number]) {
  const picture = await toBuffer(account.qrCodeDataRaw, { width: 528, margin: 2, rendererOpts: { ...PLAIN } })
  return { ...account, qrCodeData: picture.toString('base64') }
}

type EarlierOrder = { provinceID: number; saleOrderDetailList: Wanted[]; deliveryTime: string }

export const cleaning: Feature = {
  seed: seedCleaning,
  customers: {
    getDataSalePriceVudiver: ({ provinceID }: { provinceID: number }) =>
      care({ listSalePriceResponse: listPrices(provinceID) }),
    getListVoucherByCustomerByVudiver: (_: unknown, call) =>
      care({
        tmsResponseDataPromotions: {
          giftVoucherResult: { dataObjetcResponseListGiftVoucher: listVouchers(call) },
        },
      }),
    getDeliveryTimeTMS: (
      { inputRequest }: { inputRequest: { deliveryInfo: { districtID: number } } },
      { world, customer },
    ) => {
      const { districtID } = inputRequest.deliveryInfo
      const province = provinces.find(({ districts }) =>
        districts.some((district) => district.districtID === Number(districtID)),
      )
      const isServed = province && province.provinceID !== WITHOUT_VISITS
      return care({
        messageDetail: 'Success',
        tmsGetDeliveryTimeResponse: isServed ? visitDays(world, customer) : null,
      })
    },
    getPromotionProductTMS: ({ inputRequest }: { inputRequest: PricingRequest }, call) =>
      care({ tmsResponseDataPromotions: showPricing(call, inputRequest) }),
    getPaymentAccount: async () => care({ listTMSPaymentAccount: [await showBankAccount(bankAccounts[0])] }),
    getBankAccount: async () =>
      care({ accountReponses: await Promise.all(bankAccounts.map(showBankAccount)) }),
    createCareProductV2: ({ inputRequest }: { inputRequest: BookingRequest }, call) =>
      createBooking(call, inputRequest),
    /** The older way to book. */
    createCareOrder: ({ inputRequest }: { inputRequest: { saleOrderList: EarlierOrder[] } }, call) => {
      const [order] = inputRequest.saleOrderList
      const services = order ? priceServices(order.provinceID, order.saleOrderDetailList) : []
      if (services.length === 0) return { ...done, isError: true, message: 'Vui lòng chọn dịch vụ.' }
      const { due } = priceOrder(services)
      const visitAt = Date.parse(`${order.deliveryTime}+07:00`) || call.world.now() + DAY
      const saleOrderID = String(book(call, { visitAt, service: namesOf(services), price: due }))
      const saleOrderResponse = [{ ...order, saleOrderID, totalAmount: due, saleOrderDetailData: services }]
      return { ...done, resultObject: saleOrderID, saleOrderResponse }
    },
    createVoucherNewCustomer: (_: unknown, { world }) =>
      care({
        status: '1',
        dataGiftVoucherAppForTMS: {
          imei: 'MOI100',
          imeiCreatedDate: localTime(world.now()),
          imeiExpireTime: localTime(world.now() + 20 * DAY),
          amountAppliedMax: 100_000,
          isPercentageGiftVoucher: false,
          applyProductGiftVCResult: [],
        },
      }),
  },
}
