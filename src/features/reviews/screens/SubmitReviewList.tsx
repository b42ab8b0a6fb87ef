import type { ScreenProps } from '@/features/navigation'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { ReviewForm } from '../parts/ReviewForm'
import { chooseInList } from '../requests/reviews'
import { findProductReviewsByProductId, toChoice } from '../reviewRules'

/** The review of one product among several, which the screen below has loaded. */
export function SubmitReviewList({ navigation, route }: ScreenProps<'SubmitReviewList'>) {
  const { productId = '', linkProduct = '' } = route.params
  const site = Number(route.params.site ?? 0)
  const dispatch = useAppDispatch()
  const { data } = useAppSelector((state) => state.reviewProductInAppReducer.getListProductNewData)
  const item = findProductReviewsByProductId(data, productId)
  const productName = item?.productName ?? ''
  return (
    <ReviewForm
      navigation={navigation}
      productName={productName}
      productThumbnail={item?.image}
      choice={item?.currentUIState}
      onRate={(score) =>
        dispatch(chooseInList(productId, toChoice({ productId, productName }, score, site, linkProduct)))
      }
      site={site}
      link={linkProduct || item?.urlFull || ''}
      isInList
      onGiveUp={() => dispatch(chooseInList(productId, null))}
    />
  )
}
