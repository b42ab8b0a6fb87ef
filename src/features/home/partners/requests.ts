/**
 * Requests of partner apps and web sites, which come as links: to confirm who the customer is, or to sign in with this
 * account. The home tab answers them. When it appears it calls `partnerRequests.open(answer)`, and when it goes the
 * function that this returns.
 */
import { createInbox } from '@/foundation/utils/inbox'

export const partnerRequests = createInbox<string>()

/** Some systems hand links over with "#" and "=" encoded. */
export const isPartnerRequest = (url: string): boolean =>
  /(#|%23)(token|authenticatorId|opaque)(=|%3D)/i.test(url)
