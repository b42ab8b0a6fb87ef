import { type NotificationTaskPayload, registerTaskAsync } from 'expo-notifications'
import { defineTask } from 'expo-task-manager'
import { deviceInfo } from '../deviceInfo'
import type { OnBackgroundMessage } from './types'

const TASK = 'PUSH_IN_BACKGROUND'

export const onBackgroundMessage: OnBackgroundMessage = (listener) => {
  // iPhones wake an app for calls by pushes of another kind.
  if (deviceInfo.os !== 'android') return
  defineTask<NotificationTaskPayload>(TASK, async ({ data }) => {
    // A tap on a notification also comes by here.
    if (data && 'data' in data) await listener(data.data as Record<string, string>)
  })
  registerTaskAsync(TASK).catch(() => {})
}
