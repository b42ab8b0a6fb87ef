export type UpdatePackage = {
  label: string
  appVersion: string
  description: string
  isMandatory: boolean
  /** Installed, and waits for a restart. */
  isPending: boolean
  /** Installed before, and taken back because the app did not start with it. */
  failedInstall: boolean
  packageHash: string
  packageSize: number
}

/** Numbers as the update service reports them; they are stored. */
export const SyncStatus = {
  UP_TO_DATE: 0,
  UPDATE_INSTALLED: 1,
  UPDATE_IGNORED: 2,
  UNKNOWN_ERROR: 3,
  SYNC_IN_PROGRESS: 4,
  CHECKING_FOR_UPDATE: 5,
  AWAITING_USER_ACTION: 6,
  DOWNLOADING_PACKAGE: 7,
  INSTALLING_UPDATE: 8,
} as const

export type SyncOptions = {
  /** Seconds. */
  minimumBackgroundDuration: number
  /** For an update that was taken back. Until then it is passed over. */
  rollbackRetryOptions: { delayInHours: number; maxRetryAttempts: number }
  onStatus(status: number): void
  onProgress(progress: { receivedBytes: number; totalBytes: number }): void
}

/**
 * New scripts of the app without a new store release. Hash and signature are checked before an update counts as
 * installed. Until the app starts with it, the running version stays as it is.
 */
export type Updates = {
  /** Null when there is nothing to download, also while an installed update waits for its restart. */
  checkForUpdate(): Promise<UpdatePackage | null>
  getUpdateMetadata(state: 'pending' | 'latest'): Promise<UpdatePackage | null>
  /**
   * Downloads and installs; the update runs from the next start on. Ends when that is done, or at once while another
   * call is at it. A failure is a status, and no rejection.
   */
  sync(options: SyncOptions): Promise<void>
  /** The root calls this when it is mounted: an update that never reports in is taken back at the next start. */
  notifyAppReady(): void
  allowRestart(): void
  /** Restarts the app when an installed update waits. */
  restartApp(): void
  /**
   * For a screen whose code can't be loaded. The server may have a newer version than this page runs, and no longer its
   * files: then the page loads anew. Phones have all code with them.
   */
  leaveOldVersion(): Promise<void>
}
