import type { Analytics } from './types'

export const analytics: Analytics = {
  setCollectionEnabled: () => {},
  setUserId: () => {},
  logEvent: () => {},
  logCampaign: () => {},
  logScreenView: () => {},
}
