/** Parts of addresses and file names. */
import { isString } from './validate'

/** The text after the last "."; the whole name when it has none. */
export function getExtentionFile(name: string): string {
  return String(name ?? '')
    .split('.')
    .pop() as string
}

/** The pairs after "?" and "&" as they are written, not decoded. Null when there is no text to read. */
export function parseUrlParamsString(text: unknown): Record<string, string> | null {
  if (!isString(text) || text === '') return null
  return Object.fromEntries(
    Array.from(text.matchAll(/[?&]([^=#]+)=([^&#]*)/g), ([, key, value]) => [key, value]),
  )
}

/** The host without its port. */
export function extractHost(url = ''): string | undefined {
  return (isString(url) && url.split('//')[1]?.split(':')[0].split('/')[0]) || undefined
}

/** The host with its port, of web addresses only. */
export function getHostnameFromRegex(url: unknown): string | null {
  return (isString(url) && /^https?:\/\/([^/?#]+)/i.exec(url)?.[1]) || null
}
