import { Colors } from './colors'

/** Colours by what they are for. Each text colour can be read on white and on the grey page, at any size. */
export const ink = {
  /** Titles, values, amounts. */
  strong: Colors.NEUTRALS_100,
  /** Running text. */
  plain: Colors.NEUTRALS_300,
  /** Labels, dates, hints. */
  quiet: Colors.NEUTRALS_400,
  /** On yellow, and on its light steps. */
  onBrand: Colors.YELLOW_50,
  /** The name of something that opens at a tap, such as an order or a notification. */
  name: Colors.SECONDARY_BLUE_400,
  /** What can be pressed and has no fill: "Xem chi tiết", "Thu gọn". */
  action: Colors.SECONDARY_BLUE,
} as const

export const ground = {
  page: Colors.NEUTRALS_GRAY_3,
  card: Colors.WHITE,
  /** Boxes inside a card, fields for searching, what stands in for a picture. */
  sunken: Colors.NEUTRALS_GRAY_4,
  /** Between rows. */
  line: Colors.NEUTRALS_GRAY_4,
  /** Around boxes. */
  border: Colors.NEUTRALS_GRAY_5,
} as const

/** What a state means, as text and fill of a tag. */
export const tones = {
  /** Nothing to do, or over. */
  neutral: { color: Colors.NEUTRALS_300, fill: Colors.NEUTRALS_GRAY_E4E8EC },
  /** On its way, done, gained. */
  good: { color: Colors.SEMANTIC_GREEN, fill: Colors.SEMANTIC_GREEN_C6EED0_60 },
  /** Ends soon, waits for the customer, still to pay. */
  soon: { color: Colors.SEMANTIC_ORANGE, fill: Colors.SEMANTIC_ORANGE_100 },
  /** Cancelled, failed, lost. */
  bad: { color: Colors.SEMANTIC_RED, fill: Colors.SEMANTIC_RED_FBE9EB },
  /** New, or just worth knowing. */
  brand: { color: Colors.YELLOW_50, fill: Colors.PRIMARY_200 },
} as const

/** The signal colours are made for areas. As letters they need the darker step of their own hue. */
const READABLE: Record<string, string> = {
  [Colors.SEMANTIC_GREEN]: Colors.SEMANTIC_GREEN_400,
  [Colors.GREEN_500]: Colors.GREEN_200,
  [Colors.SEMANTIC_ORANGE]: Colors.SEMANTIC_ORANGE_400,
  [Colors.ORANGE_F9A23E]: Colors.SEMANTIC_ORANGE_400,
  [Colors.PRIMARY_BLUE_1890FF]: Colors.SECONDARY_BLUE,
  [Colors.YELLOW_400]: Colors.YELLOW_300,
  [Colors.YELLOW_500]: Colors.YELLOW_300,
  [Colors.PRIMARY]: Colors.YELLOW_50,
  [Colors.SEMANTIC_RED]: Colors.RED_300,
  [Colors.RED_500]: Colors.RED_300,
  [Colors.BLUE_400]: Colors.SECONDARY_BLUE,
}

/** The same colour, dark enough for letters. */
export const readable = (color: string): string => READABLE[color] ?? color
