import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import { useRef, useState } from 'react'
import { Pressable, ScrollView, StyleSheet, View } from 'react-native'
import { ButtonRow } from '@/components/buttons/ButtonRow'
import { VudiverButton } from '@/components/buttons/VudiverButton'
import { PickerSheet } from '@/components/sheets/PickerSheet'
import { useViews } from '@/components/sheets/views'
import { MyText } from '@/components/text/MyText'
import { Colors } from '@/foundation/theme/colors'
import { ink } from '@/foundation/theme/roles'
import { HIT_AREA, radius, SCREEN_MARGIN } from '@/foundation/theme/shape'
import { type Day, daysIn, FIRST_YEAR, LAST_YEAR } from '../birthday'

type BirthdayPickerProps = { day: Day; onChoose: (day: Day) => void; onClosed: () => void }

type ColumnProps = {
  title: string
  first: number
  last: number
  value: number
  onChange: (value: number) => void
}

/** How many lines stay in sight above the chosen one, so that it stands in the middle. */
const LINES_ABOVE = 2

function Column({ title, first, last, value, onChange }: ColumnProps) {
  const { ScrollView: Scroll = ScrollView } = useViews()
  const chosen = { x: 0, y: Math.max(value - first - LINES_ABOVE, 0) * HIT_AREA }
  const [start] = useState(chosen)
  const list = useRef<ScrollView>(null)
  const values = Array.from({ length: last - first + 1 }, (_, index) => first + index)
  return (
    <View style={styles.column}>
      <MyText text={title} category="caption" style={styles.title} />
      <Scroll
        ref={list}
        role="radiogroup"
        aria-label={title}
        showsVerticalScrollIndicator={false}
        // Needed besides `contentOffset`, which browsers don't know, and which does nothing when the phone is turned.
        onLayout={() => list.current?.scrollTo({ ...chosen, animated: false })}
        contentOffset={start}
      >
        {values.map((each) => (
          <Pressable
            key={each}
            role="radio"
            aria-checked={each === value}
            aria-label={`${title} ${each}`}
            onPress={() => onChange(each)}
            style={[styles.line, each === value && styles.chosen]}
          >
            <MyText
              text={String(each).padStart(2, '0')}
              category={each === value ? 'subtitle.1' : 'body.1'}
            />
          </Pressable>
        ))}
      </Scroll>
    </View>
  )
}

/** Day, month and year in three columns. In a calendar, customers would have to leaf back through decades. */
export function BirthdayPicker({ day: given, onChoose, onClosed }: BirthdayPickerProps) {
  const [{ year, month, day }, setDay] = useState({
    ...given,
    year: Math.min(Math.max(given.year, FIRST_YEAR), LAST_YEAR),
  })
  const sheet = useRef<BottomSheetModal>(null)
  const change = (part: Partial<Day>) => {
    const next = { year, month, day, ...part }
    setDay({ ...next, day: Math.min(next.day, daysIn(next.year, next.month)) })
  }
  return (
    <PickerSheet
      sheet={sheet}
      title="Chọn ngày sinh"
      snapPointsList={['60%']}
      enableContentPanningGesture={false}
      onClosed={onClosed}
    >
      <View style={styles.columns}>
        <Column
          title="Ngày"
          first={1}
          last={daysIn(year, month)}
          value={day}
          onChange={(value) => change({ day: value })}
        />
        <Column
          title="Tháng"
          first={1}
          last={12}
          value={month}
          onChange={(value) => change({ month: value })}
        />
        <Column
          title="Năm"
          first={FIRST_YEAR}
          last={LAST_YEAR}
          value={year}
          onChange={(value) => change({ year: value })}
        />
      </View>
      <View style={styles.buttons}>
        <ButtonRow>
          <VudiverButton text="Huỷ" type="gray" onPress={() => sheet.current?.close()} />
          <VudiverButton
            text="Xác nhận"
            onPress={() => {
              onChoose({ year, month, day })
              sheet.current?.close()
            }}
          />
        </ButtonRow>
      </View>
    </PickerSheet>
  )
}

const styles = StyleSheet.create({
  columns: { flex: 1, flexDirection: 'row', gap: 8, paddingHorizontal: SCREEN_MARGIN, paddingTop: 12 },
  column: { flex: 1, gap: 4 },
  title: { color: ink.quiet, textAlign: 'center', lineHeight: 18 },
  line: {
    height: HIT_AREA,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.small,
  },
  chosen: { backgroundColor: Colors.YELLOW_950 },
  buttons: { padding: SCREEN_MARGIN },
})
