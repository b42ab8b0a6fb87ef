/** What can be said of reviews without a screen. */
import { isOutcomeOpen } from '@/features/request/call'
import type { PictureName } from '@/foundation/pictures/Picture'
import { getInfoUser } from '@/foundation/utils/customer'
import { type CustomError, STATUS_CODE_FAILED_UPLOAD, STATUS_CODE_NETWORK_408 } from '@/network/errors'
import type { UploadItem } from '@/network/uploads'
import type { ReviewCommentRequest } from './requests/reviews'
import type { ProductRating, ReviewChoice, ReviewListItem } from './state/records'

export const reviewRatingList = ['Rất tệ', 'Tệ', 'Tạm ổn', 'Tốt', 'Rất tốt'].map((content, index) => ({
  id: index + 1,
  value: index + 1,
  content,
}))

type List = ReviewListItem[] | null | undefined

/** Gives the list with one field of one product changed. */
const changing =
  <Field extends keyof ReviewListItem>(field: Field) =>
  (list: List, productId: string, value: ReviewListItem[Field]): ReviewListItem[] =>
    (list ?? []).map((item) => (item.productId === productId ? { ...item, [field]: value } : item))

export const updateProductReviewListWithLoadingStateObj = changing('loadingState')
export const updateProductReviewListWithRatingObj = changing('productRatingByCustomer')
/** Null forgets the tapped stars. */
export const updateProductReviewListWithCurrentUIStateObj = changing('currentUIState')

export const findProductReviewsByProductId = (list: List, productId?: string) =>
  list?.find((item) => item.productId === productId)

export const toChoice = (
  { productId, productName }: Pick<ReviewChoice, 'productId' | 'productName'>,
  ratingScore: number,
  site: number,
  linkProduct = '',
): ReviewChoice => ({
  productId,
  ratingScore,
  productName,
  ratingDescription: '',
  isRecommendation: false,
  site,
  linkProduct,
})

/** The link of a product. Both lists are separated by commas and have the same order. */
export function linkOf(productId: string, productIds = '', links = ''): string | undefined {
  const parts = (text: string) => text.split(',').map((part) => part.trim())
  return parts(links)[parts(productIds).indexOf(productId.trim())] || undefined
}

export const countWords = (text: string): number => text.match(/\S+/g)?.length ?? 0

type WrittenReview = {
  content: string
  isRecommended: boolean
  photos: readonly UploadItem[]
  link: string
  site: number
}

const GENDERS: Readonly<Record<string, number>> = { Anh: 1, Chị: 0 }

export function toCommentRequest(choice: ReviewChoice, written: WrittenReview): ReviewCommentRequest {
  const { gender, fullName = '' } = getInfoUser()
  const productId = Number(choice.productId)
  return {
    content: written.content,
    userEmail: '',
    userProfile: fullName,
    score: choice.ratingScore,
    userIP: '::1',
    link: written.link,
    site: written.site,
    objectID: productId,
    cMTCategoryID: 0,
    fullName,
    commentAttachedFileBOListRaw: written.photos,
    cProductID: productId,
    cProductName: choice.productName,
    gender: GENDERS[gender] ?? -1,
    hasRecommendProduct: written.isRecommended ? 1 : 0,
  }
}

/** The status of a review that says the same as an earlier one. */
export const REPEATED = -2
export const UPLOAD_FAILED = 'Lỗi Upload hình'

/** The stars that the back-end has of the customer: a number, a text, or nothing. */
export const scoreOf = (rating?: ProductRating | null): number => Number(rating?.score) || 0

type FailedReview = { text: string; icon: PictureName; canResend: boolean }

/** What the customer reads of a review that was not accepted, and whether the same one may be sent again. */
export function failureOf(error: CustomError): FailedReview {
  const again = (text: string): FailedReview => ({ text, icon: 'ic_error', canResend: true })
  if (isOutcomeOpen(error)) return { ...again(error.errorReason), icon: 'ic_warning' }
  if (error.code === STATUS_CODE_NETWORK_408 || error.error === 'Timeout exceeded')
    return again('Kết nối tạm gián đoạn. Vui lòng thử lại!')
  if (error.code === STATUS_CODE_FAILED_UPLOAD) return again(UPLOAD_FAILED)
  if (error.code !== REPEATED) return { text: error.errorReason, icon: 'ic_error', canResend: false }
  const text = 'Đánh giá của bạn trùng thông tin với đánh giá trước đó. Vui lòng sửa lại hoặc bỏ qua!'
  return { text, icon: 'ic_warning', canResend: false }
}
