import type { RouteTable } from '@/features/navigation'

/** The same screen is a tab, and can open above the tabs too. */
export type NotificationRoutes = { Notification: undefined }

export const notificationRoutes: RouteTable<NotificationRoutes> = {
  Notification: { load: async () => (await import('./screens/Notification')).Notification },
}
