import type { TextStyle } from 'react-native'
import { deviceInfo } from '@/platform/deviceInfo'

/** How far letters with two accents reach above the middle of their line, as a part of their size. */
const REACH = 0.75

/** Vietnamese letters, also those whose accents come as characters of their own. Amounts, dates and codes have none. */
const ACCENTED = /[\u0300-\u036f\u1ea0-\u1ef9]/

/**
 * How far capital letters with two accents reach above their line. What is cut off at the edge of the line loses one of
 * them: "HỒNG" would read "HÔNG".
 */
export const roomForAccents = (fontSize: number, lineHeight: number): number =>
  Math.max(0, Math.ceil(fontSize * REACH - lineHeight / 2))

/**
 * Phones cut off each text at the edges of its box, browsers those with a limit of lines. This moves the upper edge out
 * of the way of accents; the text itself stays where it is.
 *
 * Phones leave out this room when they align a row by its baselines, and draw the text lower than its label. So amounts
 * and other texts without accents get none, where `text` is given.
 */
export function withRoomForAccents(
  style: TextStyle,
  numberOfLines = 0,
  text?: string | number | null,
): TextStyle {
  if (deviceInfo.os === 'web' && numberOfLines < 1) return style
  if (text !== undefined && !ACCENTED.test(String(text))) return style
  const { fontSize = 14, lineHeight = fontSize } = style
  const margin = style.marginTop ?? style.marginVertical ?? style.margin ?? 0
  const padding = style.paddingTop ?? style.paddingVertical ?? style.padding ?? 0
  if (typeof margin !== 'number' || typeof padding !== 'number') return style
  const lacking = roomForAccents(fontSize, lineHeight) - padding
  return lacking > 0 ? { ...style, marginTop: margin - lacking, paddingTop: padding + lacking } : style
}
