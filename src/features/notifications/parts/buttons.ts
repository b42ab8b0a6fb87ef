/** The buttons of a notification, by what it is about. */
import { NotifyTypeEnum as Kind } from '../constants'
import type { NotifyExtraData, NotifyListItem } from '../state/records'

/** What a press does; the list of notifications knows how. */
export type Act =
  | 'open'
  | 'accept'
  | 'reject'
  | 'order'
  | 'warranty'
  | 'page'
  | 'survey'
  | 'keepTime'
  | 'card'
  | 'review'
  | 'reviewList'
  | 'cleaning'
  | 'call'
  | 'copy'

export type NotifyButtonLook = 'reject' | 'agree' | 'outline' | 'copy' | 'default'
export type NotifyButtonSpec = { text: string; act: Act; look?: NotifyButtonLook }

const rate = (act: Act): NotifyButtonSpec => ({ text: 'Đánh giá dịch vụ', act })
const warranty: NotifyButtonSpec = { text: 'Chi tiết bảo hành', act: 'warranty', look: 'outline' }
const order = (text = 'Chi tiết đơn hàng'): NotifyButtonSpec => ({ text, act: 'order', look: 'outline' })

const withOrder = (act: Act) => (data: NotifyExtraData) => [
  ...(data.saleorderId ? [order()] : []),
  { text: data.buttonLabel || 'Xem ngay', act },
]
const copyCode = ({ copyText }: NotifyExtraData): NotifyButtonSpec[] =>
  copyText ? [{ text: 'Sao chép mã', act: 'copy', look: 'copy' }] : []

const buttons: Readonly<Record<string, (data: NotifyExtraData) => NotifyButtonSpec[]>> = {
  [Kind.detailNotify]: withOrder('open'),
  [Kind.Link]: withOrder('page'),
  [Kind.UpdateSurvey]: () => [order(), rate('survey')],
  [Kind.EBillSurvey]: () => [order('Hoá đơn mua hàng'), rate('survey')],
  [Kind.JobCardSurvey]: () => [warranty, rate('survey')],
  [Kind.JobCardSurveyWebview]: () => [warranty, rate('page')],
  [Kind.SurveyChangeDeliveryTime]: () => [{ text: 'Không thay đổi', act: 'keepTime', look: 'agree' }],
  [Kind.NotifyReviewProduct]: () => [{ text: 'Đánh giá ngay', act: 'review' }],
  [Kind.NotifyReviewProductList]: () => [{ text: 'Đánh giá ngay', act: 'reviewList' }],
  [Kind.BookingTMS]: () => [{ text: 'Đặt lịch vệ sinh', act: 'cleaning', look: 'agree' }],
  [Kind.CallInNotify]: () => [{ text: 'Liên hệ tổng đài', act: 'call' }],
  [Kind.ChristmasCard]: ({ buttonLabel }) => [{ text: buttonLabel ?? '', act: 'card' }],
  [Kind.OTP]: copyCode,
  [Kind.CRMNotify]: copyCode,
}

const POINTS: NotifyButtonSpec[] = [
  { text: 'Từ chối', act: 'reject', look: 'reject' },
  { text: 'Đồng ý', act: 'accept', look: 'agree' },
]

export function buttonsOf({ id, dataExtraJson: data }: NotifyListItem): NotifyButtonSpec[] {
  if (!data) return []
  const kind = data.typeNotifyVudiver ?? ''
  const offersPoints = !!data.entryKey && !!id && data.saleOrderState === 0
  if (offersPoints && kind !== Kind.detailNotify) return POINTS
  return Object.hasOwn(buttons, kind) ? buttons[kind](data) : []
}
