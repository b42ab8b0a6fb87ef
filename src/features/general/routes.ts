/** The screens that belong to no single feature. */
import type { PolicyDocument } from '@/components/consent/usePolicyDocument'
import type { RouteTable } from '@/features/navigation'

export type GeneralRoutes = {
  InfoApp: { showModalRules?: boolean; typePrivacy?: PolicyDocument } | undefined
  /** `type` is the number of a menu in `utilities.ts`. Links give it as text. */
  UtilitiesService: { type?: number | string } | undefined
  DetailSO: { deepLink: string; headerName?: string }
}

export const generalRoutes: RouteTable<GeneralRoutes> = {
  InfoApp: { load: async () => (await import('./screens/InfoApp')).InfoApp },
  UtilitiesService: { load: async () => (await import('./screens/UtilitiesService')).UtilitiesService },
  DetailSO: { load: async () => (await import('@/components/documents/DetailSO')).DetailSO },
}
