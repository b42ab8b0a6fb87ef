import { useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { MyText } from '@/components/text/MyText'
import { Colors } from '@/foundation/theme/colors'
import { ground, ink, readable } from '@/foundation/theme/roles'
import { formatDisplayPoint } from '@/foundation/utils/number'
import { type MonthBar, ticksOf } from './months'

type MonthBarsProps = {
  bars: readonly MonthBar[]
  /** Where the value axis ends, in the bars' own unit. */
  top: number
  /** The word for that unit, such as "nghìn". */
  unit: string
  /** A value as it is written above its bar. */
  format: (value: number) => string
}

const KINDS = [
  { name: 'earned', title: 'Tích điểm', color: Colors.SEMANTIC_GREEN, past: Colors.SEMANTIC_GREEN_200 },
  { name: 'used', title: 'Sử dụng điểm', color: Colors.SEMANTIC_RED, past: Colors.SEMANTIC_RED_200 },
] as const

const AXIS = 139
/** Free space above the longest bar, for its value. */
const ROOM = 18
const TICK = 14
/** Free space for the numbers beside the axis. */
const MARGIN = 42

const tickText = (value: number) =>
  Number.isInteger(value) ? formatDisplayPoint(value, '') : String(value).replace('.', ',')

/** Points earned and used, month by month. A tap on a month writes its values above its bars, another takes them away. */
export function MonthBars({ bars, top, unit, format }: MonthBarsProps) {
  const [label, setLabel] = useState({ isShown: false, month: '' })
  const present = bars.at(-1)?.month
  return (
    <View style={styles.chart}>
      <View style={styles.legend}>
        {KINDS.map(({ name, title, color }) => (
          <View key={name} style={styles.kind}>
            <View style={[styles.dot, { backgroundColor: color }]} />
            <MyText text={title} category="caption" style={styles.text} />
          </View>
        ))}
      </View>
      <MyText text={unit ? `Số Điểm (${unit})` : 'Số Điểm'} category="caption" style={styles.text} />
      <View style={styles.field}>
        {ticksOf(top).map((value) => (
          <View key={value} aria-hidden style={[styles.tick, { bottom: (value / top) * AXIS - TICK / 2 }]}>
            <MyText text={tickText(value)} category="overline" numberOfLines={1} style={styles.tickText} />
            <View style={styles.line} />
          </View>
        ))}
        {bars.map((bar) => {
          const isLabelled = label.isShown && label.month === bar.month
          return (
            <Pressable
              key={bar.month}
              accessibilityRole="button"
              accessibilityLabel={`Tháng ${bar.month}: tích ${format(bar.earned)}, sử dụng ${format(bar.used)} ${unit}`}
              onPress={() => setLabel({ isShown: !label.isShown, month: bar.month })}
              style={styles.month}
            >
              {KINDS.map(({ name, color, past }) => (
                <View key={name} style={styles.column}>
                  {isLabelled && bar[name] > 0 ? (
                    <MyText
                      text={format(bar[name])}
                      category="overline"
                      numberOfLines={1}
                      style={[styles.value, styles[name], { color: readable(color) }]}
                    />
                  ) : null}
                  <View
                    style={[
                      styles.bar,
                      { height: barHeight(bar[name] / top) },
                      { backgroundColor: bar.month === present ? color : past },
                    ]}
                  />
                </View>
              ))}
            </Pressable>
          )
        })}
      </View>
      <View style={styles.months}>
        {bars.map(({ month }) => (
          <MyText key={month} text={month} category="caption" style={styles.monthName} />
        ))}
      </View>
      <MyText text="Tháng" category="caption" style={styles.axis} />
    </View>
  )
}

/** At least 2 points high, so that a small amount can still be seen. */
const barHeight = (part: number) => (part > 0 ? Math.max(2, Math.min(1, part) * AXIS) : 0)

const styles = StyleSheet.create({
  chart: { gap: 8 },
  legend: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16 },
  kind: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  text: { color: ink.quiet, lineHeight: 18 },
  field: { flexDirection: 'row', height: AXIS + ROOM, paddingLeft: MARGIN },
  tick: {
    position: 'absolute',
    right: 0,
    left: 0,
    height: TICK,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
  },
  tickText: { width: MARGIN - 6, color: ink.quiet, lineHeight: TICK, letterSpacing: 0 },
  line: { flex: 1, height: 1, backgroundColor: ground.line },
  month: { flex: 1, flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'center', gap: 4 },
  column: { width: 12, alignItems: 'center' },
  bar: { width: 12, borderTopLeftRadius: 4, borderTopRightRadius: 4 },
  // In browsers a text of one line is no wider than its bar, unless it has a limit of its own.
  value: { width: 44, maxWidth: 44, lineHeight: 14 },
  earned: { alignSelf: 'flex-end', textAlign: 'right' },
  used: { alignSelf: 'flex-start', textAlign: 'left' },
  months: { flexDirection: 'row', paddingLeft: MARGIN },
  monthName: { flex: 1, color: ink.quiet, textAlign: 'center' },
  axis: { color: ink.quiet, textAlign: 'right' },
})
