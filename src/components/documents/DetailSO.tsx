import type { ScreenNavigation } from '@/components/containers/navigation'
import { HeaderNew } from '@/components/headers/HeaderNew'
import { useOnline } from '@/foundation/utils/useOnline'
import { OfflineView } from './OfflineView'
import { WebPage } from './WebPage'

export type DetailSOParams = { deepLink: string; headerName?: string | null }

type DetailSOProps = { navigation: ScreenNavigation; route: { params?: Partial<DetailSOParams> } }

/** The screen behind a link that a notification carries. */
export function DetailSO({ navigation, route }: DetailSOProps) {
  const { deepLink, headerName } = route.params ?? {}
  const { isOnline, check } = useOnline(true)
  const title = headerName || 'Chi tiết'
  return (
    <HeaderNew nameTitle={title} onPressBack={() => navigation.goBack()}>
      {isOnline ? <WebPage link={deepLink} title={title} /> : <OfflineView onRetry={check} />}
    </HeaderNew>
  )
}
