import { memo } from 'react'
import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native'
import { withRoomForAccents } from '@/foundation/text/accents'
import { partStyleOf } from '@/foundation/text/faces'
import { BOLD_MARKER, HOTLINE_REGEXT, type Span, splitText, WEB_ADDRESS } from '@/foundation/text/spans'
import { Colors } from '@/foundation/theme/colors'
import { Typography } from '@/foundation/theme/typography'
import { openAddress, openOutside } from '@/foundation/utils/links'
import { HotlineButton } from './HotlineButton'
import { PlainText, type PlainTextProps } from './PlainText'
import { textStyleOf } from './styles'

export { callNumber } from '@/foundation/utils/links'

type SpanKind = 'address' | 'bold' | 'hotline'

const RULES = [
  { kind: 'address', pattern: WEB_ADDRESS },
  { kind: 'bold', pattern: BOLD_MARKER },
  { kind: 'hotline', pattern: new RegExp(HOTLINE_REGEXT, 'g') },
] as const

export type MyTextProps = PlainTextProps & {
  /** Finds web addresses, "@bold:{…}" and service numbers. Without it a text is drawn as it stands. */
  isParsedText?: boolean
  /** Strings to colour. Needs `isParsedText`, and takes the place of what that finds. */
  highlightText?: readonly string[]
  /** What a press on a service number does instead of dialling it. */
  customOnPress?: (number: string) => void
  styleBold?: StyleProp<TextStyle>
}

function Parsed(props: MyTextProps) {
  const { text, customOnPress, styleBold } = props
  const whole = textStyleOf(props)

  function draw(span: Span<SpanKind>, index: number) {
    if (!span.kind) return span.text
    const key = `${index}${span.kind}`
    if (span.kind === 'bold') {
      return (
        <Text key={key} style={partStyleOf(whole, [styles.bold, styleBold])} allowFontScaling={false}>
          {span.content}
        </Text>
      )
    }
    const press = () => {
      if (span.kind === 'address') openAddress(span.text)
      else if (customOnPress) customOnPress(span.text)
      else void openOutside(`tel:${span.text}`)
    }
    return (
      <Text key={key} style={styles.link} allowFontScaling={false} onPress={press} accessibilityRole="link">
        {span.kind === 'address' ? (
          span.text
        ) : (
          <HotlineButton text={span.text} onPress={press} isCallPhone={!customOnPress} />
        )}
      </Text>
    )
  }

  return <PlainText {...props} spans={splitText<SpanKind>(String(text ?? ''), RULES).map(draw)} />
}

type HighlightedProps = MyTextProps & { marks: readonly string[] }

function Highlighted({ marks, ...props }: HighlightedProps) {
  const literal = marks.map((mark) => mark.replace(/[.*+?^${}()|[\]\\]/g, '\\$&'))
  const pattern = new RegExp(literal.join('|'), 'g')
  return (
    <Text
      style={withRoomForAccents(textStyleOf(props), props.numberOfLines)}
      numberOfLines={props.numberOfLines}
      ellipsizeMode={props.ellipsizeMode}
      testID={props.testID}
    >
      {splitText(String(props.text), [{ kind: 'mark', pattern }]).map((span, index) =>
        span.kind ? (
          // biome-ignore lint/suspicious/noArrayIndexKey: the same string may stand in a text twice
          <Text key={index} style={styles.mark}>
            {span.text}
          </Text>
        ) : (
          span.text
        ),
      )}
    </Text>
  )
}

/** Every text of the app. The system's font size doesn't scale it. */
export const MyText = memo(function MyText(props: MyTextProps) {
  const { isParsedText, highlightText, customOnPress, styleBold, ...plain } = props
  if (!isParsedText) return <PlainText {...plain} />
  // The list comes from the server. An empty string would match everywhere.
  const marks = highlightText?.filter(Boolean) ?? []
  return marks.length > 0 && props.text ? <Highlighted {...props} marks={marks} /> : <Parsed {...props} />
})

const styles = StyleSheet.create({
  link: { color: Colors.CURIOUS_BLUE },
  bold: { color: Colors.BLACK, fontWeight: Typography.FONT_REGULAR.fontWeight },
  mark: { color: Colors.HIGHLIGHT_BLUE },
})

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

export default MyText
