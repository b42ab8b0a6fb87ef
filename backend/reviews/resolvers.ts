import { care, done } from '../answers'
import { localTime } from '../dates'
import type { Feature } from '../feature'
import { memory } from '../memory'
import { reviewPolicy, reviewProducts, seedSurvey } from '../seed/reviews'
import type { Customer } from '../world'

type Review = { productID: string; score: number; content: string; createdDate: string }

const reviewsOf = memory((_: Customer) => new Map<string, Review>())
const surveyOf = memory((customer: Customer) => ({ survey: seedSurvey(customer) as Survey, sentAt: 0 }))
/** Between two answers of one customer. */
const SURVEY_PAUSE = 10_000

type Question = { questionID: number; select: unknown; answers: unknown }
type Survey = { headerData: { statusID: number }; questtionDatas: Question[] }
type AnsweredSurvey = { surveyCustomer: { statusID: number }; questionUpdateRequests: Question[] }

type CommentRequest = { cProductID: string; score: number; content: string }

const findProducts = (ids: unknown) => {
  const wanted = String(ids).split(',')
  return reviewProducts.filter(({ productID }) => wanted.includes(productID))
}

export const reviews: Feature = {
  customers: {
    getProductNew: ({ productID }: { productID: string }) =>
      care({ reviewProductNewResponse: findProducts(productID)[0] }),
    getListProductNew: ({ inputRequest }: { inputRequest: { productIds: unknown } }) =>
      care({ listProductsNewResponse: findProducts(inputRequest.productIds) }),
    getPolicyComment: () => care({ policyCommentResponse: reviewPolicy }),
    getProductRatingByCustomer: (
      { inputRequest }: { inputRequest: { productID: string; siteID: number } },
      { customer },
    ) => {
      const review = reviewsOf(customer).get(String(inputRequest.productID))
      return care({
        productRatingByCustomer: review && {
          ...review,
          phoneNumber: customer.phone,
          site: inputRequest.siteID,
        },
      })
    },
    insertCommentProduct: ({ inputRequest }: { inputRequest: CommentRequest }, { world, customer }) => {
      const { cProductID, score, content } = inputRequest
      const productID = String(cProductID)
      reviewsOf(customer).set(productID, { productID, score, content, createdDate: localTime(world.now()) })
      return care({ status: '1' })
    },
    getListQuestionUpdateSurveyV2: (_: unknown, { customer }) => ({
      ...done,
      getDataSurveyByCustomerResponse: surveyOf(customer).survey,
    }),
    sendQuestionUpdateSurvey: ({ inputRequest }: { inputRequest: AnsweredSurvey }, { world, customer }) => {
      const state = surveyOf(customer)
      if (world.now() - state.sentAt < SURVEY_PAUSE)
        return { isError: true, message: 'You constantly request this service.' }
      state.sentAt = world.now()
      const { survey } = state
      survey.headerData.statusID = inputRequest.surveyCustomer.statusID
      for (const answered of inputRequest.questionUpdateRequests) {
        const question = survey.questtionDatas.find(({ questionID }) => questionID === answered.questionID)
        if (question) Object.assign(question, { select: answered.select, answers: answered.answers })
      }
      return done
    },
  },
}
