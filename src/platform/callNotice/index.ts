import notices from 'react-native-full-screen-notification-incoming-call'
import { appState } from '../appState'
import { deviceInfo } from '../deviceInfo'
import { NOTICE_SCREEN } from './screen'
import type { CallData, CallNotices } from './types'

/** The library gives back the text or the record that it was given. */
function read(payload: unknown): CallData {
  if (typeof payload !== 'string') return Object(payload)
  try {
    return Object(JSON.parse(payload))
  } catch {
    return {}
  }
}

export const callNotice: CallNotices = {
  show: ({ id, title, body, image, answerText, declineText, endsAfter, data }) => {
    // iPhones have a call screen of the system's own.
    if (deviceInfo.os !== 'android' || appState.current() === 'active') return false
    notices.displayNotification(id, image, endsAfter, {
      channelId: 'call-channel-id',
      channelName: 'Incoming audio call',
      notificationIcon: 'ic_launcher',
      notificationTitle: title,
      notificationBody: body,
      answerText,
      declineText,
      notificationColor: 'colorAccent',
      notificationSound: 'incoming_call',
      mainComponent: NOTICE_SCREEN,
      payload: data,
    })
    return true
  },
  hide: notices.hideNotification,
  answer: (id, data) => notices.answerCall(id, JSON.stringify(data)),
  decline: (id, data) => notices.declineCall(id, JSON.stringify(data)),
  bringToFront: notices.backToApp,
  settle: () => {},
  subscribe: ({ onAnswer, onDecline }) => {
    notices.addEventListener('answer', ({ payload }) => onAnswer(read(payload)))
    notices.addEventListener('endCall', (event) => {
      // It also ends by itself, when the time is over.
      if ('endAction' in event && event.endAction === 'ACTION_REJECTED_CALL') onDecline(read(event.payload))
    })
  },
}
