import { type Brand, CLEAN, FRESH, GROUP, HOME, MOBILE } from '../brands'
import { DAY, localTime } from '../dates'
import type { Notice, NoticeData } from '../notifications/inbox'
import type { Pending } from '../points/account'
import type { Customer } from '../world'
import { SEASON_CAMPAIGN, seasonCard } from './games'
import { seedPending } from './points'
import { SURVEYS } from './reviews'
import { CHOICE_PROGRAMME } from './rewards'

/** Days ago, title, text, kind, and what the kind needs. */
type Row = [number, string, string, string, Omit<NoticeData, 'typeNotifyVudiver'>?]

const order = (saleorderId: string, brandId = 8) => ({
  saleorderId,
  brandId,
  thumnailBranch: brandId === 6 ? HOME.logo : MOBILE.logo,
})
const repair = (jobCardId: string, productId: string) => ({
  jobCardId,
  productId,
  outputVoucherDetailId: `OVD${productId}`,
})
const finished = repair('JC5520', '202608')
const review = { site: 2, linkProduct: '/static/pages/new-member.html', thumnailBranch: MOBILE.logo }

/** Only orders that have been delivered have an invoice. */
const INVOICES: [number, Brand, string][] = [
  [1.8, MOBILE, 'SO24100017'],
  [9, HOME, 'SO24100012'],
  [17, FRESH, 'PLR2410498'],
  [28, HOME, 'SO24100011'],
  [63, FRESH, 'PLR2410377'],
  [101, FRESH, 'PLR2410240'],
  [118, FRESH, 'PLR2410211'],
  [133, HOME, 'SO24100003'],
  [149, MOBILE, 'SO24100002'],
  [190, FRESH, 'PLR2410190'],
]
const bills = INVOICES.map(([daysAgo, brand, billID]): Row => {
  const data = { billID, tempID: 1, thumnailBranch: brand.logo }
  return [daysAgo, 'Hoá đơn điện tử', `Hoá đơn của đơn hàng ${billID} đã sẵn sàng.`, 'E_BILL', data]
})

