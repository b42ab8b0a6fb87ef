import { deviceInfo } from '@/platform/deviceInfo'
import { links } from '@/platform/links'
import { systemAlert } from '@/platform/systemAlert'
import { linkOf, WEB_ADDRESS } from './spans'

const ignore = () => {}

/** Opens the dialler. */
export function callNumber(number: string): void {
  const link = `${deviceInfo.os === 'ios' ? 'tel://' : 'tel:'}${number}`
  links
    .canOpen(link)
    .then((can) => (can ? links.open(link) : systemAlert.alert('Phone number is not available')))
    .catch(ignore)
}

/** A service number inside a text. The platform drops its separators. */
export function dial(number: string): void {
  links.open(`tel:${number}`).catch(ignore)
}

export function openAddress(address: string): void {
  if (address.search(WEB_ADDRESS) !== 0) return
  const link = linkOf(address)
  links
    .canOpen(link)
    .then((can) => (can ? links.open(link) : undefined))
    .catch(ignore)
}
