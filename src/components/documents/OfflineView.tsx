import { ElementResult } from '@/components/states/ElementResult'
import { translate } from '@/foundation/i18n'

/** In place of a page while the phone has no connection. */
export function OfflineView({ onRetry }: { onRetry: () => void }) {
  return (
    <ElementResult
      props={{
        containerStyle: { marginTop: 20 },
        nameImage: 'ic_network',
        content: 'Gián đoạn khi tải dữ liệu',
        descriptionEmpty: translate('fetchAPI.no_connected'),
        nameButton: 'Tải lại trang',
        actionButton: onRetry,
      }}
    />
  )
}
