import { useEffect, useState } from 'react'
import { type HostObjects, WrapperRepackContainer } from '@/components/modules/WrapperRepackContainer'
import { permission } from '@/device/permission'
import { database } from '@/features/database/database'
import type { ScreenProps } from '@/features/navigation'
import { service } from '@/foundation/services'
import { settings } from '@/platform/settings'
import { logCall } from '../callLog'
import { requestHeaders, talking } from '../parts/given'
import type { HotlineCallParams } from '../routes'
import { FAILED } from '../rules'

const infoModule = { namePlugin: 'CallCenter', container: './HotlineCallScreen' }

const addressOf = (name: string) => `sip:${name}@${settings.CALL_SERVER}`

/**
 * The account for the call. Its name ends with the chat room that the customer calls from, so that the telephone
 * exchange knows it.
 */
export function createProfile({ hotline, subscriber, destination }: HotlineCallParams) {
  const authuser = `${subscriber?.name}_${destination}`
  return {
    authuser,
    proxy: `sip:${settings.CALL_SERVER}`,
    secret: String(subscriber?.password),
    username: addressOf(authuser),
    displayAvatar: hotline?.thumbnail || 'logo_branch_nrba',
    calleeFullname: String(hotline?.name),
  }
}

function useGiven({ route: { params = {} }, navigation }: ScreenProps<'HotlineCall'>) {
  const { subscriber, hotline, hotlineListName } = params
  return {
    ...talking,
    navigation,
    requestHeaders,
    database,
    log: (record?: object) => logCall(hotlineListName, record),
    showFlashMessage: service('showFlashMessage'),
    checkPermissionBluetooth: permission.checkPermissionBluetooth,
    subscriber,
    numberPhoneReceiver: addressOf(String(hotline?.phone)),
    profile: createProfile(params),
    source: 'ic_logo_introduce',
    icError: 'ic_fail',
  }
}

/** What the call module is given to call a hotline. */
export type HotlineCallProps = HostObjects & ReturnType<typeof useGiven>

const isText = (value: unknown) => typeof value === 'string' && value !== ''

/** Calls a hotline that the customer has chosen. */
export function HotlineCall(props: ScreenProps<'HotlineCall'>) {
  const { navigation, route } = props
  const { subscriber, hotline } = route.params ?? {}
  const [isPossible] = useState(
    () => isText(subscriber?.name) && isText(subscriber?.password) && isText(hotline?.phone),
  )
  const given = useGiven(props)

  useEffect(() => {
    if (isPossible) return
    navigation.goBack()
    service('showFlashMessage')('bottom', { type: 'danger', message: FAILED })
  }, [isPossible, navigation])

  if (!isPossible) return null
  // With `initWhenFocus` the module would hang up and call again whenever the customer comes back to this screen.
  return (
    <WrapperRepackContainer infoModule={infoModule} initWhenFocus={false} name="Gọi tổng đài" {...given} />
  )
}
