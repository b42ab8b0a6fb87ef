import { useEffect, useRef, useState } from 'react'
import { type ScrollView, StyleSheet, View } from 'react-native'
import { VudiverButton } from '@/components/buttons/VudiverButton'
import { RadioGroup } from '@/components/check/RadioGroup'
import { followFocus } from '@/components/containers/navigation'
import { WrapperContainerTitle } from '@/components/containers/WrapperContainerTitle'
import { HeaderProfile } from '@/components/headers/HeaderProfile'
import { Input } from '@/components/inputs/Input'
import { SelectField } from '@/components/inputs/SelectField'
import type { PickedMedia } from '@/device/media/pickers'
import { SavedAddressSheet } from '@/features/addresses/shared/SavedAddressSheet'
import type { ScreenProps } from '@/features/navigation'
import { useAppDispatch, useAppSelector, useAppStore } from '@/features/store'
import { SEX } from '@/foundation/constants/enum'
import { tell } from '@/foundation/overlays/tell'
import { withLoader } from '@/foundation/overlays/withLoader'
import { Colors } from '@/foundation/theme/colors'
import { SCREEN_MARGIN } from '@/foundation/theme/shape'
import { displayFullAddress, getAddressDefault, getInfoUser } from '@/foundation/utils/customer'
import { formatPhoneNumber } from '@/foundation/utils/phone'
import { useAppReview as askForReview } from '@/foundation/utils/useAppReview'
import { useBusy } from '@/foundation/utils/useBusy'
import { TXT_ERROR_SYSTEM } from '@/network/errorTexts'
import { keyboard } from '@/platform/keyboard'
import { formatBirthday } from '../birthday'
import { formatOfferTime } from '../offers'
import { useProfileChoices } from '../parts/useProfileChoices'
import {
  addressOf,
  canEdit,
  checkEmail,
  checkProfile,
  type Edits,
  EMPTY_NAME,
  isEdited,
  type Problems,
  valuesOf,
} from '../profileForm'
import { get_userInfo, hasCustomerId, loadCustomer } from '../requests/customer'
import { update_avatar_info } from '../requests/pictures'
import { getQuantityUpdateProfile, update_info } from '../requests/profileSave'
import { type ProfileSheet, ProfileSheets, useProfileSheets } from '../shared/ProfileSheets'

