/** The app's page in the phone's app store. */
export type StoreVersion = {
  /** What the store offers. A phone without a store, and a browser, has nothing newer. */
  check(): Promise<{ shouldUpdate: boolean; storeVersion: string }>
  /** Downloads the new version while the app goes on; Android only. */
  startUpdate(): Promise<void>
}
