import { NotificationHandler } from '@/device/push/handler'
import { notifications } from '@/platform/notifications'
import { NotifierService } from './notifierClass'

test('every `new` gives a feature module the same notifier, from which it hears of notifications', async () => {
  const hear = jest.fn()
  const first = new NotifierService(undefined, hear)
  expect(new NotifierService(undefined, jest.fn())).toBe(first)
  await Promise.resolve()
  NotificationHandler.onNotification({ data: { id: 5 }, foreground: true, userInteraction: false })
  expect(hear).toHaveBeenCalledWith(expect.objectContaining({ data: { id: 5 } }))

  jest.spyOn(notifications, 'getDelivered').mockResolvedValue([])
  const take = jest.fn()
  expect(await first.getDeliveredNotifications(take)).toEqual([])
  expect(take).toHaveBeenCalledWith([])
})
