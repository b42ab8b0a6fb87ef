import type { StyleProp, TextStyle } from 'react-native'
import { StyleSheet } from 'react-native'
import { withRealFace } from '@/foundation/text/faces'
import { Colors } from '@/foundation/theme/colors'
import { Typography as T } from '@/foundation/theme/typography'

/** How texts look, by the names that `category` takes. */
const CATEGORIES = {
  h1: T.H1,
  h2: T.H2,
  h3: T.H3,
  h4: T.H4,
  h5: T.H5,
  h6: T.H6,
  'subtitle.1': T.SUB_1,
  'subtitle.2': T.SUB_2,
  button: T.BUTTON,
  'body.1': T.BODY_1,
  'body.2': T.BODY_2,
  caption: T.CAPTION,
  'caption.bold': T.CAPTION_BOLD,
  overline: T.OVERLINE,
  medium: T.MEDIUM,
  'bold.large.title': T.BOLD_LARGER_TITLE,
  'bold.title.1': T.BOLD_TITLE_1,
  'bold.title.2': T.BOLD_TITLE_2,
  'bold.title.3': T.BOLD_TITLE_3,
  'bold.headline': T.BOLD_HEADLINE,
  'bold.body': T.BOLD_BODY,
  'bold.callout': T.BOLD_CALLOUT,
  'bold.sub.headline': T.BOLD_SUB_HEADLINE,
  'bold.footnote': T.BOLD_FOOTNOTE,
  'bold.caption.1': T.BOLD_CAP_1,
  'bold.caption.2': T.BOLD_CAP_2,
  'regular.large.title': T.REGULAR_LARGE_TITLE,
  'regular.title.1': T.REGULAR_TITLE_1,
  'regular.title.2': T.REGULAR_TITLE_2,
  'regular.title.3': T.REGULAR_TITLE_3,
  'regular.headline': T.REGULAR_HEADLINE,
  'regular.body': T.REGULAR_BODY,
  'regular.callout': T.REGULAR_CALLOUT,
  'regular.sub.headline': T.REGULAR_SUB_HEADLINE,
  'regular.footnote': T.REGULAR_FOOTNOTE,
  'regular.caption.1': T.REGULAR_CAP_1,
  'regular.caption.2': T.REGULAR_CAP_2,
  'paragraph.xsmall.medium': T.PARAGRAPH_XSMALL_MEDIUM,
} as const

const weight = (fontFamily: string, fontWeight?: 'normal'): TextStyle => ({
  fontFamily,
  fontWeight,
  includeFontPadding: false,
  backgroundColor: Colors.TRANSPARENT,
})

const WEIGHTS = {
  thin: weight(T.FONT_FAMILY_THIN, 'normal'),
  extraLight: weight(T.FONT_FAMILY_EXTRALIGHT),
  light: weight(T.FONT_FAMILY_LIGHT),
  regular: weight(T.FONT_FAMILY_REGULAR, 'normal'),
  medium: weight(T.FONT_FAMILY_MEDIUM),
  semiBold: weight(T.FONT_FAMILY_SEMIBOLD, 'normal'),
  bold: weight(T.FONT_FAMILY_BOLD),
  extraBold: weight(T.FONT_FAMILY_EXTRABOLD),
  black: weight(T.FONT_FAMILY_BLACK, 'normal'),
} as const

// Any other name is allowed too: feature modules give names of their own, which draw as "regular".
type Open = string & {}
export type Category = keyof typeof CATEGORIES | Open
export type TypeFont = keyof typeof WEIGHTS | Open

export const categoryNames = Object.keys(CATEGORIES)
export const typeFontNames = Object.keys(WEIGHTS)

const entry = <Table extends object>(table: Table, key: string): Table[keyof Table] | undefined =>
  Object.hasOwn(table, key) ? table[key as keyof Table] : undefined

function baseStyle(addSize?: number | null): TextStyle {
  const fontSize = T.FONT_SIZE_14 + (addSize ?? 0)
  return {
    color: Colors.DIM_GRAY109,
    fontSize,
    lineHeight: (fontSize * T.LINE_HEIGHT_18) / T.FONT_SIZE_14,
  }
}

export type TextLook = {
  category?: Category | null
  typeFont?: TypeFont | null
  addSize?: number | null
  style?: StyleProp<TextStyle>
}

export function textStyleOf({ category, typeFont, addSize, style }: TextLook): TextStyle {
  const kind = category
    ? (entry(CATEGORIES, category.toLowerCase()) ?? WEIGHTS.regular)
    : (entry(WEIGHTS, typeFont ?? 'regular') ?? WEIGHTS.regular)
  return withRealFace(StyleSheet.flatten([baseStyle(addSize), kind, style]))
}