const rowsFor = (customer: Customer): Row[] => {
  const [newest, older] = seedPending(customer)
  const offer = (daysAgo: number, { hash, points, brand, order }: Pending): Row => {
    const entryKey = `${customer.id}_${hash}_1_${brand.partnerID}`
    const data = { entryKey, points, saleOrderState: 0, saleorderId: order, thumnailBranch: brand.logo }
    const content = `Bạn có ${points.toLocaleString('vi-VN')} điểm từ ${brand.name} cần xác nhận.`
    return [daysAgo, 'Điểm cần xác nhận', content, 'POINT', data]
  }
  return [
    offer(0.1, newest),
    [0.15, 'Đơn hàng đang được giao', 'Đơn hàng SO24100040 đang trên đường.', 'SO', order('SO24100040', 6)],
    [
      0.2,
      'Mã xác thực',
      'Mã của bạn là 482913. Không chia sẻ mã này.',
      'OTP',
      { maOTP: '482913', copyText: '482913' },
    ],
    [0.9, 'Quà tặng sinh nhật', 'Một món quà đang chờ bạn.', 'GIFT_DETAIL', { giftID: '5003' }],
    offer(1, older),
    [
      2,
      'Đánh giá sản phẩm',
      'Bạn có hài lòng với Tai nghe chụp tai Sora không?',
      'NOTIFY_REVIEW_PRODUCT',
      { ...review, productId: '202602', brandId: 8 },
    ],
    [
      4,
      'Ưu đãi cuối tuần',
      'Rau củ tươi giảm đến 30% tại Pellora.',
      'LINK',
      {
        deepLink: '/static/pages/fresh-market.html',
        headerName: 'Ưu đãi cuối tuần',
        buttonLabel: 'Xem ngay',
        thumnailBranch: FRESH.logo,
      },
    ],
    [
      2.5,
      'Bạn thấy dịch vụ thế nào?',
      'Dành một phút đánh giá lần vệ sinh máy giặt gần đây nhé.',
      'UPDATE_SURVEY',
      { ...order('810012', 12), thumnailBranch: CLEAN.logo, surveyID: SURVEYS.visit, programID: 30 },
    ],
    [2.6, 'Lịch sử tích điểm', 'Xem lại điểm của tháng vừa qua.', 'HISTORY_POINT'],
    [1.9, 'Đơn hàng đã giao', 'Đơn hàng SO24100017 đã được giao. Cảm ơn bạn!', 'HISTORY_SO', order('')],
    [10, 'Đơn hàng đã cập nhật', 'Danh sách đơn hàng của bạn đã đầy đủ.', 'INIT_DATA_SO', { isHistory: 0 }],
    [11, 'Theo dõi đơn hàng', 'Bạn có đơn hàng đang được xử lý.', 'TRACKING_ORDER'],
    [12, 'Bảo hành đã cập nhật', 'Danh sách bảo hành của bạn đã đầy đủ.', 'INIT_DATA_WAR', { isHistory: 0 }],
    [
      2.9,
      'Máy đang được bảo hành',
      'Trung tâm đã nhận máy của bạn.',
      'VUDIVER_WARRANTY',
      repair('JC5503', '202603'),
    ],
    [
      14,
      'Đánh giá bảo hành',
      'Bạn có hài lòng với lần bảo hành vừa rồi không?',
      'JOBCARD_SURVEY',
      { ...finished, surveyID: SURVEYS.repair, programID: 30 },
    ],
    [
      15,
      'Khảo sát bảo hành',
      'Trả lời ba câu hỏi về dịch vụ bảo hành.',
      'JOBCARD_LINK',
      { ...finished, deepLink: '/static/pages/khao-sat-bao-hanh.html', headerName: 'Khảo sát' },
    ],
    [
      16,
      'Góp ý đã được trả lời',
      'Xem câu trả lời cho góp ý của bạn.',
      'VUDIVER_FEEDBACK',
      { ticketID: 6001 },
    ],
    [30, 'Phiếu đã hết hạn', 'Phiếu mua hàng 100.000₫ tại Velmora đã hết hạn.', 'CHEQUE_EXPIRED'],
    [
      19,
      'Mã ưu đãi của bạn',
      'Nhập mã MUAHE40 khi đặt lịch vệ sinh để giảm 40.000₫.',
      'CRM_NOTIFY',
      { copyText: 'MUAHE40' },
    ],
    [21, 'Quy chế hoạt động', 'Quy chế hoạt động có thay đổi từ tháng này.', 'UPDATE_PRIVACY'],
    [22, 'Thông tin đối tác', 'Thêm cửa hàng tích điểm cho bạn.', 'PARTNER_INFO'],
    [23, 'Tin ưu đãi', 'Xem những chương trình khuyến mãi đang diễn ra.', 'OFFER_NEWS'],
    [
      24,
      'Tin tức Zelvano',
      'Đọc trên trang web của chúng tôi.',
      'WEB',
      { deepLink: '/static/pages/new-member.html' },
    ],
    [
      26,
      'Đánh giá các sản phẩm',
      'Những sản phẩm bạn đã mua đang chờ đánh giá của bạn.',
      'NOTIFY_REVIEW_PRODUCT_LIST',
      { ...review, productId: '202601,202602,202603', productBrandId: 8 },
    ],
    [
      28,
      'Bảng xếp hạng',
      'Bạn đang ở hạng 12 của Đua top tích điểm.',
      'CAMPAIGN_RANKING',
      { campaignID: 502 },
    ],
    [30, 'Ví quà tặng', 'Bạn có quà sắp hết hạn.', 'GIFT_LIST'],
    [
      31,
      'Đến lúc vệ sinh máy lạnh',
      'Máy sạch, mát nhanh, ít tốn điện.',
      'BOOKING_DOVRETH',
      { thumnailBranch: CLEAN.logo },
    ],
    [
      27,
      'Đánh giá lần mua hàng',
      'Hoá đơn của bạn kèm một khảo sát ngắn.',
      'EBILL_SURVEY',
      { ...order('SO24100011', 6), surveyID: SURVEYS.purchase, programID: 30 },
    ],
    [
      7.5,
      'Thay đổi giờ giao hàng?',
      'Đơn hàng của bạn được giao từ 14:00 đến 16:00 ngày mai.',
      'SURVEY_CHANGEDELIVERYTIME',
      { surveyID: SURVEYS.delivery, programID: 30 },
    ],
    [
      39,
      'Cần hẹn lại giờ giao',
      'Vui lòng gọi tổng đài để hẹn lại giờ giao hàng.',
      'CHANGEDELIVERYTIME_CONTACTCC',
      { internalPhoneNumber: '1900 0000', brandId: 8 },
    ],
    [
      42,
      'Món quà dành riêng cho bạn',
      'Mở để chọn quà.',
      'DETAIL_NOTIFY',
      {
        headerName: 'Quà tặng',
        buttonLabel: 'Chọn quà',
        intension: '<h2>Quà tặng</h2><p>Chọn một món quà bạn thích.</p>',
        functionDetail: [
          {
            functionType: 'connection',
            functionName: 'reward',
            buttonName: 'Chọn quà',
            sortOrder: 0,
            rewardProgramId: CHOICE_PROGRAMME,
          },
        ],
      },
    ],
    [
      0.5,
      'Giáng sinh an lành',
      'Mở thiệp để quay vòng quay may mắn.',
      'CHRISTMAS_NOTIFY',
      {
        headerName: 'Vòng quay Giáng sinh',
        buttonLabel: 'Xem thiệp',
        intension: seasonCard,
        functionDetail: [
          { functionType: 'connection', buttonName: 'Quay ngay', campaignID: SEASON_CAMPAIGN },
        ],
      },
    ],
    [
      50,
      'Đã thanh toán hoá đơn',
      'Hoá đơn tiền nước 171.000₫ của bạn đã được thanh toán.',
      'COD_BILL_DETAIL',
      { saleorderId: 'HD2400102' },
    ],
    [
      52,
      'Nhắc thanh toán tiền điện',
      'Hoá đơn tiền điện tháng này là 655.000₫.',
      'REMINDER_COD_BILL',
      { typePayment: 2, collectionCode: 'PE0400106', productID: 'P-EVN', airtimeTransactionTypeID: 2 },
    ],
    [20, 'Đã liên kết nhãn hàng', 'Thợ Velmora đã được liên kết với tài khoản của bạn.', ' '],
    ...bills,
  ]
}

const WELCOME: Row = [0, 'Chào mừng bạn', 'Một thẻ thành viên cho tất cả cửa hàng của Zelvano.', 'POINT']

function toNotices(rows: Row[], since: number): Notice[] {
  return rows.map(([daysAgo, title, content, typeNotifyVudiver, data], index) => ({
    id: 4000 + rows.length - index,
    title,
    content,
    createTime: localTime(since - daysAgo * DAY),
    isSeen: index < 3 ? 0 : 1,
    dataExtraJson: { typeNotifyVudiver, thumnailBranch: GROUP.logo, ...data },
  }))
}

/** One of each kind, and enough invoices for several pages. */
export const exampleNotices = (customer: Customer): Notice[] =>
  toNotices(
    rowsFor(customer).sort(([a], [b]) => a - b),
    customer.since,
  )

/** A new customer finds only the welcome. */
export const seedNotices = (customer: Customer): Notice[] =>
  customer.openingPoints === 0 ? toNotices([WELCOME], customer.since) : exampleNotices(customer)
