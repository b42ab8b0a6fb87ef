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

export type Permissions = {
  check(name: PermissionName): Promise<PermissionStatus>
  request(name: PermissionName): Promise<PermissionStatus>
  checkMultiple<N extends PermissionName>(names: readonly N[]): Promise<Record<N, PermissionStatus>>
  requestMultiple<N extends PermissionName>(names: readonly N[]): Promise<Record<N, PermissionStatus>>
  openSettings(): Promise<void>
}
