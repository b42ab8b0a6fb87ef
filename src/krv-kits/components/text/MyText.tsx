import { memo, type ReactNode } from 'react'
import {
  type LayoutChangeEvent,
  Pressable,
  type StyleProp,
  StyleSheet,
  Text,
  type TextProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native'
import { withRoomForAccents } from '@/foundation/text/accents'
import { partStyleOf, withRealFace } from '@/foundation/text/faces'
import {
  BOLD_MARKER,
  EMAIL_ADDRESS,
  HYPERLINK_MARKER,
  linkOf,
  PHONE_NUMBER,
  splitText,
  WEB_ADDRESS,
} from '@/foundation/text/spans'
import { callNumber, openOutside } from '@/foundation/utils/links'
import { clipboard } from '@/platform/clipboard'
import { Mixins } from '../theme/mixins'
import { Typography as T } from '../theme/typography'

const WEIGHTS = {
  thin: T.FONT_WEIGHT_THIN,
  'extra-light': T.FONT_WEIGHT_EXTRALIGHT,
  light: T.FONT_WEIGHT_LIGHT,
  regular: T.FONT_WEIGHT_REGULAR,
  medium: T.FONT_WEIGHT_MEDIUM,
  semiBold: T.FONT_WEIGHT_SEMIBOLD,
  bold: T.FONT_WEIGHT_BOLD,
  'extra-bold': T.FONT_WEIGHT_EXTRABOLD,
  black: T.FONT_WEIGHT_BLACK,
} as const

/** Any other key draws as "regular". */
export type TypeFont = keyof typeof WEIGHTS | (string & {})

type PartKind = 'hyperlink' | 'bold' | 'url' | 'phone' | 'email'

const RULES = [
  { kind: 'hyperlink', pattern: HYPERLINK_MARKER },
  { kind: 'bold', pattern: BOLD_MARKER },
  { kind: 'url', pattern: WEB_ADDRESS },
  { kind: 'phone', pattern: PHONE_NUMBER },
  { kind: 'email', pattern: EMAIL_ADDRESS },
] as const

type PartPress = (text: string) => void

export type MyTextProps = {
  text?: string | number | null
  /** Drawn after the text, unless it is parsed. */
  children?: ReactNode
  typeFont?: TypeFont
  /** Added to the size of 14. The line height grows with it. */
  addSize?: number | null
  style?: StyleProp<TextStyle>
  numberOfLines?: number
  ellipsizeMode?: TextProps['ellipsizeMode']
  selectable?: boolean
  onLayout?: (event: LayoutChangeEvent) => void
  onPress?: () => void
  /** A press dials the text; `onPress` is not called. */
  onCall?: boolean
  onLongPress?: () => void
  /** Finds "@hyperlink:{…}", "@bold:{…}", web addresses, phone numbers and e-mail addresses in the text. */
  isParseText?: boolean
  hyperLinkPress?: PartPress
  styleBold?: StyleProp<TextStyle>
  styleUrl?: StyleProp<TextStyle>
  stylePhone?: StyleProp<TextStyle>
  styleEmail?: StyleProp<TextStyle>
  handleUrlPress?: PartPress | null
  handlePhonePress?: PartPress | null
  handleEmailPress?: PartPress | null
}

const ignore = () => {}

/** The style properties that say where a text stands and how large its box is, not how it looks. */
const PLACE =
  /^(flex|margin|align[SC]|position|top|right|bottom|left|start|end|zIndex|width|height|m(in|ax)[WH])/

function placeOf(look: TextStyle): { place: ViewStyle; rest: TextStyle } {
  const entries = Object.entries(look)
  const part = (isPlace: boolean) =>
    Object.fromEntries(entries.filter(([key]) => PLACE.test(key) === isPlace))
  return { place: part(true), rest: part(false) }
}

/** Keeps family and weight apart: a part of the text may have another weight. */
function lookOf({ typeFont = 'regular', addSize, style }: MyTextProps): TextStyle {
  const fontSize = T.FONT_SIZE_14 + Mixins.scaleFont(addSize ?? 0)
  const weight = Object.hasOwn(WEIGHTS, typeFont) ? WEIGHTS[typeFont as keyof typeof WEIGHTS] : undefined
  const base: TextStyle = {
    color: '#000000',
    fontSize,
    lineHeight: (fontSize * T.LINE_HEIGHT_18) / T.FONT_SIZE_14,
    fontFamily: T.FONT_FAMILY_REGULAR,
    fontWeight: weight ?? T.FONT_WEIGHT_REGULAR,
    backgroundColor: 'transparent',
  }
  return StyleSheet.flatten([base, style])
}

function partOf(kind: PartKind, props: MyTextProps): { style: StyleProp<TextStyle>; press?: PartPress } {
  switch (kind) {
    case 'hyperlink':
      return { style: styles.link, press: props.hyperLinkPress || undefined }
    case 'bold':
      return { style: [styles.bold, props.styleBold] }
    case 'url':
      return {
        style: [styles.link, props.styleUrl],
        press: props.handleUrlPress ?? ((address) => openOutside(linkOf(address))),
      }
    case 'phone':
      return {
        style: [styles.link, props.stylePhone],
        press: props.handlePhonePress ?? ((number) => openOutside(`tel:${number}`)),
      }
    case 'email':
      return {
        style: [styles.link, props.styleEmail],
        press: props.handleEmailPress ?? ((address) => clipboard.setText(address).catch(ignore)),
      }
  }
}

function drawParts(props: MyTextProps, whole: TextStyle): ReactNode {
  return splitText<PartKind>(String(props.text ?? ''), RULES).map(({ kind, content }, index) => {
    if (!kind) return content
    const key = `${index}${kind}`
    const { style, press } = partOf(kind, props)
    return (
      <Text
        key={key}
        style={partStyleOf(whole, style)}
        allowFontScaling={false}
        onPress={press && (() => press(content))}
        accessibilityRole={press && 'link'}
      >
        {content}
      </Text>
    )
  })
}

/** Every text of the kit. The system's font size doesn't scale it. */
export const MyText = memo(function MyText(props: MyTextProps) {
  const { text, children, isParseText, onCall, onLongPress } = props
  const whole = lookOf(props)
  // In browsers a text doesn't feel a long press. A box around it does, and takes the text's place on the page.
  const { place, rest } = placeOf(whole)
  const look = onLongPress ? rest : whole
  const press = onCall ? () => callNumber(String(text ?? '')) : props.onPress
  const face = withRealFace(look)
  const drawn = (
    <Text
      // Whoever measures a text counts its lines.
      style={props.onLayout ? face : withRoomForAccents(face, props.numberOfLines)}
      allowFontScaling={false}
      numberOfLines={props.numberOfLines}
      ellipsizeMode={props.ellipsizeMode}
      selectable={props.selectable}
      onLayout={props.onLayout}
      onPress={onLongPress ? undefined : press}
      accessibilityRole={press && !onLongPress ? (onCall ? 'link' : 'button') : undefined}
    >
      {isParseText ? (
        drawParts(props, look)
      ) : (
        <>
          {text}
          {children}
        </>
      )}
    </Text>
  )
  if (!onLongPress) return drawn
  return (
    <Pressable role="button" style={place} onPress={press} onLongPress={onLongPress}>
      {drawn}
    </Pressable>
  )
})

const styles = StyleSheet.create({
  link: { color: '#288ad6' },
  bold: { color: '#000000', fontWeight: T.FONT_REGULAR.fontWeight },
})
