import type { RouteTable } from '../navigation'

export type MediaRoutes = {
  MediaScreen: undefined
  /** `type`: the event under which the picture is announced. */
  CameraFace: { type?: string } | undefined
  CameraFaceCircle: { type?: string } | undefined
}

export const mediaRoutes: RouteTable<MediaRoutes> = { MediaScreen: {}, CameraFace: {}, CameraFaceCircle: {} }
