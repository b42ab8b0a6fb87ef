import { care, type PageRequest, pageOf } from '../answers'
import { DAY } from '../dates'
import type { Feature } from '../feature'
import { memory } from '../memory'
import { seedStores } from '../seed/maps'
import { ENDED_PROGRAMME, PROGRAMME, popupProgramme, rewardAttributes, rewardUnits } from '../seed/rewards'
import type { Customer, World } from '../world'
import { giftsOf } from './wallet'

/** Who has received a gift of the programme; each customer gets one. */
const entriesOf = memory((_: World) => [] as { customer: Customer; time: number }[])
const popupOf = memory((_: Customer) => ({ isSeen: false }))

const ended = () =>
  care({
    isError: true,
    messageDetail: 'KRV004',
    message: 'Rất tiếc, chương trình đã kết thúc, cảm ơn bạn đã quan tâm.',
  })

type ProgrammeRequest = { rewardProgramId: number | string }

const masked = (phone: string) => `${phone.slice(0, 3)}xxxx${phone.slice(-3)}`

export const rewards: Feature = {
  customers: {
    getListRewardProgramByCustomer: (_: unknown, { world, customer }) => {
      const hasReceived = entriesOf(world).some((entry) => entry.customer === customer)
      return care({
        listRewardProgramByCustomerRes: [
          {
            rewardProgramId: PROGRAMME,
            appIcon: '/static/vudiver/images/home_gift.webp',
            limitValues: [{ value: { totalValue: 1, redeemValue: hasReceived ? 1 : 0 } }],
          },
        ],
      })
    },
    getAttributeByRewardProgram: ({ inputRequest }: { inputRequest: ProgrammeRequest }, { customer }) => {
      const id = Number(inputRequest.rewardProgramId)
      if (id === ENDED_PROGRAMME) return ended()
      const attributes = Object.entries(rewardAttributes(customer.since))
      return care({
        listAttributeRewardProgramResponse: attributes.map(([attributeCode, value], index) => ({
          rewardAttributeId: index + 1,
          attributeId: index + 1,
          rewardProgramId: id,
          attributeCode,
          value,
        })),
      })
    },
    getRewardProgramLimit: (_: unknown, { world, customer }) => {
      const entries = entriesOf(world)
      const own = entries.filter((entry) => entry.customer === customer).length
      const limit = (rewardProgramID: number | null, totalValue: number, redeemValue: number) => ({
        rewardUnitId: 1,
        key: { rewardProgramID },
        value: { totalValue, redeemValue },
      })
      return care({
        listRewardProgramLimitResponse: [
          {
            rewardProgramId: PROGRAMME,
            rewardUnits: [limit(null, 1, own), limit(PROGRAMME, 50, 38 + entries.length)],
          },
        ],
      })
    },
    getRewardIssueGiftByRewardProgram: (
      { inputRequest }: { inputRequest: ProgrammeRequest & { voucherConcern: string } },
      { world, customer },
    ) => {
      const entries = entriesOf(world)
      if (entries.some((entry) => entry.customer === customer))
        return care({ isError: true, messageDetail: 'Bạn đã nhận quà của chương trình này.' })
      entries.unshift({ customer, time: world.now() })
      const gifts = giftsOf(customer)
      const id = Math.max(5000, ...gifts.map((gift) => gift.id)) + 1
      gifts.unshift({
        id,
        title: 'Phiếu mua hàng 50.000₫',
        subTitle: 'Áp dụng tại mọi cửa hàng Zelvano',
        group: 'giftAccept',
        partnerID: 2,
        code: `QUA${id}5500`,
        expiresAt: world.now() + 30 * DAY,
        createdAt: world.now(),
        isNew: false,
      })
      return care({
        rewardIssueGiftByRewardProgramRes: {
          ...inputRequest,
          rewardRecordId: id,
          rewardUnits: [
            { unitName: 'Phiếu mua hàng 50.000₫', quantity: 1, totalRedeem: 1, totalQuantity: 1 },
          ],
        },
      })
    },
    getRewardEntryByCustomer: ({ inputRequest }: { inputRequest: PageRequest }, { world, customer }) => {
      const names = ['Lê Hoàng', 'Trần Mai', 'Võ Thành', 'Đỗ Lan', 'Bùi Khang', 'Phan Ngọc']
      const earlier = names.map((nameUser, index) => ({
        nameUser,
        userInfo: nameUser,
        customerPhone: masked(`09${index}1234${index}67`),
        receiveDate: String(customer.since - (index + 1) * DAY),
      }))
      const own = entriesOf(world).map((entry) => ({
        nameUser: entry.customer.fullName,
        userInfo: entry.customer.fullName,
        customerPhone: masked(entry.customer.phone),
        receiveDate: String(entry.time),
      }))
      const all = [...own, ...earlier]
      return care({
        reportRuzIderRes: {
          listRewardEntry: pageOf(all, inputRequest),
          pagination: {
            ...inputRequest,
            totalSize: all.length,
            totalPages: Math.ceil(all.length / Number(inputRequest.pageSize)),
          },
        },
      })
    },
    getRewardUnitDescription: ({ inputRequest }: { inputRequest: ProgrammeRequest }) =>
      care({
        listRewardUnitDescriptionRes: rewardUnits.map(({ rewardUnitId, left, ...unit }) => ({
          rewardUnitId,
          rewardProgramId: Number(inputRequest.rewardProgramId),
          listAttribute: { ...unit, unitGiftQuantity: left, unitType: 'PRODUCT' },
        })),
      }),
    getPopupProgramByCustomer: (_: unknown, { customer }) =>
      care({
        listPopupProgramByCustomerResponse: popupOf(customer).isSeen ? [] : [popupProgramme(customer.since)],
      }),
    updatePopupProgramByCustomer: (_: unknown, { customer }) => {
      popupOf(customer).isSeen = true
      return care()
    },
    rewardAddTransaction: () => care(),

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
    createSaleOrderAndAddRewardTransaction: (_: unknown, { world, customer }) => {
      const entries = entriesOf(world)
      if (entries.some((entry) => entry.customer === customer))
        return care({ isError: true, status: '2', messageDetail: 'Bạn đã nhận quà của chương trình này.' })
      entries.unshift({ customer, time: world.now() })
      return care({
        status: '4',
        createSaleOrderAndRewardAddTransactionResponse: {
          crmCreateSaleOrderResponse: { isError: false, dataCreateSaleOrder: { id: String(world.now()) } },
          rewardIssueGiftResponse: { isErrorRewardAddTransaction: false },
        },
      })
    },
  },
}
