import { Children, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

/** Buttons side by side, each as wide as the other: the grey one at the left, the yellow one at the right. */
export const ButtonRow = ({ children }: { children: ReactNode }) => (
  <View style={styles.row}>
    {/* A button that is left out leaves no gap. */}
    {Children.map(Children.toArray(children), (button) => (
      <View style={styles.cell}>{button}</View>
    ))}
  </View>
)

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 12 }, cell: { flex: 1 } })
