import { Mixins } from './mixins'

/** A style picks its weight by its face, so no text style sets a font weight. */
const faces = {
  FONT_FAMILY_THIN: 'Inter-Thin',
  FONT_FAMILY_EXTRALIGHT: 'Inter-ExtraLight',
  FONT_FAMILY_LIGHT: 'Inter-Light',
  FONT_FAMILY_REGULAR: 'Inter-Regular',
  FONT_FAMILY_MEDIUM: 'Inter-Medium',
  FONT_FAMILY_SEMIBOLD: 'Inter-SemiBold',
  FONT_FAMILY_BOLD: 'Inter-Bold',
  FONT_FAMILY_EXTRABOLD: 'Inter-ExtraBold',
  FONT_FAMILY_BLACK: 'Inter-Black',
} as const

const calLineHeight = (fontSize = 14) => Math.round(fontSize * (1.1 * 1.1))

type FontFace = (typeof faces)[keyof typeof faces]
export type TextStyleToken = {
  fontSize: number
  fontFamily: FontFace
  lineHeight: number
  letterSpacing?: number
}

const textStyle = (fontSize: number, fontFamily: FontFace, letterSpacing?: number): TextStyleToken => ({
  fontSize: Mixins.scaleFont(fontSize),
  fontFamily,
  lineHeight: calLineHeight(fontSize),
  ...(letterSpacing === undefined ? undefined : { letterSpacing }),
})

/** Where a name suggests another weight than the face beside it, the face is right. */
export const textStyles = {
  H1: textStyle(93, faces.FONT_FAMILY_LIGHT, -2),
  H2: textStyle(58, faces.FONT_FAMILY_LIGHT, -1),
  H3: textStyle(47, faces.FONT_FAMILY_LIGHT, -1.5),
  H4: textStyle(33, faces.FONT_FAMILY_REGULAR),
  H5: textStyle(23, faces.FONT_FAMILY_REGULAR),
  H6: textStyle(19, faces.FONT_FAMILY_MEDIUM, 0.15),
  SUB_1: textStyle(16, faces.FONT_FAMILY_MEDIUM, 0.15),
  SUB_2: textStyle(14, faces.FONT_FAMILY_MEDIUM, 0.1),
  BUTTON: textStyle(14, faces.FONT_FAMILY_MEDIUM, 0.5),
  BODY_1: textStyle(16, faces.FONT_FAMILY_REGULAR),
  BODY_2: textStyle(14, faces.FONT_FAMILY_REGULAR),
  CAPTION: textStyle(12, faces.FONT_FAMILY_REGULAR, 0.5),
  CAPTION_BOLD: textStyle(12, faces.FONT_FAMILY_SEMIBOLD, 0.5),
  OVERLINE: textStyle(10, faces.FONT_FAMILY_REGULAR, 0.2),
  MEDIUM: textStyle(12, faces.FONT_FAMILY_MEDIUM, 0.2),
  BOLD_LARGER_TITLE: textStyle(34, faces.FONT_FAMILY_BOLD, 0.37),
  BOLD_TITLE_1: textStyle(28, faces.FONT_FAMILY_BOLD, 0.36),
  BOLD_TITLE_2: textStyle(22, faces.FONT_FAMILY_BOLD, 0.35),
  BOLD_TITLE_3: textStyle(20, faces.FONT_FAMILY_SEMIBOLD, 0.38),
  BOLD_HEADLINE: textStyle(17, faces.FONT_FAMILY_SEMIBOLD, -0.3),
  BOLD_BODY: textStyle(17, faces.FONT_FAMILY_SEMIBOLD, -0.41),
  BOLD_CALLOUT: textStyle(16, faces.FONT_FAMILY_SEMIBOLD, -0.32),
  BOLD_SUB_HEADLINE: textStyle(15, faces.FONT_FAMILY_SEMIBOLD, -0.3),
  BOLD_FOOTNOTE: textStyle(13, faces.FONT_FAMILY_SEMIBOLD, -0.08),
  BOLD_CAP_1: textStyle(12, faces.FONT_FAMILY_MEDIUM, 0),
  BOLD_CAP_2: textStyle(11, faces.FONT_FAMILY_MEDIUM, 0.06),
  REGULAR_LARGE_TITLE: textStyle(34, faces.FONT_FAMILY_REGULAR, 0.37),
  REGULAR_TITLE_1: textStyle(28, faces.FONT_FAMILY_REGULAR, 0.36),
  REGULAR_TITLE_2: textStyle(22, faces.FONT_FAMILY_REGULAR, 0.35),
  REGULAR_TITLE_3: textStyle(20, faces.FONT_FAMILY_REGULAR, 0.38),
  REGULAR_HEADLINE: textStyle(17, faces.FONT_FAMILY_MEDIUM, -0.41),
  REGULAR_SUB_HEADLINE: textStyle(15, faces.FONT_FAMILY_REGULAR, -0.14),
  REGULAR_BODY: textStyle(17, faces.FONT_FAMILY_REGULAR, -0.41),
  REGULAR_CALLOUT: textStyle(16, faces.FONT_FAMILY_REGULAR, -0.32),
  REGULAR_FOOTNOTE: textStyle(13, faces.FONT_FAMILY_REGULAR, -0.08),
  REGULAR_CAP_1: textStyle(12, faces.FONT_FAMILY_REGULAR, 0),
  REGULAR_CAP_2: textStyle(11, faces.FONT_FAMILY_REGULAR, 0.07),
  PARAGRAPH_XSMALL_MEDIUM: textStyle(12, faces.FONT_FAMILY_REGULAR, 0.07),
}

export const Typography = {
  ...faces,
  ...textStyles,
  calLineHeight,
  FONT_WEIGHT_REGULAR: '400',
  FONT_WEIGHT_BOLD: '700',
  FONT_SIZE_12: Mixins.scaleFont(12),
  FONT_SIZE_14: Mixins.scaleFont(14),
  FONT_SIZE_16: Mixins.scaleFont(16),
  FONT_SIZE_18: Mixins.scaleFont(18),
  FONT_SIZE_20: Mixins.scaleFont(20),
  FONT_SIZE_22: Mixins.scaleFont(22),
  FONT_SIZE_24: Mixins.scaleFont(24),
  LINE_HEIGHT_16: Mixins.scaleFont(16),
  LINE_HEIGHT_18: Mixins.scaleFont(18),
  LINE_HEIGHT_20: Mixins.scaleFont(20),
  LINE_HEIGHT_24: Mixins.scaleFont(24),
  FONT_REGULAR: { fontFamily: faces.FONT_FAMILY_REGULAR, fontWeight: '400' },
} as const
