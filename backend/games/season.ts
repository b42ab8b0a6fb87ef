import { randomInt } from 'node:crypto'
import { care } from '../answers'
import { DAY } from '../dates'
import type { CustomerCall, Feature } from '../feature'
import { addVoucher } from '../gifts/wallet'
import { memory } from '../memory'
import { SEASON_CAMPAIGN, seasonSegments } from '../seed/games'
import type { Customer } from '../world'

/** How far the customer has come, as the app knows it by number. */
const STAGES = {
  formWaits: 1,
  done: 2,
  invited: 3,
  hasWheel: 4,
  unrecorded: 5,
  over: 6,
  unclear: -1,
  broken: 0,
}
export type Stage = keyof typeof STAGES

const SPIN = 9001
const drawPrize = () => seasonSegments[randomInt(seasonSegments.length)]

/** The prize is drawn once, before anybody asks for it. */
const seasonOf = memory((_: Customer) => ({ stage: 'invited' as Stage, prize: drawPrize() }))

export function setSeason(customer: Customer, stage: Stage): void {
  seasonOf(customer).stage = stage
}

const refusal = (message: string) => care({ isError: true, message })
const NOT_YOURS = 'Vòng quay không thuộc về khách hàng này.'
const ENDED = 'Chương trình đã kết thúc.'

const isOwn = (customer: Customer, cartID: string) => cartID === `${customer.id}_noel`

function showWheel(customer: Customer, cartID: string) {
  const { stage, prize } = seasonOf(customer)
  const { discountValue, discountType, randomDiscProgramID } = prize
  const hasWheel = stage !== 'invited'
  return {
    cartID,
    listProductRandomDetails: hasWheel
      ? [
          {
            randomDiscApplyID: String(SPIN),
            discountValue: Number(discountValue),
            discountType,
            randomDiscProgramID,
            promotionID: 78,
          },
        ]
      : [],
  }
}

function showProgress(customer: Customer, campaignId: number) {
  const { stage, prize } = seasonOf(customer)
  const hasPlayed = stage === 'formWaits' || stage === 'done'
  const detail = { challengeDetailId: 1, processValue: hasPlayed ? 1 : 0, earnedValue: 0 }
  return {
    campaignId,
    campaignEndDate: customer.since + 20 * DAY,
    statusId: STAGES[stage],
    listProcessByChallenges: [
      {
        challengeId: 1,
        challengeCode: 'PLAYED_GAME',
        listChallengeDetails: hasPlayed ? [{ ...detail, challengeDetailTitle: prize.discountValue }] : [],
      },
    ],
  }
}

type Update = {
  inputRequest: { data: { randomDiscApplyID: number; result: string } } | null
  campaignId: number
  listAttributes: { discountValue: number | string; isFilledUserInfo: boolean }[]
}

/** Keeps the spin, and after it the form. Each happens once, and only with what was drawn. */
function update({ inputRequest, listAttributes: [told] }: Update, { world, customer }: CustomerCall) {
  const season = seasonOf(customer)
  const refuse = (messageDetail: string) => care({ status: '1', messageDetail })
  const isPrize = Number(told.discountValue) === Number(season.prize.discountValue)
  const needed = told.isFilledUserInfo ? 'formWaits' : inputRequest ? 'hasWheel' : 'unrecorded'
  const isDrawn = !inputRequest || inputRequest.data.result === season.prize.discountOptionID
  if (!isPrize || !isDrawn) return refuse('Giá trị quà không đúng với kết quả quay.')
  if (season.stage !== needed) return refuse('Hệ thống đã ghi nhận thông tin này.')
  season.stage = told.isFilledUserInfo ? 'done' : 'formWaits'
  if (told.isFilledUserInfo) {
    const amount = Number(season.prize.discountValue).toLocaleString('vi-VN')
    addVoucher(world, customer, { title: `Phiếu mua hàng ${amount}₫` })
  }
  return care({ status: '3', message: 'Cập nhật thành công' })
}

type CartRequest = { cartID: string }
type CampaignRequest = { campaignId: number }

/** The wheel that customers of a campaign turn once, and the form that their voucher waits for. */
export const season: Feature = {
  customers: {
    initDataApplyRandom({ cartID }: CartRequest, { customer }) {
      if (!isOwn(customer, cartID)) return refusal(NOT_YOURS)
      const found = seasonOf(customer)
      if (found.stage === 'invited') found.stage = 'hasWheel'
      return care({ initDataApplyRandomResponse: showWheel(customer, cartID) })
    },
    getApplyRandomStatus: ({ cartID }: CartRequest, { customer }) =>
      isOwn(customer, cartID)
        ? care({ getApplyRandomStatusResponse: showWheel(customer, cartID) })
        : refusal(NOT_YOURS),
    getRandomAndDetailDiscountOptionBOList(
      { randomDiscApplyID }: { randomDiscApplyID: number },
      { customer },
    ) {
      const { stage, prize } = seasonOf(customer)
      if (randomDiscApplyID !== SPIN || stage !== 'hasWheel') return refusal('Lượt quay không còn hiệu lực.')
      return care({
        getRandomAndDetailDiscountOptionBOListResponse: {
          randomResponse: {
            ...prize,
            discountValue: Number(prize.discountValue),
            discountType: Number(prize.discountType),
            isDefault: false,
          },
          discountOptionBORotationResponse: {
            randomDiscApplyID,
            saleOrderID: 'NOEL',
            saleOrderDetailID: `NOEL-${customer.id}`,
            customerID: customer.id,
            productID: 'NOEL',
            promotionID: 78,
            randomDiscProgramID: prize.randomDiscProgramID,
            status: 0,
            isDeleted: false,
            cdcVersion: 1,
            sessionID: `NOEL-${customer.id}`,
            cusRandomDiscountOptionBOList: seasonSegments,
          },
        },
      })
    },
    getProcessCurrentChallengesByCampaignId: ({ campaignId }: CampaignRequest, { customer }) =>
      campaignId === SEASON_CAMPAIGN
        ? care({ getProcessCurrentChallengesResponse: showProgress(customer, campaignId) })
        : refusal(ENDED),
    getProcessCurrentChallengesByCampaignIdAndCartID(
      { campaignId, cartID }: CampaignRequest & CartRequest,
      { customer },
    ) {
      if (campaignId !== SEASON_CAMPAIGN) return refusal(ENDED)
      if (!isOwn(customer, cartID)) return refusal(NOT_YOURS)
      return care({
        getProcessCurrentChallengesAndApplyRandomStatusResponse: {
          statusId: STAGES[seasonOf(customer).stage],
          getProcessCurrentChallengesResponse: showProgress(customer, campaignId),
          getApplyRandomStatusResponse: showWheel(customer, cartID),
        },
      })
    },
    updateSaleOrderAndProcessCurrentChallenges: update,
  },
}
