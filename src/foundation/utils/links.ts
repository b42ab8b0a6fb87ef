/** Leaving the app, for web pages, other apps and the telephone. */
import { constants } from '@/foundation/constants/app'
import { linkOf, WEB_ADDRESS } from '@/foundation/text/spans'
import { deviceInfo } from '@/platform/deviceInfo'
import { links } from '@/platform/links'
import { settings } from '@/platform/settings'
import { systemAlert } from '@/platform/systemAlert'
import { isString } from './validate'

/**
 * Links come with banners and notifications. With one of these schemes they would run code or read files instead of
 * opening a page.
 */
const UNSAFE = /^(javascript|data|file|intent):/i

// Browsers skip blanks and line breaks inside a scheme.
// biome-ignore lint/suspicious/noControlCharactersInRegex: these are the characters they skip
const isUnsafe = (url: string) => UNSAFE.test(url.replace(/[\x00-\x20]/g, ''))

/**
 * Opens a web page, another app or, with "tel:", the telephone. The app's own code leaves by no other way, so that no
 * link can run code. Answers false when nothing has opened.
 */
export async function openOutside(link: string): Promise<boolean> {
  if (isUnsafe(link)) return false
  try {
    await links.open(link)
    return true
  } catch {
    return false
  }
}

/** Opens what the system can open, and the app's own links. */
export async function openUrl(url = ''): Promise<void> {
  try {
    if (url.startsWith(constants.HOST_DEEPLINK) || (await links.canOpen(url))) void openOutside(url)
  } catch {
    // A link that doesn't open has nothing to tell the customer.
  }
}

/** Opens a web address that stood in a text, where it may lack its "https://". */
export function openAddress(address: string): void {
  if (address.search(WEB_ADDRESS) === 0) void openUrl(linkOf(address))
}

const telephone = (number: string) => `${deviceInfo.os === 'ios' ? 'tel://' : 'tel:'}${number}`

export const openTelephone = async (number: unknown): Promise<boolean> =>
  isString(number) && openOutside(telephone(number.trim()))

/** Opens the telephone with this number. On a device without one an alert says so. */
export function callNumber(number: string): void {
  const link = telephone(number)
  links
    .canOpen(link)
    .then((can) => (can ? void openOutside(link) : systemAlert.alert('Phone number is not available')))
    .catch(() => {})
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
