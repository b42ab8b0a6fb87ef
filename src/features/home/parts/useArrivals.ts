import { useEffect } from 'react'
import { navigate } from '@/features/navigation'
import { NotifyTypeEnum } from '@/features/notifications/constants'
import { openNotice, refreshLists } from '@/features/notifications/openings'
import { markReadNotifi, markSilentNotifi } from '@/features/notifications/requests/notifications'
import { useNotifications } from '@/features/notifications/shared/useNotifications'
import type { NotifyExtraData } from '@/features/notifications/state/records'
import type { AppThunk } from '@/features/slices'
import { useAppDispatch } from '@/features/store'
import { LoggerWSInfo } from '@/foundation/logging/logger'
import { appState } from '@/platform/appState'
import { answerToken, handleDataDeeplink } from '../partners/identity'
import { handleUrlLinking } from '../partners/links'
import { partnerRequests } from '../partners/requests'
import { handlePimoraLoginURL } from '../partners/signIn'

const asksForIdentity = ({ typeNotifyVudiver, action }: NotifyExtraData) =>
  typeNotifyVudiver === NotifyTypeEnum.CDPProfile && action === 'AUTHENTICATOR'

/** Marks the notification that was tapped as read, also when the notification centre hasn't loaded it. */
const markRead =
  (id: number | string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await dispatch(markReadNotifi([id]))
    await dispatch(markSilentNotifi())
  }

/**
 * Answers what reaches the app from outside while a customer is signed in: notifications, and partners' links.
 * `showReward` is for the notifications that have a page of their own, above the home tab.
 */
export function useArrivals(showReward: (data?: NotifyExtraData) => void): void {
  const dispatch = useAppDispatch()

  useNotifications({
    open: (data) => {
      if (data.NOTIFICATION_ID) void dispatch(markRead(data.NOTIFICATION_ID))
      if (asksForIdentity(data)) void dispatch(handleDataDeeplink(data))
      else if (data.typeNotifyVudiver === NotifyTypeEnum.detailNotify) {
        navigate('Home')
        showReward(data)
      } else {
        // A reward that is still in sight would hide what opens now.
        showReward(undefined)
        dispatch(openNotice(data))
      }
    },
    receive: (data) => {
      dispatch(refreshLists(data))
      if (!asksForIdentity(data) || appState.current() !== 'active') return false
      void dispatch(handleDataDeeplink(data))
      return true
    },
  })

  useEffect(
    () =>
      partnerRequests.open((url) => {
        const link = handleUrlLinking(url)
        LoggerWSInfo('URI_DEEPLINK', link?.type)
        if (link?.type === 'verify') dispatch(answerToken(link.token))
        if (link?.type === 'login') dispatch(handlePimoraLoginURL(link.request))
      }),
    [dispatch],
  )
}
