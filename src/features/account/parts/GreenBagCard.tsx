import { StyleSheet, View } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { Card } from '@/components/surfaces/Card'
import { Fact } from '@/components/surfaces/Fact'
import { MyText } from '@/components/text/MyText'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { IMAGES } from '@/foundation/theme/images'
import { ground, ink } from '@/foundation/theme/roles'
import { HIT_AREA } from '@/foundation/theme/shape'
import type { GreenBag } from '../state/greenBagReducers'

export const isLinked = ({ linkStatus }: GreenBag) => linkStatus === 'LINKED'

/** One bag; the button unlinks it, or links it again. */
export function GreenBagCard({ bag, onPress }: { bag: GreenBag; onPress: () => void }) {
  const linked = isLinked(bag)
  const color = linked ? Colors.SEMANTIC_RED : ink.action
  return (
    <Card style={styles.card}>
      <Picture
        source={linked ? IMAGES.GREEN_BAGS : IMAGES.GREEN_BAGS_BNW}
        resizeMode="contain"
        style={styles.picture}
      />
      <View style={styles.separator} />
      <View style={styles.facts}>
        <Fact label="ID: " value={bag.itemCode} />
        <Fact label="Ngày liên kết: " value={bag.linkedDate} />
        <TouchableDebounce onPress={onPress} style={styles.action}>
          <Picture source={linked ? IMAGES.UN_LINK_ESG : IMAGES.LINK_ESG} size={20} color={color} />
          <MyText text={linked ? 'Hủy liên kết' : 'Liên kết lại'} category="button" style={{ color }} />
        </TouchableDebounce>
      </View>
    </Card>
  )
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center' },
  picture: { width: 64, height: 80 },
  separator: { alignSelf: 'stretch', borderLeftWidth: 1, borderStyle: 'dashed', borderColor: ground.line },
  facts: { flex: 1, gap: 4 },
  action: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-end',
    gap: 8,
    height: HIT_AREA,
    marginBottom: -8,
  },
})
