import type { RouteTable } from '@/features/navigation'

/** `type`: the event under which the picture is announced. */
type FaceParams = { type?: string } | undefined

export type MediaRoutes = { MediaScreen: undefined; CameraFace: FaceParams; CameraFaceCircle: FaceParams }

export const mediaRoutes: RouteTable<MediaRoutes> = {
  MediaScreen: { load: async () => (await import('./screens/MediaScreen')).MediaScreen },
  CameraFace: { load: async () => (await import('./screens/CameraFaceComponent')).CameraFaceComponent },
  CameraFaceCircle: {
    load: async () => (await import('./screens/CameraFaceCircleCom')).CameraFaceCircleCom,
  },
}
