import { Children, createContext, type ReactNode, use } from 'react'
import { StyleSheet, View } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { TouchRoom } from '@/components/buttons/TouchRoom'
import { MyText } from '@/components/text/MyText'
import { Picture, type PictureName } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { ground, ink } from '@/foundation/theme/roles'
import { hitSlopFor, SCREEN_MARGIN } from '@/foundation/theme/shape'
import { Card } from './Card'

export type RowProps = {
  title: string
  /** A second, quiet line. */
  note?: string
  /** The name of a packaged picture. */
  icon?: PictureName
  /** In place of the icon. */
  left?: ReactNode
  /** In place of the arrow: a value, a tag, a switch. */
  right?: ReactNode
  /** With it the row shows an arrow, unless something else stands at the right. */
  onPress?: () => void
  /** Puts an info button behind the title. For rows that are no button themselves. */
  onPressInfo?: () => void
}

const ICON = 24
const INFO = 18

/** On a card a row reaches to the right edge, so that its arrow is hit there too. */
const IsOnCard = createContext(false)

/** One line of a menu, of settings or of a list to choose from. */
export function Row({ title, note, icon, left, right, onPress, onPressInfo }: RowProps) {
  const isOnCard = use(IsOnCard)
  const content = (
    <>
      {left ?? (icon ? <Picture name={icon} size={ICON} color={ink.plain} /> : null)}
      <View style={styles.texts}>
        <View style={styles.titleLine}>
          <MyText text={title} category="regular.sub.headline" style={styles.title} />
          {onPressInfo ? (
            <TouchableDebounce accessibilityLabel={`Giải thích: ${title}`} onPress={onPressInfo}>
              <TouchRoom reach={hitSlopFor(INFO)} />
              <Picture name="ic_info_circle" size={INFO} color={ink.quiet} />
            </TouchableDebounce>
          ) : null}
        </View>
        {note ? <MyText text={note} category="body.2" style={styles.note} /> : null}
      </View>
      {right ? <View style={styles.right}>{right}</View> : null}
      {onPress && !right ? <Picture name="ic_right" size={16} color={Colors.NEUTRALS_500} /> : null}
    </>
  )
  const row = [styles.row, isOnCard && styles.onCard]
  if (!onPress) return <View style={row}>{content}</View>
  return (
    <TouchableDebounce onPress={onPress} style={row}>
      {content}
    </TouchableDebounce>
  )
}

/** Rows on one card, with lines between them. */
export const RowGroup = ({ children }: { children: ReactNode }) => (
  <Card style={styles.group}>
    <IsOnCard.Provider value={true}>
      {Children.toArray(children).map((row, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: `toArray` has given the rows their keys; this is the line's
        <View key={index} style={index > 0 && styles.line}>
          {row}
        </View>
      ))}
    </IsOnCard.Provider>
  </Card>
)

const styles = StyleSheet.create({
  group: { gap: 0, padding: 0, paddingLeft: SCREEN_MARGIN },
  line: { borderTopWidth: 1, borderTopColor: ground.line },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    paddingVertical: 12,
  },
  onCard: { paddingRight: SCREEN_MARGIN },
  texts: { flex: 1, gap: 2 },
  // A long value leaves the title its half of the row.
  right: { flexShrink: 1, maxWidth: '50%' },
  titleLine: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flexShrink: 1, color: ink.strong, lineHeight: 22 },
  note: { color: ink.quiet, lineHeight: 20 },
})
