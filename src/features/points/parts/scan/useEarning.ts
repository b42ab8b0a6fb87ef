import { useCallback, useEffect, useRef, useState } from 'react'
import type { Outcome } from '@/features/request/call'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { askCustomer } from '@/foundation/overlays/tell'
import { withLoader } from '@/foundation/overlays/withLoader'
import type { AlertOptions } from '@/foundation/services'
import { useAppReview as askForReview } from '@/foundation/utils/useAppReview'
import { createAccumulatePoint, type Earned } from '../../requests/earning'

/** Compared without the full stop: the app's own text ends with one, the server's may not. */
const NOT_ACTIVATED = 'Mã xác thực chưa được kích hoạt. Vui lòng quét mã QRcode để xác thực đơn hàng'
const REVIEW_AFTER = 1000

type Options = {
  isFocused: boolean
  /** The order that the screen was opened for. */
  saleOrderID: string
  onTypeAgain: () => void
  onScanInstead: () => void
}

type Ended = Outcome<Earned> & { isScanned: boolean }

/** What the alert says, and what its confirm button leads to. */
function alertFor({ data, error, isScanned }: Ended) {
  if (data) {
    const hours = data.pendingTime > 0 ? `${data.pendingTime} giờ` : ''
    const message = `Xác thực đơn hàng thành công. Bạn sẽ được tích điểm sau ${hours} kể từ khi giao hàng thành công`
    return { next: 'done', options: { type: 'success', message } } as const
  }
  const message = error?.errorReason ?? ''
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

/** Sends codes, one at a time, and tells how it went. */
export function useEarning({ isFocused, saleOrderID, onTypeAgain, onScanInstead }: Options) {
  const dispatch = useAppDispatch()
  /** Two of these screens can be open, and the other one may be sending. */
  const isBusy = useAppSelector((state) => state.earnPointReducer.earnPoint.isCreatingPoint)
  const isSending = useRef(false)
  /** From the moment a code is taken until the alert about it is closed. The camera reads on meanwhile. */
  const isLocked = useRef(false)
  const review = useRef<ReturnType<typeof setTimeout> | undefined>(undefined)
  const [isCameraClosed, closeCamera] = useState(false)
  const [ended, setEnded] = useState<Ended>()

  const release = useCallback(() => {
    if (isSending.current) return
    isLocked.current = false
    closeCamera(false)
  }, [])

  async function send(code: string, isScanned: boolean): Promise<void> {
    isSending.current = true
    isLocked.current = true
    if (isScanned) closeCamera(true)
    const [scanned, typed] = isScanned ? [code, ''] : ['', code]
    const sent = dispatch(createAccumulatePoint(scanned, typed, saleOrderID))
    const outcome = await withLoader(sent, 'Đang xác thực')
    isSending.current = false
    setEnded({ ...outcome, isScanned })
  }

  // Another alert may take the place of the one about the code, and its buttons don't release the scanner. So it is
  // released when the customer comes back.
  // biome-ignore lint/correctness/useExhaustiveDependencies: only when the customer comes back
  useEffect(() => {
    if (isFocused && !ended) release()
  }, [isFocused])

  // An outcome waits for the customer to come back to this screen, and is told once.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the newest handlers will do
  useEffect(() => {
    if (!isFocused || !ended) return
    setEnded(undefined)
    const { data, error } = ended
    // The customer has signed out meanwhile.
    if (!data && !error) return release()

    const { next, options } = alertFor(ended)
    if (data) review.current = setTimeout(() => askForReview().catch(() => {}), REVIEW_AFTER)
    askCustomer({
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
  }, [isFocused, ended])

  useEffect(() => () => clearTimeout(review.current), [])

  return {
    isCameraClosed: isCameraClosed || isBusy,
    release,
    /** Takes the first QR code; those that are read while it is dealt with are dropped. */
    scan(code: string) {
      if (code && !isLocked.current && !isBusy) void send(code, true)
    },
    /** Takes a complete code. Some keyboards report it once more when they close. */
    type(code: string) {
      if (!isSending.current) void send(code.toUpperCase(), false)
    },
  }
}
