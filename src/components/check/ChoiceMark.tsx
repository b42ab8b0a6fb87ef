import { Pressable, type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native'
import { TouchRoom } from '@/components/buttons/TouchRoom'
import { Picture, type PictureName } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { Mixins } from '@/foundation/theme/mixins'
import { hitSlopFor } from '@/foundation/theme/shape'

type MarkProps = { isChecked: boolean; color: string; label?: string; onPress: () => void }

const choice = ({ isChecked, label, onPress }: MarkProps, size: number) =>
  ({
    role: 'checkbox',
    'aria-checked': isChecked,
    'aria-label': label,
    hitSlop: hitSlopFor(size),
    onPress,
  }) as const

type SquareMarkProps = MarkProps & {
  size: number
  borderColor: string
  borderRadius: number
  hideBackground?: boolean
  nameIcon?: PictureName | null
  style?: StyleProp<ViewStyle>
}

export function SquareMark(props: SquareMarkProps) {
  const { isChecked, color, size, hideBackground, nameIcon } = props
  const clear = hideBackground && { backgroundColor: Colors.TRANSPARENT, borderColor: Colors.TRANSPARENT }
  return (
    <Pressable
      {...choice(props, size)}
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
      <TouchRoom reach={hitSlopFor(size - 2)} />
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
      {...choice(props, diameter)}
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
      <TouchRoom reach={hitSlopFor(diameter - 2 * props.borderWidth)} />
    </TouchableOpacity>
  )
}

const styles = StyleSheet.create({ center: { alignItems: 'center', justifyContent: 'center' } })
