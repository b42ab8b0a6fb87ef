import type { Feature } from '../feature'
import { memory } from '../memory'
import { contactTimes, productGroups } from '../seed/account'
import type { Customer } from '../world'

/** What the customer wants offers for, and when; each choice has an id of its own. */
type Choices = {
  groups: { choiceId: number; groupId: number; freeText: string | null }[]
  times: { choiceId: number; timeId: number }[]
  nextId: number
}

const choicesOf = memory(
  ({ openingPoints }: Customer): Choices => ({
    groups: openingPoints === 0 ? [] : [{ choiceId: 1, groupId: 1, freeText: null }],
    times: openingPoints === 0 ? [] : [{ choiceId: 2, timeId: 3 }],
    nextId: 3,
  }),
)

function addGroup(customer: Customer, groupId: number, freeText: string | null): void {
  const choices = choicesOf(customer)
  if (!choices.groups.some((group) => group.groupId === groupId))
    choices.groups.push({ choiceId: choices.nextId++, groupId, freeText })
}

function addTime(customer: Customer, timeId: number): void {
  const choices = choicesOf(customer)
  if (!choices.times.some((time) => time.timeId === timeId))
    choices.times.push({ choiceId: choices.nextId++, timeId })
}

const removeGroups = (customer: Customer, ids: number[]) => {
  const choices = choicesOf(customer)
  choices.groups = choices.groups.filter(({ choiceId }) => !ids.includes(choiceId))
}
const removeTimes = (customer: Customer, ids: number[]) => {
  const choices = choicesOf(customer)
  choices.times = choices.times.filter(({ choiceId }) => !ids.includes(choiceId))
}

/** The part of a saved profile that concerns offers: the choices that were taken back, then the new ones. */
export type PreferenceChanges = {
  ProductGroupInfo?: {
    listProductGroupUpdate?: { productGroupCustomerId: number }[]
    ProductGroupInsert?: {
      lstProductGroupsId?: { productGroupId: number; productGroupOthers: string | null }[]
    }
  }
  timeNotificationInfo?: {
    listNotificationTimeUpdate?: { notificationTimeCustomerId: number }[]
    notificationTimeInsert?: { lstNotificationTime?: { notificationTimeId: number }[] }
  }
}

export function changePreferences(customer: Customer, changes: PreferenceChanges): void {
  const { ProductGroupInfo: groups, timeNotificationInfo: times } = changes
  removeGroups(
    customer,
    groups?.listProductGroupUpdate?.map(({ productGroupCustomerId }) => productGroupCustomerId) ?? [],
  )
  for (const group of groups?.ProductGroupInsert?.lstProductGroupsId ?? [])
    addGroup(customer, group.productGroupId, group.productGroupOthers)
  removeTimes(
    customer,
    times?.listNotificationTimeUpdate?.map(({ notificationTimeCustomerId }) => notificationTimeCustomerId) ??
      [],
  )
  for (const time of times?.notificationTimeInsert?.lstNotificationTime ?? [])
    addTime(customer, time.notificationTimeId)
}

const answer = (record: Record<string, unknown> = {}) => ({
  careResponseData: { isError: false, message: '', status: '1', ...record },
})

function groupsFor(customer: Customer) {
  const { groups } = choicesOf(customer)
  return productGroups.map((group) => {
    const choice = groups.find(({ groupId }) => groupId === group.interestedProductID)
    return {
      isActivated: true,
      ...group,
      id: String(group.interestedProductID),
      isSelected: choice ? 1 : 0,
      mainGroupName: group.interestedProduct,
      listMainGroup: [],
      ccmProductGroupCustomerResponse: choice && showGroup(choice),
    }
  })
}

const showGroup = ({ choiceId, groupId, freeText }: Choices['groups'][number]) => ({
  productGroupCustomerID: choiceId,
  pdGroupOthersCustomerID: freeText === null ? null : choiceId,
  productGroupID: groupId,
  productGroupOthers: freeText,
})

function timesFor(customer: Customer) {
  const { times } = choicesOf(customer)
  return contactTimes.map((time) => {
    const choice = times.find(({ timeId }) => timeId === time.notificationTimeID)
    return {
      ...time,
      typeTime: choice ? 1 : 0,
      notifiTimeCustomerID: choice?.choiceId,
      categoryID: 12_579,
      brandID: 0,
    }
  })
}

export const preferences: Feature = {
  customers: {
    getListProductInterestedProfile: (_: unknown, { customer }) =>
      answer({ listProductPimProfileResponse: groupsFor(customer) }),
    getListProductProfileV2: (_: unknown, { customer }) =>
      answer({ listProductPimProfileResponse: groupsFor(customer) }),
    getListProductGroupCustomer: (_: unknown, { customer }) =>
      answer({ listCCMProductGroup: choicesOf(customer).groups.map(showGroup) }),
    getNotificationTimeV2: (_: unknown, { customer }) =>
      answer({ listNotifycationTimeSelect: timesFor(customer) }),
    getNotificationTimeCustomer: (_: unknown, { customer }) =>
      answer({ listNotifycationTimeSelect: timesFor(customer).filter(({ typeTime }) => typeTime === 1) }),
    insertProductGroupCustomer: (
      { inputRequest }: { inputRequest: { productGroupID: number; productGroupOthers: string | null }[] },
      { customer },
    ) => {
      for (const { productGroupID, productGroupOthers } of inputRequest)
        addGroup(customer, productGroupID, productGroupOthers)
      return answer()
    },
    // Before the app inserts the new choices it sends all old ones here, to be removed.
    updateProductGroupCustomer: (
      { inputRequest }: { inputRequest: { productGroupCustomerID: number }[] },
      { customer },
    ) => {
      removeGroups(
        customer,
        inputRequest.map(({ productGroupCustomerID }) => productGroupCustomerID),
      )
      return answer()
    },
    insertNotificationTimeCustomer: (
      { inputRequest }: { inputRequest: { lstNotificationTime: { notificationTimeID: number }[] } },
      { customer },
    ) => {
      for (const { notificationTimeID } of inputRequest.lstNotificationTime)
        addTime(customer, notificationTimeID)
      return answer()
    },
    updateNotificationTimeCustomer: (
      { inputRequest }: { inputRequest: { notificationTimeCustomerID: number }[] },
      { customer },
    ) => {
      removeTimes(
        customer,
        inputRequest.map(({ notificationTimeCustomerID }) => notificationTimeCustomerID),
      )
      return answer()
    },
  },
}
