import { useRef, useState } from 'react'
import type { TextInput } from 'react-native'
import { useAppDispatch, useAppSelector, useAppStore } from '@/features/store'
import { askCustomer, tell } from '@/foundation/overlays/tell'
import { getInfoUser } from '@/foundation/utils/customer'
import type { CustomError } from '@/network/errors'
import {
  type BookingSubmission,
  validateContactName,
  validateCustomerPhone,
  validateInfoSetClean,
} from '../bookingOrder'
import { createCareProductV2, finishBooking, formIn } from '../requests/booking'
import type { BookingPreview } from '../state/records'
import { validateTax } from '../tmsHelpers'

/** What the order takes from elsewhere than the form in the store. */
type Chosen = Pick<BookingSubmission, 'services' | 'addressFullShip' | 'isPointOfUse'>

/** Sends the booking, and leads the customer to the field that keeps it from being sent. */
export function useBookingOrder(chosen: Chosen, openResult: () => void) {
  const dispatch = useAppDispatch()
  // The form itself is read when it is sent, so that typing draws only its own section anew.
  const store = useAppStore()
  const form = () => formIn(store.getState())
  const hasNoTime = useAppSelector((state) => !formIn(state).timeSelected)
  const [isPressed, setPressed] = useState(false)
  const [failure, setFailure] = useState<CustomError>()
  const fields = {
    name: useRef<TextInput>(null),
    phone: useRef<TextInput>(null),
    taxCode: useRef<TextInput>(null),
    time: useRef<{ focus: () => void }>(null),
  }

  function leadToFault(): void {
    const { isCheckedMysefl, ContactName, ContactPhone } = form().infoCustomer
    if (hasNoTime) fields.time.current?.focus()
    else if (isCheckedMysefl) return
    else if (validateContactName(ContactName)) fields.name.current?.focus()
    else if (validateCustomerPhone(ContactPhone)) fields.phone.current?.focus()
  }

  function showResult(preview: BookingPreview): void {
    dispatch(finishBooking(preview))
    openResult()
  }

  async function book(): Promise<void> {
    const { checkedCompanyBill: bill } = form()
    setPressed(true)
    // No alert: the rule for tax codes stands below the field.
    if (bill.ischecked && !validateTax(bill.companyTaxNo)) return fields.taxCode.current?.focus()
    const submission = { ...form(), ...chosen, customer: getInfoUser() }
    const message = validateInfoSetClean(submission)
    if (message) return tell({ message, onlyConfirm: true, onConfirmPressed: leadToFault })
    const { data, isEarlier, error } = await dispatch(createCareProductV2(submission))
    setFailure(error)
    if (data && isEarlier) askForAnother(data)
    else if (data) showResult(data)
  }

  function askForAnother(earlier: BookingPreview): void {
    askCustomer({
      message: `Lần gửi trước đã đặt lịch thành công (${earlier.deliveryText}). ${getInfoUser().gender} có muốn đặt thêm lịch này không?`,
      confirmText: 'Đặt thêm',
      cancelText: 'Xem lịch đã đặt',
      showButtonClose: false,
      closeOnTouchOutside: false,
      onConfirmPressed: () => void book(),
      onCancelPressed: () => showResult(earlier),
    })
  }

  return {
    fields,
    /** Whether the customer has tried to book: from then on the rule for tax codes shows. */
    isPressed,
    book: () => void book(),
    /** What the card about a failure needs. */
    result: {
      failure,
      hasNoTime,
      onClose: () => setFailure(undefined),
      onRetry: () => (hasNoTime ? leadToFault() : void book()),
    },
  }
}
