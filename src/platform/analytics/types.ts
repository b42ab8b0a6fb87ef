type Params = Record<string, unknown>

/** The analytics service. Nothing is configured in the browser: there every call ends in silence. */
export type Analytics = {
  setCollectionEnabled(on: boolean): void
  setUserId(id: string | null): void
  setUserProperty(name: string, value: string): void
  logEvent(name: string, params?: Params): void
  logCampaign(campaign: { source: string; medium: string; campaign: string }): void
  logScreenView(params: Params): void
}
