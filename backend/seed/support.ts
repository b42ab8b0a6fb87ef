import { care } from '../answers'
import { CLEAN, FRESH, HOME, MOBILE } from '../brands'
import { DAY } from '../dates'
import type { Customer } from '../world'

/** Names of the states by which the app knows a ticket. */
export const ticketStates = { 1: 'Mới tạo', 2: 'Đang xử lý', 4: 'Hoàn tất', 7: 'Đang theo dõi' } as const

export type Ticket = {
  ticketID: number
  text: string
  answer: string
  createdAt: number
  state: keyof typeof ticketStates
  topicID: number
  genCompanyID: number
  images: string[]
}

export const seedTickets = ({ since, openingPoints }: Customer): Ticket[] =>
  openingPoints === 0
    ? []
    : [
        {
          ticketID: 6003,
          text: 'Đơn hàng giao thiếu một hộp sữa.',
          answer: '',
          createdAt: since - DAY / 2,
          state: 1,
          topicID: 1,
          genCompanyID: 5,
          images: ['/static/art/product/milk.svg'],
        },
        {
          ticketID: 6002,
          text: 'Tôi muốn đổi địa chỉ nhận hàng.',
          answer: 'Chúng tôi đang liên hệ cửa hàng.',
          createdAt: since - 4 * DAY,
          state: 2,
          topicID: 2,
          genCompanyID: 8,
          images: [],
        },
        {
          ticketID: 6001,
          text: 'Nhân viên tư vấn rất nhiệt tình!',
          answer: 'Cảm ơn bạn đã góp ý.',
          createdAt: since - 50 * DAY,
          state: 4,
          topicID: 4,
          genCompanyID: 6,
          images: [],
        },
      ]

export const topics = ['Giao hàng', 'Đơn hàng', 'Tích điểm', 'Thái độ phục vụ'].map((topicName, index) => ({
  categoryId: 11,
  topicId: index + 1,
  topicName,
}))

export const partners = [MOBILE, HOME, FRESH].map(({ partnerID, name, logo }) => ({
  partnerID,
  partnerName: name,
  thumnailBranch: logo,
}))

/** Free numbers of the call centre, by what the customer calls about. */
export const seedHotlines = () => {
  const lines = [MOBILE, HOME, FRESH, CLEAN].map(({ name, logo }, index) => ({
    phone: `1800000${index + 1}`,
    name: `Tổng đài ${name}`,
    defaultNumber: index === 0,
    // Not every line has a picture.
    thumbnail: index === 3 ? null : logo,
  }))
  const [shops, service] = [lines.slice(0, 3), lines.slice(3)]
  return care({
    listPhoneNumberChat: lines,
    listPhoneNumberFeedBackComplaint: shops,
    listPhoneNumberCleanSchedule: service,
    listPhoneNumberTrackOrder: shops,
    listPhoneNumberGuarantee: lines,
    listPhoneNumberGift: shops,
  })
}
