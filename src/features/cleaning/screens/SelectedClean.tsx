import { useEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { useKeyboardShown } from '@/components/containers/useKeyboard'
import { useOnFocus } from '@/components/containers/useOnFocus'
import { WrapperKeyboardAwareScrollView } from '@/components/containers/WrapperKeyboardAwareScrollView'
import { SectionTitle } from '@/components/surfaces/SectionTitle'
import type { ScreenProps } from '@/features/navigation'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { askCustomer } from '@/foundation/overlays/tell'
import { SCREEN_MARGIN } from '@/foundation/theme/shape'
import { getInfoUser, useCustomer } from '@/foundation/utils/customer'
import { chosenServices } from '../catalogue'
import { BookingFormBody } from '../parts/BookingFormBody'
import { CreateOrderTMSButton } from '../parts/CreateOrderTMSButton'
import { PopupResultSetCleanSchedule } from '../parts/PopupResultSetCleanSchedule'
import { TMSProductCardV2 } from '../parts/TMSProductCardV2'
import { useBookingOrder } from '../parts/useBookingOrder'
import { useReprice } from '../parts/useReprice'
import { bookingIn, editBooking, formIn, getPaymentMethods } from '../requests/booking'
import { changeItemCleanSchedule, deleteAllItemCleanSchedule } from '../requests/catalogue'
import { getListVoucherByCustomerByVudiver } from '../requests/promotions'
import { saves } from '../state/bookingEvents'
import { TMSProductCardItemTypeEnum, TMSProductCardTypeEnum } from '../tmsConstants'
import { _getFullAddress, isAddressUsable } from '../tmsHelpers'

/** The second step of a booking: all that it needs beside the services. */
export function SelectedClean({ navigation }: ScreenProps<'SelectedClean'>) {
  const dispatch = useAppDispatch()
  const chosen = chosenServices(useAppSelector((state) => bookingIn(state).DataSchedule.dataCleanSchedule[0]))
  const { addressFullShip } = useCustomer()
  const hasUsableAddress = isAddressUsable(addressFullShip)
  const price = useReprice(
    chosen.map(({ productPromoID, isTotal }) => `${productPromoID}x${isTotal}`).join(),
    hasUsableAddress ? JSON.stringify(addressFullShip) : undefined,
  )
  const wantsPoints = useAppSelector((state) => formIn(state).isPointOfUse)
  const isPointOfUse = wantsPoints && !!price.totals?.pointOfUse
  const cannotUsePoints = wantsPoints && !!price.totals && !isPointOfUse
  const isKeyboardShown = useKeyboardShown()
  const order = useBookingOrder({ services: chosen, addressFullShip, isPointOfUse }, () =>
    navigation.navigate('CreateCareProductSuccessPreview'),
  )

  useEffect(() => {
    // A voucher is chosen anew for each order.
    dispatch(saves.vouchers([]))
    void dispatch(getListVoucherByCustomerByVudiver())
    void dispatch(getPaymentMethods())
  }, [dispatch])

  useEffect(() => {
    // Points that can be used again later are not spent without a new choice.
    if (cannotUsePoints) dispatch(editBooking({ isPointOfUse: false }))
  }, [cannotUsePoints, dispatch])

  const { shipProvinceId } = addressFullShip
  const openedIn = useRef(shipProvinceId)
  useOnFocus(
    navigation,
    () => {
      // Other provinces have other services and prices.
      if (shipProvinceId !== openedIn.current)
        navigation.navigate('CleanSchedule', { isChangeProvinceId: true })
      else if (chosen.length === 0) navigation.navigate('CleanSchedule')
    },
    `${shipProvinceId} ${chosen.length}`,
  )

  /** What was entered stays in the store, and is there again when the customer comes back. */
  function goBack(): true {
    navigation.navigate('CleanSchedule')
    return true
  }

  const askToDelete = () =>
    askCustomer({
      title: 'Xoá dịch vụ',
      message: `${getInfoUser().gender} muốn xoá tất cả dịch vụ chứ?`,
      confirmText: 'ĐỒNG Ý',
      cancelText: 'HUỶ',
      onConfirmPressed: () => dispatch(deleteAllItemCleanSchedule()),
    })

  const canBook = hasUsableAddress && !price.hasNoTimes && !isKeyboardShown
  return (
    <>
      <WrapperKeyboardAwareScrollView
        nameTitle="Đặt lịch vệ sinh thiết bị"
        separate={false}
        onBackPress={goBack}
        bottom={
          canBook ? (
            <CreateOrderTMSButton
              saleOrderPromotionDiscounts={price.totals}
              isPointOfUse={isPointOfUse}
              isSuccessPromoFullOrder={price.isReady}
              actionBackAddMore={goBack}
              actionSetClean={order.book}
            />
          ) : undefined
        }
      >
        <View style={styles.page}>
          <SectionTitle title="Danh sách dịch vụ đã chọn" />
          {chosen.map((item) => (
            <TMSProductCardV2
              key={item.productPromoID}
              data={item}
              cardType={TMSProductCardTypeEnum.Horizontal}
              typeItem={TMSProductCardItemTypeEnum.Selected}
              lstMainProducts={price.products}
              actionCalculator={(change) => dispatch(changeItemCleanSchedule({ ...change, isAll: true }))}
            />
          ))}
          <BookingFormBody
            address={_getFullAddress({ addressFullShip })}
            hasUsableAddress={hasUsableAddress}
            changeDifAddress={() =>
              navigation.navigate('AddressStack', {
                screen: 'AddressStackScreen',
                params: { screen: 'AddressScreen', params: { isNavigatedFromSelectedClean: true } },
              })
            }
            isLoadingTimes={price.isLoadingTimes}
            reloadTimeClean={() => void price.reprice()}
            isPointOfUse={isPointOfUse}
            onPressCheckAllowUseVudiverPoint={() => dispatch(editBooking({ isPointOfUse: !isPointOfUse }))}
            isBtnCreateOrderPressed={order.isPressed}
            deleteAll={askToDelete}
            fields={order.fields}
          />
        </View>
      </WrapperKeyboardAwareScrollView>
      <PopupResultSetCleanSchedule {...order.result} />
    </>
  )
}

const styles = StyleSheet.create({
  page: { gap: 12, paddingTop: 12, paddingHorizontal: SCREEN_MARGIN, paddingBottom: 24 },
})
