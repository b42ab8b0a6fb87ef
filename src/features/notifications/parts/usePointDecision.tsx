import { useState } from 'react'
import { PopupRejectPoint } from '@/components/dialogs/PopupRejectPoint'
import { NO_REASON, RejectReason } from '@/components/dialogs/RejectReason'
import { customGlobalRejectPointAlertStyle } from '@/features/points/rejection'
import { useAppDispatch } from '@/features/store'
import { tell } from '@/foundation/overlays/tell'
import { withLoader } from '@/foundation/overlays/withLoader'
import { useCustomer } from '@/foundation/utils/customer'
import { formatDisplayPoint } from '@/foundation/utils/number'
import { startAcceptPoint, startRejectPoint } from '../requests/notifications'
import type { NotifyListItem } from '../state/records'

const TRY_AGAIN = 'Có chút gián đoạn trong quá trình xử lý. Vui lòng thử lại sau.'

function offerOf({ id, dataExtraJson }: NotifyListItem) {
  const { entryKey, saleorderId: saleOrderId, points } = dataExtraJson ?? {}
  return [entryKey ?? '', id, { saleOrderId, points }] as const
}

/** For points that a notification offers: takes them, or asks why not. `reload` runs once a decision has counted. */
export function usePointDecision(reload: () => void) {
  const dispatch = useAppDispatch()
  const [rejected, setRejected] = useState<NotifyListItem>()
  const [isAsking, setAsking] = useState(false)
  const [reason, setReason] = useState(NO_REASON)
  const { gender } = useCustomer()

  async function accept(notice: NotifyListItem): Promise<void> {
    const { data, error } = await withLoader(dispatch(startAcceptPoint(...offerOf(notice))), 'Đang xử lý')
    if (error) tell({ message: TRY_AGAIN })
    if (!data) return
    const points = formatDisplayPoint(notice.dataExtraJson?.points ?? 0, '')
    const news = `${gender} vừa có ${points} điểm ở tài khoản. Hãy sử dụng điểm khi mua hàng tại các đối tác. Truy cập "Lịch sử -> Tích điểm/Dùng điểm" để kiểm tra các giao dịch của mình`
    tell({ message: news })
    reload()
  }

  function askToReject(notice: NotifyListItem): void {
    customGlobalRejectPointAlertStyle({
      message:
        'Bạn có chắc muốn từ chối điểm không? Điểm sau khi từ chối sẽ không thể sử dụng và không thể hoàn tác',
      // In this alert the confirm button takes the points after all, and the cancel button rejects them.
      onConfirmPressed: () => void accept(notice),
      onCancelPressed: () => {
        if (notice.id !== rejected?.id) setReason(NO_REASON)
        setRejected(notice)
        setAsking(true)
      },
    })
  }

  async function reject(note: string): Promise<void> {
    if (!rejected || !isAsking) return
    setAsking(false)
    const work = dispatch(startRejectPoint(...offerOf(rejected), note))
    const { data, error } = await withLoader(work, 'Hệ thống đang xử lý thông tin dữ liệu...')
    if (error) tell({ message: TRY_AGAIN })
    // After a failure the reason stays for the next try.
    if (!data) return
    setReason(NO_REASON)
    reload()
  }

  const popup = (
    <PopupRejectPoint
      visible={isAsking}
      content={`${gender} vừa từ chối ${rejected?.dataExtraJson?.points ?? 0} điểm. Điểm sau khi từ chối sẽ không thể sử dụng được. Nếu được, hãy cho chúng tôi biết lý do từ chối điểm của ${gender}`}
      onCancelPress={() => void reject('')}
      onConfirmPress={() => void reject(reason.text)}
    >
      <RejectReason reason={reason} onChange={setReason} />
    </PopupRejectPoint>
  )
  return { accept, askToReject, popup }
}
