import { type StyleProp, StyleSheet, type TextStyle } from 'react-native'
import { Typography as T } from '../theme/typography'

/**
 * Inter has a font of its own for each weight. Bold letters made from the regular font, for example, would look
 * smeared.
 */
const FACES: Record<string, string> = {
  100: T.FONT_FAMILY_THIN,
  200: T.FONT_FAMILY_EXTRALIGHT,
  300: T.FONT_FAMILY_LIGHT,
  500: T.FONT_FAMILY_MEDIUM,
  600: T.FONT_FAMILY_SEMIBOLD,
  700: T.FONT_FAMILY_BOLD,
  bold: T.FONT_FAMILY_BOLD,
  800: T.FONT_FAMILY_EXTRABOLD,
  900: T.FONT_FAMILY_BLACK,
}

export function withRealFace(style: TextStyle): TextStyle {
  const face = FACES[String(style.fontWeight)]
  return face && style.fontFamily?.startsWith('Inter-')
    ? { ...style, fontFamily: face, fontWeight: 'normal' }
    : style
}

/** The look of a part inside a text. It inherits everything but the face, which has to fit its own weight. */
export function partStyleOf({ fontFamily, fontWeight }: TextStyle, style: StyleProp<TextStyle>): TextStyle {
  return withRealFace(StyleSheet.flatten([{ fontFamily, fontWeight }, style]))
}
