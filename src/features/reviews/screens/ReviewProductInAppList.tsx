import { useCallback, useEffect } from 'react'
import { StyleSheet } from 'react-native'
import { BottomActionButton } from '@/components/buttons/BottomActionButton'
import { WrapperContainerBase } from '@/components/containers/WrapperContainerBase'
import { ListPage } from '@/components/lists/ListPage'
import { requestProps } from '@/components/states/requestProps'
import { Card } from '@/components/surfaces/Card'
import type { ScreenProps } from '@/features/navigation'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { Colors } from '@/foundation/theme/colors'
import { OwnRating, ProductInfo } from '../parts/stars'
import { chooseInList, getListProductNew, updateProductReviewListV2 } from '../requests/reviews'
import { linkOf, scoreOf, toChoice } from '../reviewRules'

/** Several products to review, each with what the customer has said of it. */
export function ReviewProductInAppList({ navigation, route }: ScreenProps<'ReviewProductInAppList'>) {
  const { productIds = '', linkProduct } = route.params
  const site = Number(route.params.site ?? 0)
  const dispatch = useAppDispatch()
  const slot = useAppSelector((state) => state.reviewProductInAppReducer.getListProductNewData)
  const load = useCallback(() => dispatch(getListProductNew(productIds, site)), [dispatch, productIds, site])
  useEffect(() => {
    void load()
    return () => void dispatch(updateProductReviewListV2([]))
  }, [dispatch, load])

  const props = requestProps(slot, load)
  return (
    <WrapperContainerBase
      {...props}
      navigation={navigation}
      nameTitle="Đánh giá sản phẩm"
      separate={false}
      onPressBack={() => navigation.goBack()}
      messageLoading="Đang tải dữ liệu ..."
      bottom={<BottomActionButton text="Về trang chủ" onPress={() => navigation.goBack()} />}
    >
      <ListPage
        {...props}
        data={slot.data}
        keyExtractor={({ productId }) => productId}
        renderItem={({ item: { productId, ...item } }) => (
          <Card style={scoreOf(item.productRatingByCustomer) > 0 ? undefined : styles.open}>
            <ProductInfo productName={item.productName} productThumbnail={item.image} />
            <OwnRating
              isLoading={item.loadingState?.fetching}
              rating={item.productRatingByCustomer}
              currentRate={item.currentUIState?.ratingScore}
              onRatePress={(ratingScore) => {
                const shown = { productId, productName: item.productName ?? '' }
                dispatch(chooseInList(productId, toChoice(shown, ratingScore, site, linkProduct)))
                navigation.navigate('SubmitReviewList', {
                  productId,
                  site: String(site),
                  linkProduct: linkOf(productId, productIds, linkProduct),
                })
              }}
            />
          </Card>
        )}
      />
    </WrapperContainerBase>
  )
}

const styles = StyleSheet.create({
  /** What still waits for its stars lies flat on the page. */
  open: {
    borderWidth: 1,
    borderColor: Colors.NEUTRALS_800,
    backgroundColor: Colors.TRANSPARENT,
    boxShadow: 'none',
  },
})
