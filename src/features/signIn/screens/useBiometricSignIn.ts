import { useEffect, useState } from 'react'
import { biometry } from '@/device/biometry'

const UNKNOWN = { isSensorReady: false, hasSecret: false, picture: 'ic_fingerprint' }

/** Whether this number can sign in by face or finger on this phone. Asks the customer nothing. */
export function useBiometricSignIn(phoneNumber: string) {
  const [found, setFound] = useState(UNKNOWN)

  useEffect(() => {
    let isAwaited = true
    async function look(): Promise<void> {
      const { available = false, biometryType } = await biometry.isSensorAvailable()
      const hasSecret = await biometry.hasSensitiveCode(phoneNumber)
      const isFace = biometryType === biometry.BiometryTypes.FaceID
      const picture = isFace ? 'ic_face_id' : 'ic_fingerprint'
      if (isAwaited) setFound({ isSensorReady: available, hasSecret, picture })
    }
    look().catch(() => {})
    return () => {
      isAwaited = false
    }
  }, [phoneNumber])

  return found
}
