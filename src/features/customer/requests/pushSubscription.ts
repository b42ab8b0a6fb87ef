/** The subscription under which the service sends this phone its notifications, by push or over a socket. */
import { call } from '@/features/request/call'
import type { AppThunk } from '@/features/slices'
import { dispatch } from '@/features/store'
import { API_CONST } from '@/foundation/constants/api'
import { constants } from '@/foundation/constants/app'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { getAppSettings } from '@/foundation/storage/records'
import { storage } from '@/foundation/storage/storage'
import { getUniqueId } from '@/foundation/utils/device'
import { stringToUuid } from '@/foundation/utils/identifiers'
import { setCustomError } from '@/network/errors'
import { mutations, queries } from '@/network/graphql'

const { SUBTOKEN_NOTIFICATION, SUBSCRIBER_NOTIFICATION, SESSION_TOKEN_NOTIFICATION } = CONST_STORAGE
const uri = API_CONST.API_REQUEST_GRAPHQL_CDP

/**
 * Gives the token with which the notification socket connects, or null when there is none. The stored one serves until
 * the phone's own push tokens change. Never rejects.
 */
export async function subscribeNotify({ forceSubscribe = false } = {}): Promise<string | null> {
  const { fcmToken, voipToken, subscriberType } = getAppSettings()
  const subscriber = [subscriberType, fcmToken, voipToken].join()
  const stored = storage.getItem(SUBTOKEN_NOTIFICATION)
  const isCurrent = stored !== null && storage.getItem(SUBSCRIBER_NOTIFICATION) === subscriber
  if (isCurrent && !forceSubscribe) return stored

  const deviceId = (await getUniqueId()) ?? ''
  const notificationSession = stringToUuid(deviceId)
  storage.setItem(SESSION_TOKEN_NOTIFICATION, notificationSession)
  const inputSubscriber = {
    subscriberDevices: constants.APPNAME_CALLCENTER,
    // Empty until the push service has answered for the first time.
    subscriberType: subscriberType || 'SUB_SOCK',
    apnToken: voipToken,
    notificationToken: fcmToken || deviceId,
    notificationSession,
  }
  const { data } = await dispatch(
    call({
      document: mutations.subscribeNotifyToken,
      variables: { inputSubscriber },
      uri,
      at: 'subscribeNotifyToken',
      read: ({ error, subToken }: { error?: unknown; subToken?: string }) => {
        // An empty token would count as a subscription from then on.
        if (error || !subToken) throw setCustomError()
        return subToken
      },
      events: {
        succeed: (subToken) => () => {
          storage.setItem(SUBTOKEN_NOTIFICATION, subToken)
          storage.setItem(SUBSCRIBER_NOTIFICATION, subscriber)
        },
      },
    }),
  )
  return data ?? null
}

/**
 * Ends the subscription. Reads the stored session before it waits for anything, because the sign-out deletes it at
 * once. Never rejects.
 */
export async function unSubscribeNotify(): Promise<boolean> {
  const notificationSession = storage.getItem(SESSION_TOKEN_NOTIFICATION)
  const { data } = await dispatch(
    call({
      document: mutations.unSubscribeNotifyToken,
      variables: { inputSubscriber: { notificationSession } },
      uri,
      at: 'unSubscribeNotifyToken',
      read: ({ error }: { error?: unknown }) => !error,
    }),
  )
  return data ?? false
}

/** Whether the socket of the support chat may be opened. Rejects with false when the service doesn't say. */
export async function getSettingWSApp(): Promise<unknown> {
  const { data, error } = await dispatch(
    call({ document: queries.getSettingWSApp, variables: { deltaTime: Date.now() }, uri }),
  )
  if (error) throw false
  return data
}

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

export const unRegisterNotify = (): AppThunk<Promise<boolean>> => () => unSubscribeNotify()
