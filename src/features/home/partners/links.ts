/** Reads the links in which partner apps and web sites ask for something, and writes those that answer them. */
import { APP_ID } from '@/foundation/constants/enum'
import { makeid } from '@/foundation/utils/identifiers'

/** A request that the customer confirms who they are. */
export type DeepLinkVerifyToken = {
  /** The phone number of the account that is meant. */
  principal?: string
  /** Whether an app asks, or a web site. */
  ismobile?: boolean
  id?: string
  appId?: string
  crmOrderId?: string
  partnerId?: string
}
export type PartnerSignIn = { authenticatorId: string; opaque: string }
export type PartnerLink =
  { type: 'verify'; token: DeepLinkVerifyToken } | { type: 'login'; request: PartnerSignIn } | undefined

// Names in tokens and answers are written in UTF-8, which `atob` and `btoa` don't know.
const fromBase64 = (text: string) =>
  new TextDecoder().decode(Uint8Array.from(atob(text), (letter) => letter.charCodeAt(0)))
export const toBase64 = (text: string) => btoa(String.fromCharCode(...new TextEncoder().encode(text)))

const valueAfter = (marker: string, pieces: string[]) =>
  pieces.findLast((piece) => piece.startsWith(marker))?.slice(marker.length) ?? ''

export function parsePimoraLoginURL(url: string): PartnerSignIn {
  const pieces = url.split('#')
  return { authenticatorId: valueAfter('authenticatorId=', pieces), opaque: valueAfter('opaque=', pieces) }
}

/** What a link asks for. Anybody can write one: if it can't be read, it asks for nothing. */
export function handleUrlLinking(link: string): PartnerLink {
  try {
    const url = decodeURIComponent(link)
    if (url.includes('#token=')) {
      // A service that shortens links puts the partner's link into one of its own, with more behind it.
      const [encoded] = (url.split('#token=').at(-1) ?? '').split('&')
      const token: unknown = JSON.parse(fromBase64(encoded))
      return token && typeof token === 'object' ? { type: 'verify', token } : undefined
    }
    const isLogin = url.includes('#authenticatorId') && url.includes('#opaque')
    return isLogin ? { type: 'login', request: parsePimoraLoginURL(url) } : undefined
  } catch {
    return undefined
  }
}

type Answer = { isVerify: boolean; isTimeOut?: true; opaque: string; opts: object }

/** The link that tells the app that asked how it went. */
export const generateCallbackWithSchema = (
  urlSchema: string,
  { opts, ...answer }: Answer,
  id = makeid(),
): string =>
  `${urlSchema}vudiver?param=${toBase64(JSON.stringify({ id, ...answer, opts: encodeURIComponent(JSON.stringify(opts)) }))}`

type Deadline = { expireTime?: number | string | null; deltaTime?: number | string | null }

/**
 * Seconds until a request ends. `expireTime` is by the server's clock, which is `deltaTime` ahead of this phone's. -1
 * when the request names no end.
 */
export function calExpireTime({ expireTime, deltaTime }: Deadline): number {
  if (expireTime == null || deltaTime == null) return -1
  return Math.round((Number(expireTime) - Number(deltaTime) - Date.now()) / 1000) || 0
}

/** The link by which each app hears that another phone number is signed in. */
const OTHER_PHONE: Readonly<Record<string, string>> = {
  [APP_ID.TMS]: 'vodoveravu://',
  [APP_ID.PIMORA]: 'pimora://vudiver/linking/diffrentNumber',
  [APP_ID.THO_DOVRETH]: 'vodoveravu://vudiver/linking/diffrentNumber',
}
export const otherPhoneLink = (appId = '') => OTHER_PHONE[appId] ?? 'pellora://'
