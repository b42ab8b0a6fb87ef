import { care } from '../answers'
import { DAY, localTime } from '../dates'
import type { CustomerCall, Feature } from '../feature'
import { inArea } from '../map/resolvers'
import { provinces } from '../seed/areas'
import { CHOICE_PROGRAMME, rewardUnits } from '../seed/rewards'
import { amountsOf, take } from './rewards'

type Area = { provinceID: number; districtID: number; wardID?: number | null }

/** Stores in other cities. The map knows only those of Ho Chi Minh City. */
const OTHER_STORES = [
  { id: 31, name: 'Pellora Hàng Bài', address: '12 Hàng Bài', ward: 'Phường Hàng Bài' },
  { id: 32, name: 'Velmora Tràng Tiền', address: '5 Tràng Tiền', ward: 'Phường Tràng Tiền' },
  { id: 33, name: 'Pellora Kim Mã', address: '210 Kim Mã', ward: 'Phường Kim Mã' },
  { id: 34, name: 'Pellora Hải Châu', address: '88 Bạch Đằng', ward: 'Phường Hải Châu I' },
]
/** This store has no gifts at the moment. */
const EMPTY_STORE = 14

/** Stores where gifts can be picked up, with the numbers of their areas. */
function pickUpStores(area: Area) {
  const province = provinces.find(({ provinceID }) => provinceID === Number(area.provinceID))
  const district = province?.districts.find(({ districtID }) => districtID === Number(area.districtID))
  if (!province || !district) return []
  const others = OTHER_STORES.map((store) => ({ ...store, district: district.districtName }))
  return [...inArea({ provinceID: province.provinceID, districtID: district.districtID }), ...others].flatMap(
    ({ id, name, address, ward: wardName }) => {
      const ward = district.wards.find((one) => one.wardName === wardName)
      const isMeant = ward && (!area.wardID || ward.wardID === Number(area.wardID))
      if (!isMeant) return []
      return {
        storeID: id,
        storeName: name,
        storeAddress: `${address.split(',')[0]}, ${wardName}, ${district.districtName}, ${province.provinceName}`,
        provinceID: province.provinceID,
        districtID: district.districtID,
        wardID: ward.wardID,
        quantity: id === EMPTY_STORE ? 0 : 5,
      }
    },
  )
}

/** No van goes to this island commune: "Xã Long Hòa", Cần Giờ. */
const WITHOUT_DELIVERY = 3193
const WAREHOUSE = { storeID: 9001, storeName: 'Kho Tân Thuận' }
const SLOTS = [
  ['08:00', '12:00'],
  ['14:00', '18:00'],
] as const

/** Today as long as a van can still leave, and the next days: three in all. */
function deliveryTimes(now: number, wardID?: number | null) {
  if (!wardID || Number(wardID) === WITHOUT_DELIVERY) return []
  const days = [0, 1, 2, 3].map((days) => localTime(now + days * DAY).slice(0, 10))
  return days
    .map((day) => ({
      ...WAREHOUSE,
      groupDeliveryID: 1,
      deliveryTime: `${day}T00:00:00`,
      deliveryTimeValue: SLOTS.map(([from, to]) => ({
        deliveryTime: `${day}T${from}:00`,
        deliveryText: `${from} - ${to}`,
        isWarning: false,
        deliveryTypeID: 1,
      })).filter(({ deliveryTime }) => deliveryTime > localTime(now)),
    }))
    .filter(({ deliveryTimeValue }) => deliveryTimeValue.length > 0)
    .slice(0, 3)
}

type GiftOrder = {
  createSaleOrderRequest: {
    deliveryProvinceId: number
    deliveryDistrictId: number
    deliveryWardId: number
    deliveryAddress: string
    atStoreId: number
    listProductRequests: { productId?: string | null; deliveryTime?: string | null }[]
  }
  rewardIssueGift?: { rewardProgramId?: number | null } | null
}

/** Why a gift can't be sent, in words for the customer. */
function refusalOf({ createSaleOrderRequest: order, rewardIssueGift }: GiftOrder, call: CustomerCall) {
  const { own } = amountsOf(call, rewardIssueGift?.rewardProgramId ?? CHOICE_PROGRAMME)
  if (own.redeemValue >= own.totalValue) return 'Bạn đã nhận quà của chương trình này.'
  const [product] = order.listProductRequests
  if (!rewardUnits.some(({ productCode, left }) => productCode === product.productId && left > 0))
    return 'Quà đã hết. Vui lòng chọn quà khác.'

  const area = { provinceID: order.deliveryProvinceId, districtID: order.deliveryDistrictId }
  if (order.atStoreId) {
    const store = pickUpStores(area).find(({ storeID }) => storeID === order.atStoreId)
    return store && store.quantity > 0 ? undefined : 'Siêu thị này đã hết quà. Vui lòng chọn siêu thị khác.'
  }
  const isOnOffer = deliveryTimes(call.world.now(), order.deliveryWardId)
    .flatMap(({ deliveryTimeValue }) => deliveryTimeValue)
    .some(({ deliveryTime }) => deliveryTime === product.deliveryTime)
  if (!order.deliveryAddress || !isOnOffer)
    return 'Thời gian nhận hàng không còn phù hợp. Vui lòng chọn thời gian khác.'
}

type StockRequest = { inputRequest: Area & { listProductRequestCRMs: { productID: string }[] } }
type TimeRequest = { inputRequest: { deliveryInfo: { wardID?: number | null } } }

/** Sends a chosen gift home, or to a store. */
export const giftOrders: Feature = {
  customers: {
    getStockByAddressAndProduct: ({ inputRequest }: StockRequest) =>
      care({
        crmGetStockByAddressAndProductResponse: {
          ...inputRequest,
          listProductCRMs: inputRequest.listProductRequestCRMs.map(({ productID }) => ({
            productID,
            listStoreInventories: pickUpStores(inputRequest),
          })),
        },
      }),
    getStoreDeliveryTime: ({ inputRequest }: TimeRequest, { world }) =>
      care({
        crmStoreDeliveryTimeResponse: {
          listSuggestTime: deliveryTimes(world.now(), inputRequest.deliveryInfo.wardID),
        },
      }),
    createSaleOrderAndAddRewardTransaction: (order: GiftOrder, call) => {
      const messageDetail = refusalOf(order, call)
      if (messageDetail) return care({ isError: true, status: '2', messageDetail })
      take(call, order.rewardIssueGift?.rewardProgramId ?? CHOICE_PROGRAMME)
      return care({
        status: '4',
        createSaleOrderAndRewardAddTransactionResponse: {
          crmCreateSaleOrderResponse: {
            isError: false,
            dataCreateSaleOrder: { id: String(call.world.now()) },
          },
          rewardIssueGiftResponse: { isErrorRewardAddTransaction: false },
        },
      })
    },
  },
}
