/** The subscription under which the service sends this phone its notifications, by push or over a socket. */
import type { AppThunk } from '@/features/slices'
import { API_CONST } from '@/foundation/constants/api'
import { constants } from '@/foundation/constants/app'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { getAppSettings } from '@/foundation/storage/records'
import { storage } from '@/foundation/storage/storage'
import { getUniqueId } from '@/foundation/utils/device'
import { stringToUuid } from '@/foundation/utils/identifiers'
import { mutations, queries } from '@/network/graphql'
import { graphqlBase } from '@/network/graphqlBase'
import { currentSession } from '@/network/session'

const { SUBTOKEN_NOTIFICATION, SESSION_TOKEN_NOTIFICATION } = CONST_STORAGE
const context = { uri: API_CONST.API_REQUEST_GRAPHQL_CDP }

type Answer = { error?: unknown; subToken?: string }

/** Gives the token that the notification socket presents; null when there is none. Never rejects. */
export async function subscribeNotify({ forceSubscribe = false } = {}): Promise<string | null> {
  const stored = storage.getItem(SUBTOKEN_NOTIFICATION)
  if (stored !== null && !forceSubscribe) return stored

  const session = currentSession()
  try {
    const { fcmToken, voipToken, subscriberType } = getAppSettings()
    const deviceId = (await getUniqueId()) ?? ''
    const notificationSession = stringToUuid(deviceId)
    storage.setItem(SESSION_TOKEN_NOTIFICATION, notificationSession)
    const inputSubscriber = {
      subscriberDevices: constants.APPNAME_CALLCENTER,
      subscriberType,
      apnToken: voipToken,
      notificationToken: fcmToken || deviceId,
      notificationSession,
    }
    const { subscribeNotifyToken } = await graphqlBase<{ subscribeNotifyToken?: Answer }>(
      'mutation',
      mutations.subscribeNotifyToken,
      { inputSubscriber },
      context,
    )
    const { error, subToken } = subscribeNotifyToken ?? {}
    // An empty token would count as a subscription from then on.
    if (error || !subToken || session !== currentSession()) return null
    storage.setItem(SUBTOKEN_NOTIFICATION, subToken)
    return subToken
  } catch {
    return null
  }
}

/** Reads the session before anything else: the sign-out deletes it at once. Never rejects. */
export async function unSubscribeNotify(): Promise<boolean> {
  const notificationSession = storage.getItem(SESSION_TOKEN_NOTIFICATION)
  try {
    const { unSubscribeNotifyToken } = await graphqlBase<{ unSubscribeNotifyToken?: Answer }>(
      'mutation',
      mutations.unSubscribeNotifyToken,
      { inputSubscriber: { notificationSession } },
      context,
    )
    return !unSubscribeNotifyToken?.error
  } catch {
    return false
  }
}

export const unRegisterNotify = (): AppThunk<Promise<boolean>> => () => unSubscribeNotify()

/** Whether the socket of the support chat may be opened. Rejects with false when the service doesn't say. */
export async function getSettingWSApp(): Promise<unknown> {
  try {
    const variables = { deltaTime: Date.now() }
    const { getSettingWS } = await graphqlBase('query', queries.getSettingWSApp, variables, context)
    return getSettingWS
  } catch {
    throw false
  }
}
