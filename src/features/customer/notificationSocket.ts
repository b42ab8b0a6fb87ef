/** Brings the customer's notifications while the app runs, also where pushes are not allowed. */

import { dispatch } from '@/features/store'
import { API_CONST } from '@/foundation/constants/api'
import { type ChatSocketFrame, type FrameListener, FrameSocket, parseFrame, STAGE } from '@/network/socket'
import { isStillAlive } from './requests/customer'

const LONGEST_DELAY = 60_000
const OTHER_DEVICE = 'Tài khoản của bạn vừa đăng nhập ở thiết bị khác'

class NotificationSocket extends FrameSocket {
  constructor() {
    super(API_CONST.WEBSOCKET_URL, LONGEST_DELAY)
  }

  protected isWanted = (subscription: string | null) =>
    Boolean(subscription) && this.stageAuthentication !== STAGE.UNLEASED

  /** The server knows this phone by its subscription. */
  connect(listener?: FrameListener): void {
    if (this.getSubscription()) super.connect(listener)
  }

  /** There is no connection until somebody signs in again. */
  logout(): void {
    super.logout()
    this.state = 'disconnected'
  }

  /** Finds out whether a notification that tells of a sign-in on another phone means this one. */
  checkStatusUserByWS({ payload }: ChatSocketFrame): void {
    const { dataExtra, subject } = Object(parseFrame(payload)) as { dataExtra?: unknown; subject?: unknown }
    const isMeant = String(dataExtra).includes('CDP_PROFILE') && String(subject).includes(OTHER_DEVICE)
    if (isMeant) dispatch(isStillAlive())
  }
}

/** The one connection of the app. */
export const WSServiceNotify = new NotificationSocket()
