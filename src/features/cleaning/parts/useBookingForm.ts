import { useCallback } from 'react'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { bookingIn, editBooking } from '../requests/booking'
import type { BookingFormValue } from '../state/cleanSchedule'

/** The form as the customer has filled it so far, and how to change it. */
export function useBookingForm() {
  const dispatch = useAppDispatch()
  const value = useAppSelector((state) => bookingIn(state).stateSetClean.dataCustomerInput)
  const edit = useCallback(
    (fields: Partial<BookingFormValue>) => void dispatch(editBooking(fields)),
    [dispatch],
  )
  return [value, edit] as const
}
