import { DAY, localTime } from '../dates'
import type { Customer } from '../world'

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
  product('202601', 'Điện thoại Nova 12 128GB', 'phone', 6_990_000),
  product('202602', 'Tai nghe chụp tai Sora', 'headphones', 1_290_000),
]

export const reviewPolicy = {
  htmlID: 1,
  infoLangBO: {
    htmlID: 1,
    title: 'Quy định đánh giá',
    content: '<p>Đánh giá dựa trên trải nghiệm thật, không chứa thông tin cá nhân.</p>',
  },
}

const answer = (answerID: number, answerName: string, rest = {}) => ({
  answerID,
  answerName,
  select: null,
  showTexArea: 0,
  valueTexArea: '',
  isRequired: 0,
  textFinalApp: 'Cảm ơn bạn đã góp ý!',
  listSubAnswer: [],
  ...rest,
})

const question = (
  questionID: number,
  questionType: 1 | 2 | 3,
  questionName: string,
  answers: object[],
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
  select: null,
  textStyle: { isBold: 1 },
  ...rest,
})

/** One question of each kind: a feeling, check boxes that follow a bad one, and free text. */
export const seedSurvey = ({ since, fullName, phone, gender }: Customer) => ({
  headerData: {
    surveyID: 301,
    surveyProgramID: 30,
    customerName: fullName,
    customerPhone: phone,
    customerGender: gender,
    note: '',
    isReassess: 0,
    companyID: 1,
    statusID: 1,
    expiryDate: localTime(since + 10 * DAY),
  },
  questtionDatas: [
    question(
      1,
      2,
      'Bạn hài lòng với lần mua hàng vừa rồi chứ?',
      [answer(11, 'Không hài lòng'), answer(12, 'Bình thường'), answer(13, 'Hài lòng')],
      { isShow: 1 },
    ),
    question(
      2,
      1,
      'Điều gì cần tốt hơn?',
      [
        answer(21, 'Thời gian giao hàng'),
        answer(22, 'Thái độ phục vụ'),
        answer(23, 'Điều khác', { showTexArea: 1, isRequired: 1, placeHolder: 'Hãy kể cho chúng tôi nghe' }),
      ],
      { condition: '11|12', isRequiredChoice: 1 },
    ),
    question(3, 3, 'Bạn có muốn nhắn gì thêm?', [answer(31, '', { showTexArea: 1 })]),
  ],
  blockPosition: [
    {
      surveyProgramID: 30,
      position: 1,
      positionDetail: [
        { questionID: 1, level: 1 },
        { questionID: 2, level: 2 },
      ],
    },
  ],
  submitRequire: [],
})
