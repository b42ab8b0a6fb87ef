/** Checks the name and the gender that a new customer gives. */
import { SEX } from '@/foundation/constants/enum'
import { validateFullName } from '@/foundation/utils/customer'

export type DetailsProblem = { field: 'name' | 'gender'; text: string }

export const isGenderKnown = (gender: unknown) => gender === SEX.MALE || gender === SEX.FEMALE

/** The first problem; nothing when both are fine. */
export function checkDetails(fullName: string, gender: number): DetailsProblem | undefined {
  const name = fullName.trim()
  if (!name) {
    return { field: 'name', text: 'Anh/Chị vui lòng cung cấp thông tin để có được trải nghiệm tốt hơn' }
  }
  if (!validateFullName(name)) {
    return { field: 'name', text: 'Anh/Chị vui lòng nhập lại, họ và tên chỉ bao gồm các chữ cái' }
  }
  return isGenderKnown(gender) ? undefined : { field: 'gender', text: 'Anh/Chị vui lòng lựa chọn giới tính' }
}
