import { useEffect, useRef, useState } from 'react'
import type { TextInput } from 'react-native'
import { CODE_LENGTH } from '@/components/inputs/codeValue'
import type { ScreenProps } from '@/features/navigation'
import { useAppDispatch } from '@/features/store'
import { OTP_TYPE } from '@/foundation/constants/enum'
import { askCustomer } from '@/foundation/overlays/tell'
import { useBusy } from '@/foundation/utils/useBusy'
import { useCountdown } from '@/foundation/utils/useCountdown'
import { keyboard } from '@/platform/keyboard'
import { smsCode } from '@/platform/smsCode'
import { parseOTPErrorCode } from '../parseOTPErrorCode'
import { type Channel, giveUpCodeRequest } from '../requests/codeRequests'
import { confirmFlowCode, flowOf, requestFlowCode } from '../requests/flows'
import { useWayIn } from './useWayIn'

const EXPIRED = 'Mã xác thực đã hết hiệu lực. Bạn vui lòng chọn:'

/** Asks for a one-time code, takes it from the text message or as it is typed, and goes on once it is confirmed. */
export function useOneTimeCode({ navigation, route }: Pick<ScreenProps<'OTP'>, 'navigation' | 'route'>) {
  const { phoneNumber = '', type } = route.params ?? {}
  const flow = flowOf(type)
  const dispatch = useAppDispatch()
  const { isProved, ...wayIn } = useWayIn(phoneNumber, navigation)
  const { isBusy: isConfirming, run } = useBusy()

  const field = useRef<TextInput>(null)
  const [code, setCode] = useState('')
  const [error, setError] = useState('')
  /** Read from the text message. */
  const [received, setReceived] = useState('')
  const [requests, setRequests] = useState(0)
  const [isRequesting, setRequesting] = useState(true)
  const [endsAt, setEndsAt] = useState<number>()
  const [isRefused, setRefused] = useState(false)
  const secondsLeft = useCountdown(endsAt, !isProved)
  const isExpired = secondsLeft === 0

  const focusField = () => field.current?.focus()

  async function request(channel: Channel): Promise<void> {
    keyboard.dismiss()
    setRequests((count) => count + 1)
    setReceived('')
    setError('')
    setRefused(false)
    setEndsAt(undefined)
    setRequesting(true)
    let isSent = false
    const asked = requestFlowCode(flow, phoneNumber, channel, () => isSent && focusField())
    const { data, error: failure } = await dispatch(asked)
    // The customer has left, or has found the code of an earlier request meanwhile.
    if (!data && !failure) return
    setRequesting(false)
    if (failure) {
      handleGenerateOTPError(failure.errorReason)
    } else if (data && channel === OTP_TYPE.CALLER_OTP && data.expireTime > 0) {
      navigation.navigate('WaitingVerifyCall', { phoneNumber, type })
    } else if (data) {
      setEndsAt(Date.now() + data.expireTime * 1000)
      isSent = true
    }
  }

  const onResendOTP = () => void request(OTP_TYPE.SMS)
  const generateVoiceCallOTP = () => void request(OTP_TYPE.CALLER_OTP)

  function handleGenerateOTPError(message: string): void {
    setRefused(true)
    const refusal = parseOTPErrorCode(message)
    const isOutOfCodes = refusal === 'OUT_OF_6_SMS_OTP' || refusal === 'OUT_OF_3_SMS_OTP'
    askCustomer({
      type: 'error',
      message,
      ...(isOutOfCodes && { confirmText: 'Gọi tổng đài', cancelText: 'Để sau' }),
      onConfirmPressed: isOutOfCodes ? generateVoiceCallOTP : focusField,
      onCancelPressed: focusField,
      onClosePressed: focusField,
    })
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: the first code is asked for once
  useEffect(onResendOTP, [])

  // biome-ignore lint/correctness/useExhaustiveDependencies: the phone is asked anew for each message
  useEffect(() => smsCode.listen(setReceived), [requests])

  async function confirm(entered: string): Promise<void> {
    const { data, error: failure } = await dispatch(confirmFlowCode(flow, phoneNumber, entered))
    if (failure) setError(failure.errorReason)
    // The server has taken the code, but its answer was lost: only another code helps.
    if (failure && parseOTPErrorCode(failure.errorReason) === 'OTP_SPENT') setEndsAt(Date.now())
    // The screen that waits for a call may lie over this one by now, and goes on itself.
    if (!data || !navigation.isFocused()) return
    dispatch(giveUpCodeRequest())
    await wayIn.goOn()
  }

  /**
   * Codes are taken also after a failed request: perhaps only its answer got lost, and the message with the code has
   * come. An earlier code can still count, too.
   */
  function onSubmitOTP(entered: string): void {
    keyboard.dismiss()
    setError('')
    run(() => confirm(entered))
  }

  return {
    field: {
      newRef: field,
      valueOTP: received,
      isClearAllText: isRequesting,
      isOtpTimeOut: isExpired,
      msgError: isExpired ? EXPIRED : error,
      onChange(value: string) {
        setCode(value)
        setError('')
      },
      onFulfill(value: string) {
        setCode(value)
        onSubmitOTP(value)
      },
    },
    /** The ways to get another code. */
    options: {
      secondsLeft,
      isShown: isExpired || isRefused,
      onPressResend: onResendOTP,
      onPressCall: generateVoiceCallOTP,
    },
    button: {
      isDisabled: code.length !== CODE_LENGTH,
      isLoading: isConfirming,
      onPress: () => onSubmitOTP(code),
    },
    isRequesting,
    wayIn,
  }
}
