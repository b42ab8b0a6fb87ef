import { type HostObjects, WrapperRepackContainer } from '@/components/modules/WrapperRepackContainer'
import type { ScreenProps } from '@/features/navigation'
import { settings } from '@/platform/settings'
import { type CallsFromThere, requestHeaders, useCallsFromThere } from '../parts/given'

export type CallProps = HostObjects & CallsFromThere & { navigation: ScreenProps<'Call'>['navigation'] }

const infoModule = { namePlugin: 'CallCenter', container: './YelfoApp' }

/** On this screen the customer waits for a call of the call centre, and takes it. */
export function Call({ navigation }: ScreenProps<'Call'>) {
  const given = useCallsFromThere(settings.CALL_DOMAIN, settings.CALL_GATEWAY)
  return (
    <WrapperRepackContainer
      infoModule={infoModule}
      initWhenFocus={false}
      name="Nhận cuộc gọi"
      screenName="CallingTab"
      navigation={navigation}
      requestHeaders={requestHeaders}
      {...given}
    />
  )
}
