import { StyleSheet, View } from 'react-native'
import Svg, { Path } from 'react-native-svg'
import { MyText } from '@/components/text/MyText'
import { Colors } from '@/foundation/theme/colors'

type Props = {
  width: number
  height: number
  frame: number
  /** Of the frame's corners. */
  color?: string
  /** Where the code is found; without it the frame stands in the middle. */
  text?: string
}

const CORNER = 40
const LINE = 4
const RADIUS = 12

/** A rounded square, clockwise from its top left corner. */
const square = (x: number, y: number, size: number) => {
  const side = size - 2 * RADIUS
  const arc = (dx: number, dy: number) => `a${RADIUS} ${RADIUS} 0 0 1 ${dx} ${dy}`
  return (
    `M${x + RADIUS} ${y}h${side}${arc(RADIUS, RADIUS)}v${side}${arc(-RADIUS, RADIUS)}` +
    `h${-side}${arc(-RADIUS, -RADIUS)}v${-side}${arc(RADIUS, -RADIUS)}z`
  )
}

/** The four corners of the same square. */
const corners = (x: number, y: number, size: number) => {
  const arm = CORNER - RADIUS
  const [right, bottom] = [x + size, y + size]
  return (
    `M${x} ${y + CORNER}v${-arm}a${RADIUS} ${RADIUS} 0 0 1 ${RADIUS} ${-RADIUS}h${arm}` +
    `M${right - CORNER} ${y}h${arm}a${RADIUS} ${RADIUS} 0 0 1 ${RADIUS} ${RADIUS}v${arm}` +
    `M${right} ${bottom - CORNER}v${arm}a${RADIUS} ${RADIUS} 0 0 1 ${-RADIUS} ${RADIUS}h${-arm}` +
    `M${x + CORNER} ${bottom}h${-arm}a${RADIUS} ${RADIUS} 0 0 1 ${-RADIUS} ${-RADIUS}v${-arm}`
  )
}

/** Shows over the camera's picture where the code belongs. */
export function ScanMask({ width, height, frame, color = Colors.WHITE, text }: Props) {
  const x = (width - frame) / 2
  // Below the text.
  const y = text ? height - frame - x : (height - frame) / 2
  return (
    <View style={StyleSheet.absoluteFill} pointerEvents="none">
      <Svg width={width} height={height}>
        <Path
          d={`M0 0h${width}v${height}H0z${square(x, y, frame)}`}
          fillRule="evenodd"
          fill={Colors.BLACK_08}
        />
        <Path d={corners(x, y, frame)} stroke={color} strokeWidth={LINE} fill="none" strokeLinecap="round" />
      </Svg>
      {text ? <MyText text={text} category="body.1" style={styles.text} /> : null}
    </View>
  )
}

const styles = StyleSheet.create({
  text: { position: 'absolute', top: 24, left: 0, right: 0, textAlign: 'center', color: Colors.WHITE },
})
