import { useEffect, useState } from 'react'
import { SafeAreaInsetsContext, SafeAreaProvider } from 'react-native-safe-area-context'
import { ModuleLoadingView } from '@/components/modules/ModuleLoadingView'
import { type HostObjects, WrapperRepackContainer } from '@/components/modules/WrapperRepackContainer'
import { permission } from '@/device/permission'
import { database } from '@/features/database/database'
import type { ScreenProps } from '@/features/navigation'
import { API_CONST } from '@/foundation/constants/api'
import { constants } from '@/foundation/constants/app'
import { HOTLINE_LIST_NAME } from '@/foundation/constants/tables'
import { askCustomer } from '@/foundation/overlays/tell'
import { service } from '@/foundation/services'
import { getInfoUser } from '@/foundation/utils/customer'
import { logCall } from '../callLog'
import { requestHeaders, talking, useCallcenterStack } from '../parts/given'

const infoModule = { namePlugin: 'CallCenter', container: './NotifyHotlineCall' }
const TITLE = 'Gọi tổng đài'

function useGiven({ navigation, route }: ScreenProps<'NotifyHotlineCall'>) {
  const [version, getVersionModule] = useState('')
  const { phoneNumber = '', brandId } = route.params ?? {}
  return {
    ...talking,
    SafeAreaProvider,
    SafeAreaInsetsContext,
    CallcenterStack: useCallcenterStack(),
    navigation,
    requestHeaders,
    database,
    log: (record?: object) => logCall(HOTLINE_LIST_NAME.NOTIFY, record),
    showFlashMessage: service('showFlashMessage'),
    checkPermissionBluetooth: permission.checkPermissionBluetooth,
    /** The name that the call centre knows the app by. */
    APPNAME: constants.APPNAME_CALLCENTER,
    API_REQUEST_GRAPHQL_CDP: API_CONST.API_REQUEST_GRAPHQL_CDP,
    loadingView: () => <ModuleLoadingView title={TITLE} percentComplete={1} version={version} />,
    getVersionModule,
    // Links may hold anything.
    phoneNumber: phoneNumber.replace(/\D/g, ''),
    brandId,
  }
}

/** What the call module is given to call a number. */
export type NotifyHotlineCallProps = HostObjects & ReturnType<typeof useGiven>

/** Calls the hotline of a notification or a link. Any page can hold such a link: the customer is asked first. */
export function NotifyHotlineCall(props: ScreenProps<'NotifyHotlineCall'>) {
  const { navigation, route } = props
  // Links can't set this: they give only texts, never `true`.
  const [isWanted, setWanted] = useState(route.params?.isWanted === true)
  const given = useGiven(props)
  const { phoneNumber } = given

  useEffect(() => {
    if (isWanted) return
    askCustomer({
      title: TITLE,
      message: `${getInfoUser().gender} có muốn gọi đến số ${phoneNumber} không?`,
      confirmText: 'Gọi',
      cancelText: 'Để sau',
      onConfirmPressed: () => setWanted(true),
      onCancelPressed: navigation.goBack,
      onClosePressed: navigation.goBack,
    })
  }, [isWanted, phoneNumber, navigation])

  if (!isWanted) return given.loadingView()
  // With `initWhenFocus` the module would hang up and call again whenever the customer comes back to this screen.
  return (
    <WrapperRepackContainer
      infoModule={infoModule}
      initWhenFocus={false}
      name={TITLE}
      screenName="NotifyHotlineCall"
      {...given}
    />
  )
}
