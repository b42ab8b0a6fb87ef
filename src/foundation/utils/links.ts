/** Leaving the app: telephone and links. */
import { constants } from '@/foundation/constants/app'
import { deviceInfo } from '@/platform/deviceInfo'
import { links } from '@/platform/links'
import { isString } from './validate'

export async function openTelephone(number: unknown): Promise<void> {
  if (!isString(number)) return
  await links.open(`${deviceInfo.os === 'ios' ? 'tel://' : 'tel:'}${number.trim()}`)
}

/** Links come with banners and notifications. These would run code or read files instead of opening a page. */
const UNSAFE = /^(javascript|data|file|intent):/i

/** Opens what the system can open, and the app's own links. */
export async function openUrl(url = ''): Promise<void> {
  try {
    // Browsers skip blanks and line breaks inside a scheme.
    // biome-ignore lint/suspicious/noControlCharactersInRegex: these are the characters they skip
    if (UNSAFE.test(url.replace(/[\x00-\x20]/g, ''))) return
    if (!url.startsWith(constants.HOST_DEEPLINK) && !(await links.canOpen(url))) return
    links.open(url).catch(() => {})
  } catch {
    // A link that doesn't open has nothing to tell the customer.
  }
}
