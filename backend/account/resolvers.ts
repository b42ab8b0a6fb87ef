import { version } from '../../package.json'
import { showAddress } from '../addresses/resolvers'
import { done } from '../answers'
import type { Feature } from '../feature'
import { memory } from '../memory'
import { seedAccount } from '../seed/account'
import type { Customer } from '../world'
import { changePreferences, type PreferenceChanges } from './preferences'

const showCustomer = (customer: Customer) => ({
  CUSTOMERID: customer.id,
  FULLNAME: customer.fullName,
  FULLNAME_EN: customer.fullName,
  GENDER: customer.gender,
  BIRTHDAY: customer.birthday,
  EMAIL: customer.email,
  AVATAR_IMAGE: customer.avatar,
  UIDFACERECOGNITION: customer.faceId,
  MOBILE: customer.phone,
  RESIDENCEPROVINCEID: customer.province,
  SHIPADDRESS: customer.addresses.map(showAddress),
})

type CustomerInput = {
  FULLNAME?: string
  GENDER?: number
  EMAIL?: string | null
  BIRTHDAY?: string | null
  RESIDENCEPROVINCEID?: number
  AVATAR_IMAGE?: string
}

/** How often the customer has changed the name (1) and the birth date (7). Both can be changed only a few times. */
const changesOf = memory((_: Customer) => ({ 1: 0, 7: 0 }))

/** As if the name had been changed twice: the app then offers no third change. */
export function lockName(customer: Customer): void {
  changesOf(customer)[1] = 2
}

/** Changes only what was sent. */
function update(customer: Customer, input: CustomerInput): void {
  const { FULLNAME = customer.fullName, BIRTHDAY = customer.birthday } = input
  const changes = changesOf(customer)
  if (customer.fullName && FULLNAME !== customer.fullName) changes[1] += 1
  if (customer.birthday && BIRTHDAY !== customer.birthday) changes[7] += 1
  if (input.FULLNAME !== undefined) customer.fullName = input.FULLNAME
  if (input.GENDER !== undefined) customer.gender = input.GENDER
  if (input.EMAIL !== undefined) customer.email = input.EMAIL
  if (input.BIRTHDAY !== undefined) customer.birthday = input.BIRTHDAY
  if (input.RESIDENCEPROVINCEID !== undefined) customer.province = input.RESIDENCEPROVINCEID
  if (input.AVATAR_IMAGE !== undefined) customer.avatar = input.AVATAR_IMAGE
}

export const account: Feature = {
  seed: seedAccount,
  guests: {
    getVersionAppVudiver: ({ keyName }: { keyName: string }) => ({
      ...done,
      appVersion: {
        keyName,
        appName: 'Zelvano',
        versionApp: version,
        status: 1,
        appScope: 'VUDIVER',
        isForceVersion: false,
      },
    }),
  },
  customers: {
    customerInfo: (_: unknown, { customer }) => showCustomer(customer),
    getQuantityUpdateProfile: (_: unknown, { customer }) => ({
      ...done,
      attributeUpdateProfile: Object.entries(changesOf(customer)).map(([id, quantity]) => ({
        attributeId: Number(id),
        quantity,
      })),
    }),
    updateCustomerInfo: (input: { customer: CustomerInput }, { customer }) => {
      update(customer, input.customer)
      return showCustomer(customer)
    },
    updateCustomerInfoV2: (
      input: { customer: { customerUpdate: CustomerInput } & PreferenceChanges },
      { customer },
    ) => {
      update(customer, input.customer.customerUpdate)
      changePreferences(customer, input.customer)
      return done
    },
    removeCredentialVudiver: (_: unknown, { customer }) => {
      customer.isDeleted = true
      return done
    },
  },
}
