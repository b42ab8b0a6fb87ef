import { useRef } from 'react'
import { VudiverButton } from '@/components/buttons/VudiverButton'
import { ResultCard } from '@/components/dialogs/ResultCard'
import { isOutcomeOpen } from '@/features/request/call'
import { Colors } from '@/foundation/theme/colors'
import { useCustomer } from '@/foundation/utils/customer'
import type { CustomError } from '@/network/errors'

/** The failure of customers who have no password yet. */
const NO_PASSWORD = 1010

/** How sending a ticket has ended. `message` says when the customer will hear of it. */
export type SentTicket = { isOpen: boolean; error?: CustomError; message?: string | null }

function lookOf(error?: CustomError) {
  if (!error) return { icon: 'ic_success', title: 'Đã gửi thành công', color: Colors.SEMANTIC_GREEN } as const
  if (isOutcomeOpen(error)) return { icon: 'ic_warning', title: 'Chưa rõ kết quả gửi' } as const
  return { icon: 'ic_error', title: 'Gửi không thành công', color: Colors.SEMANTIC_RED } as const
}

type TicketResultProps = SentTicket & {
  /** Closes the card only. */
  onHide: () => void
  /** Closes the form too. */
  onLeave: () => void
  /** Called once the card has gone. */
  onRetry: () => void
}

/** Thanks for the ticket, or says why it has not arrived. */
export function TicketResult({ isOpen, error, message, onHide, onLeave, onRetry }: TicketResultProps) {
  const isRetrying = useRef(false)
  const { gender, fullName = '' } = useCustomer()
  const name = `${gender} ${fullName}`.trim()
  const thanks = `Cảm ơn phản hồi của ${name}\nChúng tôi sẽ liên hệ ${name} ${message ?? ''}`.trim()
  const retryText = error?.code === NO_PASSWORD ? 'TẠO MẬT KHẨU' : 'GỬI LẠI'
  return (
    <ResultCard
      isVisible={isOpen}
      {...lookOf(error)}
      text={error ? error.errorReason : thanks}
      onClose={onLeave}
      onModalHide={() => {
        if (isRetrying.current) onRetry()
        isRetrying.current = false
      }}
      buttons={
        <VudiverButton
          text={error ? retryText : 'ĐÓNG'}
          onPress={() => {
            if (!error) return onLeave()
            isRetrying.current = true
            onHide()
          }}
        />
      }
    />
  )
}
