import { ElementResult } from '@/components/states/ElementResult'
import { loadFailure } from '@/components/states/loadFailure'
import { translate } from '@/foundation/i18n'

/** In place of a page while the phone has no connection. */
export function OfflineView({ onRetry }: { onRetry: () => void }) {
  return (
    <ElementResult
      props={{
        ...loadFailure(true, translate('fetchAPI.no_connected')),
        containerStyle: { marginTop: 20 },
        actionButton: onRetry,
      }}
    />
  )
}
