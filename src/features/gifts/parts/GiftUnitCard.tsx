import { StyleSheet, View } from 'react-native'
import { KImage } from '@/components/media/KImage'
import { Card } from '@/components/surfaces/Card'
import { MyText } from '@/components/text/MyText'
import { Colors } from '@/foundation/theme/colors'
import { Mixins } from '@/foundation/theme/mixins'
import { ground, ink } from '@/foundation/theme/roles'
import { radius } from '@/foundation/theme/shape'
import type { RewardUnitDescription } from '../state/rewardProgramReducer'

type GiftUnitCardProps = {
  unit: RewardUnitDescription
  isChosen: boolean
  disabled: boolean
  onPress: () => void
}

/** One of the gifts from which the customer chooses. */
export function GiftUnitCard({ unit, isChosen, disabled, onPress }: GiftUnitCardProps) {
  const { unitGiftImage, unitGiftName, unitGiftDescription } = unit.listAttribute ?? {}
  return (
    <Card
      role="radio"
      aria-checked={isChosen}
      aria-label={unitGiftName}
      disabled={disabled}
      debounceTime={0}
      onPress={onPress}
      style={[styles.card, isChosen && styles.chosen, disabled && styles.disabled]}
    >
      <View style={styles.panel}>
        <KImage source={{ uri: unitGiftImage ?? '' }} resizeMode="contain" containerStyle={styles.picture} />
      </View>
      <View style={styles.words}>
        <MyText text={unitGiftName} category="subtitle.1" numberOfLines={2} style={styles.name} />
        <MyText text={unitGiftDescription} category="caption" numberOfLines={3} style={styles.description} />
      </View>
      <View style={[styles.circle, isChosen && styles.chosen]}>
        {isChosen ? <View style={styles.dot} /> : null}
      </View>
    </Card>
  )
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    height: Mixins.scale(125),
    padding: 0,
    paddingRight: 16,
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: ground.border,
    borderRadius: 20,
  },
  chosen: { borderColor: Colors.PRIMARY },
  disabled: { opacity: 0.5 },
  panel: {
    height: '100%',
    paddingHorizontal: 12,
    justifyContent: 'center',
    backgroundColor: Colors.PRIMARY_100,
  },
  picture: { width: Mixins.scale(80), height: Mixins.scale(80), borderRadius: radius.medium },
  words: { flex: 1, gap: 4 },
  name: { color: ink.strong, fontWeight: '700', lineHeight: 22 },
  description: { color: ink.quiet, lineHeight: 18 },
  circle: {
    width: 14,
    height: 14,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: ground.border,
    borderRadius: radius.round,
  },
  dot: { width: 8, height: 8, borderRadius: radius.round, backgroundColor: Colors.PRIMARY },
})
