import type { ReactElement } from 'react'
import { FlatList, StyleSheet, View } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { MediaPicture } from '@/components/media/MediaPicture'
import { Colors } from '@/foundation/theme/colors'
import { Mixins } from '@/foundation/theme/mixins'
import { radius } from '@/foundation/theme/shape'

const { scale } = Mixins
const TILE = scale(80)
const MARK = scale(20)
const TOUCH = scale(40)

/** A photo of the album, or a photo or film of the app's own camera. */
export type ChosenMedia = {
  uri?: string
  /** The picture that is shown for a film. */
  thumnail?: string
  type?: string
  /** Comes from the app's own camera. */
  isMedia?: boolean
}

type Props<Media extends ChosenMedia> = {
  lsMedia: readonly Media[]
  chooseImageAlbum: (media: Media, type: string | undefined) => void
  removeMediaImage: (media: Media) => void
  removeMediaVideo: (media: Media) => void
  ListHeaderComponent?: ReactElement | null
}

const isFilm = ({ type }: ChosenMedia) => type === 'video/mp4'

/** What a chat message will carry, each with a mark that takes it out again. */
export function FlatListImageChoose<Media extends ChosenMedia>(props: Props<Media>) {
  function remove(media: Media) {
    if (media.isMedia && media.type === 'image/jpeg') props.removeMediaImage(media)
    else if (media.isMedia && isFilm(media)) props.removeMediaVideo(media)
    else props.chooseImageAlbum(media, media.type)
  }

  return (
    <FlatList
      horizontal
      data={props.lsMedia}
      keyExtractor={(media, index) => `${media.uri ?? media.thumnail}${index}`}
      ListHeaderComponent={props.ListHeaderComponent}
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.content}
      renderItem={({ item }) => (
        <View>
          <MediaPicture
            link={(isFilm(item) ? item.thumnail : item.uri) ?? ''}
            isFilm={isFilm(item)}
            style={styles.tile}
          />
          <TouchableDebounce accessibilityLabel="Bỏ ảnh" onPress={() => remove(item)} style={styles.touch}>
            <View style={styles.mark}>
              <View style={styles.bar} />
            </View>
          </TouchableDebounce>
        </View>
      )}
    />
  )
}

const styles = StyleSheet.create({
  strip: { width: '100%', height: scale(90), flexGrow: 0 },
  content: { alignItems: 'center', gap: 10, paddingHorizontal: 10 },
  tile: { width: TILE, height: TILE, borderRadius: radius.small },
  touch: { position: 'absolute', top: 0, right: 0, width: TOUCH, height: TOUCH, alignItems: 'flex-end' },
  mark: {
    width: MARK,
    height: MARK,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: MARK / 2,
    backgroundColor: Colors.WHITE,
  },
  bar: { width: scale(10), height: scale(2), backgroundColor: Colors.CORAL_RED },
})
