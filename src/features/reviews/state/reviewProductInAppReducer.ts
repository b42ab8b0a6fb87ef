import { requestSlot } from '../../requestSlot'

const atRest = requestSlot<unknown>(false)

export const reviewState = {
  getProductNewData: atRest,
  productRatingList: [] as unknown[],
  insertCommentProductData: atRest,
  getPolicyCommentData: atRest,
  getListProductNewData: atRest,
  productRating1Product: undefined as unknown,
}

export function reviewProductInAppReducer(state = reviewState) {
  return state
}
