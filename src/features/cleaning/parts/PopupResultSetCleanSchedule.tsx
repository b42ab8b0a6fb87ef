import { useRef, useState } from 'react'
import { VudiverButton } from '@/components/buttons/VudiverButton'
import { ResultCard } from '@/components/dialogs/ResultCard'
import { isOutcomeOpen } from '@/features/request/call'
import { Colors } from '@/foundation/theme/colors'
import type { CustomError } from '@/network/errors'

/** The code of the failure when a customer has no password yet. */
const NO_PASSWORD = 1010

type PopupResultSetCleanScheduleProps = {
  /** The card shows for as long as there is one. */
  failure?: CustomError
  /** The hour of the visit is taken: another one has to be chosen first. */
  hasNoTime: boolean
  onClose: () => void
  /** Called once the card has gone. */
  onRetry: () => void
}

/** Says why a booking has failed, or that it isn't known yet whether it has. */
export function PopupResultSetCleanSchedule(props: PopupResultSetCleanScheduleProps) {
  const { failure, hasNoTime, onClose, onRetry } = props
  // The card still shows its text while it fades away.
  const [last, setLast] = useState(failure)
  if (failure && failure !== last) setLast(failure)
  const isRetrying = useRef(false)
  const isOpen = isOutcomeOpen(last)
  const retryText = last?.code === NO_PASSWORD ? 'TẠO MẬT KHẨU' : 'GỬI LẠI'
  return (
    <ResultCard
      isVisible={!!failure}
      icon={isOpen ? 'ic_warning' : 'ic_error'}
      title={isOpen ? 'Chưa rõ kết quả đặt lịch' : 'Đặt lịch không thành công '}
      color={isOpen ? undefined : Colors.SEMANTIC_RED}
      text={last?.errorReason}
      onClose={onClose}
      onModalHide={() => {
        if (isRetrying.current) onRetry()
        isRetrying.current = false
      }}
      buttons={
        <VudiverButton
          text={hasNoTime ? 'CHỌN GIỜ KHÁC' : retryText}
          onPress={() => {
            isRetrying.current = true
            onClose()
          }}
        />
      }
    />
  )
}
