import { done } from '../answers'
import type { Feature } from '../feature'
import { memory } from '../memory'
import type { Customer, World } from '../world'
import { inboxOf, type Notice } from './inbox'
import type { Subscription } from './subscriptions'

const settingsOf = memory((_: Customer) => new Map<string, boolean>())

/** Whether the customer wants pushes on phones of this kind. */
export function pushesAllowed(world: World, { phone, subscriberDevices }: Subscription): boolean {
  const customer = world.customers.get(phone)
  const device = subscriberDevices === 'VUZARID_ERU' ? 'VUDIVER_IOS' : 'VUDIVER_ANDROID'
  return customer !== undefined && settingsOf(customer).get(device) !== false
}

const isOfKind = (kinds: string[] | null | undefined) => (notice: Notice) =>
  !kinds?.length || kinds.includes(notice.dataExtraJson.typeNotifyVudiver)

const remove = (customer: Customer, isGone: (notice: Notice) => boolean) => {
  const inbox = inboxOf(customer)
  const gone = inbox.filter(isGone)
  inbox.splice(0, inbox.length, ...inbox.filter((notice) => !gone.includes(notice)))
  return { ...done, listNotifyID: gone.map(({ id }) => id) }
}

type Page = { pageSize: number; lastID: number; typeNotifyVudiver?: string[] }

export const notifications: Feature = {
  customers: {
    getListNotifyByCustomer: ({ pageSize, lastID, typeNotifyVudiver }: Page, { customer }) => {
      const notices = inboxOf(customer).filter(isOfKind(typeNotifyVudiver))
      // Pages go on after the last one shown, so new notifications don't shift them.
      const from = lastID > 0 ? notices.findIndex(({ id }) => id < lastID) : 0
      return {
        ...done,
        dataNotifyByCustomer: {
          recordsTotal: notices.length,
          recordsFiltered: notices.length,
          listDataNotify: from < 0 ? [] : notices.slice(from, from + pageSize),
        },
      }
    },
    countNotify: (_: unknown, { customer }) => {
      const inbox = inboxOf(customer)
      return {
        ...done,
        totalAllNotify: inbox.length,
        isSeeNotify: inbox.filter(({ isSeen }) => !isSeen).length,
      }
    },
    updateStatusNotify: ({ notifyID }: { notifyID: number[] }, { customer }) => {
      for (const notice of inboxOf(customer)) if (notifyID.includes(notice.id)) notice.isSeen = 1
      return done
    },
    deleteNotify: ({ notifyID }: { notifyID: number[] }, { customer }) =>
      remove(customer, ({ id }) => notifyID.includes(id)),
    deleteAllNotify: ({ typeNotifyVudiver }: { typeNotifyVudiver?: string[] }, { customer }) =>
      remove(customer, isOfKind(typeNotifyVudiver)),
    getStateSettingNotify: ({ device }: { device: string }, { customer }) => ({
      ...done,
      dataStateSetting: [{ settingKey: device, settingValue: settingsOf(customer).get(device) ?? true }],
    }),
    updateStateSettingNotify: (
      { device, allowNotify }: { device: string; allowNotify: boolean },
      { customer },
    ) => {
      settingsOf(customer).set(device, allowNotify)
      return done
    },
  },
}
