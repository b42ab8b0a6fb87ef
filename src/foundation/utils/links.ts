/** Leaving the app: telephone and links. */
import { constants } from '@/foundation/constants/app'
import { deviceInfo } from '@/platform/deviceInfo'
import { links } from '@/platform/links'
import { settings } from '@/platform/settings'
import { isString } from './validate'

export async function openTelephone(number: unknown): Promise<void> {
  if (!isString(number)) return
  await links.open(`${deviceInfo.os === 'ios' ? 'tel://' : 'tel:'}${number.trim()}`)
}

/**
 * Links come with banners and notifications. With one of these schemes they would run code or read files instead of
 * opening a page.
 */
const UNSAFE = /^(javascript|data|file|intent):/i

// Browsers skip blanks and line breaks inside a scheme.
// biome-ignore lint/suspicious/noControlCharactersInRegex: these are the characters they skip
const isUnsafe = (url: string) => UNSAFE.test(url.replace(/[\x00-\x20]/g, ''))

/** For links into other apps, which can't be asked whether they are there. False: nothing has opened. */
export async function openOtherApp(url: string): Promise<boolean> {
  if (isUnsafe(url)) return false
  try {
    await links.open(url)
    return true
  } catch {
    return false
  }
}

/** Opens what the system can open, and the app's own links. */
export async function openUrl(url = ''): Promise<void> {
  try {
    if (isUnsafe(url)) return
    if (!url.startsWith(constants.HOST_DEEPLINK) && !(await links.canOpen(url))) return
    links.open(url).catch(() => {})
  } catch {
    // A link that doesn't open has nothing to tell the customer.
  }
}

const siteOf = (link: string) => /^https?:\/\/[^/?#]+/i.exec(link)?.[0].toLowerCase()
const allowedSites = settings.ALLOWED_LINKS.split(',').map(siteOf)

/**
 * Whether a notification or a reward may open the page inside the app. Compares whole sites, from "https" to the port:
 * "https://good.example.evil.example" only begins well.
 */
export function isValidUrlFromNotify(link?: string | null): boolean {
  const site = siteOf((link ?? '').trimEnd())
  return site !== undefined && allowedSites.includes(site)
}
