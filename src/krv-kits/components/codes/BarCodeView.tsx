import { type ReactNode, useEffectEvent, useLayoutEffect, useState } from 'react'
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import { barcodeModules } from '@/foundation/codes/barcode'
import { MyText } from '../text/MyText'

/** Each encoder gives "1" for a bar and "0" for a space, or nothing for a text that its format can't hold. */
const ENCODERS = { CODE128: barcodeModules } as const

export type BarCodeViewProps = {
  /** A text with at least one character. */
  value?: string
  format?: keyof typeof ENCODERS | (string & {})
  /** Width of the narrowest bar. */
  width?: number
  height?: number
  /** A wider code is squeezed to this width. */
  maxWidth?: number
  lineColor?: string
  background?: string
  /** Stands under the bars. */
  text?: ReactNode
  textStyle?: StyleProp<TextStyle>
  style?: StyleProp<ViewStyle>
  /** Told when the code can't be drawn. The last good one stays. */
  onError?: (error: Error) => void
}

function encode(value: unknown, format: string): string {
  if (!Object.hasOwn(ENCODERS, format)) throw new Error('Invalid barcode format.')
  if (typeof value !== 'string' || !value) throw new Error('Barcode value must be a non-empty string')
  const modules = ENCODERS[format as keyof typeof ENCODERS](value)
  if (!modules) throw new Error('Invalid barcode for selected format.')
  return modules
}

/** A barcode of one rectangle for each bar. */
export function BarCodeView(props: BarCodeViewProps) {
  const { value = '', format = 'CODE128', width = 2, height = 100, maxWidth, text } = props
  const { lineColor = '#000000', background = '#ffffff' } = props
  const [drawn, setDrawn] = useState({ modules: '', bar: width, height, lineColor })
  const fail = useEffectEvent((error: Error) => props.onError?.(error))

  // biome-ignore lint/correctness/useExhaustiveDependencies: whoever changes the look of a wrong code is told again
  useLayoutEffect(() => {
    try {
      const modules = encode(value, format)
      const isTooWide = typeof maxWidth === 'number' && modules.length * width > maxWidth
      const bar = isTooWide ? maxWidth / modules.length : width
      setDrawn({ modules, bar, height, lineColor })
    } catch (error) {
      fail(error as Error)
    }
  }, [value, format, width, height, maxWidth, lineColor, background])

  const { modules, bar } = drawn
  const bars = Array.from(modules, (_, index) => index).filter((index) => modules[index] === '1')
  const look = { width: bar, height: drawn.height, backgroundColor: drawn.lineColor }
  const caption =
    typeof text === 'string' ? <MyText text={text} style={[styles.text, props.textStyle]} /> : text
  return (
    <View style={[styles.box, { backgroundColor: background }, props.style]}>
      <View role="img" aria-label="Mã vạch" style={{ width: modules.length * bar, height: drawn.height }}>
        {bars.map((index) => (
          <View key={index} style={[styles.bar, look, { left: index * bar }]} />
        ))}
      </View>
      {caption}
    </View>
  )
}

const styles = StyleSheet.create({
  box: { alignItems: 'center' },
  bar: { position: 'absolute', top: 0 },
  text: { textAlign: 'center' },
})
