import { useEffect, useEffectEvent, useState } from 'react'
import { followFocus } from '@/components/containers/navigation'
import { WrapperContainerBase } from '@/components/containers/WrapperContainerBase'
import { Pages } from '@/components/tabs/Pages'
import { TabStrip } from '@/components/tabs/TabStrip'
import { permission } from '@/device/permission'
import { setBadgeApp } from '@/device/push/badge'
import type { ScreenProps } from '@/features/navigation'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { getInfoUser } from '@/foundation/utils/customer'
import { appState } from '@/platform/appState'
import { formatGlobalPropsAlertStyle } from '../alerts'
import { listTabNotify, NotifyFilterKey } from '../constants'
import { ListNotify } from '../parts/ListNotify'
import { SelectionBar } from '../parts/SelectionBar'
import { useReminder } from '../parts/useReminder'
import { deleteNotifi, refreshNotify } from '../requests/notifications'

/** Always the same empty list: a new one would draw every row anew when the customer comes and goes. */
const NONE: readonly number[] = []

const TITLES = listTabNotify.map(({ title }) => title)

/** All that the group has told the customer, with the invoices on a page of their own. */
export function Notification({ navigation }: ScreenProps<'Notification'>) {
  const dispatch = useAppDispatch()
  const [index, setIndex] = useState(0)
  const all = useAppSelector((state) => state.notifiReducer.dataTabNotify.all.listDataNotify)
  const ids = all.map(({ id }) => id)
  const [choice, setChoice] = useState(NONE)
  // Once all are chosen, those of the next page are too.
  const [isAll, setAll] = useState(false)
  const chosen = isAll ? ids : choice
  const reminder = useReminder()

  function choose(next: readonly number[]): void {
    setChoice(next.length > 0 ? next : NONE)
    setAll(next.length > 0 && next.length === all.length)
  }

  const refresh = useEffectEvent(() => {
    choose([])
    dispatch(refreshNotify())
  })
  const look = useEffectEvent(() => {
    refresh()
    setBadgeApp()
    permission.checkStatusNotifi().then(reminder.begin, () => {})
  })
  const leave = useEffectEvent(() => {
    choose([])
    reminder.stop()
  })
  useEffect(() => {
    let unfollow = () => {}
    const stop = followFocus(navigation, {
      onFocus: () => {
        look()
        unfollow()
        unfollow = appState.subscribe((state) => {
          if (state === 'active') refresh()
        })
      },
      onBlur: () => {
        unfollow()
        leave()
      },
    })
    return () => {
      stop()
      unfollow()
    }
  }, [navigation])

  /** When all notifications are chosen, also those that haven't been loaded yet are deleted. */
  function askToDelete(): void {
    const { gender } = getInfoUser()
    const what = isAll ? 'xoá hết thông báo' : 'xoá thông báo'
    formatGlobalPropsAlertStyle({
      title: isAll ? 'Xoá hết thông báo' : 'Xoá thông báo',
      message: `${gender} muốn ${what} chứ?`,
      // "XOÁ", which deletes, is the cancel button of this alert.
      onCancelPressed: () => {
        void dispatch(deleteNotifi([...chosen], isAll, NotifyFilterKey.All))
        choose([])
      },
    })
  }

  const isTab = navigation.getState().type !== 'stack'
  return (
    <WrapperContainerBase
      navigation={navigation}
      nameTitle="Thông báo"
      separate={false}
      onPressBack={isTab ? undefined : () => navigation.goBack()}
    >
      <TabStrip titles={TITLES} index={index} onChange={setIndex} />
      {chosen.length > 0 && index === 0 ? (
        <SelectionBar isAll={isAll} onDelete={askToDelete} onToggleAll={() => choose(isAll ? [] : ids)} />
      ) : null}
      <Pages index={index} onChange={setIndex}>
        <ListNotify tab="all" selection={{ ids: chosen, onChange: choose }} />
        <ListNotify tab="bill" />
      </Pages>
    </WrapperContainerBase>
  )
}
