import { useEffect, useEffectEvent } from 'react'
import { requestProps } from '@/components/states/requestProps'
import type { ScreenProps } from '@/features/navigation'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { ReviewForm } from '../parts/ReviewForm'
import { getProductNew, updateReviewList } from '../requests/reviews'
import { toChoice } from '../reviewRules'

/** The review of a single product. */
export function SubmitReview({ navigation, route }: ScreenProps<'SubmitReview'>) {
  const { productId = '', linkProduct = '' } = route.params
  const site = Number(route.params.site ?? 0)
  const dispatch = useAppDispatch()
  const { getProductNewData: slot, productRatingList } = useAppSelector(
    (state) => state.reviewProductInAppReducer,
  )
  const load = () => dispatch(getProductNew(productId, site, Number(route.params.brandID ?? 0)))
  // The screen before has it, unless the page was loaded anew.
  const loadMissing = useEffectEvent(() => {
    if (!slot.data) void load()
  })
  useEffect(() => loadMissing(), [])

  const productName = slot.data?.productName ?? ''
  return (
    <ReviewForm
      {...requestProps(slot, load)}
      navigation={navigation}
      productName={productName}
      productThumbnail={slot.data?.productThumbnail}
      choice={productRatingList[0]}
      onRate={(score) =>
        dispatch(updateReviewList([toChoice({ productId, productName }, score, site, linkProduct)]))
      }
      site={site}
      link={linkProduct}
    />
  )
}