/** The profile: customers see and change their own data. */
export function Profile({ navigation }: ScreenProps<'Profile'>) {
  const dispatch = useAppDispatch()
  const store = useAppStore()
  const user = useAppSelector((state) => state.userReducer)
  const { userInfo, numberUpdateProfile } = user
  /** Only the fields that the customer has changed. So a record that loads meanwhile can't overwrite them. */
  const [edits, setEdits] = useState<Edits>({})
  const [problems, setProblems] = useState<Problems>({})
  const sheets = useProfileSheets()
  const [isChoosingAddress, setChoosingAddress] = useState(false)
  const [hasSameAddress, setSameAddress] = useState(true)
  const scroll = useRef<ScrollView>(null)
  const { isBusy, run } = useBusy()
  const { provinces, products, times, loadMissing, hasNewPreferences } = useProfileChoices()

  // The home tab has already asked how often each field was changed, but that may have failed.
  const lacksChanges = numberUpdateProfile.length === 0
  useEffect(() => {
    if (lacksChanges) void dispatch(getQuantityUpdateProfile())
  }, [lacksChanges, dispatch])
  useEffect(
    () => followFocus(navigation, { onFocus: () => {}, onBlur: () => keyboard.dismiss() }),
    [navigation],
  )

  const values = { ...valuesOf(userInfo), ...edits }
  const form = addressOf({ gender: edits.gender ?? userInfo.gender })
  const { gender } = getInfoUser()
  const nameProblem = problems.fullName ?? (edits.fullName === '' ? EMPTY_NAME : undefined)
  const emailProblem =
    problems.email ?? (edits.email === undefined ? undefined : checkEmail(edits.email, form))
  const isChanged = isEdited(edits, userInfo) || hasNewPreferences || !hasSameAddress
  const canSave = isChanged && !nameProblem && !emailProblem

  function edit(change: Edits): void {
    setEdits((old) => ({ ...old, ...change }))
    setProblems({})
  }
  function open(name: ProfileSheet): void {
    loadMissing(name)
    sheets.open(name)
  }

  async function save(): Promise<void> {
    const saving = async () => {
      // A save sends the whole record. An old one would undo what was changed meanwhile, such as at a till.
      const isLatest = await dispatch(loadCustomer())
      const { userInfo: known, msgUpdate } = store.getState().userReducer
      if (!isLatest) return { data: undefined, error: { errorReason: msgUpdate } }
      const latest = { ...valuesOf(known), ...edits }
      // Undefined leaves the birth date as the server has it. An empty text says that there is none.
      const birthday = latest.birthday === undefined ? '' : edits.birthday
      const outcome = await dispatch(update_info({ ...latest, birthday, email: latest.email.trim() }))
      // Name and birth date can be changed only a few times; this may have been the last one.
      if (outcome.data) await dispatch(getQuantityUpdateProfile())
      return outcome
    }
    const { data, error } = await withLoader(saving(), 'Đang cập nhật')
    if (error) tell({ message: error.errorReason || TXT_ERROR_SYSTEM(gender), onlyConfirm: true })
    if (!data) return
    setEdits({})
    setSameAddress(true)
    void askForReview()
  }

  function submit(): void {
    keyboard.dismiss()
    const found = checkProfile(values, form, mayRename)
    setProblems(found)
    if (found.fullName || found.email) scroll.current?.scrollTo({ y: 0, animated: true })
    else run(save)
  }

  async function changePicture(photos: readonly PickedMedia[]): Promise<void> {
    const saving = async () => {
      const outcome = await dispatch(update_avatar_info(photos))
      if (outcome.data) await dispatch(get_userInfo())
      return outcome
    }
    const { error } = await withLoader(saving(), 'Đang cập nhật ảnh đại diện')
    if (error) tell({ message: TXT_ERROR_SYSTEM(gender) })
  }

  const isKnown = hasCustomerId(userInfo)
  const mayRename = canEdit('fullName', numberUpdateProfile)
  const birthday = values.birthday === undefined ? '' : formatBirthday(values.birthday)
  const province = provinces.find(({ provinceID }) => provinceID === values.currentProvince)
  return (
    <WrapperContainerTitle
      navigation={navigation}
      newRef={scroll}
      nameTitle="Thông tin cá nhân"
      separate={false}
      onPressBack={() => navigation.goBack()}
      isSuccess={isKnown}
      isLoading={!isKnown && !user.updateError}
      isError={!isKnown && user.updateError}
      messageError={user.msgUpdate}
      actionRetry={() => dispatch(get_userInfo())}
      bottom={
        <VudiverButton
          text="Cập nhật"
          disabled={!canSave}
          isLoading={isBusy}
          containerStyle={styles.button}
          onPress={submit}
        />
      }
    >
      <HeaderProfile
        detail
        navigation={navigation}
        actionUploadImage={changePicture}
        customBaseViewStyle={styles.header}
      />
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
          editable={mayRename}
          canEdit={!mayRename}
          isEdit={mayRename}
          hideClearBtn={!mayRename}
          value={values.fullName}
          onChangeText={(fullName) => edit({ fullName })}
          onPressClearAllText={() => edit({ fullName: '' })}
          msgError={nameProblem}
        />
        <Input
          title="Số điện thoại"
          isRequired
          editable={false}
          canEdit
          hideClearBtn
          keyboardType="number-pad"
          value={formatPhoneNumber(userInfo.phoneNumber)}
        />
        {canEdit('birthday', numberUpdateProfile) ? (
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
          msgError={emailProblem}
        />
        <SelectField
          title="Địa chỉ"
          value={displayFullAddress(getAddressDefault().addressFullShip)}
          placeholder={`${form} chưa có dữ liệu địa chỉ`}
          isEdited
          onPress={() => setChoosingAddress(true)}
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
      <ProfileSheets {...sheets} birthday={values.birthday} onEdit={edit} />
      {isChoosingAddress ? (
        <SavedAddressSheet
          navigation={navigation}
          closeModalAddress={() => setChoosingAddress(false)}
          setDisabledButton={setSameAddress}
        />
      ) : null}
    </WrapperContainerTitle>
  )
}

const styles = StyleSheet.create({
  // No higher than the picture, so that the form begins right below it.
  header: {
    flexGrow: 0,
    flexBasis: 'auto',
    marginTop: -16,
    marginBottom: 12,
    backgroundColor: Colors.TRANSPARENT,
  },
  form: { gap: 12, paddingHorizontal: SCREEN_MARGIN, paddingBottom: 24 },
  genders: { justifyContent: 'center', minHeight: 44 },
  button: { minHeight: 52 },
})
