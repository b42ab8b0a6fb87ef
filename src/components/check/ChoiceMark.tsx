import { Pressable, type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native'
import { TouchRoom } from '@/components/buttons/TouchRoom'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { Mixins } from '@/foundation/theme/mixins'

const REACH = 8
/** The mark is small, and its label begins at its right edge. */
const BOX_SLOP = { left: REACH, top: REACH, bottom: REACH, right: 0 }

type MarkProps = { isChecked: boolean; color: string; label?: string; onPress: () => void }

const choice = ({ isChecked, label, onPress }: MarkProps) =>
  ({ role: 'checkbox', 'aria-checked': isChecked, 'aria-label': label, hitSlop: BOX_SLOP, onPress }) as const

type SquareMarkProps = MarkProps & {
  size: number
  borderColor: string
  borderRadius: number
  hideBackground?: boolean
  nameIcon?: string | null
  style?: StyleProp<ViewStyle>
}

export function SquareMark(props: SquareMarkProps) {
  const { isChecked, color, size, hideBackground, nameIcon } = props
  const clear = hideBackground && { backgroundColor: Colors.TRANSPARENT, borderColor: Colors.TRANSPARENT }
  return (
    <Pressable
      {...choice(props)}
      style={[
        styles.center,
        {
          width: size,
          height: size,
          borderRadius: props.borderRadius,
          borderWidth: 1,
          backgroundColor: isChecked ? color : Colors.WHITE,
          borderColor: isChecked ? color : props.borderColor,
        },
        clear,
        props.style,
      ]}
    >
      <TouchRoom reach={REACH} />
      {isChecked ? (
        <Picture
          name={nameIcon || (hideBackground ? 'ic_checked' : 'ic_checked_white')}
          size={Mixins.scale(size / 1.5)}
        />
      ) : null}
    </Pressable>
  )
}

type RoundMarkProps = MarkProps & {
  diameter: number
  dot: number
  borderWidth: number
  uncheckedColor: string
}

export function RoundMark(props: RoundMarkProps) {
  const { isChecked, color, diameter, dot } = props
  return (
    <TouchableOpacity
      {...choice(props)}
      style={[
        styles.center,
        {
          width: diameter,
          height: diameter,
          borderRadius: diameter / 2,
          borderWidth: props.borderWidth,
          borderColor: isChecked ? color : props.uncheckedColor,
          backgroundColor: isChecked ? Colors.TRANSPARENT : Colors.WHITE,
        },
      ]}
    >
      <View
        style={{
          width: dot,
          height: dot,
          borderRadius: dot / 2,
          backgroundColor: isChecked ? color : Colors.TRANSPARENT,
        }}
      />
      <TouchRoom reach={REACH} />
    </TouchableOpacity>
  )
}

const styles = StyleSheet.create({ center: { alignItems: 'center', justifyContent: 'center' } })
