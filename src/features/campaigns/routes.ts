import type { RouteTable } from '../navigation'
import type { CampaignMapParams } from './state/records'

export type CampaignRoutes = {
  ChallengeCampaignDetail: { campaignId: number; partner?: string }
  CampaignRanking: { campaignId: number }
  MapCampaign: CampaignMapParams
}

export const campaignRoutes: RouteTable<CampaignRoutes> = {
  ChallengeCampaignDetail: {},
  CampaignRanking: {},
  MapCampaign: { gestureEnabled: false },
}
