import { CODE_LENGTH } from '@/components/inputs/codeValue'

const VOWELS = 'aăâeêioôơuưy'
/** Grave, acute, tilde, hook and dot below. */
const TONES = '\u0300\u0301\u0303\u0309\u0323'

const letters = [...VOWELS]
  .flatMap((vowel) => [...TONES].map((tone) => (vowel + tone).normalize('NFC')))
  .concat(...'ăâêôơưđ')

const ACCEPTED = new Set([
  ...letters.map((letter) => letter.toUpperCase()),
  // The service knows no codes with the small one.
  ...letters.filter((letter) => letter !== 'ý'),
])

/** Whether the field may hold this text: a code of an invoice, or the beginning of one. */
const isInvoiceCode = (text: string): boolean =>
  [...text].length <= CODE_LENGTH && [...text].every((sign) => /\w/.test(sign) || ACCEPTED.has(sign))

/** What the field holds after typing or pasting. Blanks around a code that was copied don't count. */
export function readInvoiceCode(current: string, entered: string): string {
  const text = entered.trim()
  return isInvoiceCode(text) ? text : current
}
