import { type ReactNode, useState } from 'react'
import { type LayoutChangeEvent, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

export type DashedLineProps = {
  /** "horizontal", or anything else for a line from top to bottom. */
  axis?: string
  /** Free space after each dash. */
  dashGap?: number
  dashLength?: number
  dashThickness?: number
  dashColor?: string
  dashStyle?: StyleProp<ViewStyle>
  style?: StyleProp<ViewStyle>
}

type DashesProps = DashedLineProps & {
  /** Length of the whole line. */
  length: number
  onLayout?: (event: LayoutChangeEvent) => void
  /** Inside each dash. */
  children?: ReactNode
}

export function Dashes({ length, onLayout, children, ...line }: DashesProps) {
  const { axis = 'horizontal', dashGap = 2, dashLength = 4, dashThickness = 2, dashColor = '#000' } = line
  const isHorizontal = axis === 'horizontal'
  const dash: ViewStyle = isHorizontal
    ? { width: dashLength, height: dashThickness, marginRight: dashGap }
    : { width: dashThickness, height: dashLength, marginBottom: dashGap }
  return (
    <View onLayout={onLayout} style={[line.style, isHorizontal && styles.horizontal]}>
      {Array.from({ length: Math.ceil(length / (dashGap + dashLength)) }, (_, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: all dashes are the same
        <View key={place} style={[dash, { backgroundColor: dashColor }, line.dashStyle]}>
          {children}
        </View>
      ))}
    </View>
  )
}

/** Fills the length that its style or its neighbours give it. */
export function DashedLine({ style, ...line }: DashedLineProps) {
  const [length, setLength] = useState(0)
  const isHorizontal = (line.axis ?? 'horizontal') === 'horizontal'
  return (
    <Dashes
      {...line}
      length={length}
      style={[style, styles.clipped]}
      onLayout={({ nativeEvent: { layout } }) => setLength(isHorizontal ? layout.width : layout.height)}
    />
  )
}

const styles = StyleSheet.create({
  horizontal: { flexDirection: 'row' },
  clipped: { overflow: 'hidden' },
})
