import { NotificationHandler } from '@/device/push/handler'
import { NotifierService as notifier } from '@/device/push/notifier'

/** Feature modules take the answer as a promise, or through a function that they give. */
const answering =
  <Answer>(operation: () => Promise<Answer>) =>
  (callback?: (answer: Answer) => void): Promise<Answer> => {
    const answer = operation()
    if (callback) answer.then(callback, () => {})
    return answer
  }

const instance = {
  ...notifier,
  checkPermission: answering(notifier.checkPermission),
  getScheduledLocalNotifications: answering(notifier.getScheduledLocalNotifications),
  getDeliveredNotifications: answering(notifier.getDeliveredNotifications),
  /** Does nothing: the tap that started the app has reached the home tab already. */
  popInitialNotification: (): void => {},
}

const { attachRegister, attachNotification } = NotificationHandler
type Callbacks = [
  onRegister?: Parameters<typeof attachRegister>[0],
  onNotification?: Parameters<typeof attachNotification>[0],
]

let isAttached = false

/** Modules call this with `new`, and get the same instance each time. Only the first callbacks are attached. */
function Notifier(...[onRegister, onNotification]: Callbacks): typeof instance {
  if (!isAttached) {
    isAttached = true
    void notifier.createDefaultChannels()
    attachRegister(onRegister)
    void attachNotification(onNotification)
  }
  return instance
}

/** The app's own notifications as feature modules know them: a class, whose functions can be called without it too. */
export const NotifierService = Object.assign(
  Notifier as unknown as new (
    ...callbacks: Callbacks
  ) => typeof instance,
  instance,
)
