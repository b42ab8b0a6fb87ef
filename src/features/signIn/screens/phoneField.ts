const LENGTH = 10

/** The field's text after a change: ten digits in groups. More than ten are refused as a whole. */
export function changePhone(current: string, entered: string): string {
  const digits = entered.replace(/\D/g, '')
  if (digits.length > LENGTH) return current
  return digits.replace(/^(\d{4})(\d{3})(\d{3})$/, '$1 $2 $3')
}

export const numberOf = (text: string) => text.replace(/\s/g, '')

/** What is wrong with a number; nothing when it can be asked for. */
export function isValidatePhone(number: string): string {
  if (!number) return 'Vui lòng nhập số điện thoại!'
  return /^0\d{9}$/.test(number) ? '' : 'Số điện thoại không đúng. Bạn vui lòng nhập lại.'
}
