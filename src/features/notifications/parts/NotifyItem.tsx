import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { CHOSEN, choosable } from '@/components/buttons/chosen'
import { DatedCard } from '@/components/surfaces/DatedCard'
import { MyText } from '@/components/text/MyText'
import { Colors } from '@/foundation/theme/colors'
import { ground, ink } from '@/foundation/theme/roles'
import { NotifyTypeEnum as Kind } from '../constants'
import type { NotifyListItem } from '../state/records'
import { type Act, buttonsOf } from './buttons'
import { NotifyButton } from './NotifyButton'

export type NotifyItemProps = {
  data: NotifyListItem
  /** When it came, as text: the row is drawn again when "Hôm nay" becomes a date after midnight. */
  time: string
  /** Chosen, to be deleted with others. */
  isExist: boolean
  onPress: (notice: NotifyListItem) => void
  onLongPress?: (notice: NotifyListItem) => void
  onAct: (act: Act, notice: NotifyListItem) => void
}

const WITH_CODES: readonly unknown[] = [Kind.OTP, Kind.CRMNotify, Kind.Link]

function NotifyChildContent({ notify }: { notify: NotifyListItem }) {
  const { title, content, dataExtraJson: extra } = notify
  const code = WITH_CODES.includes(extra?.typeNotifyVudiver) ? extra?.copyText : undefined
  const marks = code ? { isParsedText: true, highlightText: [code] } : {}
  return (
    <View style={styles.texts}>
      {extra ? <MyText {...marks} text={title} category="body.1" style={styles.title} /> : null}
      <MyText {...marks} text={content} category="caption" style={extra ? styles.content : styles.alone} />
    </View>
  )
}

const ItemSelectedMark = () => (
  <View style={styles.ring}>
    <View style={styles.dot} />
  </View>
)

/** One notification, with what can be done about it at once. */
export const NotifyItem = memo(function NotifyItem(props: NotifyItemProps) {
  const { data, time, isExist, onPress, onLongPress, onAct } = props
  const buttons = buttonsOf(data)
  return (
    <DatedCard
      logo={data.dataExtraJson?.thumnailBranch}
      time={time}
      hasButtons={buttons.length > 0}
      {...(isExist && CHOSEN)}
      onPress={() => onPress(data)}
      {...(onLongPress && choosable(() => onLongPress(data)))}
      style={[data.isSeen ? styles.seen : undefined, isExist && styles.chosen]}
    >
      <NotifyChildContent notify={data} />
      {buttons.length > 0 ? (
        <View style={styles.buttons}>
          {buttons.map(({ text, look, act }) => (
            <NotifyButton
              key={act}
              text={text}
              look={look}
              onPress={() => onAct(act, data)}
              style={buttons.length > 1 && styles.sharing}
            />
          ))}
        </View>
      ) : null}
      {isExist ? <ItemSelectedMark /> : null}
    </DatedCard>
  )
})

const styles = StyleSheet.create({
  seen: {
    borderWidth: 1,
    borderColor: ground.border,
    backgroundColor: 'transparent',
    boxShadow: 'none',
  },
  chosen: { paddingRight: 48 },
  texts: { gap: 8 },
  title: { color: Colors.SECONDARY_BLUE_400, lineHeight: 22 },
  content: { color: ink.plain, lineHeight: 18 },
  alone: { color: Colors.BLACK, lineHeight: 18 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 12 },
  // Less than half, which leaves room for the gap between two buttons.
  sharing: { flexGrow: 1, minWidth: '45%' },
  ring: {
    position: 'absolute',
    right: 12,
    top: '50%',
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: 10,
    borderColor: Colors.SECONDARY_BLUE_400,
  },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: Colors.SECONDARY_BLUE_400 },
})
