import type { ComponentProps } from 'react'
import { StyleSheet, View } from 'react-native'
import { Thumbnail } from '@/components/media/Thumbnail'
import { MyText } from '@/components/text/MyText'
import { Colors } from '@/foundation/theme/colors'
import { ink } from '@/foundation/theme/roles'
import { radius } from '@/foundation/theme/shape'
import { Card } from './Card'

type DatedCardProps = ComponentProps<typeof Card> & {
  /** The logo of whoever it comes from. */
  logo?: string | null
  /** When it came. */
  time: string
}

/** A card that has come from somebody, like a message: their logo at its foot, the time above it. */
export const DatedCard = ({ logo, time, style, ...card }: DatedCardProps) => (
  <View style={styles.row}>
    <Thumbnail uri={logo} size={32} isRound />
    <View style={styles.message}>
      <MyText text={time} category="caption" style={styles.time} />
      <Card {...card} style={[styles.card, style]} />
    </View>
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 8 },
  message: { flex: 1, alignItems: 'flex-start', gap: 8 },
  time: {
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: radius.medium,
    overflow: 'hidden',
    backgroundColor: Colors.NEUTRALS_GRAY_E4E8EC,
    color: ink.quiet,
  },
  card: { alignSelf: 'stretch' },
})
