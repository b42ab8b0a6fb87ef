import { StyleSheet, View } from 'react-native'
import { MyText } from '@/components/text/MyText'
import { animations } from '@/foundation/animations'
import { Colors } from '@/foundation/theme/colors'
import { AnimationView } from '@/platform/animation'

/** Covers a page or a document that is on its way. */
export function LoadingView({ text, addSize }: { text: string; addSize?: number }) {
  return (
    <View style={styles.cover} accessibilityRole="progressbar" accessibilityLabel={text}>
      <AnimationView source={animations.loading} style={styles.animation} />
      <MyText text={text} addSize={addSize} style={styles.text} />
    </View>
  )
}

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.NEUTRALS_GRAY_3,
  },
  animation: { width: 48, height: 48 },
  text: { marginTop: 10, color: Colors.BLACK, textAlign: 'center' },
})
