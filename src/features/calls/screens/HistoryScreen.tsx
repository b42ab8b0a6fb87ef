import { useEffect } from 'react'
import { TechHelpCallButton } from '@/components/buttons/TechHelpCallButton'
import { type HostObjects, WrapperRepackContainer } from '@/components/modules/WrapperRepackContainer'
import { database } from '@/features/database/database'
import type { ScreenProps } from '@/features/navigation'
import { useAppDispatch, useAppStore } from '@/features/store'
import { HOTLINE_LIST_NAME } from '@/foundation/constants/tables'
import { Picture } from '@/foundation/pictures/Picture'
import { service } from '@/foundation/services'
import { callHotline } from '../callHotline'
import { useCallcenterStack, useProfileState } from '../parts/given'
import { loadSubscriber } from '../requests/audioCall'
import type { Hotline } from '../state/audioCallReducer'

const infoModule = { namePlugin: 'CallCenter', container: './HistoryCall' }

function useGiven({ navigation }: ScreenProps<'HistoryCall'>) {
  const dispatch = useAppDispatch()
  const store = useAppStore()

  async function onPressReCall(hotline?: Hotline): Promise<void> {
    const known = () => store.getState().audioCallReducer.subscriber
    if (!(known() instanceof Object)) await dispatch(loadSubscriber())
    const subscriber = known()
    callHotline(
      {
        hotline,
        subscriber: subscriber instanceof Object ? subscriber : undefined,
        hotlineListName: HOTLINE_LIST_NAME.HISTORY_CALL,
      },
      navigation,
    )
  }
  return {
    name: 'Cuộc gọi hỗ trợ',
    navigation,
    CallcenterStack: useCallcenterStack(),
    profileState: useProfileState(''),
    database,
    onPressReCall,
    TechHelpCallButton,
    Picture,
    openHotlineList: () =>
      service('toggleHotlineSelection')(true, HOTLINE_LIST_NAME.HISTORY_CALL, navigation),
  }
}

/** What the call module is given to show the calls of this phone. */
export type HistoryCallProps = HostObjects & ReturnType<typeof useGiven>

export function HistoryScreen(props: ScreenProps<'HistoryCall'>) {
  const dispatch = useAppDispatch()
  useEffect(() => void dispatch(loadSubscriber()), [dispatch])
  return <WrapperRepackContainer infoModule={infoModule} initWhenFocus={false} {...useGiven(props)} />
}
