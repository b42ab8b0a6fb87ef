import { care } from '../answers'
import { DAY } from '../dates'
import type { Feature } from '../feature'
import { seedStores } from '../seed/maps'
import { CHOICE_PROGRAMME, rewardUnits } from '../seed/rewards'
import { amountsOf, take } from './rewards'

type GiftOrder = { rewardIssueGift?: { rewardProgramId?: number | null } | null }

/** Sends a chosen gift home, or to a store. */
export const giftOrders: Feature = {
  customers: {
    getStockByAddressAndProduct: () =>
      care({
        crmGetStockByAddressAndProductResponse: {
          listProductCRMs: rewardUnits.map(({ productCode, unitGiftName, left }) => ({
            productID: productCode,
            productName: unitGiftName,
            quantity: left,
            listStoreInventories: seedStores.slice(0, 2).map(({ id, name, address }) => ({
              storeID: id,
              storeName: name,
              storeAddress: address,
              provinceID: 3,
              districtID: 31,
              wardID: 311,
              quantity: left,
            })),
          })),
        },
      }),
    getStoreDeliveryTime: (_: unknown, { world }) =>
      care({
        crmStoreDeliveryTimeResponse: {
          listSuggestTime: [1, 2, 3].map((days) => {
            const deliveryTime = new Date(world.now() + days * DAY).toISOString().slice(0, 10)
            return {
              storeID: seedStores[0].id,
              storeName: seedStores[0].name,
              groupDeliveryID: 1,
              deliveryTime: `${deliveryTime}T00:00:00`,
              deliveryTimeValue: ['10:00', '15:00'].map((hour) => ({
                deliveryTime: `${deliveryTime}T${hour}:00`,
                deliveryText: `Trước ${hour}`,
                isWarning: false,
                deliveryTypeID: 1,
              })),
            }
          }),
        },
      }),
    createSaleOrderAndAddRewardTransaction: ({ rewardIssueGift }: GiftOrder, call) => {
      const programme = rewardIssueGift?.rewardProgramId ?? CHOICE_PROGRAMME
      const { own } = amountsOf(call, programme)
      if (own.redeemValue >= own.totalValue)
        return care({ isError: true, status: '2', messageDetail: 'Bạn đã nhận quà của chương trình này.' })
      take(call, programme)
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
