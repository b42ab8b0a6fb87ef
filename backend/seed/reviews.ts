import { DAY, localTime } from '../dates'
import type { Customer } from '../world'
import { seedBookings } from './orders'

const product = (productID: string, productName: string, picture: string, price: number) => ({
  productID,
  productId: productID,
  productCode: productID,
  productName,
  productThumbnail: `/static/art/product/${picture}.svg`,
  image: `/static/art/product/${picture}.svg`,
  price,
  disPrice: price,
  percent: 0,
  promotionText: '',
  gpaScoreRating: 4.6,
  totalRating: 128,
})

export const reviewProducts = [
  product('202603', 'Tủ lạnh Frosta 236 lít', 'fridge', 7_490_000),
  product('202601', 'Điện thoại Nova 12 128GB', 'phone', 6_990_000),
  product('202602', 'Tai nghe chụp tai Sora', 'headphones', 1_290_000),
]

/** The fridge was reviewed long ago. */
export const seedReviews = ({ since }: Customer) => [
  {
    productID: '202603',
    score: 4,
    content: 'Chạy êm, ngăn đá hơi nhỏ.',
    createdDate: localTime(since - 200 * DAY),
  },
]

export const reviewPolicy = {
  htmlID: 1,
  infoLangBO: {
    htmlID: 1,
    title: 'Quy định viết đánh giá',
    content: `Đánh giá giúp người mua sau chọn đúng sản phẩm. Vì vậy đánh giá cần:

• Kể về sản phẩm mà bạn đã dùng.
• Viết bằng tiếng Việt có dấu, lời lẽ lịch sự.
• Không có số điện thoại, địa chỉ hay thông tin riêng của người khác.
• Dùng ảnh do chính bạn chụp, thấy rõ sản phẩm.

Đánh giá được duyệt trong 24 giờ. Đánh giá không phù hợp sẽ không hiển thị.`,
  },
}

const answer = (answerID: number, answerName: string, rest = {}) => ({
  answerID,
  answerName,
  select: null as unknown,
  showTexArea: 0,
  valueTexArea: '',
  isRequired: 0,
  textFinalApp: '',
  listSubAnswer: [],
  ...rest,
})

const question = (
  questionID: number,
  questionType: 1 | 2 | 3,
  questionName: string,
  answers: ReturnType<typeof answer>[],
  rest = {},
) => ({
  questionID,
  questionType,
  questionName,
  answers,
  condition: ' ',
  isShow: 0,
  isShowTitle: 1,
  isRequiredChoice: 0,
  select: null as unknown,
  textStyle: { isBold: 1 },
  ...rest,
})
export type Question = ReturnType<typeof question>

const feelings = (questionName: string) =>
  question(
    1,
    2,
    questionName,
    [
      answer(101, 'Không hài lòng', {
        textFinalApp: 'Chúng tôi rất tiếc vì trải nghiệm này, và sẽ làm tốt hơn. Cảm ơn bạn đã góp ý!',
      }),
      answer(102, 'Bình thường', { textFinalApp: 'Cảm ơn bạn đã góp ý!' }),
      answer(103, 'Hài lòng', { textFinalApp: 'Cảm ơn bạn, hẹn gặp lại bạn lần sau!' }),
    ],
    { isShow: 1 },
  )

const ownWords = (answerID: number) =>
  answer(answerID, 'Ý kiến khác', { showTexArea: 1, isRequired: 1, placeHolder: 'Hãy kể cho chúng tôi nghe' })

