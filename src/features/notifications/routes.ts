import type { RouteTable } from '@/features/navigation'

/** One screen: a tab, and the same above the tabs. */
export type NotificationRoutes = { Notification: undefined }

export const notificationRoutes: RouteTable<NotificationRoutes> = {
  Notification: { load: async () => (await import('./screens/Notification')).Notification },
}
