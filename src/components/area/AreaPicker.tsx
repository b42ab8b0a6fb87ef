import { StyleSheet, View } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { SearchField } from '@/components/inputs/SearchField'
import { ListPage } from '@/components/lists/ListPage'
import type { BaseViewWithLoadingProps } from '@/components/states/BaseViewWithLoading'
import { MyText } from '@/components/text/MyText'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { isMotionReduced } from '@/foundation/theme/reducedMotion'
import { ground, ink } from '@/foundation/theme/roles'
import { SCREEN_MARGIN } from '@/foundation/theme/shape'
import { MotionView } from '@/platform/motion'
import type { MotionStyle } from '@/platform/motion/types'

type Step = { title: string; isDone: boolean }

/** Tells screen readers in browsers which step is the current one. */
const CURRENT = { 'aria-current': 'step' }

/** How far the customer is in a few steps: a tick for each that is done, the name of each below. */
const StepLine = ({ steps, index }: { steps: readonly Step[]; index: number }) => (
  <View style={styles.steps}>
    {steps.map(({ title, isDone }, place) => {
      const isNow = place === index
      return (
        // biome-ignore lint/suspicious/noArrayIndexKey: a province and its district may have one name
        <View key={place} {...(isNow && CURRENT)} style={styles.step}>
          <View style={styles.marks}>
            <View style={[styles.bar, place <= index && styles.reached, place === 0 && styles.none]} />
            <View style={[styles.mark, isNow && styles.now, isDone && styles.done]}>
              {isDone ? <Picture name="icon_check" size={14} color={ink.onBrand} /> : null}
              {isNow && !isDone ? <View style={styles.dot} /> : null}
            </View>
            <View
              style={[styles.bar, place < index && styles.reached, place === steps.length - 1 && styles.none]}
            />
          </View>
          <MyText
            text={title}
            category={isNow ? 'bold.footnote' : 'regular.footnote'}
            numberOfLines={2}
            style={[styles.name, isNow && styles.nameNow]}
          />
        </View>
      )
    })}
  </View>
)

/** The list of the next step slides in from the right, where the line of steps leads. */
const SLIDING: MotionStyle = {
  animationName: {
    '0%': { opacity: 0, transform: [{ translateX: 120 }] },
    '100%': { opacity: 1, transform: [{ translateX: 0 }] },
  },
  animationDuration: '250ms',
}

const NothingFound = ({ text = 'Không tìm thấy khu vực phù hợp' }) => (
  <MyText text={text} category="body.2" style={styles.nothing} />
)

type AreaPickerProps = BaseViewWithLoadingProps & {
  /** Left out where each level has a sheet of its own. */
  steps?: readonly Step[]
  index?: number
  /** The names of the shown step that match `wanted`. */
  names: readonly string[]
  wanted?: string
  /** Without it there is no search. */
  onChangeWanted?: (text: string) => void
  placeholder?: string
  onChoose: (name: string, place: number) => void
}

/**
 * Province, district and ward, one after the other. It sends no requests: `AreaList` of the addresses feature does that
 * for it.
 */
export function AreaPicker(props: AreaPickerProps) {
  const { steps, index = 0, names, wanted = '', onChangeWanted, placeholder, onChoose, ...state } = props
  return (
    <View style={styles.page}>
      {steps ? <StepLine steps={steps} index={index} /> : null}
      {onChangeWanted && !state.isError ? (
        <View style={[styles.search, !steps && styles.belowTitle]}>
          <SearchField value={wanted} onChangeText={onChangeWanted} placeholder={placeholder} />
        </View>
      ) : null}
      <MotionView style={[styles.rest, !!steps && index > 0 && !isMotionReduced() && SLIDING]}>
        <ListPage
          {...state}
          // Words only: the keyboard would cover the picture that an empty list usually shows.
          renderEmptyView={
            wanted ? () => <NothingFound text={steps ? undefined : state.messageEmpty} /> : undefined
          }
          data={names}
          keyExtractor={(name, place) => `${place}${name}`}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.list}
          renderItem={({ item, index: place }) => (
            <TouchableDebounce onPress={() => onChoose(item, place)} style={styles.row}>
              <MyText text={item} category="regular.sub.headline" style={styles.rowText} />
            </TouchableDebounce>
          )}
        />
      </MotionView>
    </View>
  )
}

const MARK = 24

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden', backgroundColor: Colors.WHITE },
  rest: { flex: 1 },
  steps: { flexDirection: 'row', paddingVertical: 12, paddingHorizontal: SCREEN_MARGIN },
  step: { flex: 1, alignItems: 'center', gap: 8 },
  marks: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch' },
  bar: { flex: 1, height: 2, backgroundColor: ground.border },
  reached: { backgroundColor: Colors.PRIMARY },
  none: { backgroundColor: Colors.TRANSPARENT },
  mark: {
    width: MARK,
    height: MARK,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: MARK / 2,
    borderColor: ground.border,
    backgroundColor: Colors.WHITE,
  },
  now: { borderColor: Colors.PRIMARY },
  done: { borderColor: Colors.PRIMARY, backgroundColor: Colors.PRIMARY },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: Colors.PRIMARY },
  name: { paddingHorizontal: 4, color: ink.quiet, lineHeight: 18, textAlign: 'center' },
  nameNow: { color: ink.strong },
  search: { paddingHorizontal: SCREEN_MARGIN },
  belowTitle: { paddingTop: 12 },
  nothing: { padding: 24, color: ink.quiet, lineHeight: 20, textAlign: 'center' },
  list: { gap: 0, paddingTop: 8 },
  row: {
    minHeight: 52,
    justifyContent: 'center',
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderBottomColor: ground.line,
  },
  rowText: { color: ink.strong, lineHeight: 22 },
})
