import { memo, useEffect, useState } from 'react'
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { Avatar } from '@/components/media/Avatar'
import { MyText } from '@/components/text/MyText'
import type { Message, Sender } from '@/features/database/records'
import { MSG_TYPE } from '@/foundation/constants/enum'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { Mixins } from '@/foundation/theme/mixins'
import { ground, ink } from '@/foundation/theme/roles'
import { HIT_AREA, radius, SCREEN_MARGIN } from '@/foundation/theme/shape'
import { convert_time_format } from '@/foundation/utils/date'
import { serverTime } from '@/foundation/utils/serverTime'
import { picturesOf } from '../pictures'
import { MessageImage, MessageVideo } from './MessageMedia'
import { MessageText } from './MessageText'

/** In ms. After that the customer may send a message again that nobody has confirmed. */
const PATIENCE = 90_000

const STATES: Readonly<Record<string, string>> = {
  [MSG_TYPE.SENT]: 'Đang gửi',
  [MSG_TYPE.SERVER]: 'Đã nhận',
  [MSG_TYPE.RECEIVE]: 'Đã xem',
}

/** Turns true by itself when the time is over. */
function useIsStuck({ ack, _updated_at }: Message): boolean {
  const isSending = ack === MSG_TYPE.SENT
  const [now, setNow] = useState(serverTime)
  useEffect(() => {
    if (!isSending) return
    const left = Math.min(Math.max(_updated_at + PATIENCE - serverTime(), 0), PATIENCE)
    const timer = setTimeout(() => setNow(serverTime()), left + 1)
    return () => clearTimeout(timer)
  }, [isSending, _updated_at])
  return isSending && now - _updated_at > PATIENCE
}

const nameOf = (sender: Sender | null) => sender?.fullname || `Mã nhân viên: ${sender?.username ?? ''}`

type Handler = (message: Message) => void

function TimeLine({ message, isOwn, onResend }: { message: Message; isOwn: boolean; onResend: Handler }) {
  const isStuck = useIsStuck(message)
  const { ack, _updated_at } = message
  if (isOwn && _updated_at && (isStuck || ack === MSG_TYPE.FAILED)) {
    return (
      <TouchableDebounce onPress={() => onResend(message)} style={[styles.resend, styles.ownTime]}>
        <Picture name="ic_renew" size={13} color={Colors.RED_300} />
        <MyText text="Gửi lại" category="caption" style={styles.resendText} />
      </TouchableDebounce>
    )
  }
  const time = _updated_at ? convert_time_format(_updated_at, 'HH:mm') : ''
  const state = isOwn && time ? STATES[ack] : undefined
  return (
    <MyText
      text={state ? `${time} · ${state}` : time}
      category="caption"
      style={[styles.time, isOwn ? styles.ownTime : styles.othersTime]}
    />
  )
}

type BubbleProps = {
  message: Message
  older?: Message
  newer?: Message
  isOwn: boolean
  /** The customer's picture. */
  avatar?: string
  /** The form of address for the customer. */
  gender: string
  topicId?: string
  onHold: Handler
  onResend: Handler
}

/** One message of the chat: the customer's stand at the right, the staff's at the left. */
export const Bubble = memo(function Bubble(props: BubbleProps) {
  const { message, older, newer, isOwn, topicId, onHold, onResend } = props
  const { edited_by: sender, msg, attachments, isDeleted } = message
  const film = attachments?.find((attachment) => attachment.type === 'video')
  const hold = () => onHold(message)
  const isFollowed = sender?.id !== undefined && sender.id === newer?.edited_by?.id
  const picture = sender?.imagePath || (isOwn ? props.avatar : undefined)
  const withdrawn = isOwn ? `${props.gender} đã thu hồi một tin nhắn` : 'Hệ thống đã thu hồi tin nhắn'

  return (
    <View style={{ paddingBottom: isFollowed ? 2 : 5 }}>
      <View style={[styles.row, isOwn ? styles.ownRow : styles.othersRow]}>
        <View style={styles.face}>
          <Avatar rounded size={38} source={{ uri: picture }} />
        </View>
        <TouchableOpacity
          activeOpacity={1}
          accessible={false}
          // The tabulator would go through all that was ever said before it reached the field.
          focusable={false}
          onLongPress={hold}
          style={[
            styles.bubble,
            isOwn ? styles.own : styles.others,
            attachments && styles.bare,
            isDeleted && styles.withdrawn,
          ]}
        >
          {isDeleted ? (
            <MyText text={withdrawn} category="body.2" style={styles.withdrawnText} />
          ) : (
            <>
              {isOwn ? null : <MyText text={nameOf(sender)} category="caption" style={styles.name} />}
              {msg ? <MessageText message={message} topicId={topicId} /> : null}
              {picturesOf(message).length > 0 ? (
                <MessageImage
                  message={message}
                  neighbours={[older, newer]}
                  isOwn={isOwn}
                  onLongPress={hold}
                />
              ) : null}
              {film ? <MessageVideo uri={film.video_url} isOwn={isOwn} onLongPress={hold} /> : null}
            </>
          )}
        </TouchableOpacity>
      </View>
      <TimeLine message={message} isOwn={isOwn} onResend={onResend} />
    </View>
  )
})

const FRAME = 42
const CORNER = 2
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8, paddingHorizontal: SCREEN_MARGIN },
  ownRow: { flexDirection: 'row-reverse' },
  othersRow: { maxWidth: 0.75 * Mixins.width + 2 * SCREEN_MARGIN },
  face: {
    width: FRAME,
    height: FRAME,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: FRAME / 2,
    backgroundColor: Colors.WHITE,
  },
  bubble: {
    flexShrink: 1,
    maxWidth: 0.7 * Mixins.width,
    minHeight: 40,
    justifyContent: 'center',
    gap: 2,
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: radius.large,
  },
  own: { borderTopRightRadius: CORNER, borderColor: Colors.PRIMARY, backgroundColor: Colors.PRIMARY_100 },
  others: { borderTopLeftRadius: CORNER, borderColor: ground.border, backgroundColor: ground.card },
  bare: {
    padding: 0,
    paddingHorizontal: 0,
    paddingVertical: 0,
    borderWidth: 0,
    backgroundColor: Colors.TRANSPARENT,
  },
  withdrawn: {
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: ink.quiet,
    backgroundColor: Colors.TRANSPARENT,
  },
  withdrawnText: { color: ink.quiet, lineHeight: 20 },
  name: { color: ink.quiet, lineHeight: 18 },
  time: { marginTop: 4, marginBottom: 6, color: ink.quiet, lineHeight: 18 },
  ownTime: { alignSelf: 'flex-end', marginRight: 60 + SCREEN_MARGIN - 4 },
  othersTime: { marginLeft: 60 + SCREEN_MARGIN - 4 },
  resend: { flexDirection: 'row', alignItems: 'center', gap: 4, height: HIT_AREA, marginVertical: -8 },
  resendText: { color: Colors.RED_300, lineHeight: 18 },
})
