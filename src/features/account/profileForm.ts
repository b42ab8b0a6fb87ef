/** What the profile form shows, and what is wrong with it. */

import { readBirthday } from '@/features/customer/birthday'
import type { ProfileChanges, UserInfo } from '@/features/customer/state/userReducer'
import { SEX } from '@/foundation/constants/enum'
import { regEmail } from '@/foundation/constants/patterns'
import { validateFullName } from '@/foundation/utils/customer'

export type ProfileValues = {
  gender: number
  fullName: string
  /** Milliseconds. */
  birthday: number | undefined
  email: string
  /** -1 when none is chosen. */
  currentProvince: number
}

/** The fields that the customer has changed. All others follow the record. */
export type Edits = Partial<ProfileValues>

const NO_PROVINCE = -1

export function valuesOf(record: UserInfo): ProfileValues {
  const { gender, fullName, birthday, email, currentProvince } = record
  return {
    gender: gender === SEX.FEMALE ? SEX.FEMALE : SEX.MALE,
    fullName,
    birthday: readBirthday(birthday),
    email,
    currentProvince: currentProvince ?? NO_PROVINCE,
  }
}

/**
 * Whether there is anything to save. Customers whose gender isn't known see "Anh" ticked; tapping it is a change, too,
 * because the record doesn't say so yet.
 */
export const isEdited = (edits: Edits, record: UserInfo) => {
  const saved = { ...valuesOf(record), gender: record.gender }
  return (Object.keys(edits) as (keyof Edits)[]).some((field) => edits[field] !== saved[field])
}

/** The profile offers only these two; elsewhere the app says "Anh/Chị" when it doesn't know. */
export const addressOf = ({ gender }: Pick<UserInfo, 'gender'>) => (gender === SEX.MALE ? 'Anh' : 'Chị')

export type Problems = { fullName?: string; email?: string }

export const EMPTY_NAME = 'Họ và tên không được bỏ trống'

export function checkEmail(email: string, form: string): string | undefined {
  const text = email.trim()
  return text === '' || regEmail.test(text) ? undefined : `Email ${form} vừa nhập chưa đúng định dạng`
}

/**
 * A name that can't be changed any more isn't checked: the customer couldn't correct it, and so couldn't save anything
 * else either.
 */
export function checkProfile({ fullName, email }: ProfileValues, form: string, mayRename = true): Problems {
  const name = fullName.trim()
  const isGood = !mayRename || (name !== '' && validateFullName(name))
  const problem = fullName === '' ? EMPTY_NAME : `Họ và tên ${form} vừa nhập chưa hợp lệ`
  return { fullName: isGood ? undefined : problem, email: checkEmail(email, form) }
}

/** A field is locked once it was changed more than `most` times. `attributeId` is its number on the server. */
const LIMITS = { fullName: { attributeId: 1, most: 1 }, birthday: { attributeId: 7, most: 0 } } as const

export function canEdit(field: keyof typeof LIMITS, changes: readonly ProfileChanges[]): boolean {
  const { attributeId, most } = LIMITS[field]
  const quantity = changes.find((change) => change.attributeId === attributeId)?.quantity ?? 0
  return quantity <= most
}
