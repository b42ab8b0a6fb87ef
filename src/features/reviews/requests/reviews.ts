/** Reviews of bought products. */
import { ask, type Call, call, ownText, request } from '@/features/request/call'
import type { AppThunk } from '@/features/slices'
import { STATUS_CODE_FAILED_UPLOAD, STATUS_CODE_SUCCESS_WITH_ERROR, setCustomError } from '@/network/errors'
import { mutations, queries } from '@/network/graphql'
import { _UploadFileCRM, type UploadItem } from '@/network/uploads'
import {
  REPEATED,
  UPLOAD_FAILED,
  updateProductReviewListWithCurrentUIStateObj,
  updateProductReviewListWithLoadingStateObj,
  updateProductReviewListWithRatingObj,
} from '../reviewRules'
import type { ProductRating, ReviewChoice, ReviewListItem, ReviewProduct } from '../state/records'
import { policy, product, productList, rating, review, saves } from '../state/reviewProductInAppReducer'

export const updateReviewList = saves.choices
export const updateProductReviewListV2 = saves.products
export const resetGetProductReview = product.reset

const refusal = (text?: string | null) =>
  setCustomError(STATUS_CODE_SUCCESS_WITH_ERROR, '', text || 'Vì một vài sự cố, vui lòng thử lại')

export const getProductNew = (productID: string, siteID: number, brandID: number): Call<ReviewProduct> =>
  call({
    document: queries.getProductNew,
    variables: { productID, siteID, brandID },
    at: 'reviewProductNewResponse',
    read: (found: ReviewProduct) => {
      if (found.productID === null) throw refusal('Không lấy được thông tin sản phẩm')
      return found
    },
    isBusy: (state) => state.reviewProductInAppReducer.getProductNewData.fetching,
    key: productID,
    keepsData: true,
    events: {
      ...product,
      succeed: (found) => [product.succeed(found), getProductRatingByCustomer1Product(productID, siteID)],
    },
  })

export const getPolicyComment = (siteId: number) =>
  call({
    document: queries.getPolicyComment,
    variables: { siteId },
    at: 'policyCommentResponse',
    isBusy: (state) => state.reviewProductInAppReducer.getPolicyCommentData.fetching,
    events: policy,
  })

type ListAnswer = { message?: string | null; listProductsNewResponse?: ReviewListItem[] | null }

export const getListProductNew = (productIds: string, site: number): Call<ReviewListItem[]> =>
  call({
    document: queries.getListProductNew,
    variables: { inputRequest: { productIds, site } },
    at: 'careResponseData',
    read: ({ listProductsNewResponse: found, message }: ListAnswer) => {
      if (!found?.length) throw refusal(message)
      return found
    },
    key: productIds,
    keepsData: true,
    events: {
      ...productList,
      succeed: (found) => [
        productList.succeed(found),
        ...found.map(({ productId }) => getProductRatingByCustomer(productId, site)),
      ],
    },
  })

const ratingOf = (productID: string, siteID: number) =>
  ({
    document: queries.getProductRatingByCustomer,
    variables: { inputRequest: { productID, siteID, objectType: 2 } },
    at: 'productRatingByCustomer',
  }) as const

export const getProductRatingByCustomer1Product = (productID: string, siteID: number): Call<ProductRating> =>
  call({ ...ratingOf(productID, siteID), key: productID, keepsData: true, events: rating })

/** Changes the list as it is when the answer comes: the ratings of several products are loaded side by side. */
const changeList =
  (change: (list: ReviewListItem[]) => ReviewListItem[]): AppThunk =>
  (dispatch, getState) => {
    dispatch(saves.products(change(getState().reviewProductInAppReducer.getListProductNewData.data)))
  }

/** Keeps the stars tapped for a product of the list; null lets them go. */
export const chooseInList = (productId: string, choice: ReviewChoice | null) =>
  changeList((list) => updateProductReviewListWithCurrentUIStateObj(list, productId, choice))

