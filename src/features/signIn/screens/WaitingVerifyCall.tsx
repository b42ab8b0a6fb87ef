import { CommonActions } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { StyleSheet } from 'react-native'
import { ButtonWithKeyBoard } from '@/components/buttons/ButtonWithKeyBoard'
import { WrapperContainerLogin } from '@/components/containers/WrapperContainerLogin'
import { MyText } from '@/components/text/MyText'
import type { ScreenProps } from '@/features/navigation'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { animations } from '@/foundation/animations'
import { OTP_TYPE } from '@/foundation/constants/enum'
import { Colors } from '@/foundation/theme/colors'
import { useCountdown } from '@/foundation/utils/useCountdown'
import { AnimationView } from '@/platform/animation'
import { askToSkip } from '../parts/askToSkip'
import { BottomActions } from '../parts/BottomActions'
import { CallNotice } from '../parts/CallNotice'
import { ProvedNotice } from '../parts/ProvedNotice'
import { useWayIn } from '../parts/useWayIn'
import { confirmFlowCall, flowOf } from '../requests/flows'

const SECONDS_BETWEEN_QUESTIONS = 10
const TITLE = 'Xác thực đăng nhập'

/** Waits until the call centre has heard from the customer, whose call stands for a code. */
export function WaitingVerifyCall({ navigation, route }: ScreenProps<'WaitingVerifyCall'>) {
  const { phoneNumber = '', type } = route.params ?? {}
  const flow = flowOf(type)
  const dispatch = useAppDispatch()
  const { typeOtp, timeLeftOTP } = useAppSelector((state) => state.OTPReducer.getSmartOTP)
  const { isProved, ...wayIn } = useWayIn(phoneNumber, navigation)

  const [endsAt] = useState(() => Date.now() + timeLeftOTP * 1000)
  const secondsLeft = useCountdown(endsAt, !isProved)
  const isByCall = typeOtp === OTP_TYPE.CALLER_OTP

  // Counted in steps of ten seconds: during the call the app pauses, and single seconds are left out.
  const turn = Math.ceil(secondsLeft / SECONDS_BETWEEN_QUESTIONS)
  const isFirstTurnWhole = timeLeftOTP % SECONDS_BETWEEN_QUESTIONS === 0
  const [firstTurn] = useState(turn)

  // biome-ignore lint/correctness/useExhaustiveDependencies: asks once a turn
  useEffect(() => {
    if (!isByCall || (turn === firstTurn && !isFirstTurnWhole)) return
    void lookForCall()
  }, [turn])

  async function lookForCall(): Promise<void> {
    const { data } = await dispatch(confirmFlowCall(flow, phoneNumber))
    if (data && navigation.isFocused()) await wayIn.goOn()
  }

  /** Takes the code screen away too: its code was given up for the call. */
  function backToFirstLogin(): void {
    navigation.dispatch((state) => {
      const before = state.routes.filter(({ name }) => name !== 'OTP' && name !== 'WaitingVerifyCall')
      const last = before.findLastIndex(({ name }) => name === 'FirstLogin')
      const routes = last >= 0 ? before.slice(0, last + 1) : [...before, { name: 'FirstLogin' }]
      return CommonActions.reset({ ...state, routes, index: routes.length - 1 })
    })
  }

  function onBackPress(): boolean {
    askToSkip(
      'chắc chắn bỏ qua cuộc gọi xác thực đăng nhập. Lần kế tiếp để xác thực lại là sau 120 giây',
      backToFirstLogin,
    )
    return true
  }

  const header = { title: TITLE, onBackPress }
  if (wayIn.failure) return <ProvedNotice {...header} {...wayIn} />
  if (!isByCall) return <WrapperContainerLogin {...header} />

  if (secondsLeft === 0) {
    return (
      <WrapperContainerLogin {...header}>
        <CallNotice
          picture="ic_clock"
          text="Yêu cầu đăng nhập app Zelvano đã hết hiệu lực. Vui lòng thực hiện lại"
        />
        <BottomActions>
          <ButtonWithKeyBoard text="Trở về" onPress={backToFirstLogin} />
        </BottomActions>
      </WrapperContainerLogin>
    )
  }
  return (
    <WrapperContainerLogin {...header}>
      <CallNotice
        picture="ic_hotline"
        text="Yêu cầu đăng nhập app Zelvano đang được thực hiện. Vui lòng Gọi Tổng Đài để xác nhận đăng nhập. Thời gian hiệu lực còn lại: "
        aside={<MyText text={`${secondsLeft}s`} category="bold.body" style={styles.seconds} />}
      >
        <AnimationView source={animations.loading} style={styles.animation} />
      </CallNotice>
    </WrapperContainerLogin>
  )
}

const styles = StyleSheet.create({
  seconds: { color: Colors.NEUTRALS_100, lineHeight: 24, textDecorationLine: 'underline' },
  animation: { width: 48, height: 48 },
})
