import type { HostObjects } from '@/components/modules/WrapperRepackContainer'
import { WrapperRepackContainer } from '@/components/modules/WrapperRepackContainer'
import type { ScreenProps } from '@/features/navigation'
import { API_CONST } from '@/foundation/constants/api'
import { constants } from '@/foundation/constants/app'
import { startCall } from '../gateway/startCall'

/** What the call module is given to call a number. */
export type NotifyHotlineCallProps = HostObjects & {
  startCall: typeof startCall
  navigation: ScreenProps<'NotifyHotlineCall'>['navigation']
  name: string
  /** The name that the call centre knows the app by. */
  APPNAME: string
  API_REQUEST_GRAPHQL_CDP: string
  phoneNumber?: string
  brandId?: number
}

const infoModule = { namePlugin: 'CallCenter', container: './NotifyHotlineCall' }

/** Calls the hotline of a notification or a link. */
export function NotifyHotlineCall({ navigation, route: { params } }: ScreenProps<'NotifyHotlineCall'>) {
  const given = {
    startCall,
    navigation,
    name: 'Gọi tổng đài',
    APPNAME: constants.APPNAME_CALLCENTER,
    API_REQUEST_GRAPHQL_CDP: API_CONST.API_REQUEST_GRAPHQL_CDP,
    ...params,
  } satisfies Omit<NotifyHotlineCallProps, keyof HostObjects>
  // Else the module would hang up and call anew whenever the customer comes back to this screen.
  return <WrapperRepackContainer infoModule={infoModule} initWhenFocus={false} {...given} />
}
