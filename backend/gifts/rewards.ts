import { care, type PageRequest, pageOf } from '../answers'
import { DAY } from '../dates'
import type { CustomerCall, Feature } from '../feature'
import { memory } from '../memory'
import { popupProgrammes, rewardAttributes, rewardUnits, stocks, VOUCHER_PROGRAMME } from '../seed/rewards'
import type { Customer, World } from '../world'
import { addVoucher, announceGifts } from './wallet'

type Claim = { customer: Customer; programme: number; time: number }
/** Newest first. */
const claimsOf = memory((_: World): Claim[] => [])

const popupsOf = memory((_: Customer) => [popupProgrammes.weekend])

export function showPopup(customer: Customer, name: keyof typeof popupProgrammes): void {
  const popups = popupsOf(customer)
  if (!popups.includes(popupProgrammes[name])) popups.push(popupProgrammes[name])
}

/** Turns the popups on or off that the home tab shows when it opens. Most tests want none. */
export function announce(customer: Customer, isOn: boolean): void {
  announceGifts(customer, isOn)
  popupsOf(customer).length = 0
  if (isOn) popupsOf(customer).push(popupProgrammes.weekend)
}

/**
 * How many vouchers other customers have taken, when a scenario has set that. Each customer has a number of their own,
 * so that tests don't disturb each other.
 */
const othersOf = memory((_: Customer): { taken?: number } => ({}))

const ownClaims = (world: World, customer: Customer, programme: number) =>
  claimsOf(world).filter((claim) => claim.customer === customer && claim.programme === programme).length

/** What a programme has given away, and what this customer has had of it. */
export function amountsOf({ world, customer }: Pick<CustomerCall, 'world' | 'customer'>, programme: number) {
  const stock = stocks[programme as keyof typeof stocks] ?? { total: 0, taken: 0, quota: 0, used: 0 }
  const claims = claimsOf(world).filter((claim) => claim.programme === programme)
  const own = ownClaims(world, customer, programme)
  const said = programme === VOUCHER_PROGRAMME ? othersOf(customer).taken : undefined
  const taken = said ?? stock.taken + claims.length - own
  return {
    all: { totalValue: stock.total, redeemValue: taken + own },
    own: { totalValue: stock.quota, redeemValue: own + (customer.openingPoints > 0 ? stock.used : 0) },
  }
}

/** Lets other customers take vouchers until only `left` are left for this one. */
export function leaveVouchers(world: World, customer: Customer, left: number): void {
  const { all } = amountsOf({ world, customer }, VOUCHER_PROGRAMME)
  const own = ownClaims(world, customer, VOUCHER_PROGRAMME)
  othersOf(customer).taken = all.totalValue - left - own
}

export const take = ({ world, customer }: Pick<CustomerCall, 'world' | 'customer'>, programme: number) =>
  claimsOf(world).unshift({ customer, programme, time: world.now() })

/** Vouchers by the claim that brought them: who repeats one after a lost answer gets the same voucher. */
const issuedTo = memory((_: Customer) => new Map<string, unknown>())

type ProgrammeRequest = { rewardProgramId: number | string }
type LimitRequest = {
  rewardProgramIds: number | string
  attributes?: { rewardUnitId?: number | null } | null
}

const masked = (phone: string) => `${phone.slice(0, 3)}xxxx${phone.slice(-3)}`

