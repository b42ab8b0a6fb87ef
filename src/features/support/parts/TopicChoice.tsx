import { StyleSheet, View } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { ErrorLine } from '@/components/inputs/ErrorLine'
import { Card } from '@/components/surfaces/Card'
import { MyText } from '@/components/text/MyText'
import { animations } from '@/foundation/animations'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { Mixins } from '@/foundation/theme/mixins'
import { ground, ink } from '@/foundation/theme/roles'
import { HIT_AREA, radius, SCREEN_MARGIN } from '@/foundation/theme/shape'
import { AnimationView } from '@/platform/animation'
import type { TicketTopic } from '../state/tickets'

type BoxProps = { text: string; isChosen: boolean; isDisabled?: boolean; onPress: () => void }

const Box = ({ text, isChosen, isDisabled, onPress }: BoxProps) => (
  <TouchableDebounce
    role="radio"
    aria-checked={isChosen}
    accessibilityLabel={text}
    debounceTime={0}
    disabled={isDisabled}
    onPress={onPress}
    style={[styles.box, isChosen && styles.chosen]}
  >
    <MyText
      text={text.toUpperCase()}
      category="caption"
      numberOfLines={2}
      style={[styles.name, isChosen && styles.chosenName]}
    />
    {isChosen ? (
      <View style={styles.tick}>
        <Picture name="icon_check" size={12} color={ink.onBrand} />
      </View>
    ) : null}
  </TouchableDebounce>
)

type TopicChoiceProps = {
  topics: readonly TicketTopic[]
  isLoading: boolean
  isDisabled?: boolean
  chosen?: number
  onChoose: (topicId: number) => void
  /** The form of address. */
  gender: string
  error?: string
}

/** What a new ticket is about. Nothing while no topics are known. */
export function TopicChoice({ topics, isLoading, chosen, ...props }: TopicChoiceProps) {
  if (isLoading)
    return (
      <Card style={styles.loading}>
        <AnimationView source={animations.loading} style={styles.animation} />
        <MyText text="Đang tải danh sách mặt hàng" category="body.2" style={styles.text} />
      </Card>
    )
  if (topics.length === 0) return null
  const label = `${props.gender} vui lòng chọn mặt hàng cần hỗ trợ`
  return (
    <Card>
      <MyText text="* " category="regular.sub.headline" style={styles.star}>
        <MyText text={label} category="regular.sub.headline" style={styles.label} />
      </MyText>
      <View role="radiogroup" aria-label={label} style={styles.boxes}>
        {topics.map(({ topicId, topicName }) => (
          <Box
            key={topicId}
            text={topicName}
            isChosen={topicId === chosen}
            isDisabled={props.isDisabled}
            onPress={() => props.onChoose(topicId)}
          />
        ))}
      </View>
      <ErrorLine isShown={props.error !== undefined} text={props.error} gap={12} style={styles.error} />
    </Card>
  )
}

/** Between the boxes, three of which stand in a row. */
const GAP = 8

const styles = StyleSheet.create({
  loading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  animation: { width: 24, height: 24 },
  text: { color: ink.plain, lineHeight: 20 },
  star: { color: Colors.RED_300, lineHeight: 22 },
  label: { color: ink.strong },
  // Takes back the card's gap, which would stay while there is no error.
  error: { marginTop: -12 },
  boxes: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP },
  box: {
    width: (Mixins.width - 4 * SCREEN_MARGIN - 2 * GAP) / 3,
    minHeight: HIT_AREA,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: radius.small,
    borderColor: ground.border,
  },
  chosen: { borderColor: Colors.PRIMARY, backgroundColor: Colors.PRIMARY_100 },
  name: { color: ink.plain, lineHeight: 18, textAlign: 'center' },
  chosenName: { color: ink.onBrand, fontWeight: '700' },
  tick: {
    position: 'absolute',
    top: -1,
    right: -1,
    width: 20,
    height: 16,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomLeftRadius: radius.small,
    backgroundColor: Colors.PRIMARY,
  },
})
