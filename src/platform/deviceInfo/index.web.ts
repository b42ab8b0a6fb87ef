import { expo } from '../../../app.json'
import { bestLanguage } from './language'
import type { DeviceInfo } from './types'

const BROWSERS = [
  ['Edge', /Edg\/([\d.]+)/],
  ['Chrome', /(?:Headless)?Chrome\/([\d.]+)/],
  ['Firefox', /Firefox\/([\d.]+)/],
  ['Safari', /Version\/([\d.]+).*Safari/],
] as const

function readBrowser(): { name: string; version: string } {
  for (const [name, pattern] of BROWSERS) {
    const version = pattern.exec(navigator.userAgent)?.[1]
    if (version) return { name, version }
  }
  return { name: 'Browser', version: '' }
}

/** Kept in the clear: it names the installation and opens nothing. */
const INSTALLATION = 'installation'

function readUniqueId(): string {
  const bytes = window.crypto.getRandomValues(new Uint8Array(16))
  let id = Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('')
  try {
    id = localStorage.getItem(INSTALLATION) ?? id
    // Written only after reading: a full storage throws here, and `id` has to be the stored one by then.
    localStorage.setItem(INSTALLATION, id)
  } catch {
    // Storage is full or closed: the identifier lasts as long as the page.
  }
  return id
}

const RIGHT_TO_LEFT = /^(ar|fa|he|ur|yi)\b/i
const browser = readBrowser()

export const deviceInfo: DeviceInfo = {
  os: 'web',
  uniqueId: readUniqueId(),
  model: browser.name,
  deviceType: 'Handset',
  appVersion: expo.version,
  buildNumber: '1',
  applicationId: expo.android.package,
  applicationName: expo.name,
  systemName: 'Web',
  systemVersion: browser.version,
  apiLevel: 0,
  hasNotch: false,
  isPad: false,
  isTV: false,
  getDeviceName: async () => browser.name,
  findBestLanguage: (tags) =>
    bestLanguage(
      tags,
      navigator.languages.map((tag) => ({ tag, isRTL: RIGHT_TO_LEFT.test(tag) })),
    ),
  locale: navigator.language,
}
