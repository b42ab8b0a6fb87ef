import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { MyText } from '@/components/text/MyText'
import { ink } from '@/foundation/theme/roles'

type FactProps = {
  label: string
  value?: string | null
  numberOfLines?: number
  /** Puts the value on lines of its own, for addresses and remarks. */
  isLong?: boolean
  /** In place of the value: an amount, a tag, a value with a copy button. */
  children?: ReactNode
}

/** A label at the left and what it says at the right, as in the details of an order or the lines of a bill. */
export const Fact = ({ label, value, numberOfLines, isLong, children }: FactProps) => (
  <View style={isLong ? undefined : styles.line}>
    <MyText text={label.trim()} category="caption" style={styles.label} />
    <View style={isLong ? undefined : styles.side}>
      {children ?? (
        <MyText
          text={value}
          category="subtitle.2"
          numberOfLines={numberOfLines}
          style={[styles.value, !isLong && styles.atEnd]}
        />
      )}
    </View>
  </View>
)

const styles = StyleSheet.create({
  // What doesn't fit beside its label goes below it whole: a broken date is hard to read.
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 12 },
  label: { maxWidth: '100%', color: ink.quiet, lineHeight: 20 },
  side: {
    flexGrow: 1,
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 8,
  },
  value: { flexShrink: 1, color: ink.strong, lineHeight: 20 },
  atEnd: { textAlign: 'right' },
})
