import type { NotificationRequest } from 'expo-notifications'

/**
 * What a notification carries beside its text. On iOS the library leaves that out of the content of pushes; the whole
 * push is in the trigger.
 */
export function dataOf({ content, trigger }: Pick<NotificationRequest, 'content' | 'trigger'>) {
  if (content.data && Object.keys(content.data).length > 0) return content.data
  const { aps: _text, ...data } = (trigger && 'payload' in trigger && trigger.payload) || {}
  return data
}

/**
 * Android itself shows the pushes that come while the app rests, under the tags that the sender gives them. The library
 * hides such a tag in an address.
 */
export function idOf({ identifier }: Pick<NotificationRequest, 'identifier'>): string {
  const [, tag] = /^expo-notifications:.*[?&]tag=([^&]*)/.exec(identifier) ?? []
  return tag === undefined ? identifier : decodeURIComponent(tag)
}