export const rewards: Feature = {
  customers: {
    getListRewardProgramByCustomer: (_: unknown, call) =>
      care({
        listRewardProgramByCustomerRes: [
          {
            rewardProgramId: VOUCHER_PROGRAMME,
            appIcon: '/static/vudiver/images/home_gift.webp',
            limitValues: [{ value: amountsOf(call, VOUCHER_PROGRAMME).own }],
          },
        ],
      }),
    getAttributeByRewardProgram: ({ inputRequest }: { inputRequest: ProgrammeRequest }, { customer }) => {
      const rewardProgramId = Number(inputRequest.rewardProgramId)
      const attributes = rewardAttributes(customer.since)[rewardProgramId]
      if (!attributes)
        return care({
          isError: true,
          messageDetail: 'KRV004',
          message: 'Rất tiếc, chương trình đã kết thúc, cảm ơn bạn đã quan tâm.',
        })
      return care({
        listAttributeRewardProgramResponse: Object.entries(attributes).map(
          ([attributeCode, value], index) => ({
            rewardAttributeId: index + 1,
            attributeId: index + 1,
            rewardProgramId,
            attributeCode,
            value,
          }),
        ),
      })
    },
    getRewardProgramLimit: ({ inputRequest }: { inputRequest: LimitRequest }, call) => {
      const rewardProgramId = Number(inputRequest.rewardProgramIds)
      const { all, own } = amountsOf(call, rewardProgramId)
      const units = [
        { rewardUnitId: 1, key: { rewardProgramID: rewardProgramId }, value: all },
        { rewardUnitId: 1, key: { rewardProgramID: null }, value: own },
      ]
      // A question about one gift is answered with the customer's own amount first.
      if (inputRequest.attributes?.rewardUnitId) units.reverse()
      return care({ listRewardProgramLimitResponse: [{ rewardProgramId, rewardUnits: units }] })
    },
    getRewardIssueGiftByRewardProgram: (
      { inputRequest }: { inputRequest: ProgrammeRequest & { voucherConcern: string } },
      call,
    ) => {
      const programme = Number(inputRequest.rewardProgramId)
      const issued = issuedTo(call.customer)
      const earlier = issued.get(inputRequest.voucherConcern)
      if (earlier) return earlier
      const { all, own } = amountsOf(call, programme)
      if (own.redeemValue >= own.totalValue)
        return care({ isError: true, message: 'Bạn đã nhận hết quà của chương trình này.' })
      if (all.redeemValue >= all.totalValue)
        return care({ isError: true, message: 'Quà vừa được phát hết. Hẹn bạn lần sau nhé!' })
      take(call, programme)
      const answer = care({
        rewardIssueGiftByRewardProgramRes: {
          ...inputRequest,
          rewardRecordId: addVoucher(call.world, call.customer),
          rewardUnits: [
            { unitName: 'Phiếu mua hàng 50.000₫', quantity: 1, totalRedeem: 1, totalQuantity: 1 },
          ],
        },
      })
      issued.set(inputRequest.voucherConcern, answer)
      return answer
    },
    getRewardEntryByCustomer: ({ inputRequest }: { inputRequest: PageRequest }, { world, customer }) => {
      const names = ['Lê Hoàng', 'Trần Mai', 'Võ Thành', 'Đỗ Lan', 'Bùi Khang', 'Phan Ngọc']
      const earlier = names.map((nameUser, index) => ({
        nameUser,
        userInfo: nameUser,
        customerPhone: masked(`09${index}1234${index}67`),
        receiveDate: String(customer.since - (index + 1) * DAY),
      }))
      const own = claimsOf(world).map((claim) => ({
        nameUser: claim.customer.fullName,
        userInfo: claim.customer.fullName,
        customerPhone: masked(claim.customer.phone),
        receiveDate: String(claim.time),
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
    rewardAddTransaction: () => care(),

    getPopupProgramByCustomer: (_: unknown, { customer }) =>
      care({ listPopupProgramByCustomerResponse: popupsOf(customer) }),
    /** A popup that was opened doesn't come again. */
    updatePopupProgramByCustomer: (
      { inputRequest }: { inputRequest: { popupCustomerId: number | string } },
      { customer },
    ) => {
      const popups = popupsOf(customer)
      const index = popups.findIndex(
        ({ popupCustomerId }) => popupCustomerId === Number(inputRequest.popupCustomerId),
      )
      if (index >= 0) popups.splice(index, 1)
      return care()
    },
  },
}
