import { StyleSheet, View } from 'react-native'
import { RadioGroup } from '@/components/check/RadioGroup'
import { Input } from '@/components/inputs/Input'
import { SelectField } from '@/components/inputs/SelectField'
import { formatBirthday } from '@/features/customer/birthday'
import { formatOfferTime } from '@/features/customer/offers'
import type { ProfileSheet } from '@/features/customer/shared/ProfileSheets'
import { useAppSelector } from '@/features/store'
import { SEX } from '@/foundation/constants/enum'
import { SCREEN_MARGIN } from '@/foundation/theme/shape'
import { displayFullAddress, useCustomer } from '@/foundation/utils/customer'
import { formatPhoneNumber } from '@/foundation/utils/phone'
import type { useProfileChoices } from './useProfileChoices'
import type { useProfileForm } from './useProfileForm'

type ProfileFieldsProps = {
  form: ReturnType<typeof useProfileForm>
  choices: Pick<ReturnType<typeof useProfileChoices>, 'provinces' | 'products' | 'times'>
  open: (name: ProfileSheet) => void
  openAddresses: () => void
}

/** The fields of the profile, some typed, some chosen in a sheet. */
export function ProfileFields({ form, choices, open, openAddresses }: ProfileFieldsProps) {
  const { values, problems, edit } = form
  const { provinces, products, times } = choices
  const { phoneNumber } = useAppSelector((state) => state.userReducer.userInfo)
  const { gender, addressFullShip } = useCustomer()
  const birthday = values.birthday === undefined ? '' : formatBirthday(values.birthday)
  const province = provinces.find(({ provinceID }) => provinceID === values.currentProvince)
  return (
    <View style={styles.form}>
      <RadioGroup
        radios={[
          { title: 'Anh', value: SEX.MALE, isSelected: values.gender === SEX.MALE },
          { title: 'Chị', value: SEX.FEMALE, isSelected: values.gender === SEX.FEMALE },
        ]}
        initValue={values.gender}
        onChangeSelect={(radios) =>
          edit({ gender: Number(radios.find(({ isSelected }) => isSelected)?.value) })
        }
        styleContainer={styles.genders}
      />
      <Input
        title="Họ và tên"
        isRequired
        placeholder="Nhập họ và tên"
        returnKeyType="done"
        autoCapitalize="words"
        editable={form.mayRename}
        canEdit={!form.mayRename}
        isEdit={form.mayRename}
        hideClearBtn={!form.mayRename}
        value={values.fullName}
        onChangeText={(fullName) => edit({ fullName })}
        onPressClearAllText={() => edit({ fullName: '' })}
        msgError={problems.fullName}
      />
      <Input
        title="Số điện thoại"
        isRequired
        editable={false}
        canEdit
        hideClearBtn
        keyboardType="number-pad"
        value={formatPhoneNumber(phoneNumber)}
      />
      {form.mayChangeBirthday ? (
        <SelectField
          title="Ngày sinh"
          value={birthday}
          placeholder="Nhập ngày sinh"
          isEdited
          onPress={() => open('birthday')}
        />
      ) : (
        <Input
          title="Ngày sinh"
          editable={false}
          canEdit
          hideClearBtn
          value={birthday}
          placeholder="Nhập ngày sinh"
        />
      )}
      <Input
        title="Email"
        placeholder="Nhập email"
        keyboardType="email-address"
        autoCapitalize="none"
        isEdit
        value={values.email}
        onChangeText={(email) => edit({ email })}
        onPressClearAllText={() => edit({ email: '' })}
        msgError={problems.email}
      />
      <SelectField
        title="Địa chỉ"
        value={displayFullAddress(addressFullShip)}
        placeholder={`${form.pronoun} chưa có dữ liệu địa chỉ`}
        isEdited
        onPress={openAddresses}
      />
      <SelectField
        title="Tỉnh/Thành sinh sống"
        value={province?.provinceName}
        placeholder="Chọn Tỉnh/Thành"
        onPress={() => open('province')}
      />
      <SelectField
        title={`Nhóm sản phẩm ${gender} thường quan tâm`}
        value={products?.map(({ interestedProduct }) => interestedProduct).join(', ')}
        placeholder="Chọn nhóm sản phẩm"
        onPress={() => open('products')}
      />
      <SelectField
        title={`${gender} muốn nhận thông tin vào thời gian nào?`}
        value={times?.map(formatOfferTime).join(', ')}
        placeholder="Chọn thời gian"
        onPress={() => open('times')}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  form: { gap: 12, paddingHorizontal: SCREEN_MARGIN, paddingBottom: 24 },
  genders: { justifyContent: 'center', minHeight: 44 },
})