/** Loads the customer's own rating of one product of the list. */
export function getProductRatingByCustomer(productID: string, siteID: number): Call<ProductRating> {
  const follow = (phase: 'fetching' | 'success' | 'error') =>
    changeList((list) =>
      updateProductReviewListWithLoadingStateObj(list, productID, {
        fetching: false,
        success: false,
        error: false,
        [phase]: true,
      }),
    )
  return call({
    ...ratingOf(productID, siteID),
    events: {
      start: () => follow('fetching'),
      succeed: (found) => [
        follow('success'),
        changeList((list) => updateProductReviewListWithRatingObj(list, productID, found)),
      ],
      fail: () => follow('error'),
    },
  })
}

export type ReviewCommentRequest = {
  content: string
  userEmail: string
  userProfile: string
  score: number
  userIP: string
  link: string
  site: number
  objectID: number
  cMTCategoryID: number
  fullName: string
  /** The photos on the phone. */
  commentAttachedFileBOListRaw: readonly UploadItem[]
  cProductID: number
  cProductName: string
  gender: number
  hasRecommendProduct: number
}

/** Reviews that were sent and got no answer. When the server refuses one of them as a repetition, it had arrived. */
const unanswered = new Set<string>()

type SentAnswer = {
  careResponseData?: {
    isError?: boolean | null
    status?: string | number | null
    message?: string | null
  } | null
} | null

/** Sends the photos, then the review, and brings the customer's rating up to date. */
export const insertCommentProduct =
  (
    { commentAttachedFileBOListRaw: photos, ...comment }: ReviewCommentRequest,
    { isReloadProductList = false, isProductList = false } = {},
  ): Call<boolean> =>
  (dispatch) => {
    const { site, score, content } = comment
    const productID = String(comment.cProductID)
    const isInList = isReloadProductList && isProductList
    const id = JSON.stringify(comment)
    let isSent = false

    function read(answer?: SentAnswer): true {
      const { isError, status, message } = answer?.careResponseData ?? {}
      if (isError === false) return true
      const code = Number(status ?? STATUS_CODE_SUCCESS_WITH_ERROR)
      if (code === REPEATED && unanswered.has(id)) return true
      throw setCustomError(code, '', message ?? '')
    }

    return dispatch(
      request({
        send: async (checkAwaited) => {
          const stored = photos.length > 0 ? await _UploadFileCRM(photos) : undefined
          checkAwaited()
          isSent = true
          const commentAttachedFileBOList = (stored?.images ?? []).map((attachedFileName) => ({
            attachedFileName,
          }))
          const inputRequest = { ...comment, commentAttachedFileBOList }
          return ask({ document: mutations.insertCommentProduct, variables: { inputRequest }, read })
        },
        key: id,
        // The reasons of the media service are numbers, which tell customers nothing.
        text: (failure) => (failure.code === STATUS_CODE_FAILED_UPLOAD ? UPLOAD_FAILED : ownText(failure)),
        landed: async () => {
          if (!isSent) return undefined
          unanswered.add(id)
          const found: ProductRating | undefined = await ask({
            ...ratingOf(productID, site),
            at: 'productRatingByCustomer?',
          })
          return (Number(found?.score) === score && (found?.content ?? '') === content) || undefined
        },
        events: {
          ...review,
          succeed: () => {
            const own = { score, content }
            return isInList
              ? [
                  review.succeed(true),
                  changeList((list) => updateProductReviewListWithRatingObj(list, productID, own)),
                  getProductRatingByCustomer(productID, site),
                ]
              : [
                  review.succeed(true),
                  rating.succeed(own),
                  getProductRatingByCustomer1Product(productID, site),
                ]
          },
        },
      }),
    )
  }

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

export { setCustomError as convertErrorObject } from '@/network/errors'
export { actionReviewProductInApp } from '../state/reviewProductInAppReducer'

export const resetGetListProductNew = productList.reset
export const resetGetPolicyComment = policy.reset
export const resetDataInsertCommentProduct = review.reset
export const resetGetProductRatingByCustomer = rating.reset
