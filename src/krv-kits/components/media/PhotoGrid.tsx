import { memo } from 'react'
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import { TouchArea } from '../controls/TouchArea'
import { MyText } from '../text/MyText'
import { Mixins } from '../theme/mixins'
import { ImageLoad, type ImageLoadProps } from './ImageLoad'

/** With a `name`, the picture's address is `link` followed by that name. */
type Item = { name?: string; uri?: string }

export type PhotoGridProps = {
  source: readonly Item[]
  link?: string
  /** The number on the last tile; 0 counts the pictures that have no tile. */
  numberImagesToShow?: number
  onPressImage?: (() => void) | null
  imageProps?: Partial<ImageLoadProps>
  imageStyle?: StyleProp<ViewStyle>
  styles?: StyleProp<ViewStyle>
  textStyles?: StyleProp<TextStyle>
}

const MOST = 4
const WIDTH = Mixins.width - 20
const ROW = 150

/** Up to four pictures of a list, and how many more there are. */
export const PhotoGrid = memo(function PhotoGrid(props: PhotoGridProps) {
  const { source, link = '', numberImagesToShow = 0, onPressImage } = props
  const shown = source.slice(0, MOST)
  if (shown.length === 0) return null

  const onTop = shown.length === MOST ? 2 : 1
  const rows = [shown.slice(0, onTop), shown.slice(onTop)].filter((row) => row.length > 0)
  const more = numberImagesToShow || Math.max(0, source.length - MOST)
  const sourceOf = (item: Item) => (typeof item.name === 'string' ? { uri: link + item.name } : item)

  return (
    <View style={[styles.grid, props.styles]}>
      {rows.map((row, line) => (
        <View key={row === rows[0] ? 'top' : 'bottom'} style={line === 0 ? styles.top : styles.bottom}>
          {row.map((item, place) => {
            const isCounting = more > 0 && line === 1 && place === row.length - 1
            return (
              <TouchArea
                // biome-ignore lint/suspicious/noArrayIndexKey: the same picture may stand in a list twice
                key={place}
                aria-label={isCounting ? `Xem thêm ${more} ảnh` : 'Xem ảnh'}
                pressedOpacity={0.7}
                onPress={() => onPressImage?.()}
                style={[styles.tile, { width: WIDTH / row.length }, props.imageStyle]}
              >
                <ImageLoad
                  {...(isCounting ? undefined : props.imageProps)}
                  source={sourceOf(item)}
                  style={styles.photo}
                />
                {isCounting ? (
                  <View style={styles.count}>
                    <MyText text={`+${more}`} style={[styles.number, props.textStyles]} />
                  </View>
                ) : null}
              </TouchArea>
            )
          })}
        </View>
      ))}
    </View>
  )
})

const styles = StyleSheet.create({
  grid: { width: WIDTH, height: 2 * ROW },
  top: { flex: 1, flexDirection: 'row' },
  bottom: { height: ROW, flexDirection: 'row' },
  tile: { height: ROW, borderWidth: 1, borderColor: '#ffffff' },
  photo: { width: '100%', height: '100%' },
  count: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(200, 200, 200, .5)',
  },
  number: { color: '#ffffff', fontSize: 30, lineHeight: 38 },
})
