import { generateAllAppLink, isValidLinking, isValidPrefix } from '@/features/links'
import { constants } from '@/foundation/constants/app'
import { logEventCampaign } from '@/foundation/logging/analytics'
import { openOutside } from '@/foundation/utils/links'
import { extractHost } from '@/foundation/utils/url'
import { links } from '@/platform/links'
import type { TopBanner } from './state/homeEvents'

const PAGES_AND_CONTACTS = /^(https?|tel|mailto):/i

/** Banners are written by people. Links of any other kind could run code or reach into other apps. */
const isAllowed = (link: string) =>
  PAGES_AND_CONTACTS.test(link.trim()) || link.startsWith(constants.HOST_DEEPLINK)

const canOpen = async (link: string) => isAllowed(link) && (await links.canOpen(link))

/** When the link of a banner doesn't open, the customer isn't told: there is nothing they could do. */
const quietly = (work: Promise<void>) => work.catch(() => {})

async function openIfPossible(link: string | null | undefined): Promise<void> {
  if (link && (await canOpen(link))) await openOutside(link)
}

export const openBanner = (link: string | null | undefined) => quietly(openIfPossible(link))

async function openTop({ link, description }: TopBanner): Promise<void> {
  if (!link) return
  const source = extractHost(link)
  if (source) await logEventCampaign({ source, medium: 'banner_top', campaign: link })
  if (!(await canOpen(link))) return
  // This app may be too old to have the screen: then the page that describes the offer opens.
  const isUnknownScreen = isValidPrefix(link) && !isValidLinking(link, generateAllAppLink())
  if (isUnknownScreen) await openIfPossible(description)
  else await openOutside(link)
}

export const openTopBanner = (banner: TopBanner) => quietly(openTop(banner))
