import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { ButtonWithKeyBoard } from '@/components/buttons/ButtonWithKeyBoard'
import { WrapperContainerLogin } from '@/components/containers/WrapperContainerLogin'
import { OtpFieldInput } from '@/components/inputs/OtpFieldInput'
import type { ScreenProps } from '@/features/navigation'
import { useAppDispatch } from '@/features/store'
import { constants } from '@/foundation/constants/app'
import { callDetector } from '@/platform/callDetector'
import { askToSkip } from '../parts/askToSkip'
import { BottomActions } from '../parts/BottomActions'
import { CodeOptions } from '../parts/CodeOptions'
import { ProvedNotice } from '../parts/ProvedNotice'
import { useOneTimeCode } from '../parts/useOneTimeCode'
import { giveUpCodeRequest } from '../requests/codeRequests'
import { flowOf, titleOf } from '../requests/flows'

/** Sends a one-time code to the customer's phone, and takes it back typed. */
export function OTP({ navigation, route }: ScreenProps<'OTP'>) {
  const flow = flowOf(route.params?.type)
  const dispatch = useAppDispatch()
  const { field, options, button, isRequesting, wayIn } = useOneTimeCode({ navigation, route })

  useEffect(() => {
    import('./ReFillUserInfo').catch(() => {})
    return callDetector.stop
  }, [])

  function leave(): void {
    dispatch(giveUpCodeRequest())
    navigation.goBack()
  }

  function backAction(): boolean {
    // While the request for a sign-in's code runs, nobody knows yet when the next one can be sent.
    if (flow !== 'login' || !isRequesting) {
      askToSkip(
        'chắc chắn bỏ qua xác thực mã xác thực. Lần kế tiếp để lấy mã xác thực là sau 120 giây.',
        leave,
      )
    }
    return true
  }

  const header = { title: titleOf(flow), onBackPress: backAction }
  if (wayIn.failure) return <ProvedNotice {...header} {...wayIn} />

  return (
    <WrapperContainerLogin {...header}>
      <View style={styles.body}>
        <OtpFieldInput title="Nhập mã xác thực" {...field} />
        <CodeOptions {...options} />
      </View>
      <BottomActions>
        <ButtonWithKeyBoard {...button} />
      </BottomActions>
    </WrapperContainerLogin>
  )
}

const styles = StyleSheet.create({ body: { marginTop: constants.height / 10, gap: 24 } })
