import type { Analytics } from './types'

export const analytics: Analytics = {
  setCollectionEnabled: () => {},
  setUserId: () => {},
  setUserProperty: () => {},
  logEvent: () => {},
  logCampaign: () => {},
  logScreenView: () => {},
}
