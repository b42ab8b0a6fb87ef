import { useEffect, useRef, useState } from 'react'
import { StyleSheet, type TextInput, View } from 'react-native'
import { ButtonWithKeyBoard } from '@/components/buttons/ButtonWithKeyBoard'
import { RadioGroup } from '@/components/check/RadioGroup'
import { WrapperContainerLogin } from '@/components/containers/WrapperContainerLogin'
import { MyAlert } from '@/components/dialogs/MyAlert'
import { Input } from '@/components/inputs/Input'
import { MyText } from '@/components/text/MyText'
import { get_userInfo, hasCustomerId, loadCustomer } from '@/features/customer/requests/customer'
import { update_info } from '@/features/customer/requests/profileSave'
import type { ScreenProps } from '@/features/navigation'
import { useAppDispatch, useAppSelector, useAppStore } from '@/features/store'
import { SEX } from '@/foundation/constants/enum'
import { askCustomer } from '@/foundation/overlays/tell'
import { withLoader } from '@/foundation/overlays/withLoader'
import { getAccessApp, getCustomer } from '@/foundation/storage/records'
import { Colors } from '@/foundation/theme/colors'
import { radius } from '@/foundation/theme/shape'
import { useBusy } from '@/foundation/utils/useBusy'
import { appState } from '@/platform/appState'
import { keyboard } from '@/platform/keyboard'
import { checkDetails, type DetailsProblem, isGenderKnown } from '../customerDetails'
import { BottomActions } from '../parts/BottomActions'
import { enterApp } from '../requests/enterApp'

/** The customer can't go on without a name, only leave the app. */
function askToLeave(): true {
  askCustomer({
    message: 'Anh/chị có muốn thoát ứng dụng không?',
    confirmText: 'Thoát app',
    cancelText: 'Hủy',
    onConfirmPressed: () => appState.exit(),
  })
  return true
}

/** Asks a customer without a name for one, and for the form of address. */
export function ReFillUserInfo({ navigation, route }: ScreenProps<'SuccessOTP'>) {
  const dispatch = useAppDispatch()
  const store = useAppStore()
  const { userInfo, updateError, msgUpdate } = useAppSelector((state) => state.userReducer)
  const [fullName, setFullName] = useState('')
  const [gender, setGender] = useState<number>(SEX.OTHER)
  const [problem, setProblem] = useState<DetailsProblem>()
  const { isBusy, run } = useBusy()
  /** The details are saved, and the app opens half a second later. */
  const [isSaved, setSaved] = useState(false)
  const nameField = useRef<TextInput>(null)

  const isLoaded = hasCustomerId(userInfo)
  const { fullName: knownName, gender: knownGender } = userInfo
  useEffect(() => {
    // Before the record is loaded, its fields say nothing about the customer.
    if (!isLoaded) return
    if (knownName) setFullName(knownName)
    if (isGenderKnown(knownGender)) setGender(knownGender)
  }, [isLoaded, knownName, knownGender])

  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the screen opens
  useEffect(() => {
    const { access_token, deviceToken } = getAccessApp()
    if (!access_token || !deviceToken) return
    const loading = dispatch(get_userInfo())
    // A record that is there already can be completed while a newer one is on its way.
    if (isLoaded) return
    const text = 'Vui lòng đợi trong giây lát hệ thống đang tải dữ liệu.'
    void withLoader(loading, text, () => nameField.current?.focus())
  }, [])

  async function send(): Promise<void> {
    // A load that already runs may bring the record from before the change: wait for it.
    if (store.getState().userReducer.isUpdating || !hasCustomerId(getCustomer())) {
      await dispatch(loadCustomer())
    }
    // After a failed load nobody knows yet whose name this is.
    if (!hasCustomerId(getCustomer())) return
    const { data } = await dispatch(update_info({ gender, fullName }))
    // The slice has the text for the customer.
    if (!data) return
    setSaved(true)
    if (route.params?.requireInfoFromHome) navigation.goBack()
    await dispatch(enterApp())
  }

  function save(): void {
    if (isBusy) return
    keyboard.dismiss()
    const found = checkDetails(fullName, gender)
    setProblem(found)
    if (!found) run(send)
  }

  function closeProblem(): void {
    setProblem(undefined)
    if (problem?.field === 'name') nameField.current?.focus()
  }

  return (
    <>
      <WrapperContainerLogin isBack={false} onBackPress={() => isSaved || askToLeave()}>
        <MyText
          text="Nhập thông tin"
          category="bold.large.title"
          accessibilityRole="header"
          style={styles.title}
        />
        <Input
          newRef={nameField}
          title="Họ và tên"
          isRequired
          autoFocus
          autoCapitalize="words"
          returnKeyType="done"
          value={fullName}
          onChangeText={setFullName}
          onPressClearAllText={() => setFullName('')}
          onSubmitEditing={save}
        />
        <RadioGroup
          initValue={gender}
          onChangeSelect={(options) => {
            const chosen = options.find(({ isSelected }) => isSelected)
            setGender(chosen ? Number(chosen.value) : SEX.OTHER)
          }}
          styleContainer={styles.genders}
          styleText={styles.gender}
        />
        {updateError && msgUpdate ? (
          <MyText text={msgUpdate} category="body.2" accessibilityRole="alert" style={styles.failure} />
        ) : null}
        <BottomActions>
          <ButtonWithKeyBoard isLoading={isBusy} onPress={save} />
        </BottomActions>
      </WrapperContainerLogin>
      {problem ? (
        <MyAlert
          show
          label="Cập nhật không thành công"
          closeOnTouchOutside={false}
          imageUri="ic_error"
          imageWidth={40}
          imageHeight={40}
          renderText={
            <View style={styles.problem}>
              <MyText text="Cập nhật không thành công" category="h6" style={styles.problemTitle} />
              <MyText text={problem.text} category="body.2" style={styles.problemText} />
            </View>
          }
          onlyConfirm
          confirmText="OK"
          confirmButtonStyle={styles.confirm}
          onConfirmPressed={closeProblem}
        />
      ) : null}
    </>
  )
}

const styles = StyleSheet.create({
  title: { marginTop: 8, marginBottom: 24, color: Colors.NEUTRALS_100, textAlign: 'center' },
  genders: {
    height: 56,
    marginTop: 16,
    justifyContent: 'space-evenly',
    borderRadius: radius.medium,
    backgroundColor: Colors.YELLOW_950,
  },
  gender: { fontSize: 17, paddingVertical: 16, color: Colors.NEUTRALS_200 },
  failure: { marginTop: 20, color: Colors.CORAL_RED, textAlign: 'center' },
  problem: { marginTop: 12, gap: 4 },
  problemTitle: { color: Colors.SEMANTIC_RED },
  problemText: { color: Colors.NEUTRALS_400, lineHeight: 20 },
  confirm: { height: 50, borderRadius: radius.medium, backgroundColor: Colors.SEMANTIC_RED },
})
