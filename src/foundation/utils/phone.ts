/** Vietnamese phone numbers. Forms ask both checks; together they accept 0, one of 1 3 7 8 9, eight digits. */

/** A 0 with nine digits at the end of a word, blanks ignored. */
export function validateNumberPhone(text: string): boolean {
  return /0\d{9}\b/.test(text.replace(/\s/g, ''))
}

/** A prefix that a mobile network uses, with eight digits after it. */
export function _isVietnamesePhoneNumber(text: string): boolean {
  return text.length <= 10 && /(?:0[37891]|[3789]|1[2689])+\d{8}\b/.test(text)
}

/** "0912345678" gives "0912.345.678"; more than eleven digits are not grouped. */
export function formatNumberPhone(text: string): string {
  const digits = text.replace(/\D/g, '')
  if (digits.length > 11) return digits
  return [digits.slice(0, 4), digits.slice(4, 7), digits.slice(7)].filter(Boolean).join('.')
}

/** The international form that one-time codes are sent to. */
export function formatVNPhoneNumber(text: string): string {
  return text.replace('0', '+84')
}

/** As screens show a number: "0930 000 001". */
export const formatPhoneNumber = (text: string): string =>
  text.replace(/\s/g, '').replace(/^(\d{4})(\d{3})(\d{3})$/, '$1 $2 $3')

/** The same for a number inside a text: no line ends between its digits. */
export const unbrokenPhoneNumber = (text: string): string => formatPhoneNumber(text).replaceAll(' ', '\u00a0')
