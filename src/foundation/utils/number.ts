/** Amounts of money and points, in digits and in words. */
import { capitalizeFirst, removeAllSpecialCharacter } from './text'
import { IsValidateObject } from './validate'

export type Amount = number | string | null | undefined

const DIGITS = ['không', 'một', 'hai', 'ba', 'bốn', 'năm', 'sáu', 'bảy', 'tám', 'chín']

/** `full` reads leading zeros aloud, as below a higher block: 5 is "lẻ năm" in 1005. */
function readTwoDigits(value: number, full: boolean): string {
  const tens = Math.floor(value / 10)
  const units = value % 10
  let words = ''
  if (tens >= 2) words = ` ${DIGITS[tens]} mươi${units === 1 ? ' mốt' : ''}`
  else if (tens === 1) words = ` mười${units === 1 ? ' một' : ''}`
  else if (full && units > 0) words = ' lẻ'

  if (units === 5 && tens >= 2) return `${words} lăm`
  return units >= 2 || (units === 1 && tens === 0) ? `${words} ${DIGITS[units]}` : words
}

function readThreeDigits(value: number, full: boolean): string {
  const hundreds = Math.floor(value / 100)
  if (!full && hundreds === 0) return readTwoDigits(value, false)
  return ` ${DIGITS[hundreds]} trăm${readTwoDigits(value % 100, true)}`
}

function readNineDigits(value: number, full: boolean): string {
  const blocks: Array<[value: number, name: string]> = [
    [Math.floor(value / 1e6), ' triệu'],
    [Math.floor(value / 1e3) % 1e3, ' nghìn'],
    [value % 1e3, ''],
  ]
  let words = ''
  for (const [block, name] of blocks) {
    if (block > 0) words += readThreeDigits(block, full || words !== '') + name
  }
  return words
}

/** A whole number in Vietnamese words, each after a blank (only "không" has none). */
export function docso(value: number): string {
  if (!(value >= 0) || value === Number.POSITIVE_INFINITY) return ''
  let rest = Math.floor(value)
  if (rest === 0) return DIGITS[0]
  const groups: number[] = []
  for (; rest > 0; rest = Math.floor(rest / 1e9)) groups.unshift(rest % 1e9)
  return groups.map((group, i) => readNineDigits(group, i > 0)).join(' tỷ')
}

/** 1500, "1.500" and "1,500" all give "Một nghìn năm trăm điểm". */
export function convertNumberToPointString(value: unknown): string {
  const digits = removeAllSpecialCharacter(String(value)) || ''
  const words = /\d/.test(digits) ? docso(Number(digits)) : ''
  return words && capitalizeFirst(`${words} điểm`.trim())
}

/** 1000000 gives "1.000.000₫". Gives nothing when the number of decimals is out of reach. */
export function formatMoney(
  amount: Amount,
  decimals = 0,
  decimalMark = '.',
  thousandsMark = '.',
  suffix = '₫',
): string | undefined {
  const value = Number(amount)
  const places = Number.isNaN(Number(decimals)) ? 2 : Math.abs(decimals)
  try {
    const [whole, fraction] = (Number.isFinite(value) ? Math.abs(value) : 0).toFixed(places).split('.')
    const grouped = whole.replace(/\B(?=(\d{3})+$)/g, () => thousandsMark)
    return `${value < 0 ? '-' : ''}${grouped}${fraction ? decimalMark + fraction : ''}${suffix}`
  } catch {
    return undefined
  }
}

/** For points pass an empty `suffix`. A missing amount gives an empty text. */
export function formatDisplayPoint(amount: Amount, suffix?: string | null): string {
  if (!IsValidateObject(amount)) return ''
  return formatMoney(amount, 0, '.', '.', suffix ?? '₫') ?? ''
}
