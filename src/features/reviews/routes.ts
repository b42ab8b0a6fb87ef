import type { RouteTable } from '@/features/navigation'

export type SurveyParams = {
  surveyID: string
  program?: string
  keyAuthenSurvey?: string
  thumnailBranch?: string
}
type Reviewed = { productId?: string; site?: string; linkProduct?: string }

export type ReviewRoutes = {
  SurveyScreen: SurveyParams
  CompleteSurvey: SurveyParams
  ReviewProductInApp: Reviewed & { brandID?: number }
  /** Ids and links of several products, separated by commas. */
  ReviewProductInAppList: Omit<Reviewed, 'productId'> & { productIds?: string }
  SubmitReview: Reviewed
  SubmitReviewList: Reviewed
}

export const reviewRoutes: RouteTable<ReviewRoutes> = {
  SurveyScreen: { load: async () => (await import('./screens/SurveyScreen')).SurveyScreen },
  CompleteSurvey: { load: async () => (await import('./screens/CompleteSurvey')).CompleteSurvey },
  ReviewProductInApp: {
    load: async () => (await import('./screens/ReviewProductInApp')).ReviewProductInApp,
  },
  ReviewProductInAppList: {
    load: async () => (await import('./screens/ReviewProductInAppList')).ReviewProductInAppList,
  },
  SubmitReview: {
    load: async () => (await import('./screens/SubmitReview')).SubmitReview,
    gestureEnabled: false,
  },
  SubmitReviewList: {
    load: async () => (await import('./screens/SubmitReviewList')).SubmitReviewList,
    gestureEnabled: false,
  },
}
