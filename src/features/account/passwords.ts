/** Checks what signed-in customers type to set or change their password. */
import { isGoodPassword } from '@/features/signIn/passwordRules'

export type Passwords = {
  /** The current password. */
  oldCode: string
  code: string
  confirmCode: string
}

const EMPTY = 'Mật khẩu không được để trống!'

function findEmpty(typed: Passwords, names: readonly (keyof Passwords)[]): Partial<Passwords> | undefined {
  const empty = names.find((name) => !typed[name])
  return empty && { [empty]: EMPTY }
}

/** Unlike in `checkCreation`, blanks around the repeated password don't count. */
export function checkChange(typed: Passwords): Partial<Passwords> | undefined {
  const empty = findEmpty(typed, ['oldCode', 'code', 'confirmCode'])
  if (empty) return empty
  const { oldCode, code, confirmCode } = typed
  if (!isGoodPassword(oldCode)) return { oldCode: 'Mật khẩu không hợp lệ' }
  if (!isGoodPassword(code)) return { code: 'Mật khẩu không đúng định dạng. Vui lòng nhập lại' }
  if (code.trim() === oldCode.trim()) {
    return { code: 'Mật khẩu mới không được trùng với mật khẩu hiện tại. Vui lòng nhập lại!' }
  }
  return code.trim() === confirmCode.trim() ? undefined : { confirmCode: 'Mật khẩu không khớp.' }
}

export function checkCreation(typed: Passwords): Partial<Passwords> | undefined {
  const empty = findEmpty(typed, ['code', 'confirmCode'])
  if (empty) return empty
  if (!isGoodPassword(typed.code)) return { code: 'Mật khẩu không đúng định dạng, vui lòng nhập lại.' }
  return typed.code === typed.confirmCode ? undefined : { confirmCode: 'Mật khẩu xác nhận không khớp!' }
}
