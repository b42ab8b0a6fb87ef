import { Pressable, StyleSheet, View } from 'react-native'
import { MyText } from '@/components/text/MyText'
import { Colors } from '@/foundation/theme/colors'
import { Mixins } from '@/foundation/theme/mixins'
import { radius, shadow } from '@/foundation/theme/shape'

/** What a password must hold, in a bubble above the button that it is drawn beside. */
export function RuleHint({ isShown, onClose }: { isShown: boolean; onClose: () => void }) {
  if (!isShown) return null
  return (
    <View style={styles.anchor}>
      <Pressable accessibilityRole="alert" onPress={onClose} style={styles.bubble}>
        <MyText
          text="Mật khẩu có ít nhất 8 ký tự, bao gồm chữ cái và số"
          category="regular.caption.1"
          numberOfLines={4}
          style={styles.text}
        />
      </Pressable>
      <View style={styles.pointer} />
    </View>
  )
}

const WIDTH = Mixins.width * 0.55
/** From the left edge of the bubble: the button stands after a short label, near the side of the screen. */
const POINTER = WIDTH * 0.42

const styles = StyleSheet.create({
  anchor: { position: 'absolute', bottom: 28, left: 10 - POINTER, width: WIDTH },
  bubble: {
    width: '100%',
    paddingVertical: 10,
    paddingHorizontal: 12,
    borderRadius: radius.small,
    backgroundColor: Colors.WHITE,
    ...shadow.floating,
  },
  pointer: {
    width: 10,
    height: 10,
    marginTop: -5,
    marginLeft: POINTER - 5,
    backgroundColor: Colors.WHITE,
    transform: [{ rotate: '45deg' }],
  },
  text: { color: Colors.NEUTRALS_100 },
})
