import { useEffect, useRef, useState } from 'react'
import { StyleSheet, type TextInput, View } from 'react-native'
import { useKeyboardShown } from '@/components/containers/useKeyboard'
import { useOnFocus } from '@/components/containers/useOnFocus'
import { WrapperKeyboardAwareScrollView } from '@/components/containers/WrapperKeyboardAwareScrollView'
import { SectionTitle } from '@/components/surfaces/SectionTitle'
import type { ScreenProps } from '@/features/navigation'
import { useAppDispatch, useAppSelector, useAppStore } from '@/features/store'
import { askCustomer, tell } from '@/foundation/overlays/tell'
import { SCREEN_MARGIN } from '@/foundation/theme/shape'
import { getAddressDefault, getInfoUser } from '@/foundation/utils/customer'
import type { CustomError } from '@/network/errors'
import { validateContactName, validateCustomerPhone, validateInfoSetClean } from '../bookingOrder'
import { chosenServices } from '../catalogue'
import { BookingFormBody } from '../parts/BookingFormBody'
import { CreateOrderTMSButton } from '../parts/CreateOrderTMSButton'
import { PopupResultSetCleanSchedule } from '../parts/PopupResultSetCleanSchedule'
import { TMSProductCardV2 } from '../parts/TMSProductCardV2'
import { useReprice } from '../parts/useReprice'
import {
  bookingIn,
  createCareProductV2,
  editBooking,
  finishBooking,
  formIn,
  getPaymentMethods,
} from '../requests/booking'
import { changeItemCleanSchedule, deleteAllItemCleanSchedule } from '../requests/catalogue'
import { getListVoucherByCustomerByVudiver } from '../requests/promotions'
import { saves } from '../state/bookingEvents'
import type { BookingPreview } from '../state/records'
import { TMSProductCardItemTypeEnum, TMSProductCardTypeEnum } from '../tmsConstants'
import { _getFullAddress, isAddressUsable, validateTax } from '../tmsHelpers'

/** The second step of a booking: all that it needs beside the services. */
export function SelectedClean({ navigation }: ScreenProps<'SelectedClean'>) {
  const dispatch = useAppDispatch()
  // The form itself is read when it is sent, so that typing draws only its own section anew.
  const store = useAppStore()
  const form = () => formIn(store.getState())
  const chosen = chosenServices(useAppSelector((state) => bookingIn(state).DataSchedule.dataCleanSchedule[0]))
  // Draws the screen anew when the customer's record changes: the default address comes from there.
  useAppSelector((state) => state.userReducer.userInfo)
  const { addressFullShip } = getAddressDefault()
  const hasUsableAddress = isAddressUsable(addressFullShip)
  const price = useReprice(
    chosen.map(({ productPromoID, isTotal }) => `${productPromoID}x${isTotal}`).join(),
    hasUsableAddress ? JSON.stringify(addressFullShip) : undefined,
  )
  const wantsPoints = useAppSelector((state) => formIn(state).isPointOfUse)
  const isPointOfUse = wantsPoints && !!price.totals?.pointOfUse

  const [isPressed, setPressed] = useState(false)
  const [failure, setFailure] = useState<CustomError>()
  const hasNoTime = useAppSelector((state) => !formIn(state).timeSelected)
  const isKeyboardShown = useKeyboardShown()
  const fields = {
    name: useRef<TextInput>(null),
    phone: useRef<TextInput>(null),
    taxCode: useRef<TextInput>(null),
    time: useRef<{ focus: () => void }>(null),
  }

  useEffect(() => {
    // A voucher is chosen anew for each order.
    dispatch(saves.vouchers([]))
    void dispatch(getListVoucherByCustomerByVudiver())
    void dispatch(getPaymentMethods())
  }, [dispatch])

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

  function leadToFault(): void {
    const { isCheckedMysefl, ContactName, ContactPhone } = form().infoCustomer
    if (hasNoTime) fields.time.current?.focus()
    else if (isCheckedMysefl) return
    else if (validateContactName(ContactName)) fields.name.current?.focus()
    else if (validateCustomerPhone(ContactPhone)) fields.phone.current?.focus()
  }

  function showResult(preview: BookingPreview): void {
    dispatch(finishBooking(preview))
    navigation.navigate('CreateCareProductSuccessPreview')
  }

  async function book(): Promise<void> {
    const { checkedCompanyBill: bill } = form()
    setPressed(true)
    // No alert: the rule for tax codes stands below the field.
    if (bill.ischecked && !validateTax(bill.companyTaxNo)) return fields.taxCode.current?.focus()
    const customer = getInfoUser()
    const submission = { ...form(), isPointOfUse, customer, addressFullShip, services: chosen }
    const message = validateInfoSetClean(submission)
    if (message) return tell({ message, onlyConfirm: true, onConfirmPressed: leadToFault })
    const { data, isEarlier, error } = await dispatch(createCareProductV2(submission))
    setFailure(error)
    if (data && isEarlier) askForAnother(data)
    else if (data) showResult(data)
  }

  function askForAnother(earlier: BookingPreview): void {
    askCustomer({
      message: `Lần gửi trước đã đặt lịch thành công (${earlier.deliveryText}). ${getInfoUser().gender} có muốn đặt thêm lịch này không?`,
      confirmText: 'Đặt thêm',
      cancelText: 'Xem lịch đã đặt',
      showButtonClose: false,
      closeOnTouchOutside: false,
      onConfirmPressed: () => void book(),
      onCancelPressed: () => showResult(earlier),
    })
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
              actionSetClean={() => void book()}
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
            isBtnCreateOrderPressed={isPressed}
            deleteAll={askToDelete}
            fields={fields}
          />
        </View>
      </WrapperKeyboardAwareScrollView>
      <PopupResultSetCleanSchedule
        failure={failure}
        hasNoTime={hasNoTime}
        onClose={() => setFailure(undefined)}
        onRetry={() => (hasNoTime ? leadToFault() : void book())}
      />
    </>
  )
}

const styles = StyleSheet.create({
  page: { gap: 12, paddingTop: 12, paddingHorizontal: SCREEN_MARGIN, paddingBottom: 24 },
})
