import { useState } from 'react'
import { updatePopupProgramByCustomer } from '@/features/gifts/requests/rewardPrograms'
import type { ScreenProps } from '@/features/navigation'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { getInfoUser } from '@/foundation/utils/customer'
import { appState } from '@/platform/appState'
import { useArrivals } from '../useArrivals'
import { useExitWarning } from '../useExitWarning'
import { useHomeLoads } from '../useHomeLoads'
import { usePopups } from '../usePopups'
import { DynamicRemotePopup } from './DynamicRemotePopup'
import { PopupWarningExitApp } from './PopupWarningExitApp'
import { WaitingPointNeedConfirmPopup } from './WaitingPointNeedConfirmPopup'

type HomeExtrasProps = Pick<ScreenProps<'Home'>, 'navigation'> & { isFocused: boolean; isRefreshing: boolean }

/** What floats over the home tab. It is loaded after the tab, with all that only it needs. */
export function HomeExtras({ navigation, isFocused, isRefreshing }: HomeExtrasProps) {
  const dispatch = useAppDispatch()
  useArrivals()
  useHomeLoads({ isFocused, isRefreshing })
  const [isLeaving, stay] = useExitWarning(navigation, isFocused)
  const { popup, end } = usePopups()

  // After a failure the slot holds a record in place of the list.
  const waiting = useAppSelector((state) => state.homeReducer.listEarnPoint.data)
  const [showsWaiting, setShowsWaiting] = useState(true)

  const markSeen = (popupCustomerId: number) =>
    dispatch(
      updatePopupProgramByCustomer({
        popupCustomerId,
        listAttribute: { attributeCode: 'POPUP_TIMES', value: 1, valueType: 'integer' },
      }),
    )

  return (
    <>
      {showsWaiting && Array.isArray(waiting) && waiting.length > 0 ? (
        <WaitingPointNeedConfirmPopup
          listEarnPoint={waiting}
          onViewAllPress={() => navigation.navigate('ListEarnPoint')}
          onPressClose={() => setShowsWaiting(false)}
        />
      ) : null}
      {popup?.kind === 'offer' ? (
        <DynamicRemotePopup
          key={popup.id}
          program={popup.program}
          onSeen={() => void markSeen(popup.program.popupCustomerId)}
          onGone={() => end(popup.id)}
        />
      ) : null}
      <PopupWarningExitApp
        gender={getInfoUser().gender}
        visible={isLeaving}
        onPressCancleButton={stay}
        onPressConfirmButton={() => appState.exit()}
      />
    </>
  )
}
