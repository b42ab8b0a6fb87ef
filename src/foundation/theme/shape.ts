import type { ViewStyle } from 'react-native'

/** Corners. Things inside a rounded frame take the next smaller step. */
export const radius = {
  /** Badges, small pictures. */
  small: 8,
  /** Inputs, cards in lists, pictures of products. */
  medium: 12,
  /** Buttons, free-standing cards, dialogs, the top of sheets. */
  large: 16,
  /** Pills, avatars, round buttons. */
  round: 999,
} as const

/** Two soft layers each: a thin one that draws the edge, a wide one that gives height. */
export const shadow = {
  /** Cards on the grey page. */
  card: { boxShadow: '0 1px 2px rgba(34, 34, 34, 0.04), 0 4px 12px rgba(34, 34, 34, 0.05)' },
  /** What lies over the page: bars, floating buttons, tooltips. */
  floating: { boxShadow: '0 2px 4px rgba(34, 34, 34, 0.06), 0 8px 24px rgba(34, 34, 34, 0.12)' },
} as const satisfies Record<string, ViewStyle>

/** The smallest area that a thumb hits surely, in points. */
export const HIT_AREA = 44

/** The `hitSlop` that brings a control of this size up to the hit area. */
export const hitSlopFor = (size: number) => Math.max(0, Math.ceil((HIT_AREA - size) / 2))

/** How far a control fades while it is pressed: buttons a little, icons and rows without a fill more. */
export const pressedOpacity = { filled: 0.8, plain: 0.5 } as const

/** Between a screen's content and its sides. */
export const SCREEN_MARGIN = 16
