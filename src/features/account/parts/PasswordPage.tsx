import { type ReactNode, useRef, useState } from 'react'
import { StyleSheet, type TextInput, View } from 'react-native'
import { BottomActionButton } from '@/components/buttons/BottomActionButton'
import { useFocusedBackKey } from '@/components/containers/useFocusedBackKey'
import { WrapperContainerTitle } from '@/components/containers/WrapperContainerTitle'
import { PasswordInput } from '@/components/inputs/PasswordInput'
import { MyText } from '@/components/text/MyText'
import { get_userInfo } from '@/features/customer/requests/customer'
import type { ScreenProps } from '@/features/navigation'
import type { Outcome } from '@/features/request/call'
import { PASSWORD_MAX, passwordRule, TOO_LONG } from '@/features/signIn/passwordRules'
import { useAppDispatch } from '@/features/store'
import { tell, tellFirmly } from '@/foundation/overlays/tell'
import { service } from '@/foundation/services'
import { Colors } from '@/foundation/theme/colors'
import { ink, readable } from '@/foundation/theme/roles'
import { SCREEN_MARGIN } from '@/foundation/theme/shape'
import { getInfoUser } from '@/foundation/utils/customer'
import { useBusy } from '@/foundation/utils/useBusy'
import { keyboard } from '@/platform/keyboard'
import type { Passwords } from '../passwords'

type Field = { name: keyof Passwords; title: string; placeholder: string }

type PasswordPageProps = Pick<
  ScreenProps<'ChangePasswordProfile' | 'CreatePasswordProfile'>,
  'navigation' | 'route'
> & {
  title: string
  /** What the customer does here, for the message of success: "đổi mật khẩu". */
  deed: string
  fields: readonly Field[]
  /** Gives the first thing that is wrong, or undefined when the passwords can be sent. */
  check: (typed: Passwords) => Partial<Passwords> | undefined
  save: (typed: Passwords) => Promise<Outcome<unknown>>
  children?: ReactNode
}

const NOTHING: Passwords = { oldCode: '', code: '', confirmCode: '' }

/** The form in which customers set or change their password. What they type is gone once the screen closes. */
export function PasswordPage(props: PasswordPageProps) {
  const { navigation, route, title, deed, fields, check, save, children } = props
  const dispatch = useAppDispatch()
  const [typed, setTyped] = useState(NOTHING)
  const [errors, setErrors] = useState<Partial<Passwords>>({})
  const inputs = useRef<(TextInput | null)[]>([])
  const { isBusy, run } = useBusy()

  function type(name: keyof Passwords, text: string): void {
    const isTooLong = name !== 'oldCode' && text.length > PASSWORD_MAX
    if (!isTooLong) setTyped({ ...typed, [name]: text })
    // Only the next try tells whether the current password is right now.
    setErrors({ oldCode: errors.oldCode, ...(isTooLong && { [name]: TOO_LONG }) })
  }

  async function send(): Promise<void> {
    // A customer who swiped back now wouldn't learn whether the old or the new password is valid.
    navigation.setOptions({ gestureEnabled: false })
    const { data, error } = await save(typed)
    navigation.setOptions({ gestureEnabled: true })
    if (error) tell({ message: error.errorReason, onlyConfirm: true })
    if (!data) return
    void dispatch(get_userInfo())
    const heading = `${deed[0].toUpperCase()}${deed.slice(1)} thành công`
    tellFirmly({
      type: 'success',
      title: '',
      customMessage: () => (
        <View style={styles.news}>
          <MyText text={heading} category="bold.body" style={styles.good} />
          <MyText
            text={`${getInfoUser().gender} đã ${deed} thành công`}
            category="regular.callout"
            style={styles.done}
          />
        </View>
      ),
      confirmText: 'ĐÓNG',
      onConfirmPressed: () => navigation.goBack(),
    })
  }

  function submit(): void {
    if (isBusy) return
    keyboard.dismiss()
    const found = check(typed)
    setErrors(found ?? {})
    if (!found) run(send)
  }

  useFocusedBackKey(navigation, () => {
    if (isBusy) return true
    const { nameScreen } = route.params ?? {}
    if (nameScreen) service('navigate')(nameScreen)
    else navigation.goBack()
    return true
  })

  return (
    <WrapperContainerTitle
      navigation={navigation}
      nameTitle={title}
      separate={false}
      onPressBack={() => {
        if (!isBusy) navigation.goBack()
      }}
      bottom={<BottomActionButton text="Cập nhật" isLoading={isBusy} onPress={submit} />}
    >
      <View style={styles.page}>
        {fields.map(({ name, ...field }, index) => (
          <PasswordInput
            key={name}
            {...field}
            newRef={(input) => {
              inputs.current[index] = input
            }}
            isRequired
            isShowPass
            editable={!isBusy}
            value={typed[name]}
            onChangeText={(text) => type(name, text)}
            msgError={errors[name]}
            returnKeyType={index < fields.length - 1 ? 'next' : 'done'}
            blurOnSubmit={index === fields.length - 1}
            onSubmitEditing={() => {
              if (index < fields.length - 1) inputs.current[index + 1]?.focus()
              else submit()
            }}
          />
        ))}
        <MyText text={passwordRule()} category="body.2" style={styles.rule} />
        {children}
      </View>
    </WrapperContainerTitle>
  )
}

const styles = StyleSheet.create({
  page: { gap: 8, paddingHorizontal: SCREEN_MARGIN, paddingBottom: 24 },
  news: { gap: 4 },
  good: { color: readable(Colors.SEMANTIC_GREEN), lineHeight: 24 },
  done: { color: ink.plain, lineHeight: 23 },
  rule: { marginTop: 4, color: ink.quiet, lineHeight: 20 },
})
