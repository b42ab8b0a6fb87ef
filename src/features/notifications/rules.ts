/** What can be said about notifications without a screen. */
import { convert_moment_HH_MM } from '@/foundation/utils/date'
import { type DateValue, dayNumber, isValidDate, readInstant } from '@/foundation/utils/dates/instant'
import {
  IsSeenNotifyEnum,
  listKeyNeedToShowPopupDetail,
  listTabNotify,
  type NotifyFilter,
  type TabKey,
} from './constants'
import type { NotifyTabs } from './state/notifiReducer'
import type { NotifyExtraData, NotifyListItem } from './state/records'

export { isValidUrlFromNotify } from '@/foundation/utils/links'

const NUMBERS = ['brandId', 'isHistory', 'typePayment', 'points', 'saleOrderState'] as const
const CODES = ['copyText', 'maOTP'] as const

/**
 * Gives the values of a notification their types, whichever way it came. In a push message all values are texts,
 * "false" too; in a list codes may be numbers.
 */
export function readNotifyExtraData(data: Record<string, unknown>): NotifyExtraData {
  const read: Record<string, unknown> = { ...data }
  for (const name of NUMBERS)
    if (read[name] && typeof read[name] === 'string') read[name] = Number(read[name])
  for (const name of CODES) if (typeof read[name] === 'number') read[name] = String(read[name])
  if ('ismobile' in read) read.ismobile = String(read.ismobile) === 'true'
  return read
}

export const getNotSeenNotifies = (list?: readonly NotifyListItem[] | null): NotifyListItem[] =>
  (list ?? []).filter(({ isSeen }) => isSeen === IsSeenNotifyEnum.No).map((item) => ({ ...item }))

/** Null for a filter that no tab has. */
export const getTabKeyFromParam = (filter: NotifyFilter): TabKey | null =>
  listTabNotify.find((tab) => String(tab.notifyTypeKeyFilter) === String(filter))?.id ?? null

/** Ids from pushes are texts, those of the list are numbers. */
type Ids = readonly (number | string)[]
export const isAmong = (ids: Ids) => {
  const texts = new Set(ids.map(String))
  return ({ id }: NotifyListItem) => texts.has(String(id))
}

const inTabs = (tabs: NotifyTabs, edit: (list: NotifyListItem[]) => NotifyListItem[]): NotifyTabs => ({
  all: { ...tabs.all, listDataNotify: edit(tabs.all.listDataNotify) },
  bill: { ...tabs.bill, listDataNotify: edit(tabs.bill.listDataNotify) },
})

export const markRead = (list: NotifyListItem[], ids: Ids): NotifyListItem[] => {
  const isRead = isAmong(ids)
  return list.map((item) => (isRead(item) && !item.isSeen ? { ...item, isSeen: IsSeenNotifyEnum.Yes } : item))
}

export const markReadAllTabNotify = (tabs: NotifyTabs, ids: Ids): NotifyTabs =>
  inTabs(tabs, (list) => markRead(list, ids))

/** 0 stands for a missing id, so such rows stay. */
export const removeItemsFromListDataNotify = (tabs: NotifyTabs, ids: Ids): NotifyTabs => {
  const isGone = isAmong(ids)
  return inTabs(tabs, (list) => list.filter((item) => item.id === 0 || !isGone(item)))
}

/** "09:05 Hôm nay", "23:59 05/08/2026" */
export function formatTimesNotify(createTime: DateValue): string {
  const time = readInstant(createTime)
  const isToday = isValidDate(time) && dayNumber(time) === dayNumber(new Date())
  return convert_moment_HH_MM(time, isToday ? 'Hôm nay' : 'DD/MM/YYYY')
}

export const isShowPopupDetailNotify = ({ dataExtraJson }: NotifyListItem): boolean =>
  listKeyNeedToShowPopupDetail.includes(dataExtraJson?.typeNotifyVudiver)

/** Three numbers joined by points. */
export const isValidAppVersion = (text?: string | null): boolean => /^\d+\.\d+\.\d+$/.test(text ?? '')

/** Whether a notification needs a newer version than the installed one. */
export function checkAppNeedUpdate(required?: string | null, installed?: string | null): boolean {
  if (!isValidAppVersion(required) || !isValidAppVersion(installed)) return false
  const [wanted, present] = [required, installed].map((version) => String(version).split('.').map(Number))
  const place = wanted.findIndex((number, index) => number !== present[index])
  return place >= 0 && wanted[place] > present[place]
}

const REVIEW_SITES: Record<number, number> = { 1: 1, 2: 2, 3: 9, 8: 10, 15: 17, 16: 16 }

/** The customer-relations system and the review service number the brands' sites differently. */
export const mappingBrandFromCRMToWS = (site: unknown): number => REVIEW_SITES[Number(site)] ?? 1

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

/** A web link without the slash at its end; other texts as they are. */
export const processLink = (link: string): string => link.replace(/^(https?:\/\/\S+)\/$/, '$1')
