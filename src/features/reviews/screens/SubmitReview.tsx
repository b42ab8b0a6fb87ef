import type { ScreenProps } from '@/features/navigation'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { ReviewForm } from '../parts/ReviewForm'
import { updateReviewList } from '../requests/reviews'
import { toChoice } from '../reviewRules'

/** The review of a single product, which the screen below has loaded. */
export function SubmitReview({ navigation, route }: ScreenProps<'SubmitReview'>) {
  const { productId = '', linkProduct = '' } = route.params
  const site = Number(route.params.site ?? 0)
  const dispatch = useAppDispatch()
  const { getProductNewData, productRatingList } = useAppSelector((state) => state.reviewProductInAppReducer)
  const productName = getProductNewData.data?.productName ?? ''
  return (
    <ReviewForm
      navigation={navigation}
      productName={productName}
      productThumbnail={getProductNewData.data?.productThumbnail}
      choice={productRatingList[0]}
      onRate={(score) =>
        dispatch(updateReviewList([toChoice({ productId, productName }, score, site, linkProduct)]))
      }
      site={site}
      link={linkProduct}
    />
  )
}
