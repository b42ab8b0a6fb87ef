import { StyleSheet, View } from 'react-native'
import Svg, { Path } from 'react-native-svg'
import { MyText } from '@/components/text/MyText'
import { Colors } from '@/foundation/theme/colors'

type Size = { width: number; height: number }

type Props = Size & {
  /** Without it the frame has its usual size, or what there is room for. */
  frame?: Size
  /** The colour of the frame's corners. */
  color?: string
  /** Where the code is found; without it the frame stands in the middle. */
  text?: string
}

const CORNER = 40
const LINE = 4
const RADIUS = 12

/** A rounded rectangle, clockwise from its top left corner. */
const opening = (x: number, y: number, { width, height }: Size) => {
  const [across, down] = [width - 2 * RADIUS, height - 2 * RADIUS]
  const arc = (dx: number, dy: number) => `a${RADIUS} ${RADIUS} 0 0 1 ${dx} ${dy}`
  return (
    `M${x + RADIUS} ${y}h${across}${arc(RADIUS, RADIUS)}v${down}${arc(-RADIUS, RADIUS)}` +
    `h${-across}${arc(-RADIUS, -RADIUS)}v${-down}${arc(RADIUS, -RADIUS)}z`
  )
}

/** The four corners of the same rectangle. */
const corners = (x: number, y: number, { width, height }: Size) => {
  const arm = CORNER - RADIUS
  const [right, bottom] = [x + width, y + height]
  return (
    `M${x} ${y + CORNER}v${-arm}a${RADIUS} ${RADIUS} 0 0 1 ${RADIUS} ${-RADIUS}h${arm}` +
    `M${right - CORNER} ${y}h${arm}a${RADIUS} ${RADIUS} 0 0 1 ${RADIUS} ${RADIUS}v${arm}` +
    `M${right} ${bottom - CORNER}v${arm}a${RADIUS} ${RADIUS} 0 0 1 ${-RADIUS} ${RADIUS}h${-arm}` +
    `M${x + CORNER} ${bottom}h${-arm}a${RADIUS} ${RADIUS} 0 0 1 ${-RADIUS} ${-RADIUS}v${-arm}`
  )
}

/** Shows over the camera's picture where the code belongs. */
export function ScanMask({ width, height, color = Colors.WHITE, text, ...props }: Props) {
  const { frame = { width: Math.min(315, width - 32), height: Math.min(348, height - 32) } } = props
  const x = (width - frame.width) / 2
  // Below the text.
  const y = text ? height - frame.height - x : (height - frame.height) / 2
  return (
    <View style={StyleSheet.absoluteFill} pointerEvents="none">
      <Svg aria-hidden width={width} height={height}>
        <Path
          d={`M0 0h${width}v${height}H0z${opening(x, y, frame)}`}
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
