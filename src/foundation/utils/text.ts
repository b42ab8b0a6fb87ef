/** Vietnamese text: accents, letter case, and what searches compare. */
import { isString } from './validate'

const ACCENTED_VOWELS = /[À-ÃÈ-ÊÌÍÒ-ÕÙÚÝà-ãè-êìíò-õùúýĂăĨĩŨũƠơƯư\u1EA0-\u1EF9]/g
/** Tone and vowel marks that stand as characters of their own, as some keyboards write them. */
const LOOSE_MARKS = /\u0300|\u0301|\u0302|\u0303|\u0306|\u0309|\u031B|\u0323|\u02C6/g
const PUNCTUATION = /[!@%^*()+=<>?/,.:;'&#[\]~$_\-{}|\\"`]/g

/**
 * Plain Latin text, for comparing in searches. Punctuation becomes blanks after blanks were merged,
 * so "a, b" gives two blanks: both sides of a comparison must come from here.
 */
export function removeVietnameseTones(text: string): string {
  return text
    .replace(ACCENTED_VOWELS, (letter) => letter.normalize('NFD').charAt(0))
    .replace(/đ/g, 'd')
    .replace(/Đ/g, 'D')
    .replace(LOOSE_MARKS, '')
    .replace(/ {2,}/g, ' ')
    .trim()
    .replace(PUNCTUATION, ' ')
}

/** What searches compare: "ba ria vung tau" and "Bà Rịa – Vũng Tàu" give the same, so do "danang" and "Đà Nẵng". */
export const searchKey = (text: string): string =>
  removeVietnameseTones(text)
    .replace(/[\s\u2010-\u2027]/g, '')
    .toLowerCase()

/** Removes blanks only; tabs and line breaks stay. False for what is not a text. */
export function removeAllSpaceCharacter(text: unknown): string | false {
  return isString(text) && text.replace(/ /g, '')
}

export function removeAllSpecialCharacter(text: unknown): string | false {
  return isString(text) && text.replace(/[&\\/#,+()$~%.'":*?<>{}]/g, '')
}

export function jsUcfirst(text: string): string {
  return text.charAt(0).toUpperCase() + text.slice(1)
}

export function jsLcfirst(text: string): string {
  return text.charAt(0).toLowerCase() + text.slice(1)
}

/** "ANH" and "anh" both give "Anh". */
export function capitalizeFirst(text: unknown): string {
  return isString(text) ? jsUcfirst(text.toLowerCase()) : ''
}

/** Every word begins with a capital, also after an opening bracket or quote. */
export function capitalize(text: string, lowerFirst = false): string {
  const source = lowerFirst ? text.toLowerCase() : text
  return source.replace(/(?:^|[\s'"([{])[^\s'"([{]/g, (start) => start.toUpperCase())
}

/** Like `capitalize`, but words that begin with an accented letter stay as they are. */
export function displayFullNameUpcaseWithString(text: string): string {
  return text.replace(/(?:^|\s)\w/g, (start) => start.toUpperCase())
}

/** Hexadecimal UTF-8 bytes. Characters below 128 are not padded: a line feed gives one digit. */
export function utf8ToHex(text: string): string {
  const hex = (char: string) =>
    char.charCodeAt(0) < 128
      ? char.charCodeAt(0).toString(16)
      : encodeURIComponent(char).replace(/%/g, '').toLowerCase()
  // Half of a surrogate pair has no bytes; it counts as the replacement character.
  return Array.from(String(text ?? '').replace(/[\uD800-\uDFFF]/gu, '\uFFFD'), hex).join('')
}
