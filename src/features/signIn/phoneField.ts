const LENGTH = 10

/** The field's text after a change: ten digits in groups. More than ten are refused as a whole. */
export function changePhone(current: string, entered: string): string {
  const digits = entered.replace(/\D/g, '')
  if (digits.length > LENGTH) return current
  return digits.replace(/^(\d{4})(\d{3})(\d{3})$/, '$1 $2 $3')
}

/**
 * Where the caret belongs when the field shows the entered text in another form: behind the same digit. By itself it
 * jumps to the end, and a digit that is corrected in the middle would be typed there.
 */
export function caretAfter(current: string, entered: string, shown: string): number {
  const shorter = Math.min(current.length, entered.length)
  let before = 0
  while (before < shorter && current[before] === entered[before]) before += 1
  let behind = 0
  while (behind < shorter - before && current.at(-1 - behind) === entered.at(-1 - behind)) behind += 1
  // A whole number was pasted over another one, which may well begin and end alike.
  if (shorter - before - behind > 1) return shown.length
  const digits = entered.slice(0, entered.length - behind).replace(/\D/g, '').length
  return new RegExp(`^( ?\\d){${digits}}`).exec(shown)?.[0].length ?? shown.length
}

export const numberOf = (text: string) => text.replace(/\s/g, '')

/** What is wrong with a number; nothing when it can be asked for. */
export function isValidatePhone(number: string): string {
  if (!number) return 'Vui lòng nhập số điện thoại!'
  return /^0\d{9}$/.test(number) ? '' : 'Số điện thoại không đúng. Bạn vui lòng nhập lại.'
}
