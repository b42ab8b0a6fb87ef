/** What the services say of products to review and of surveys, as far as the app reads it. */

export type ReviewProduct = {
  productID: string | null
  productName?: string | null
  productThumbnail?: string | null
}

export type ProductRating = { score?: number | string | null; content?: string | null }

/** The stars that the customer has tapped, until the review is sent. */
export type ReviewChoice = {
  productId: string
  /** 1 to 5. */
  ratingScore: number
  productName: string
  ratingDescription: string
  isRecommendation: boolean
  site: number
  linkProduct: string
}

export type ReviewListItem = {
  productId: string
  productName?: string | null
  image?: string | null
  urlFull?: string | null

  // Added by the app.
  loadingState?: { fetching: boolean; success: boolean; error: boolean }
  productRatingByCustomer?: ProductRating | null
  currentUIState?: ReviewChoice | null
}

export type ReviewPolicy = { infoLangBO?: { content?: string | null } | null }

/** Yes is 1 in most flags of a survey. */
type Flag = number | null

export type SurveyTextStyle = { isBold?: Flag }

export type SurveyAnswer = {
  answerID: number
  answerName?: string | null
  /** True when it is ticked or chosen, else null. */
  select?: unknown
  /** Opens a text field once the answer is ticked. */
  showTexArea?: Flag
  valueTexArea?: string | null
  /** Whether that text has to be there. */
  isRequired?: Flag
  placeHolder?: string | null
  /** The thanks after a survey with this answer. */
  textFinalApp?: string | null
  textStyle?: SurveyTextStyle | null
}

export type SurveyQuestion = {
  questionID: number
  questionName?: string | null
  /** A value of `QuestionTypeEnum`. */
  questionType: number
  /** The ids of the answers that reveal the question, joined by "|". Blank when it always shows. */
  condition?: string | null
  /** 1 marks the opening question about the customer's feelings. */
  isShow?: Flag
  /** The id of the chosen answer. */
  select?: unknown
  answers?: SurveyAnswer[] | null
  isShowTitle?: Flag
  isRequiredChoice?: Flag
  textStyle?: SurveyTextStyle | null
}

export type SurveyBlock = {
  position: number
  positionDetail?: { questionID: number; level: number }[] | null
}

export type SurveyGroup = { minSelect?: number | null; arrayQuestionApply?: number[] | null }

export type SurveyHeader = {
  surveyID?: number | string | null
  surveyProgramID?: number | string | null
  /** A value of `SurveyStatusEnum`. */
  statusID?: number | null
  expiryDate?: string | null
  isReassess?: Flag
  survey_numbers?: unknown
}

export type SurveyData = {
  headerData?: SurveyHeader | null
  questtionDatas?: SurveyQuestion[] | null
  blockPosition?: SurveyBlock[] | null
  submitRequire?: SurveyGroup[] | null
}

// Enums, because these also give the name of a number, as `SurveyStatusEnum[4]` does.

export enum SurveyStatusEnum {
  NewSurvey = 1,
  ProcessSurvey = 2,
  CompletedSurvey = 4,
  InternalTesting = 6,
}

export enum QuestionTypeEnum {
  /** Check boxes. */
  isOptionalMultiSelect = 1,
  /** One choice. */
  isRequired = 2,
  isTextArea = 3,
}

export enum ShowTexAreaEnum {
  No = 0,
  Yes = 1,
}
export enum IsRequiredTextAreaEnum {
  No = 0,
  Yes = 1,
}
export enum ShowQuestionTitleEnum {
  No = 0,
  Yes = 1,
}
export enum IsRequiredChoiceQuestionEnum {
  No = 0,
  Yes = 1,
}
/** Whether a survey may be answered again. */
export enum IReassessEnum {
  Yes = 1,
}

export const FeelingTextEnum = { Sad: 'Không hài lòng', Normal: 'Bình thường', Happy: 'Hài lòng' } as const

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

export enum IsRequireQuestionSelectEnum {
  NoDeclare = -1,
}
