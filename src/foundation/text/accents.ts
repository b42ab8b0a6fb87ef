import type { TextStyle } from 'react-native'

/** How far letters with two accents reach above the middle of their line, as a part of their size. */
const REACH = 0.75

/**
 * How far capital letters with two accents reach above their line. What is cut off at the edge of the line loses one of
 * them: "HỒNG" would read "HÔNG".
 */
export const roomForAccents = (fontSize: number, lineHeight: number): number =>
  Math.max(0, Math.ceil(fontSize * REACH - lineHeight / 2))

/**
 * A text with a limit of lines is cut off at its edges. This moves the upper one out of the way of accents; the text
 * itself stays where it is.
 */
export function withRoomForAccents(style: TextStyle, numberOfLines = 0): TextStyle {
  const { fontSize = 14, lineHeight = fontSize } = style
  const room = numberOfLines > 0 ? roomForAccents(fontSize, lineHeight) : 0
  const margin = style.marginTop ?? style.marginVertical ?? style.margin ?? 0
  const padding = style.paddingTop ?? style.paddingVertical ?? style.padding ?? 0
  if (room === 0 || typeof margin !== 'number' || typeof padding !== 'number') return style
  return { ...style, marginTop: margin - room, paddingTop: padding + room }
}
