import { useState } from 'react'
import { ModalBirthdayReward } from '@/components/documents/ModalBirthdayReward'
import { GiftUnitPopup } from '@/components/gifts/GiftUnitPopup'
import { PopupGetGift } from '@/components/gifts/PopupGetGift'
import { PopupSpecialWowGift } from '@/components/gifts/PopupSpecialWowGift'
import { updatePopupAlreadyOpenedChristmas } from '@/features/games/requests/christmasEvent'
import { updatePopupProgramByCustomer } from '@/features/gifts/requests/rewardPrograms'
import { resetAllWowGiftData } from '@/features/gifts/requests/wowGifts'
import { useRewardBubble, useWowGifts } from '@/features/gifts/shared/useHomeGifts'
import type { ScreenProps } from '@/features/navigation'
import type { NotifyExtraData } from '@/features/notifications/state/records'
import { useWaitingPoints } from '@/features/points/shared/useWaitingPoints'
import { useAppDispatch } from '@/features/store'
import { useCustomer } from '@/foundation/utils/customer'
import { appState } from '@/platform/appState'
import { extractBirthdayPopupData } from '../homePopupHelpers'
import { ChristmasInvitation } from './ChristmasInvitation'
import { DynamicRemotePopup } from './DynamicRemotePopup'
import { PopupWarningExitApp } from './PopupWarningExitApp'
import { useArrivals } from './useArrivals'
import type { ExitWarning } from './useExitWarning'
import { useHomeLoads } from './useHomeLoads'
import { usePopups } from './usePopups'
import { WaitingPointNeedConfirmPopup } from './WaitingPointNeedConfirmPopup'

type HomeExtrasProps = Pick<ScreenProps<'Home'>, 'navigation'> & {
  isFocused: boolean
  isRefreshing: boolean
  exit: ExitWarning
}

type Reward = Pick<NotifyExtraData, 'intension' | 'functionDetail' | 'headerName'>

const NONE: readonly unknown[] = []

/** What floats over the home tab. It is loaded after the tab, with all that only it needs. */
export function HomeExtras({ navigation, isFocused, isRefreshing, exit }: HomeExtrasProps) {
  const dispatch = useAppDispatch()
  const { gender } = useCustomer()
  const [reward, setReward] = useState<Reward>()
  useArrivals(setReward)
  useHomeLoads({ isFocused, isRefreshing })
  const { popup, end } = usePopups(reward !== undefined)
  const gifts = useWowGifts()
  const bubble = useRewardBubble()

  const { list: waiting } = useWaitingPoints()
  const [showsWaiting, setShowsWaiting] = useState(true)
  const listPendingPoint = showsWaiting ? waiting : NONE

  /** The back-end counts how often the birthday card was seen. Of the other popups it wants the id alone. */
  const markCardSeen = (popupCustomerId: number) =>
    dispatch(
      updatePopupProgramByCustomer({
        popupCustomerId,
        listAttribute: { attributeCode: 'POPUP_TIMES', value: 1, valueType: 'integer' },
      }),
    )

  function leave(): void {
    exit.stay()
    // Android may keep the process: whoever comes back is told of their gifts anew.
    dispatch(resetAllWowGiftData())
    appState.exit()
  }

  function drawPopup() {
    if (!popup) return null
    const { id } = popup
    if (popup.kind === 'gifts') {
      return <PopupSpecialWowGift isVisible {...gifts} navigation={navigation} onCloseModal={() => end(id)} />
    }
    const { program } = popup
    const see = () => void dispatch(updatePopupAlreadyOpenedChristmas(program.popupCustomerId))
    if (popup.kind === 'offer') {
      return <DynamicRemotePopup key={id} program={program} onSeen={see} onGone={() => end(id)} />
    }
    if (popup.kind === 'christmas') {
      return <ChristmasInvitation program={program} onSeen={see} onGone={() => end(id)} />
    }
    const close = () => {
      void markCardSeen(program.popupCustomerId)
      end(id)
    }
    const open = () => {
      close()
      setReward({ ...extractBirthdayPopupData(program) })
    }
    return <GiftUnitPopup program={program} onPress={open} onClose={close} />
  }

  return (
    <>
      {bubble ? <PopupGetGift {...bubble} navigation={navigation} /> : null}
      {listPendingPoint.length > 0 ? (
        <WaitingPointNeedConfirmPopup
          listEarnPoint={listPendingPoint}
          onViewAllPress={() => navigation.navigate('ListEarnPoint')}
          onPressClose={() => setShowsWaiting(false)}
        />
      ) : null}
      {drawPopup()}
      {reward ? (
        <ModalBirthdayReward
          showModalDetail
          data={reward}
          headerName={reward.headerName || 'CHÚC MỪNG SINH NHẬT'}
          navigation={navigation}
          onPressDimiss={() => setReward(undefined)}
        />
      ) : null}
      <PopupWarningExitApp
        gender={gender}
        visible={exit.isLeaving}
        onPressCancleButton={exit.stay}
        onPressConfirmButton={leave}
      />
    </>
  )
}
