import { useCallback, useEffect } from 'react'
import { WrapperContainerBase } from '@/components/containers/WrapperContainerBase'
import { ScrollPage } from '@/components/lists/ScrollPage'
import { requestProps } from '@/components/states/requestProps'
import { Card } from '@/components/surfaces/Card'
import type { ScreenProps } from '@/features/navigation'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { OwnRating, ProductInfo } from '../parts/stars'
import { getProductNew, resetGetProductReview, updateReviewList } from '../requests/reviews'
import { toChoice } from '../reviewRules'

/** One product that the customer is asked to review, or what they have said of it. */
export function ReviewProductInApp({ navigation, route }: ScreenProps<'ReviewProductInApp'>) {
  const { productId = '', linkProduct = '', ...params } = route.params
  const [site, brandID] = [Number(params.site ?? 0), Number(params.brandID ?? 0)]
  const dispatch = useAppDispatch()
  const { getProductNewData, productRating1Product } = useAppSelector(
    (state) => state.reviewProductInAppReducer,
  )
  const load = useCallback(
    () => dispatch(getProductNew(productId, site, brandID)),
    [dispatch, productId, site, brandID],
  )
  useEffect(() => {
    dispatch(updateReviewList([]))
    void load()
    return () => void dispatch(resetGetProductReview())
  }, [dispatch, load])

  const { productName, productThumbnail } = getProductNewData.data ?? {}

  function rate(ratingScore: number): void {
    const shown = { productId, productName: productName ?? '' }
    dispatch(updateReviewList([toChoice(shown, ratingScore, site, linkProduct)]))
    navigation.navigate('SubmitReview', { productId, site: String(site), linkProduct })
  }

  return (
    <WrapperContainerBase
      {...requestProps(getProductNewData, load)}
      navigation={navigation}
      nameTitle="Đánh giá sản phẩm"
      separate={false}
      onPressBack={() => navigation.goBack()}
      messageLoading="Đang tải dữ liệu ..."
    >
      <ScrollPage onPull={load}>
        <Card>
          <ProductInfo productName={productName} productThumbnail={productThumbnail} />
          <OwnRating
            isLoading={productRating1Product.fetching}
            rating={productRating1Product.data}
            onRatePress={rate}
          />
        </Card>
      </ScrollPage>
    </WrapperContainerBase>
  )
}
