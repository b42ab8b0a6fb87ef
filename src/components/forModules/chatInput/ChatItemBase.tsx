import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { ENUM_STATUS_ITEM_CHAT, type SentItem } from '@/components/chatInput/sentItem'
import { KImage } from '@/components/media/KImage'
import { MediaPicture } from '@/components/media/MediaPicture'
import { MyText } from '@/components/text/MyText'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { Mixins } from '@/foundation/theme/mixins'
import { ink } from '@/foundation/theme/roles'
import { radius } from '@/foundation/theme/shape'
import { convert_format_HHhMM, formatDateDDMMYYYY, isValidDate } from '@/foundation/utils/date'

const { scale } = Mixins
const { SENTING, SUCCESS, FAILED } = ENUM_STATUS_ITEM_CHAT

const STATUS: Record<number, string> = {
  [SENTING]: 'Đang gửi yêu cầu',
  [SUCCESS]: 'Đã tiếp nhận',
  [FAILED]: 'Thất bại',
}

function momentOf(time: number | string): string {
  const date = new Date(time)
  if (time === '' || !isValidDate(date)) return ''
  return `Ngày ${formatDateDDMMYYYY(date)} lúc ${convert_format_HHhMM(date)}`
}

/** A link after the upload, or the record of the file before it. */
type Media = string | { uri?: string; path?: string; type?: string }

function MediaOf({ media }: { media: Media }) {
  if (typeof media === 'string') return <KImage source={{ uri: media }} style={styles.media} />
  const isFilm = media.type?.includes('video')
  return <MediaPicture link={media.uri ?? media.path ?? ''} isFilm={isFilm} style={styles.media} />
}

/** A message that was sent, and how far it has come. */
export const ChatItemBase = memo(function ChatItemBase({ data }: { data: SentItem }) {
  const { avatar, title, content, time, medias } = data._data
  const footer = [STATUS[data._status], momentOf(time)].filter(Boolean).join(' · ')
  return (
    <View style={styles.row}>
      <Picture source={avatar} style={styles.avatar} />
      <View style={styles.column}>
        {title ? <MyText text={title} typeFont="bold" /> : null}
        {content ? <MyText text={content} category="body.2" style={styles.content} /> : null}
        {(medias as Media[]).map((media, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a sent message keeps its pictures
          <MediaOf key={index} media={media} />
        ))}
        <MyText text={footer} category="caption" style={styles.footer} />
      </View>
    </View>
  )
})

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, padding: 16 },
  avatar: { width: scale(30), height: scale(30), borderRadius: scale(15), backgroundColor: Colors.RED },
  column: { flex: 1, gap: 8, paddingBottom: 12, borderBottomWidth: 1, borderColor: Colors.GAINSBORO },
  content: { color: ink.strong },
  media: {
    width: '100%',
    height: scale(100),
    borderWidth: 1,
    borderRadius: radius.small,
    borderColor: Colors.WHITE,
  },
  footer: { marginTop: scale(15) - 8, color: Colors.SEMANTIC_GREEN_400 },
})
