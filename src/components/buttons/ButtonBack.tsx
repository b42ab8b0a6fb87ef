import { NavigationContext } from '@react-navigation/native'
import { memo, use } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { hitSlopFor, pressedOpacity } from '@/foundation/theme/shape'

const SIZE = 24
const REACH = hitSlopFor(SIZE)

type ButtonBackProps = {
  /** False hides the arrow. */
  isBack?: boolean
  /** Goes back when it is not given. */
  onPress?: () => void
}

/** The back arrow of headers. Where there is no way back its place stays empty. */
export const ButtonBack = memo(function ButtonBack({ isBack, onPress }: ButtonBackProps) {
  const navigation = use(NavigationContext)
  if (isBack === false || !navigation?.canGoBack()) return <View style={styles.box} />
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="Quay lại"
      onPress={() => (onPress ? onPress() : navigation.goBack())}
      style={({ pressed }) => [styles.touch, pressed && styles.pressed]}
    >
      <Picture name="ic_right_arrow" size={SIZE} color={Colors.NEUTRALS_100} style={styles.left} />
    </Pressable>
  )
})

const styles = StyleSheet.create({
  box: { width: SIZE, height: SIZE },
  // Browsers know no `hitSlop`. There the padding takes the touches, and the negative margin keeps the neighbours in
  // place.
  touch: { alignSelf: 'flex-start', padding: REACH, margin: -REACH, backgroundColor: Colors.WHITE },
  pressed: { opacity: pressedOpacity.plain },
  left: { transform: [{ rotate: '180deg' }] },
})
