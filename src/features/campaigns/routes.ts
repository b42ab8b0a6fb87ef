import type { RouteTable } from '../navigation'

export type CampaignRoutes = {
  ChallengeCampaignDetail: { campaignId: number; partner?: string }
  CampaignRanking: { campaignId: number }
  MapCampaign: {
    isUseDefaultSystemLocation?: boolean
    addressSelect?: object
    productIds?: (number | string)[]
  }
}

export const campaignRoutes: RouteTable<CampaignRoutes> = {
  ChallengeCampaignDetail: {},
  CampaignRanking: {},
  MapCampaign: { gestureEnabled: false },
}
