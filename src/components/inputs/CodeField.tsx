import { type ReactNode, type Ref, useReducer, useRef, useState } from 'react'
import {
  type GestureResponderEvent,
  type KeyboardTypeOptions,
  type StyleProp,
  StyleSheet,
  type TextInput,
  type TextInputProps,
  View,
  type ViewStyle,
} from 'react-native'
import { Colors } from '@/foundation/theme/colors'
import { MotionView } from '@/platform/motion'
import { BareField } from './BareField'
import { CODE_LENGTH, readCode } from './codeValue'

export type Cell = {
  character: string
  /** The next character goes here. */
  isFocused: boolean
}

type CodeFieldProps = {
  value: string
  onChange: (value: string) => void
  onSubmit: () => void
  label: string
  keyboardType: KeyboardTypeOptions
  newRef?: Ref<TextInput>
  renderCell: (cell: Cell) => ReactNode
  cellStyle: (cell: Cell) => StyleProp<ViewStyle>
  style?: StyleProp<ViewStyle>
  /** For the keyboard and the screen reader. */
  hints?: Pick<TextInputProps, 'autoComplete' | 'textContentType' | 'accessibilityHint'>
  /** Turns what was `entered` into what the field holds. Reads one-time codes when absent. */
  read?: typeof readCode
}

type Place = { x: number; width: number }

/** Where a tap on the field lies from its left edge: phones and browsers have different names for it. */
const tapPosition = ({ nativeEvent }: { nativeEvent: object }): number => {
  const { locationX, offsetX } = nativeEvent as { locationX?: number; offsetX?: number }
  return locationX ?? offsetX ?? -1
}

/**
 * One text field over a row of cells, unseen but real: it takes the keyboard, the paste menu, codes offered
 * from messages, and screen readers.
 */
export function CodeField(props: CodeFieldProps) {
  const { value, onChange, label, keyboardType, renderCell, cellStyle, style, read = readCode } = props
  const [isFocused, setFocused] = useState(false)
  const [, moveCaretBack] = useReducer((count: number) => count + 1, 0)
  const places = useRef<Place[]>([])

  /** Deletes the character in the tapped cell and all after it. */
  function tap(event: { nativeEvent: object }) {
    const x = tapPosition(event)
    const index = places.current.findIndex((place) => x >= place.x && x <= place.x + place.width)
    if (index >= 0 && index < value.length) onChange(value.slice(0, index))
  }
  // Text fields report a press in phones and a click in browsers.
  const taps = { onPress: (event: GestureResponderEvent) => tap(event), onClick: tap } as TextInputProps

  return (
    <View style={[styles.row, style]}>
      {Array.from({ length: CODE_LENGTH }, (_, index) => {
        const cell = { character: value[index] ?? '', isFocused: isFocused && index === value.length }
        return (
          <View
            // biome-ignore lint/suspicious/noArrayIndexKey: a cell is its place
            key={index}
            aria-hidden
            style={cellStyle(cell)}
            onLayout={({ nativeEvent }) => {
              places.current[index] = nativeEvent.layout
            }}
          >
            {renderCell(cell)}
          </View>
        )
      })}
      <BareField
        {...taps}
        {...props.hints}
        ref={props.newRef}
        accessibilityLabel={label}
        returnKeyType="done"
        keyboardType={keyboardType}
        autoCorrect={false}
        autoCapitalize="none"
        value={value}
        selection={{ start: value.length, end: value.length }}
        onSelectionChange={({ nativeEvent: { selection } }) => {
          if (selection.end !== value.length) moveCaretBack()
        }}
        onChangeText={(entered) => onChange(read(value, entered, keyboardType))}
        onSubmitEditing={props.onSubmit}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        style={styles.input}
      />
    </View>
  )
}

const blink = {
  animationName: {
    '0%': { opacity: 1 },
    '50%': { opacity: 1 },
    '60%': { opacity: 0 },
    '90%': { opacity: 0 },
  },
  animationDuration: '1s',
  animationIterationCount: 'infinite',
} as const

/** Blinks in the cell that waits for a character. */
export const Cursor = ({ height }: { height: number }) => (
  <MotionView style={[styles.cursor, blink, { height }]} />
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  input: {
    ...StyleSheet.absoluteFill,
    // iOS offers no codes for a field that is fully transparent, and zooms into one with small letters.
    opacity: 0.011,
    fontSize: 16,
    color: Colors.TRANSPARENT,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  cursor: { width: 2, borderRadius: 1, backgroundColor: Colors.BLUE_400 },
})
