import { startSmsHandling } from '@eabdullazyanov/react-native-sms-user-consent'
import { Platform } from 'react-native'
import { findCode } from './digits'
import type { SmsCode } from './types'

export const smsCode: SmsCode = {
  listen: (onCode) => {
    if (Platform.OS !== 'android') return () => {}
    return startSmsHandling((event) => {
      const code = findCode(event?.sms ?? '')
      if (code) onCode(code)
    })
  },
}
