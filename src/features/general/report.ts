/** The report page's address, what it is told of the customer, and what its messages mean. */
import { SEX } from '@/foundation/constants/enum'
import type { CustomerInformation } from '@/foundation/store/selectors'
import { settings } from '@/platform/settings'

/** The number of the form that the report page opens. */
export const REPORT_FORM = 1624

const FOLDER = /^(dev|staging)$/i.test(settings.ENV) ? 'appStaging' : 'app'

/** The time keeps the page from coming out of a cache. */
export const reportAddress = () =>
  `${settings.REPORT_HOST}/crm/survey/${FOLDER}/survey_app.html?v=${Date.now()}`

type Area = { shipDistrictId?: number; shipProvinceId?: number; shipWardId?: number }

export function reportedCustomer({ fullName, gender, phoneNumber, address }: CustomerInformation) {
  const [home = {}] = (address ?? []) as Area[]
  return {
    cus_name: fullName,
    cus_districtid: home.shipDistrictId ?? -1,
    cus_gender: gender ?? SEX.OTHER,
    cus_phone: phoneNumber,
    cus_provinceid: home.shipProvinceId ?? -1,
    cus_wardid: home.shipWardId ?? -1,
  }
}

export type ReportEffects = {
  closes?: 'now' | 'later'
  /** The HTML that thanks the customer. */
  result?: string
  /** A link that the customer pressed in the page. */
  link?: string
  /** The page can be seen: it has loaded, or failed. */
  isReady?: boolean
}

const RESULT = 'submitted,'

export function readReportMessage(text: string): ReportEffects {
  if (text.includes(',false')) return { closes: 'now' }
  if (text.startsWith(RESULT)) return { result: text.split(RESULT)[1] }
  if (text === 'close') return { closes: 'now' }
  return {
    isReady: true,
    ...(text.includes('onNavigateLink') && { link: text.split(',')[1] }),
    ...(text.includes('submitted') && { closes: 'later' }),
  }
}

const OPENED = /^(https?:\/\/|tel:|sms:|mailto:|vudiver:\/\/vudiver)/i

/** What comes from a page of the web must not reach other apps, or run code. */
export const isReportLink = (link = ''): boolean => OPENED.test(link)
