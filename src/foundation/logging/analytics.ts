import { constants } from '@/foundation/constants/app'
import { hasLogService, postToLogService } from '@/krv-sdk/metric/posting'
import { analytics } from '@/platform/analytics'
import { deviceInfo } from '@/platform/deviceInfo'
import { getNameOfClass } from './screenTitles'
import { getTOTP } from './totp'
import { eventsTracker } from './tracker'

export const analyticsEventNames = {
  NOTIFICATION_REVIEW_PRODUCT_CLICK: 'notification_review_product_click',
  NOTIFICATION_REVIEW_PRODUCT_CLICK_IN_APP: 'notification_review_product_click_in_app',
  SESSION_START: 'session_start',
  SCREEN_VIEW: 'screen_view',
} as const

/** What an operation completes with when it sends nothing. */
type Skipped = string | undefined

const isSilentBuild = (): boolean => constants.ISDEV || constants.ISSTAGING

/** Statistics must never get in the customer's way. */
function quietly(send: () => void): undefined {
  try {
    send()
  } catch {
    // An event that gets lost isn't sent again.
  }
}

export async function logEventGA(name = '', params: Record<string, unknown> = {}): Promise<Skipped> {
  if (isSilentBuild()) return 'logEventGA'
  if (!name) return 'logEventGA empty'
  return quietly(() => analytics.logEvent(name, params))
}

type Campaign = { source?: string; medium?: string; campaign?: string }

export async function logEventCampaign({
  source = '',
  medium = 'banner',
  campaign = '',
}: Campaign = {}): Promise<Skipped> {
  if (isSilentBuild()) return 'logEventGA'
  if (!source) return 'source empty'
  if (!medium) return 'medium empty'
  if (!campaign) return 'campaign empty'
  return quietly(() => analytics.logCampaign({ source, medium, campaign }))
}

/** Called at every change of route; live builds only. */
export async function logScreenView(route = '', previousRoute = ''): Promise<Skipped> {
  if (!constants.ISLIVE) return 'logEventGA'
  if (!route) return 'screen_class empty'
  const params = {
    screen_name: getNameOfClass(route),
    screen_class: route,
    prev_screen_name: getNameOfClass(previousRoute),
    prev_screen_class: previousRoute,
  }
  return quietly(() => {
    eventsTracker.track(analyticsEventNames.SCREEN_VIEW, params)
    analytics.logScreenView(params)
  })
}

export async function logEventBiometry(params: Record<string, unknown> = {}): Promise<Skipped> {
  if (isSilentBuild()) return undefined
  return quietly(() => analytics.logEvent('biometry_pressed', params))
}

/** Sends an event to the group's own log service. */
export async function logEventTotp(eventName = ''): Promise<void> {
  if (isSilentBuild() || !eventName || !hasLogService()) return
  try {
    const event = {
      appName: constants.APPNAME,
      os: deviceInfo.os.toUpperCase(),
      version: deviceInfo.appVersion,
      eventName,
      deviceId: deviceInfo.uniqueId,
    }
    await postToLogService('/api/v1/mobile/events', (await getTOTP()) ?? '', JSON.stringify(event))
  } catch {
    // An event that gets lost isn't sent again.
  }
}
