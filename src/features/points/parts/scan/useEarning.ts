import { useCallback, useEffect, useRef, useState } from 'react'
import { getTotalPoint } from '@/features/account/requests/points'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { type AlertOptions, service } from '@/foundation/services'
import { useAppReview as askForReview } from '@/foundation/utils/useAppReview'
import { createAccumulatePoint } from '../../requests/earning'
import type { EarnPoint } from '../../state/earnPointReducer'

/** Without the full stop, which not every source of this text has. */
const NOT_ACTIVATED = 'Mã xác thực chưa được kích hoạt. Vui lòng quét mã QRcode để xác thực đơn hàng'
const REVIEW_AFTER = 1000

type Options = {
  isFocused: boolean
  /** The order that the screen was opened for. */
  saleOrderID: string
  onTypeAgain: () => void
  onScanInstead: () => void
}

/** What the alert says, and which button leads on. */
function alertFor({ isSuccessCreatePoint, pendingTime, errorObj }: EarnPoint, isScanned: boolean) {
  if (isSuccessCreatePoint) {
    const hours = pendingTime > 0 ? `${pendingTime} giờ` : ''
    const message = `Xác thực đơn hàng thành công. Bạn sẽ được tích điểm sau ${hours} kể từ khi giao hàng thành công`
    return { next: 'done', options: { type: 'success', message } } as const
  }
  const message = errorObj.errorReason ?? ''
  const failed = (confirmText: string, cancelText?: string): AlertOptions => ({
    type: 'info',
    message,
    confirmText,
    cancelText,
  })
  if (isScanned) return { next: 'done', options: failed('Quét lại') } as const
  return message.replace(/\.$/, '') === NOT_ACTIVATED
    ? ({ next: 'scan', options: failed('Quét mã', 'Bỏ qua') } as const)
    : ({ next: 'type', options: failed('Nhập lại') } as const)
}

/**
 * Sends codes, one at a time, and tells how it went. Two of these screens can be open and share the store, so each
 * looks only at its own request.
 */
export function useEarning({ isFocused, saleOrderID, onTypeAgain, onScanInstead }: Options) {
  const dispatch = useAppDispatch()
  const earnPoint = useAppSelector((state) => state.earnPointReducer.earnPoint)
  /** From the moment a code is taken until its outcome was read. At once, since the camera reads on. */
  const isLocked = useRef(false)
  const own = useRef<{ isScanned: boolean; before: EarnPoint } | undefined>(undefined)
  const review = useRef<ReturnType<typeof setTimeout> | undefined>(undefined)
  const [isCameraClosed, closeCamera] = useState(false)
  const [outcome, setOutcome] = useState<{ earnPoint: EarnPoint; isScanned: boolean }>()

  const release = useCallback(() => {
    if (own.current) return
    isLocked.current = false
    closeCamera(false)
  }, [])

  function send(code: string, isScanned: boolean) {
    isLocked.current = true
    if (isScanned) closeCamera(true)
    own.current = { isScanned, before: earnPoint }
    service('showLoader')('Đang xác thực')
    const [scanned, typed] = isScanned ? [code, ''] : ['', code]
    // The store tells how it ends.
    dispatch(createAccumulatePoint(scanned, typed, saleOrderID)).catch(() => {})
  }

  useEffect(() => {
    const request = own.current
    if (!request || earnPoint.isCreatingPoint || earnPoint === request.before) return
    own.current = undefined
    service('hideLoader')()
    setOutcome({ earnPoint, isScanned: request.isScanned })
  }, [earnPoint])

  // Another alert can have taken the place of ours, and its buttons don't release the scanner.
  // biome-ignore lint/correctness/useExhaustiveDependencies: only when the customer comes back
  useEffect(() => {
    if (isFocused && !outcome) release()
  }, [isFocused])

  // An outcome waits for the customer to come back to this screen, and is told once.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the newest handlers will do
  useEffect(() => {
    if (!isFocused || !outcome) return
    setOutcome(undefined)
    const { isSuccessCreatePoint, isErrorCreatePoint } = outcome.earnPoint
    if (!isSuccessCreatePoint && !isErrorCreatePoint) {
      release()
      return
    }

    const { next, options } = alertFor(outcome.earnPoint, outcome.isScanned)
    if (isSuccessCreatePoint) {
      void dispatch(getTotalPoint())
      review.current = setTimeout(() => askForReview().catch(() => {}), REVIEW_AFTER)
    }
    service('alert')({
      show: true,
      ...options,
      onCancelPressed: release,
      onClosePressed: release,
      onOverlayPressed: release,
      onConfirmPressed: () => {
        release()
        if (next === 'type') onTypeAgain()
        if (next === 'scan') onScanInstead()
      },
    })
  }, [isFocused, outcome])

  useEffect(
    () => () => {
      clearTimeout(review.current)
      if (own.current) service('hideLoader')()
    },
    [],
  )

  return {
    isCameraClosed: isCameraClosed || earnPoint.isCreatingPoint,
    release,
    /** Takes the first QR code; those that are read while it is dealt with are dropped. */
    scan(code: string) {
      if (code && !isLocked.current && !earnPoint.isCreatingPoint) send(code, true)
    },
    /** Some keyboards report a text once more when they close. */
    type(code: string) {
      if (!own.current) send(code.toUpperCase(), false)
    },
  }
}
