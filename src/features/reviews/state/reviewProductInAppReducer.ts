/** Products that customers are asked to review, and what they have said of them. */
import { asRequest, carrying, event, phases, sliceReducer, typesOf } from '@/features/request/events'
import { requestSlot } from '@/features/request/requestSlot'
import type { ProductRating, ReviewChoice, ReviewListItem, ReviewPolicy, ReviewProduct } from './records'

const reviewState = {
  getProductNewData: requestSlot<ReviewProduct | null>(null),
  /** The stars tapped for the single product: one choice, or none. */
  productRatingList: [] as ReviewChoice[],
  /** True once a review has arrived. */
  insertCommentProductData: requestSlot(false),
  getPolicyCommentData: requestSlot<ReviewPolicy | null>(null),
  getListProductNewData: requestSlot<ReviewListItem[]>([]),
  /** What the customer has said of the single product. */
  productRating1Product: requestSlot<ProductRating | null>(null),
}

export const product = phases('GET_PRODUCT_NEW', carrying<ReviewProduct>)
export const productList = phases('GET_LIST_PRODUCT_NEW', carrying<ReviewListItem[]>)
export const policy = phases('GET_POLICY_COMMENT', carrying<ReviewPolicy>)
export const review = phases('INSERT_COMMENNT_PRODUCT', carrying<boolean>)
export const rating = phases('GET_PRODUCT_RATING_BY_CUSTOMER', carrying<ProductRating>)
export const saves = {
  choices: event('UPDATE_REVIEW_LIST', carrying<ReviewChoice[]>),
  products: event('UPDATE_PRODUCT_REVIEW_LIST_V2', carrying<ReviewListItem[]>),
}

export const actionReviewProductInApp = typesOf(product, productList, policy, review, rating, saves)

export const reviewProductInAppReducer = sliceReducer(reviewState, (on, slot) => {
  slot((state) => state.getProductNewData).follows(product, asRequest)
  slot((state) => state.getListProductNewData).follows(productList, asRequest)
  slot((state) => state.getPolicyCommentData).follows(policy, asRequest)
  slot((state) => state.insertCommentProductData).follows(review, asRequest)
  slot((state) => state.productRating1Product).follows(rating, asRequest)
  on(saves.choices, (state, { data }) => {
    state.productRatingList = data
  })
  on(saves.products, (state, { data }) => {
    state.getListProductNewData.data = data
  })
})
