import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { MyText } from '@/components/text/MyText'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { ink } from '@/foundation/theme/roles'
import { HIT_AREA } from '@/foundation/theme/shape'

type ChoiceRowProps = {
  title: string
  titleStyle?: StyleProp<TextStyle>
  /** A second, quiet line. */
  note?: string
  isChosen: boolean
  /** Several may be chosen: a square in place of the circle. */
  isMany?: boolean
  isDisabled?: boolean
  /** At the right end: a price, a picture. */
  right?: ReactNode
  onPress: () => void
}

const MARK = 20
/** Free space above and below each row. */
const AIR = 11

/** The mark alone, for cards that are chosen as a whole. */
export const ChoiceDot = ({ isChosen, isMany }: { isChosen: boolean; isMany?: boolean }) => (
  <View style={[styles.mark, isMany && styles.square, isChosen && styles.chosen]}>
    {isChosen ? <Picture name="icon_check" size={14} color={ink.onBrand} /> : null}
  </View>
)

/** One line of a list from which the customer chooses. Chips are for words, this is for sentences. */
export const ChoiceRow = ({
  title,
  titleStyle,
  note,
  isChosen,
  isMany,
  isDisabled,
  right,
  onPress,
}: ChoiceRowProps) => (
  <TouchableDebounce
    role={isMany ? 'checkbox' : 'radio'}
    aria-checked={isChosen}
    debounceTime={0}
    disabled={isDisabled}
    onPress={onPress}
    style={[styles.row, isDisabled && styles.disabled]}
  >
    <ChoiceDot isChosen={isChosen} isMany={isMany} />
    <View style={styles.texts}>
      <MyText text={title} category="regular.sub.headline" style={[styles.title, titleStyle]} />
      {note ? <MyText text={note} category="body.2" numberOfLines={2} style={styles.note} /> : null}
    </View>
    {right}
  </TouchableDebounce>
)

type ChoiceGroupProps = { label: string; isMany?: boolean; children: ReactNode }

/** The rows of one question. Each has free space above and below, which the group takes back at its ends. */
export const ChoiceGroup = ({ label, isMany, children }: ChoiceGroupProps) => (
  <View role={isMany ? 'group' : 'radiogroup'} aria-label={label} style={styles.group}>
    {children}
  </View>
)

const styles = StyleSheet.create({
  group: { marginVertical: -AIR },
  row: { minHeight: HIT_AREA, flexDirection: 'row', gap: 12, paddingVertical: AIR },
  disabled: { opacity: 0.5 },
  mark: {
    width: MARK,
    height: MARK,
    marginTop: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: MARK / 2,
    borderColor: Colors.NEUTRALS_GRAY_6,
    backgroundColor: Colors.WHITE,
  },
  square: { borderRadius: 6 },
  chosen: { borderColor: Colors.PRIMARY, backgroundColor: Colors.PRIMARY },
  texts: { flex: 1, gap: 2 },
  title: { color: ink.strong, lineHeight: 22 },
  note: { color: ink.quiet, lineHeight: 20 },
})
