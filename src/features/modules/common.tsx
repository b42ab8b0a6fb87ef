/** Helpers, storage, device and loggers in one object, which some feature modules receive whole. */
import type { ComponentType, ReactNode } from 'react'
import { BackKeyBinding } from '@/components/containers/useFocusedBackKey'
import { biometry } from '@/device/biometry'
import { pickMultiple, pickSingleWithCamera } from '@/device/media/pickers'
import { permission } from '@/device/permission'
import { getBadgeApp, setBadgeApp } from '@/device/push/badge'
import { saveMessageinStorage } from '@/device/push/handled'
import { NotificationHandler } from '@/device/push/handler'
import {
  checkNotificationPermissionStatus,
  getTokenNotification,
  setNotificationsHandler,
} from '@/device/push/registration'
import { getSTOTP } from '@/device/tillCode/stotp'
import { saveDBCall } from '@/features/calls/history'
import {
  answerIncomingAudioCall,
  declineIncomingAudioCall,
  handleReceiveIncomingAudioCall,
} from '@/features/calls/requests/incomingCalls'
import { endAudioCall, type IncomingCall } from '@/features/calls/state/audioCallReducer'
import { WSServiceNotify } from '@/features/customer/notificationSocket'
import * as chatDatabase from '@/features/database/chatDatabase'
import { database } from '@/features/database/database'
import { dispatch } from '@/features/store'
import * as chatGroups from '@/features/support/groups'
import { WSService } from '@/features/support/socket/chatSocket'
import * as analytics from '@/foundation/logging/analytics'
import { getDeviceInfo } from '@/foundation/logging/device'
import * as loggers from '@/foundation/logging/logger'
import { LoggerMetric } from '@/foundation/logging/metric'
import { getTOTP } from '@/foundation/logging/totp'
import { eventsTracker } from '@/foundation/logging/tracker'
import { storage } from '@/foundation/storage/storage'
import { date } from '@/foundation/utils/date'
import { debounce } from '@/foundation/utils/debounce'
import { helper } from '@/foundation/utils/helper'
import { makeid } from '@/foundation/utils/identifiers'
import { downloadBase64Image } from '@/foundation/utils/savePicture'
import { throttle } from '@/foundation/utils/throttle'
import { useAppReview } from '@/foundation/utils/useAppReview'
import { usePrevious } from '@/foundation/utils/usePrevious'
import { generateID } from '@/network/socket'
import { NotifierService } from './notifierClass'

/** Modules wrap their screens in this. It adds nothing, as the navigators measure every screen already. */
const withPerformance = <Props,>(Screen: ComponentType<Props>): ComponentType<Props> => Screen

type BackHandlerProps = {
  /** When it returns true, the press is done with. Otherwise the app goes one screen back. */
  onBackPress: () => unknown
  children?: ReactNode
}

const AndroidBackHandler = ({ onBackPress, children }: BackHandlerProps) => (
  <>
    <BackKeyBinding onBack={onBackPress} />
    {children}
  </>
)

/** Modules ask for a connection with `new WSService()`. They get the one that the app has, not a second one. */
const classOf = <Connection extends object>(connection: Connection) =>
  function theOne() {
    return connection
  } as unknown as new () => Connection

const calls = {
  saveDBCall,
  handleReceiveIncomingCall: ({ data }: { data?: IncomingCall }) =>
    data && dispatch(handleReceiveIncomingAudioCall(data)),
  answerIncomingAudioCall: (data: IncomingCall) => dispatch(answerIncomingAudioCall(data)),
  declineIncomingAudioCall: (data: IncomingCall) => dispatch(declineIncomingAudioCall(data)),
  handleEndAudioCall: () => dispatch(endAudioCall()),
}

export const common = {
  ...chatDatabase,
  ...chatGroups,
  ...calls,
  ...analytics,
  ...loggers,
  AndroidBackHandler,
  biometry,
  checkNotificationPermissionStatus,
  database,
  date,
  debounce,
  downloadImage: { downloadBase64Image },
  generateID,
  getBadgeApp,
  getDeviceInfo,
  getSTOTP,
  getTokenNotification,
  getTOTP,
  helper,
  LoggerMetric,
  makeid,
  NotificationHandler,
  NotifierService,
  permission,
  pickMultiple,
  pickSingleWithCamera,
  saveMessageinStorage,
  setBadgeApp,
  setNotificationsHandler,
  storage,
  throttle,
  track: eventsTracker.track,
  useAppReview,
  usePrevious,
  withPerformance,
  WSService: classOf(WSService),
  WSServiceNotify: classOf(WSServiceNotify),
}
