/**
 * "denied": may be asked (again). "blocked": only the settings page can change it. "limited": some photos only, on iPhones.
 * "unavailable": this device or system version has no such permission.
 */
export type PermissionStatus = 'granted' | 'limited' | 'denied' | 'blocked' | 'unavailable'

export type PermissionName =
  | 'camera'
  | 'microphone'
  /** Reading photos: the media permissions from Android 13 on, external storage before. */
  | 'photos'
  /** Saving to the photo library; needed on Android up to level 29 only. */
  | 'writeStorage'
  | 'location'
  | 'contacts'
  | 'notifications'
  /** Calling without the dialler; Android only. */
  | 'callPhone'
  | 'phoneState'
  | 'callLog'
  /** Headsets during calls; Android 12 and newer. */
  | 'bluetooth'

export type Permissions = {
  check(name: PermissionName): Promise<PermissionStatus>
  request(name: PermissionName): Promise<PermissionStatus>
  checkMultiple<N extends PermissionName>(names: readonly N[]): Promise<Record<N, PermissionStatus>>
  requestMultiple<N extends PermissionName>(names: readonly N[]): Promise<Record<N, PermissionStatus>>
  /** Opens the app's page of the phone's settings, and tells whether there is one. */
  openSettings(): Promise<boolean>
}
