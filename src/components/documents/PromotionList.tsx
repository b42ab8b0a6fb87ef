import { FlatList, StyleSheet, View } from 'react-native'
import { MyText } from '@/components/text/MyText'
import { Colors } from '@/foundation/theme/colors'
import { SCREEN_MARGIN } from '@/foundation/theme/shape'
import { useInsets } from '@/foundation/theme/useInsets'
import type { Promotion } from './usePromotions'

const LINES = ['content', 'time', 'condition'] as const

function Entry({ promotion }: { promotion: Promotion }) {
  const { name } = promotion
  return (
    <View>
      <MyText text={`${name?.key ?? ''}${name?.value ?? ''}`} category="button" style={styles.name} />
      {LINES.map((line) => (
        <MyText key={line} text={promotion[line]?.key} category="caption.bold" style={styles.line}>
          <MyText text={promotion[line]?.value} isParsedText category="caption" style={styles.line} />
        </MyText>
      ))}
    </View>
  )
}

export function PromotionList({ promotions }: { promotions: Promotion[] }) {
  const { top, bottom } = useInsets()
  return (
    <FlatList
      data={promotions}
      keyExtractor={(promotion, index) => `${index}${promotion?.name?.value}`}
      renderItem={({ item }) => <Entry promotion={item ?? {}} />}
      contentContainerStyle={[styles.list, { paddingTop: top || 12, paddingBottom: bottom + SCREEN_MARGIN }]}
    />
  )
}

const styles = StyleSheet.create({
  list: { gap: 10, paddingHorizontal: SCREEN_MARGIN },
  name: { color: Colors.BLACK },
  line: { color: Colors.BLACK, lineHeight: 18 },
})
