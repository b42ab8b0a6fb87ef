import type { RouteTable } from '@/features/navigation'
import type { CampaignMapParams } from './state/records'

export type CampaignRoutes = {
  ChallengeCampaignDetail: { campaignId: number; partner?: string }
  CampaignRanking: { campaignId: number }
  MapCampaign: CampaignMapParams
}

export const campaignRoutes: RouteTable<CampaignRoutes> = {
  ChallengeCampaignDetail: {
    load: async () => (await import('./screens/ChallengeCampaignDetail')).ChallengeCampaignDetail,
  },
  CampaignRanking: { load: async () => (await import('./screens/CampaignRanking')).CampaignRanking },
  MapCampaign: {
    gestureEnabled: false,
    load: async () => (await import('./screens/MapCampaign')).MapCampaign,
  },
}
