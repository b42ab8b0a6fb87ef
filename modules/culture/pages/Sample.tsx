import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

/** The group's component kit, as the app hands it over. */
export type Kit = typeof import('../../../src/krv-kits/components')

export type PageProps = {
  kit: Kit
  /** Where the group keeps its pictures. */
  pictures: string
}

type SampleProps = {
  kit: Kit
  /** Of the component, and in which state it is. */
  name: string
  /** Drawn as wide as the screen. */
  isWide?: boolean
  children: ReactNode
}

/** One component in one of its states. */
export const Sample = ({ kit, name, isWide = false, children }: SampleProps) => (
  <View style={styles.sample}>
    <kit.MyText text={name} addSize={-2} style={styles.name} />
    <View style={isWide ? undefined : styles.inset}>{children}</View>
  </View>
)

export const Page = ({ children }: { children: ReactNode }) => <View style={styles.page}>{children}</View>

const styles = StyleSheet.create({
  page: { gap: 24, paddingVertical: 16 },
  sample: { gap: 8 },
  name: { marginHorizontal: 16, color: '#666666' },
  inset: { marginHorizontal: 16 },
})
