/** What the button of the seasonal card does: it takes the customer to where they had stopped. */
import { type Call, request } from '@/features/request/call'
import { setCustomError } from '@/network/errors'
import { CHRISTMAS_CAMPAIGN_STATUS as STATUS, wonVoucher } from '../season'
import {
  getChristmasWheelInfoService,
  getCRMAndERPCheckingService,
  initDataApplyRandomChristmasEventService,
  SYSTEM_FAILED,
  updateSaleOrderAndProcessCurrentChallengesService,
  whyNotRecorded,
} from './christmasEvent'

type Value = number | string

export type Lead =
  | { to: 'wheel' }
  /** The form that the prize waits for. */
  | { to: 'form'; discountValue: Value }
  /** Everything is done. */
  | { to: 'prize'; voucher?: string }

type Way = {
  campaignId: number
  cartID: string
  /** Called with a text about each step, for the customer who is waiting. */
  say: (line: string) => void
}

/** The name of this request for `abandon`, which ends it when the customer closes the card. */
export const SEASON_CARD = 'seasonCard'

const failure = (text: string) => setCustomError(undefined, '', text)

export const goOnFromCard =
  ({ campaignId, cartID, say }: Way): Call<Lead> =>
  (dispatch) => {
    async function send(checkAwaited: () => void): Promise<Lead> {
      async function take<Data>(line: string, step: Call<Data>): Promise<Data> {
        say(line)
        const { data, error } = await dispatch(step)
        checkAwaited()
        if (data === undefined) throw error
        return data
      }
      async function openWheel(spin?: Value | null): Promise<Lead> {
        await take('Đang lấy thông tin vòng quay', getChristmasWheelInfoService(Number(spin)))
        return { to: 'wheel' }
      }

      const check = await take('Đang kiểm tra vòng quay', getCRMAndERPCheckingService(campaignId, cartID))
      const spin = check.getApplyRandomStatusResponse?.listProductRandomDetails?.[0]
      const voucher = wonVoucher(check)
      switch (check.statusId) {
        case STATUS.NOT_JOINED: {
          const wheel = await take(
            'Đang khởi tạo vòng quay',
            initDataApplyRandomChristmasEventService(cartID),
          )
          return openWheel(wheel.listProductRandomDetails?.[0].randomDiscApplyID)
        }
        case STATUS.HAS_CREATED_NOT_PLAY:
          return openWheel(spin?.randomDiscApplyID)
        case STATUS.HAS_PLAYED_NOT_INPUT: {
          const discountValue = voucher ?? spin?.discountValue
          if (!discountValue) throw failure(SYSTEM_FAILED)
          return { to: 'form', discountValue }
        }
        case STATUS.HAS_PLAY_NOT_SYNC: {
          const discountValue = spin?.discountValue
          if (!discountValue) throw failure(SYSTEM_FAILED)
          const update = updateSaleOrderAndProcessCurrentChallengesService(
            { inputRequest: null, campaignId, listAttributes: [{ discountValue, isFilledUserInfo: false }] },
            cartID,
          )
          await take('Đang cập nhật campaign', update).catch((reason) => {
            throw failure(whyNotRecorded(reason))
          })
          return { to: 'form', discountValue }
        }
        case STATUS.HAS_COMPLETED_AND_CLAIM:
          return { to: 'prize', voucher }
        default:
          throw failure('ERR Status không xác định !')
      }
    }
    return dispatch(
      request({ send, slot: SEASON_CARD, newestWins: true, text: ({ errorReason }) => errorReason }),
    )
  }
