import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { VudiverButton } from '@/components/buttons/VudiverButton'
import { WrapperContainerTitle } from '@/components/containers/WrapperContainerTitle'
import { SelectField } from '@/components/inputs/SelectField'
import { formatBirthday } from '@/features/customer/birthday'
import { formatOfferTime } from '@/features/customer/offers'
import { type ProfileSheet, ProfileSheets, useProfileSheets } from '@/features/customer/shared/ProfileSheets'
import type { ScreenProps } from '@/features/navigation'
import { SCREEN_MARGIN } from '@/foundation/theme/shape'
import { useCustomer } from '@/foundation/utils/customer'
import { useAppReview as askForReview } from '@/foundation/utils/useAppReview'
import { useBusy } from '@/foundation/utils/useBusy'
import { ChristmasButton } from '../parts/ChristmasButton'
import { Congratulation } from '../parts/Congratulation'
import { useVoucherForm } from '../parts/useVoucherForm'
import { CHRISTMAS_TYPE_POPUP, ChristmasPopup } from '../shared/ChristmasPopup'

/** The form that customers fill in to get the voucher that they have won at the seasonal wheel. */
export function ProfileCollectData({ navigation, route }: ScreenProps<'ProfileCollectData'>) {
  const discountValue = route.params?.discountValue
  const form = useVoucherForm(route.params)
  const { birthday, province, products, times } = form
  const [isDone, setDone] = useState(false)
  const sheets = useProfileSheets()
  const { isBusy, run } = useBusy()
  const { gender } = useCustomer()

  function open(name: ProfileSheet): void {
    form.loadMissing(name)
    sheets.open(name)
  }

  async function save(): Promise<void> {
    if (!(await form.claim())) return
    setDone(true)
    void askForReview()
  }

  return (
    <WrapperContainerTitle
      navigation={navigation}
      nameTitle="Thông tin cá nhân"
      separate={false}
      onPressBack={() => navigation.goBack()}
      bottom={
        form.canClaim ? (
          <ChristmasButton
            text="Cập nhật"
            isLoading={isBusy}
            onPress={() => run(save)}
            containerStyle={styles.send}
          />
        ) : (
          <VudiverButton text="Cập nhật" type="gray" disabled containerStyle={styles.send} />
        )
      }
    >
      <Congratulation voucherValue={discountValue} />
      <View style={styles.form}>
        <SelectField
          title="Ngày sinh"
          isRequired
          value={birthday ? formatBirthday(birthday) : ''}
          placeholder="Nhập ngày sinh"
          icon="ic_calendar"
          onPress={() => open('birthday')}
        />
        <SelectField
          title="Tỉnh/Thành sinh sống"
          isRequired
          value={province?.provinceName}
          placeholder="Chọn tỉnh thành"
          onPress={() => open('province')}
        />
        <SelectField
          title={`Nhóm sản phẩm ${gender.toLowerCase()} thường quan tâm`}
          isRequired
          value={products.map(({ interestedProduct }) => interestedProduct).join(', ')}
          placeholder="Chọn nhóm sản phẩm"
          onPress={() => open('products')}
        />
        <SelectField
          title={`${gender} muốn nhận thông tin vào thời gian nào?`}
          isRequired
          value={times.map(formatOfferTime).join(', ')}
          placeholder="Chọn thời gian"
          onPress={() => open('times')}
        />
      </View>
      <ProfileSheets
        {...sheets}
        texts={{ ownProducts: 'Nhập nhóm sản phẩm khác', noProvinces: 'Đã có lỗi xảy ra' }}
        asksAtOnce
        birthday={birthday}
        onEdit={form.edit}
      />
      <ChristmasPopup
        modalPopupType={CHRISTMAS_TYPE_POPUP.POPUP_NOTIFY_RESULT}
        isVisible={isDone}
        voucherValue={discountValue}
        onPressButton={() => {
          setDone(false)
          navigation.navigate('Home')
        }}
      />
    </WrapperContainerTitle>
  )
}

const styles = StyleSheet.create({
  send: { minHeight: 56 },
  form: { gap: 12, paddingHorizontal: SCREEN_MARGIN, paddingBottom: 24 },
})
