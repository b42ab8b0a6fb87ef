import { useCallback, useState } from 'react'
import { biometry } from '@/device/biometry'
import { tell } from '@/foundation/overlays/tell'
import type { PictureName } from '@/foundation/pictures/Picture'

const UNKNOWN = { isSensorReady: false, hasSecret: false, picture: 'ic_fingerprint' as PictureName }

/** Whether this number can sign in by face or finger on this phone, as of the last `look`. Opens no prompt. */
export function useBiometricSignIn(phoneNumber: string) {
  const [found, setFound] = useState({ ...UNKNOWN, phoneNumber })

  const look = useCallback(async () => {
    try {
      const { available = false, biometryType } = await biometry.isSensorAvailable()
      const hasSecret = await biometry.hasSensitiveCode(phoneNumber)
      const isFace = biometryType === biometry.BiometryTypes.FaceID
      const picture = isFace ? 'ic_face_id' : 'ic_fingerprint'
      setFound({ isSensorReady: available, hasSecret, picture, phoneNumber })
    } catch {
      // Without a sensor there is nothing to offer.
    }
  }, [phoneNumber])

  /** Asks for face or finger, and gives the password that is kept for it. */
  async function askForSecret(): Promise<string | undefined> {
    const secret = await biometry.getSensitiveCode().catch(() => undefined)
    // The customer has changed their mind.
    if (secret === undefined) return
    if (secret) return secret.trim()
    void look()
    tell({
      title: 'Chưa thiết lập tài khoản được phép đăng nhập với TouchID/FaceID.',
      message:
        'Sau khi đăng nhập, mở mục tài khoản - quản lý ứng dụng và chọn đăng ký vân tay/nhận dạng khuôn mặt.',
    })
  }

  return { ...(found.phoneNumber === phoneNumber ? found : UNKNOWN), look, askForSecret }
}
