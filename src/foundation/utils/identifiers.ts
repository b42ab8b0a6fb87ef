/** Identifiers and version numbers. */

/** A random identifier in the layout of RFC 4122, version 4. */
export function guid(): string {
  return 'xxxxxxxx-xxxx-4xxx-yxxx-xxxxxxxxxxxx'.replace(/[xy]/g, (place) => {
    const digit = Math.floor(Math.random() * 16)
    return (place === 'x' ? digit : (digit % 4) + 8).toString(16)
  })
}

/** Always the same for the same text: the back-end finds this device's push session by it. */
export function stringToUuid(text: string): string {
  const source = text.replace('-', '')
  return 'xxxxxxxx-xxxx-4xxx-xxxx-xxxxxxxxxxxx'.replace(/x/g, (_, position: number) =>
    source.charAt(position % source.length),
  )
}

const LETTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789'

export function makeid(length = 4): string {
  return Array.from({ length }, () => LETTERS.charAt(Math.floor(Math.random() * LETTERS.length))).join('')
}

const partsOf = (version: unknown) => String(version ?? '').split('.')

/** Compares as many parts as `latest` has, as numbers: "1.2.1" needs no update to "1.2". */
export function needUpdateVersion(current: string, latest: string): boolean {
  const installed = partsOf(current)
  for (const [i, part] of partsOf(latest).entries()) {
    const difference = (Number.parseInt(part, 10) || 0) - (Number.parseInt(installed[i], 10) || 0)
    if (difference !== 0) return difference > 0
  }
  return false
}

/** Compares the parts as texts, so "1.10" is older than "1.9"; for app versions use `needUpdateVersion`. */
export function isNewerThan(a?: string, b?: string): boolean {
  const left = partsOf(a)
  const right = partsOf(b)
  for (let i = 0; i < Math.max(left.length, right.length); i++) {
    if (left[i] === undefined) return false
    if (right[i] === undefined) return true
    if (left[i] !== right[i]) return left[i] > right[i]
  }
  return false
}