/** A customer who isn't content is asked why. The others get two short questions, which both need an answer. */
const aboutVisit = (service: string, day: string) => [
  feelings(`Quý khách vui lòng đánh giá dịch vụ ${service} ngày ${day}`),
  question(
    2,
    2,
    'Thợ đến đúng giờ hẹn không ạ?',
    [
      answer(201, 'Thợ đến đúng giờ'),
      answer(202, 'Thợ trễ dưới 30 phút'),
      answer(203, 'Thợ trễ hơn 30 phút'),
    ],
    { condition: '101|102' },
  ),
  question(
    3,
    1,
    'Điều gì cần làm tốt hơn?',
    [answer(301, 'Dọn dẹp sau khi làm'), answer(302, 'Thái độ phục vụ'), ownWords(303)],
    { condition: '101|102', isRequiredChoice: 1 },
  ),
  question(
    4,
    1,
    'Thợ cần thay đổi điều gì khi phục vụ?',
    [answer(401, 'Cách nói chuyện'), answer(402, 'Tác phong'), answer(403, 'Giải thích rõ hơn')],
    { condition: '302', isRequiredChoice: 1 },
  ),
  question(
    5,
    1,
    'Bạn thích điều gì nhất?',
    [answer(501, 'Thợ làm sạch, kỹ'), answer(502, 'Đến đúng giờ'), answer(503, 'Giá hợp lý')],
    { condition: '103' },
  ),
  question(
    6,
    1,
    'Lần tới bạn muốn được nhắc lịch thế nào?',
    [answer(601, 'Thông báo trên ứng dụng'), answer(602, 'Gọi điện thoại'), answer(603, 'Không cần nhắc')],
    { condition: '103' },
  ),
]

/** Answered already, and may be answered again. */
const aboutRepair = () => {
  const [feeling, message] = [
    feelings('Quý khách vui lòng đánh giá lần bảo hành Điện thoại Nova 10 64GB'),
    question(7, 3, 'Bạn muốn nhắn gì cho kỹ thuật viên?', [answer(701, '')]),
  ]
  Object.assign(feeling, { select: 103 })
  Object.assign(feeling.answers[2], { select: true })
  Object.assign(message, { select: 701 })
  Object.assign(message.answers[0], { select: true, valueTexArea: 'Anh thợ giải thích rất dễ hiểu.' })
  return [feeling, message]
}

const aboutDelivery = () => [
  question(8, 2, 'Bạn có muốn đổi giờ giao hàng không?', [
    answer(801, 'Có, tôi muốn đổi'),
    answer(802, 'Không'),
  ]),
]

/** What surveys are sent about; their notifications name them by these numbers. */
export const SURVEYS = { visit: 301, repair: 302, purchase: 303, delivery: 304 }

type Head = { statusID?: number; isReassess?: number; daysLeft?: number }

export function seedSurveys(customer: Customer) {
  const { since, fullName, phone, gender } = customer
  const survey = (surveyID: number, questtionDatas: Question[], head: Head = {}) => ({
    headerData: {
      surveyID,
      surveyProgramID: 30,
      customerName: fullName,
      customerPhone: phone,
      customerGender: gender,
      note: '',
      isReassess: head.isReassess ?? 0,
      companyID: 1,
      statusID: head.statusID ?? 1,
      expiryDate: localTime(since + (head.daysLeft ?? 10) * DAY),
    },
    questtionDatas,
    blockPosition: [
      {
        surveyProgramID: 30,
        position: 1,
        positionDetail: [
          { questionID: 3, level: 1 },
          { questionID: 4, level: 2 },
        ],
      },
    ],
    submitRequire: [{ requireName: 'Hài lòng', minSelect: 2, maxSelect: 2, arrayQuestionApply: [5, 6] }],
  })
  const [, visit] = seedBookings(customer)
  if (!visit) return []
  const [, month, day] = localTime(visit.visitAt).slice(0, 10).split('-')
  return [
    survey(SURVEYS.visit, aboutVisit(visit.service.toLowerCase(), `${day}/${month}`)),
    survey(SURVEYS.repair, aboutRepair(), { statusID: 4, isReassess: 1 }),
    survey(SURVEYS.purchase, [feelings('Quý khách vui lòng đánh giá lần mua hàng vừa rồi')], {
      daysLeft: -6,
    }),
    survey(SURVEYS.delivery, aboutDelivery()),
  ]
}
export type Survey = ReturnType<typeof seedSurveys>[number]
