import { Colors } from '@/foundation/theme/colors'
import { ink, readable } from '@/foundation/theme/roles'
import { formatDisplayPoint, formatMoney, type Amount as Value } from '@/foundation/utils/number'
import { MyText, type MyTextProps } from './MyText'

type AmountProps = Omit<MyTextProps, 'text' | 'children'> & {
  value: Value
  /** Money ends in "₫". Points have no sign, so the text beside them has to say "điểm". */
  unit: 'money' | 'points'
  /** For what came or went: "+" and green, "-" and red. */
  isChange?: boolean
  color?: string
}

/** Every amount of money or points. Its digits have one width, so that amounts below each other line up. */
export function Amount({ value, unit, isChange, color, style, ...look }: AmountProps) {
  const digits = unit === 'money' ? formatMoney(value) : formatDisplayPoint(value, '')
  const isGain = isChange && Number(value) > 0
  const changeColor = Number(value) < 0 ? Colors.SEMANTIC_RED : Colors.SEMANTIC_GREEN
  return (
    <MyText
      category="subtitle.2"
      numberOfLines={1}
      {...look}
      text={`${isGain ? '+' : ''}${digits}`}
      style={[{ color: readable(color ?? (isChange ? changeColor : ink.strong)) }, FIGURES, style]}
    />
  )
}

const FIGURES = { fontVariant: ['tabular-nums' as const] }
