import {
  getAnalytics,
  logEvent,
  setAnalyticsCollectionEnabled,
  setUserId,
  setUserProperties,
} from '@react-native-firebase/analytics'
import { getApps } from '@react-native-firebase/app'
import type { Analytics } from './types'

/**
 * The service exists only in builds that carry its configuration files (and its plugins in app.json);
 * without them every call ends in silence. A failed count must never disturb the app.
 */
function send(work: (service: ReturnType<typeof getAnalytics>) => Promise<unknown>): void {
  if (getApps().length > 0) work(getAnalytics()).catch(() => {})
}

export const analytics: Analytics = {
  setCollectionEnabled: (on) => send((service) => setAnalyticsCollectionEnabled(service, on)),
  setUserId: (id) => send((service) => setUserId(service, id)),
  setUserProperty: (name, value) => send((service) => setUserProperties(service, { [name]: value })),
  logEvent: (name, params) => send(async (service) => logEvent(service, name, params)),
  logCampaign: (campaign) => send(async (service) => logEvent(service, 'campaign_details', campaign)),
  logScreenView: (params) => send(async (service) => logEvent(service, 'screen_view', params)),
}
