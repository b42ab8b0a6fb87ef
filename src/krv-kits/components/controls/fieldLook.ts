import type { TextStyle } from 'react-native'
import { ink } from '@/foundation/theme/roles'
import { Typography } from '../theme/typography'

/** The text of all fields. Its frame is the caller's; browsers would draw a thick black one around the field in use. */
export const fieldLook = {
  color: ink.strong,
  fontFamily: Typography.FONT_FAMILY_REGULAR,
  fontSize: Typography.FONT_SIZE_14,
  outlineStyle: 'solid',
  outlineWidth: 0,
} as const satisfies TextStyle
