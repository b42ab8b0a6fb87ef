import { care, done } from '../answers'
import { localTime } from '../dates'
import type { Feature } from '../feature'
import { hasUploaded } from '../http/media'
import { memory } from '../memory'
import { type Question, reviewPolicy, reviewProducts, seedReviews, seedSurveys } from '../seed/reviews'
import type { Customer } from '../world'

const reviewsOf = memory(
  (customer: Customer) => new Map(seedReviews(customer).map((review) => [review.productID, review])),
)

const surveysOf = memory((customer: Customer) => ({ surveys: seedSurveys(customer), sentAt: 0 }))
/** In ms, between two answers of one customer. */
const SURVEY_PAUSE = 10_000

const findSurvey = (customer: Customer, id: unknown) =>
  surveysOf(customer).surveys.find(({ headerData }) => headerData.surveyID === Number(id))

/** Leaves the surveys to the staff: customers must not see them yet. */
export function keepSurveysInternal(customer: Customer): void {
  for (const { headerData } of surveysOf(customer).surveys) headerData.statusID = 6
}

type AnsweredSurvey = {
  surveyCustomer: { surveyID: number; statusID: number }
  questionUpdateRequests: Question[]
}

type CommentRequest = {
  cProductID: number
  score: number
  content: string
  commentAttachedFileBOList: { attachedFileName: string }[]
}

const refused = (status: string, message: string) => care({ isError: true, status, message })

const findProducts = (ids: unknown) => {
  const wanted = String(ids)
    .split(',')
    .map((id) => id.trim())
  return reviewProducts.filter(({ productID }) => wanted.includes(productID))
}

export const reviews: Feature = {
  customers: {
    getProductNew: ({ productID }: { productID: string }) =>
      care({ reviewProductNewResponse: findProducts(productID)[0] ?? { productID: null } }),
    getListProductNew: ({ inputRequest }: { inputRequest: { productIds: unknown } }) =>
      care({ listProductsNewResponse: findProducts(inputRequest.productIds) }),
    getPolicyComment: () => care({ policyCommentResponse: reviewPolicy }),
    getProductRatingByCustomer: (
      { inputRequest }: { inputRequest: { productID: string; siteID: number } },
      { customer },
    ) => {
      const review = reviewsOf(customer).get(String(inputRequest.productID))
      const productRatingByCustomer = {
        score: 0,
        ...review,
        phoneNumber: customer.phone,
        site: inputRequest.siteID,
      }
      return care({ productRatingByCustomer })
    },
    insertCommentProduct: ({ inputRequest }: { inputRequest: CommentRequest }, { world, customer }) => {
      const { cProductID, score, content, commentAttachedFileBOList: photos } = inputRequest
      const [product] = findProducts(cProductID)
      if (!product || !(score >= 1 && score <= 5)) return refused('-1', 'Đánh giá không hợp lệ.')
      if (!photos.every(({ attachedFileName }) => hasUploaded(world, customer, attachedFileName)))
        return refused('-1', 'Không tìm thấy ảnh của đánh giá.')
      const { productID } = product
      if (reviewsOf(customer).get(productID)?.content === content) return refused('-2', 'Duplicate comment')
      reviewsOf(customer).set(productID, { productID, score, content, createdDate: localTime(world.now()) })
      return care({ status: '1' })
    },
    getListQuestionUpdateSurveyV2: (
      { inputRequest }: { inputRequest: { surveyID: unknown } },
      { customer },
    ) => ({
      ...done,
      getDataSurveyByCustomerResponse: findSurvey(customer, inputRequest.surveyID) ?? null,
    }),
    sendQuestionUpdateSurvey: ({ inputRequest }: { inputRequest: AnsweredSurvey }, { world, customer }) => {
      const { surveyCustomer, questionUpdateRequests } = inputRequest
      const survey = findSurvey(customer, surveyCustomer.surveyID)
      if (!survey) return { isError: true, message: 'survey not found' }
      const { headerData } = survey
      const state = surveysOf(customer)
      if (world.now() - state.sentAt < SURVEY_PAUSE)
        return { isError: true, message: 'You constantly request this service.' }
      if (headerData.statusID === 4 && headerData.isReassess !== 1)
        return { isError: true, message: 'survey is completed' }
      state.sentAt = world.now()
      headerData.statusID = surveyCustomer.statusID
      for (const question of survey.questtionDatas) {
        const sent = questionUpdateRequests.find(({ questionID }) => questionID === question.questionID)
        // For a question with several answers the app names no single chosen one.
        const ticked = sent?.answers.find(({ select }) => select)?.answerID ?? null
        Object.assign(question, { select: sent?.select ?? ticked }, sent && { answers: sent.answers })
      }
      return done
    },
  },
}
