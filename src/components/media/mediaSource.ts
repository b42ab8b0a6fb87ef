import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { getItem } from '@/foundation/storage/items'
import { getAccessApp } from '@/foundation/storage/records'
import { settings } from '@/platform/settings'

const { HOST, HOST_MICRO, REVIEW_UPLOAD_HOST, SERVICE_REVIEW_UPLOAD_HOST } = settings

/** The services that ask who is calling. Their last slash keeps "gateway.example" from meaning "gateway.example.org". */
const OWN_HOSTS = [HOST, HOST_MICRO, REVIEW_UPLOAD_HOST, SERVICE_REVIEW_UPLOAD_HOST]
  .filter(Boolean)
  .map((host) => `${host.replace(/\/+$/, '')}/`)

export type MediaSource = { uri: string; headers?: Record<string, string> }

const isOwn = (link: string) => OWN_HOSTS.some((host) => link.startsWith(host))

/** How to load a picture, or a film's bytes: the customer's token goes to our own services and nowhere else. */
export function mediaSource(link: string | null | undefined): MediaSource {
  const uri = link ?? ''
  if (!isOwn(uri)) return { uri }
  const { access_token } = getAccessApp()
  return access_token ? { uri, headers: { Authorization: `Bearer ${access_token}` } } : { uri }
}

/** What a player is given. Players send no headers, so our own services take the token in the address of a film. */
export function playerSource(link: string | null | undefined): string {
  const uri = link ?? ''
  const token = getItem(CONST_STORAGE.SUBTOKEN_NOTIFICATION)
  if (!token || !isOwn(uri) || uri.includes('token')) return uri
  const query = uri.includes('thumb=true') ? '&' : uri.includes('?') ? '&thumb=true&' : '?thumb=true&'
  return `${uri}${query}token=${btoa(token)}`
}

/** The small picture that the media service keeps of each file. */
export const thumbnailOf = (link: string): string =>
  link.startsWith('http') ? `${link}${link.includes('?') ? '&' : '?'}thumb=true` : link
