import { useEffect, useRef, useState } from 'react'
import { type ScrollView, StyleSheet } from 'react-native'
import { VudiverButton } from '@/components/buttons/VudiverButton'
import { followFocus } from '@/components/containers/navigation'
import { WrapperContainerTitle } from '@/components/containers/WrapperContainerTitle'
import { HeaderProfile } from '@/components/headers/HeaderProfile'
import type { PickedMedia } from '@/device/media/pickers'
import { SavedAddressSheet } from '@/features/addresses/shared/SavedAddressSheet'
import { get_userInfo, hasCustomerId } from '@/features/customer/requests/customer'
import { type ProfileSheet, ProfileSheets, useProfileSheets } from '@/features/customer/shared/ProfileSheets'
import type { ScreenProps } from '@/features/navigation'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { tell } from '@/foundation/overlays/tell'
import { withLoader } from '@/foundation/overlays/withLoader'
import { Colors } from '@/foundation/theme/colors'
import { getInfoUser } from '@/foundation/utils/customer'
import { useAppReview as askForReview } from '@/foundation/utils/useAppReview'
import { useBusy } from '@/foundation/utils/useBusy'
import { TXT_ERROR_SYSTEM } from '@/network/errorTexts'
import { keyboard } from '@/platform/keyboard'
import { ProfileFields } from '../parts/ProfileFields'
import { useProfileChoices } from '../parts/useProfileChoices'
import { useProfileForm } from '../parts/useProfileForm'
import { update_avatar_info } from '../requests/pictures'

/** The profile: customers see and change their own data. */
export function Profile({ navigation }: ScreenProps<'Profile'>) {
  const dispatch = useAppDispatch()
  const user = useAppSelector((state) => state.userReducer)
  const form = useProfileForm()
  const { hasNewPreferences, loadMissing, ...choices } = useProfileChoices()
  const sheets = useProfileSheets()
  const [isChoosingAddress, setChoosingAddress] = useState(false)
  const [hasSameAddress, setSameAddress] = useState(true)
  const scroll = useRef<ScrollView>(null)
  const { isBusy, run } = useBusy()

  useEffect(
    () => followFocus(navigation, { onFocus: () => {}, onBlur: () => keyboard.dismiss() }),
    [navigation],
  )

  function open(name: ProfileSheet): void {
    loadMissing(name)
    sheets.open(name)
  }

  async function save(): Promise<void> {
    if (!(await form.save())) return
    setSameAddress(true)
    void askForReview()
  }

  function submit(): void {
    keyboard.dismiss()
    if (form.check()) run(save)
    else scroll.current?.scrollTo({ y: 0, animated: true })
  }

  async function changePicture(photos: readonly PickedMedia[]): Promise<void> {
    const saving = async () => {
      const outcome = await dispatch(update_avatar_info(photos))
      if (outcome.data) await dispatch(get_userInfo())
      return outcome
    }
    const { error } = await withLoader(saving(), 'Đang cập nhật ảnh đại diện')
    if (error) tell({ message: TXT_ERROR_SYSTEM(getInfoUser().gender) })
  }

  const isKnown = hasCustomerId(user.userInfo)
  const isChanged = form.isChanged || hasNewPreferences || !hasSameAddress
  const canSave = isChanged && !form.problems.fullName && !form.problems.email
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
      <ProfileFields
        form={form}
        choices={choices}
        open={open}
        openAddresses={() => setChoosingAddress(true)}
      />
      <ProfileSheets {...sheets} birthday={form.values.birthday} onEdit={form.edit} />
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
  button: { minHeight: 52 },
})
