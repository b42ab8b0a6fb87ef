import { getAccessApp } from '@/foundation/storage/records'
import { settings } from '@/platform/settings'

const { HOST, HOST_MICRO, REVIEW_UPLOAD_HOST, SERVICE_REVIEW_UPLOAD_HOST } = settings

/** The services that ask who is calling. Their last slash keeps "gateway.example" from meaning "gateway.example.org". */
const OWN_HOSTS = [HOST, HOST_MICRO, REVIEW_UPLOAD_HOST, SERVICE_REVIEW_UPLOAD_HOST]
  .filter(Boolean)
  .map((host) => `${host.replace(/\/+$/, '')}/`)

export type MediaSource = { uri: string; headers?: Record<string, string> }

/** How to load a picture or film: the customer's token goes to our own services and nowhere else. */
export function mediaSource(link: string | null | undefined): MediaSource {
  const uri = link ?? ''
  if (!OWN_HOSTS.some((host) => uri.startsWith(host))) return { uri }
  const { access_token } = getAccessApp()
  return access_token ? { uri, headers: { Authorization: `Bearer ${access_token}` } } : { uri }
}
