import { PureComponent } from 'react'
import { StyleSheet, View } from 'react-native'
import { Colors } from '@/foundation/theme/colors'

type SlideProps = {
  /** The pages; only their number counts. */
  entries: readonly unknown[]
  activeSlide: number
}

/** Feature modules hold a reference to it and place the dots of `pagination()` themselves. */
export class Slide extends PureComponent<SlideProps> {
  pagination() {
    const { entries, activeSlide } = this.props
    return (
      <View accessible accessibilityLabel={`${activeSlide + 1}/${entries.length}`} style={styles.row}>
        {entries.map((_, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a dot is nothing but its place
          <View key={place} style={[styles.dot, place !== activeSlide && styles.inactive]} />
        ))}
      </View>
    )
  }

  override render() {
    return <View />
  }
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 16, marginTop: -25 },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: Colors.PRIMARY },
  inactive: { opacity: 0.4, backgroundColor: Colors.GRAY85, transform: [{ scale: 0.6 }] },
})
