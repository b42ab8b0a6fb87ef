/** What can be said of the customer's points without a screen. */
import { POINT_INFO_CODE } from './state/spentPointReducer'

const { EARNING_BY_PURCHASING, EARNING_PAYMENT, APPLYING_FOR_PURCHASING } = POINT_INFO_CODE
const OF_ORDERS: readonly string[] = [EARNING_BY_PURCHASING, EARNING_PAYMENT, APPLYING_FOR_PURCHASING]

type Tapped = { voucherconcern: string; pointInformationCode: string; point: string }

/** What a tap on an entry of the history does: it opens the order, or says what the points were for. */
export function actionOfEntry({ voucherconcern, pointInformationCode, point }: Tapped) {
  if (!voucherconcern) return undefined
  if (OF_ORDERS.includes(pointInformationCode)) return 'order' as const
  switch (pointInformationCode) {
    case POINT_INFO_CODE.EARNING_BY_RETURNING:
      return { message: 'Giao dịch hoàn trả điểm sau khi hủy đơn hàng.' }
    case POINT_INFO_CODE.EARNING_INITIAL_POINT:
      return {
        message: `Norbavia đã gửi tặng Quý khách ${point} điểm (tương ứng ${point} đồng) vào tài khoản khách hàng thân thiết trên Ứng dụng Zelvano. Cảm ơn Quý khách đã đồng hành và ủng hộ Norbavia trong suốt thời gian qua!`,
      }
    case POINT_INFO_CODE.APPLYING_FOR_EXPIRED_POINT:
      return { message: 'Điểm bị trừ do quá hạn.' }
    default:
      return undefined
  }
}

/** Two systems keep orders; the form of the number tells which one has it. */
export const isOrderOfCallCentre = (saleOrderId: string): boolean =>
  !saleOrderId.includes('SO') && saleOrderId.length < 17

/** The month as the list names it: without the year while that is the current one. */
export function monthTitle(monthOfYear: string, now = new Date()): string {
  const [month, year] = monthOfYear.split('/')
  return `Tháng ${year === String(now.getFullYear()) ? month : monthOfYear}`
}
