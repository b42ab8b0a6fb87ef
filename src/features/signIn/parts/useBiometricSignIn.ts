import { useCallback, useState } from 'react'
import { biometry } from '@/device/biometry'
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

  return { ...(found.phoneNumber === phoneNumber ? found : UNKNOWN), look }
}
