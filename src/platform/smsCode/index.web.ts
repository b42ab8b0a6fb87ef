import { findCode } from './digits'
import type { SmsCode } from './types'

type OneTimeCode = Credential & { code?: string }

export const smsCode: SmsCode = {
  listen: (onCode) => {
    const stop = new AbortController()
    if ('OTPCredential' in window) {
      const request = { otp: { transport: ['sms'] }, signal: stop.signal } as CredentialRequestOptions
      navigator.credentials
        .get(request)
        .then((credential) => {
          const code = findCode((credential as OneTimeCode | null)?.code ?? '')
          if (code && !stop.signal.aborted) onCode(code)
        })
        // Refused, stopped, or no message in time: the customer types the code.
        .catch(() => {})
    }
    return () => stop.abort()
  },
}
