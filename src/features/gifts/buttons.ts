/** Numbers in some kinds of notifications, texts in others; they go back to the services unchanged. */
type Sent = number | string | null

/** A button of a notification, or of a popup. */
export type FunctionDetail = {
  /** "navigate-link" opens `deepLink`, "connection" runs what `functionName` names. */
  functionType?: string | null
  deepLink?: string | null
  buttonName?: string | null
  sortOrder?: number | null
  /** "reward" claims from the programme `rewardProgramId`. */
  functionName?: string | null
  rewardProgramId?: Sent
  campaignID?: Sent
  promotionID?: Sent
  productCode?: string | null
}
