import { useCallback } from 'react'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { editBooking, formIn } from '../requests/booking'
import type { BookingFormValue } from '../state/cleanSchedule'

/** The form as the customer has filled it so far, and how to change it. */
export function useBookingForm() {
  const dispatch = useAppDispatch()
  const value = useAppSelector(formIn)
  const edit = useCallback(
    (fields: Partial<BookingFormValue>) => void dispatch(editBooking(fields)),
    [dispatch],
  )
  return [value, edit] as const
}
