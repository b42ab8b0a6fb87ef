import { useState } from 'react'
import { PopupCancelSaleOrder } from '@/components/dialogs/PopupCancelSaleOrder'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { tell } from '@/foundation/overlays/tell'
import { withLoader } from '@/foundation/overlays/withLoader'
import { cancelSaleOrder, getDataNoteCancel } from '../requests/cancellation'
import { _RefeshLoadmoreTrackOrder } from '../requests/orderLists'
import { GetCleanSchedule } from '../requests/visits'

type Visit = { id?: string | number | null; saleOrderKey?: string | null }

/**
 * Cancels the opened visit of the home service: `begin` asks for the reason, for which `popup` has to stand on the
 * screen. `onRead` follows when the customer has read that it is off.
 */
export function useCancelVisit(
  { id, saleOrderKey }: Visit,
  onCancelled: () => void,
  onRead: () => void = () => {},
) {
  const dispatch = useAppDispatch()
  const reasons = useAppSelector((state) => state.trackOrderReducer.dataNoteCancel)
  const [isAsking, setAsking] = useState(false)

  async function begin(): Promise<void> {
    // Without the reasons the customer writes one.
    if (!reasons.success) await withLoader(dispatch(getDataNoteCancel()))
    setAsking(true)
  }

  async function cancel(note: string): Promise<void> {
    setAsking(false)
    const { data, error } = await dispatch(cancelSaleOrder(note, id ?? '', saleOrderKey))
    if (error) tell({ message: error.errorReason })
    if (!data) return
    tell({
      type: 'success',
      message: 'Huỷ đơn thành công',
      onlyConfirm: true,
      onConfirmPressed: onRead,
      onClosePressed: onRead,
    })
    onCancelled()
    // The lists show the cancellation too.
    void dispatch(GetCleanSchedule())
    void dispatch(_RefeshLoadmoreTrackOrder(true))
  }

  const popup = (
    <PopupCancelSaleOrder
      isVisible={isAsking}
      reasons={reasons.noteList}
      touchHideModal={() => setAsking(false)}
      onSend={(note) => void cancel(note)}
    />
  )
  return { begin: () => void begin(), popup }
}
