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

const HOUR = DAY / 24

/** Days before the customer's demo data was made, state, topic, text. */
type Row = [number, Ticket['state'], number, string, ...images: string[]]

/** In the morning or afternoon of that day in Vietnam, each ticket at another time. */
function timeOf(daysAgo: number, since: number, index: number): number {
  const midnight = Math.floor((since + 7 * HOUR) / DAY) * DAY - 7 * HOUR
  return midnight - daysAgo * DAY + (8 + ((index * 3.7) % 10)) * HOUR
}

const toTickets = (rows: Row[], newestID: number, since: number): Ticket[] =>
  rows.map(([daysAgo, state, topicID, text, ...images], index) => ({
    ticketID: newestID - index,
    text,
    answer: '',
    createdAt: timeOf(daysAgo, since, index),
    state,
    topicID,
    genCompanyID: 6,
    images,
  }))

const complaints = (since: number): Ticket[] => {
  const [missing, address, praise] = toTickets(
    [
      [1, 1, 1, 'Đơn hàng giao thiếu một hộp sữa.', '/static/art/product/milk.svg'],
      [4, 2, 2, 'Tôi muốn đổi địa chỉ nhận hàng.'],
      [50, 4, 4, 'Nhân viên tư vấn rất nhiệt tình!'],
    ],
    6003,
    since,
  )
  return [
    { ...missing, genCompanyID: 5 },
    { ...address, genCompanyID: 8, answer: 'Chúng tôi đang liên hệ cửa hàng.' },
    { ...praise, answer: 'Cảm ơn bạn đã góp ý.' },
  ]
}

/** Staff and customer have written to each other about this one. */
export const DISCUSSED_TICKET = 7016

const requests: Row[] = [
  [
    1,
    1,
    2,
    'Máy giặt rung mạnh khi vắt, đã kê lại chân máy nhưng vẫn còn tiếng ồn lớn.',
    '/static/art/product/washer.svg',
    '/api/media-service/api/media/file/washer.mp4',
  ],
  [3, 1, 1, 'Máy lạnh phòng ngủ chảy nước, lúc nhiều lúc ít.'],
  [5, 2, 4, 'Tivi không kết nối được wifi sau khi cập nhật phần mềm.'],
  [6, 1, 3, 'Ngăn mát tủ lạnh đóng tuyết.'],
  [8, 7, 5, 'Điện thoại nóng nhanh khi sạc.'],
  [9, 1, 2, 'Máy sấy báo lỗi E4.'],
  [12, 2, 1, 'Remote máy lạnh không nhận lệnh, đã thay pin mới.'],
  [15, 1, 4, 'Loa tivi bị rè khi mở lớn.'],
  [18, 7, 3, 'Tủ lạnh kêu to vào ban đêm.'],
  [22, 1, 5, 'Điện thoại không nhận thẻ SIM thứ hai.'],
  [27, 2, 2, 'Cửa máy giặt không mở được sau khi giặt xong.'],
  [33, 4, 1, 'Nhờ hướng dẫn vệ sinh lưới lọc máy lạnh treo tường.'],
  [41, 4, 4, 'Cách dò lại kênh truyền hình trên tivi.'],
  [48, 7, 3, 'Đèn trong tủ lạnh lúc sáng lúc tắt.'],
  [56, 4, 5, 'Chuyển danh bạ sang điện thoại mới.'],
  [63, 4, 2, 'Nên dùng chương trình nào để giặt chăn?'],
  [75, 2, 1, 'Máy lạnh có mùi lạ khi mới bật.'],
  [90, 4, 3, 'Tủ lạnh mới mua cần để bao lâu trước khi cắm điện?'],
]

/** Complaints go to the shops, requests for help to the technicians. Whoever has bought nothing has neither. */
export const seedTickets = ({ since, openingPoints }: Customer) => ({
  complaints: openingPoints === 0 ? [] : complaints(since),
  requests: openingPoints === 0 ? [] : toTickets(requests, 7018, since),
})

/** The category of the product groups that customers need help with. */
export const TICKET_TOPICS = 11

export const topics = ['Máy lạnh', 'Máy giặt', 'Tủ lạnh', 'Tivi', 'Điện thoại'].map((topicName, index) => ({
  categoryId: TICKET_TOPICS,
  topicId: index + 1,
  topicName,
}))

export const partners = [MOBILE, HOME, FRESH, CLEAN].map(({ partnerID, name, logo }) => ({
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
