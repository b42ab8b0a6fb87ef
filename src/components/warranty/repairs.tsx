import { memo, useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { Tag } from '@/components/marks/Tag'
import { Avatar } from '@/components/media/Avatar'
import { KImage } from '@/components/media/KImage'
import { VideoThumbnail } from '@/components/media/VideoThumbnail'
import { VideoViewer } from '@/components/media/viewers'
import { ElementResult } from '@/components/states/ElementResult'
import { MyText } from '@/components/text/MyText'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { ink } from '@/foundation/theme/roles'
import { HIT_AREA, radius } from '@/foundation/theme/shape'
import { convert_day_DDMM_YYYY } from '@/foundation/utils/date'
import { stepStatus, type WarrantyStepProps } from './records'

const isVideo = (link: string) => link.includes('.mp4')

type ItemDetailGuaranteeProps = {
  data: WarrantyStepProps
  previewMedia: (photos: string[], index: number) => void
}

/** One step of a repair: what was said, shown and decided. */
export const ItemDetailGuarantee = memo(function ItemDetailGuarantee(props: ItemDetailGuaranteeProps) {
  const { data, previewMedia } = props
  const [playing, setPlaying] = useState('')
  const media = Array.isArray(data.listImage) ? data.listImage : []
  const photos = media.filter((link) => !isVideo(link))
  return (
    <View style={styles.step}>
      <Avatar size={40} rounded source={{ uri: data.avatar }} />
      <View style={styles.texts}>
        <Tag text={stepStatus(data)} tone="good" isOutlined />
        <MyText text={data.description ?? ''} category="body.2" style={styles.text} />
        {media.filter(isVideo).map((link) => (
          <Pressable
            key={link}
            role="button"
            aria-label="Xem video"
            onPress={() => setPlaying(link)}
            style={styles.film}
          >
            <VideoThumbnail uri={link} />
          </Pressable>
        ))}
        <View style={styles.photos}>
          {photos.map((link, index) => (
            <Pressable
              key={link}
              role="button"
              aria-label={`Ảnh ${index + 1}`}
              onPress={() => previewMedia(photos, index)}
              style={styles.photo}
            >
              <KImage source={{ uri: link }} resizeMode="cover" style={styles.picture} />
            </Pressable>
          ))}
        </View>
        {data.createdDate ? (
          <MyText text={convert_day_DDMM_YYYY(data.createdDate)} category="caption" style={styles.date} />
        ) : null}
      </View>
      <VideoViewer visible={!!playing} uri={playing} onRequestClose={() => setPlaying('')} />
    </View>
  )
})

type Answer = { answerID: number | string; answerName: string }
type RatingGuaranteeProps = {
  data: { questionName: string; listAnswer: Answer[] }
  sentRating: (answer: Answer) => void
}

export const RatingGuarantee = ({ data, sentRating }: RatingGuaranteeProps) => (
  <View style={styles.rating}>
    <MyText text={data.questionName} category="subtitle.2" style={styles.text} />
    <View style={styles.stars}>
      {data.listAnswer.map((answer) => (
        <TouchableDebounce
          key={answer.answerID}
          accessibilityLabel={answer.answerName}
          onPress={() => sentRating(answer)}
          style={styles.star}
        >
          <Picture name="ic_start" size={32} />
          <MyText text={answer.answerName} category="caption" style={styles.date} />
        </TouchableDebounce>
      ))}
    </View>
  </View>
)

type EmptyElementProps = { content: string; actionButton?: () => void; hideButtonRetry?: boolean }

export const EmptyElement = ({ content, actionButton, hideButtonRetry }: EmptyElementProps) => (
  <ElementResult
    props={{ nameImage: 'ic_bill', content, nameButton: 'Tải lại mới nhất', actionButton, hideButtonRetry }}
  />
)

type Option = { brandId: number; brandName: string }
type TabItemProps = { tabCurrent: Option; item: Option; onPress: (item: Option) => void }

export const TabItem = ({ tabCurrent, item, onPress }: TabItemProps) => {
  const isOpen = tabCurrent.brandId === item.brandId
  return (
    <TouchableDebounce
      accessibilityRole="tab"
      aria-selected={isOpen}
      debounceTime={0}
      onPress={() => onPress(item)}
      style={styles.tab}
    >
      <MyText
        text={item.brandName}
        numberOfLines={1}
        category={isOpen ? 'bold.sub.headline' : 'regular.sub.headline'}
        style={isOpen ? styles.openTab : styles.date}
      />
      {isOpen ? <View style={styles.bar} /> : null}
    </TouchableDebounce>
  )
}

const styles = StyleSheet.create({
  step: { flexDirection: 'row', gap: 12, padding: 16 },
  texts: { flex: 1, gap: 8 },
  text: { color: ink.plain, lineHeight: 20 },
  date: { color: ink.quiet },
  film: { width: '100%', aspectRatio: 16 / 9, borderRadius: radius.small, overflow: 'hidden' },
  photos: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  photo: { width: '30%', aspectRatio: 1, borderRadius: radius.small, overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
  rating: { gap: 12, padding: 16 },
  stars: { flexDirection: 'row', justifyContent: 'space-between' },
  star: { minWidth: HIT_AREA, alignItems: 'center', gap: 4 },
  tab: { minHeight: HIT_AREA, justifyContent: 'center', paddingHorizontal: 12 },
  openTab: { color: ink.strong },
  bar: {
    position: 'absolute',
    bottom: 0,
    alignSelf: 'center',
    width: '65%',
    height: 2,
    backgroundColor: Colors.YELLOW_500,
  },
})
