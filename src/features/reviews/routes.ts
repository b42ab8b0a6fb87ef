import type { RouteTable } from '../navigation'

type SurveyParams = { surveyID: string; program?: string; keyAuthenSurvey?: string; thumnailBranch?: string }
type Reviewed = { site?: string; linkProduct?: string }

export type ReviewRoutes = {
  SurveyScreen: SurveyParams
  CompleteSurvey: SurveyParams
  ReviewProductInApp: Reviewed & { productId?: string; brandID?: number }
  ReviewProductInAppList: Reviewed & { productIds?: string }
  SubmitReview: Reviewed
  SubmitReviewList: Reviewed & { productId?: string }
}

export const reviewRoutes: RouteTable<ReviewRoutes> = {
  SurveyScreen: {},
  CompleteSurvey: {},
  ReviewProductInApp: {},
  ReviewProductInAppList: {},
  SubmitReview: { gestureEnabled: false },
  SubmitReviewList: { gestureEnabled: false },
}
