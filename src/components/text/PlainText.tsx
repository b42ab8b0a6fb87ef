import type { ReactNode } from 'react'
import { type AccessibilityRole, type LayoutChangeEvent, Text } from 'react-native'
import { withRoomForAccents } from '@/foundation/text/accents'
import { callNumber } from '@/foundation/utils/links'
import { type TextLook, textStyleOf } from './styles'

export type PlainTextProps = TextLook & {
  text?: string | number | null
  /** Drawn after the text. */
  children?: ReactNode
  /** 0: no limit. */
  numberOfLines?: number
  ellipsizeMode?: 'head' | 'middle' | 'tail' | 'clip'
  onLayout?: (event: LayoutChangeEvent) => void
  onPress?: () => void
  /** A press dials the text; `onPress` is not called. */
  onCall?: boolean
  selectable?: boolean
  accessibilityRole?: AccessibilityRole
  accessibilityLabel?: string
  /** Reads out what the text changes to. */
  'aria-live'?: 'polite'
  testID?: string
}

type DrawnProps = PlainTextProps & {
  /** Drawn in place of `text` and `children`. */
  spans?: ReactNode
}

/** Tells screen readers in browsers that this is the title of a section, not of the screen. */
const OF_SECTION = { 'aria-level': 2 }

/** Draws a text as it stands, without looking for links in it. */
export function PlainText(props: DrawnProps) {
  const { text, children, spans, numberOfLines, ellipsizeMode, onLayout, onPress, onCall, selectable } = props
  const press = onCall ? () => callNumber(String(text ?? '')) : onPress
  const look = textStyleOf(props)
  return (
    <Text
      // Whoever measures a text counts its lines.
      style={onLayout ? look : withRoomForAccents(look, numberOfLines, children ? undefined : text)}
      allowFontScaling={false}
      numberOfLines={numberOfLines}
      ellipsizeMode={ellipsizeMode}
      onLayout={onLayout}
      onPress={press}
      selectable={selectable}
      accessibilityRole={props.accessibilityRole ?? (press && (onCall ? 'link' : 'button'))}
      accessibilityLabel={props.accessibilityLabel}
      aria-live={props['aria-live']}
      {...(props.accessibilityRole === 'header' && props.category === 'h6' && OF_SECTION)}
      testID={props.testID}
    >
      {/* A text of one piece also follows its changes while the browser translates the page. */}
      {spans ??
        (children ? (
          <>
            {text}
            {children}
          </>
        ) : (
          text
        ))}
    </Text>
  )
}
