import { useCallback, useRef, useState } from 'react'
import { biometry } from '@/device/biometry'
import { isWrongPassword, signIn } from '@/features/signIn/requests/signIn'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { logEventBiometry } from '@/foundation/logging/analytics'
import { askCustomer, tell } from '@/foundation/overlays/tell'
import { withLoader } from '@/foundation/overlays/withLoader'
import { getInfoUser } from '@/foundation/utils/customer'

/**
 * The switch for signing in by face or finger. The phone keeps the password for that, so the customer types it once
 * more, and the server checks it.
 */
export function useBiometrySwitch() {
  const dispatch = useAppDispatch()
  const phoneNumber = useAppSelector((state) => state.userReducer.userInfo.phoneNumber)
  const [sensor, setSensor] = useState({ isAvailable: false, isFace: false })
  const [isOn, setOn] = useState(false)
  const [isBusy, setBusy] = useState(true)
  const typed = useRef('')

  /** Finds out what the switch has to show, without asking for a face or finger. */
  const look = useCallback(async () => {
    try {
      const { available = false, biometryType } = await biometry.isSensorAvailable()
      setSensor({ isAvailable: available, isFace: biometryType === biometry.BiometryTypes.FaceID })
      setOn(await biometry.hasSensitiveCode(phoneNumber))
    } catch {
      // The switch goes on showing what was known before.
    }
    setBusy(false)
  }, [phoneNumber])

  async function turnOff(): Promise<void> {
    setOn(false)
    void logEventBiometry({ enable: false })
    await biometry.deleteSensitiveCode().catch(() => {})
    await look()
  }

  async function turnOn(password: string): Promise<void> {
    if (!password || !phoneNumber) return
    setBusy(true)
    const { data, error } = await withLoader(dispatch(signIn(phoneNumber, password)))
    if (data) {
      // Before it keeps the password, the phone asks for face or finger. Refusing is no error: the switch stays off.
      const isKept = await biometry.saveSensitiveCode(password, phoneNumber).then(
        () => true,
        () => false,
      )
      if (isKept) void logEventBiometry({ enable: true })
    } else if (error) {
      const wrong = `Mật khẩu ${getInfoUser().gender} vừa nhập chưa chính xác`
      tell({
        type: 'error',
        message: isWrongPassword(error) ? wrong : error.errorReason,
        confirmText: 'Đóng',
      })
    }
    await look()
  }

  function toggle(): void {
    if (isOn) {
      void turnOff()
      return
    }
    typed.current = ''
    askCustomer({
      title: 'Vui lòng xác nhận mật khẩu để cho phép đăng nhập Khuôn mặt/ Vân tay trên tài khoản này.',
      message: '',
      showImage: false,
      PasswordInput: true,
      passwordRef: typed,
      bounceKeyboard: true,
      confirmText: 'Tiếp tục',
      onlyConfirm: true,
      onConfirmPressed: () => {
        const password = typed.current
        typed.current = ''
        void turnOn(password)
      },
      onClosePressed: () => {
        typed.current = ''
      },
    })
  }

  return { ...sensor, isOn, isBusy, toggle, look }
}
