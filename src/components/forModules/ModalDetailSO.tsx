import { NavigationContext } from '@react-navigation/native'
import { useContext, useEffect, useEffectEvent } from 'react'
import { BaseModal } from '@/components/dialogs/BaseModal'
import type { DetailSOParams } from '@/components/documents/DetailSO'
import { OfflineView } from '@/components/documents/OfflineView'
import { WebPage } from '@/components/documents/WebPage'
import { HeaderNew } from '@/components/headers/HeaderNew'
import { Colors } from '@/foundation/theme/colors'
import { useOnline } from '@/foundation/utils/useOnline'

type ModalDetailSOProps = Partial<DetailSOParams> & {
  showModalRules: boolean
  /** Asks the owner to close. It also comes when the screen around the modal loses the focus. */
  onPressDimiss?: () => void
}

/** `DetailSO` over the current screen. */
export function ModalDetailSO({ showModalRules, onPressDimiss, headerName, deepLink }: ModalDetailSOProps) {
  const { isOnline, check } = useOnline(false)
  const navigation = useContext(NavigationContext)
  const dismiss = useEffectEvent(() => onPressDimiss?.())
  useEffect(() => navigation?.addListener('blur', () => dismiss()), [navigation])

  const title = headerName || 'Chi tiết'
  return (
    <BaseModal
      isVisible={showModalRules}
      onModalWillShow={check}
      onBackButtonPress={onPressDimiss}
      label={title}
      style={{ backgroundColor: Colors.NEUTRALS_GRAY_3 }}
    >
      <HeaderNew nameTitle={title} onPressBack={onPressDimiss}>
        {isOnline ? <WebPage link={deepLink} title={title} /> : <OfflineView onRetry={check} />}
      </HeaderNew>
    </BaseModal>
  )
}
