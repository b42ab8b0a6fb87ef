import { useEffect, useEffectEvent } from 'react'
import { requestProps } from '@/components/states/requestProps'
import type { ScreenProps } from '@/features/navigation'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { ReviewForm } from '../parts/ReviewForm'
import { chooseInList, getListProductNew } from '../requests/reviews'
import { findProductReviewsByProductId, toChoice } from '../reviewRules'

/** The review of one product among several. */
export function SubmitReviewList({ navigation, route }: ScreenProps<'SubmitReviewList'>) {
  const { productId = '', linkProduct = '' } = route.params
  const site = Number(route.params.site ?? 0)
  const dispatch = useAppDispatch()
  const slot = useAppSelector((state) => state.reviewProductInAppReducer.getListProductNewData)
  const item = findProductReviewsByProductId(slot.data, productId)
  const load = () => dispatch(getListProductNew(productId, site))
  // The screen before has it, unless the page was loaded anew.
  const loadMissing = useEffectEvent(() => {
    if (!item) void load()
  })
  useEffect(() => loadMissing(), [])

  const productName = item?.productName ?? ''
  return (
    <ReviewForm
      {...requestProps(slot, load)}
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
