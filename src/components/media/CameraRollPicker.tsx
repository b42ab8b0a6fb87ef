import { type ReactNode, useEffect, useRef, useState } from 'react'
import { FlatList, type StyleProp, StyleSheet, TouchableOpacity, type ViewStyle } from 'react-native'
import { MyText } from '@/components/text/MyText'
import { pickMultiple } from '@/device/media/pickers'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { ink } from '@/foundation/theme/roles'
import { pressedOpacity } from '@/foundation/theme/shape'
import { photos } from '@/platform/photos'
import { KImage } from './KImage'

export type AlbumImage = { uri: string; width: number; height: number }

const PER_ROW = 3
const PAGE = 30
const GAP = 4
/**
 * For photos from a browser's dialog. They come large, like those of a phone's album: callers make them smaller
 * themselves.
 */
const LARGE = { maxWidth: 2048, maxHeight: 2048 }

/** The phone's newest photos, more with each call of `more`, and those that the customer took out of the browser's dialog. */
function useAlbum() {
  const [album, setAlbum] = useState<AlbumImage[]>([])
  const next = useRef<{ after?: string; isBusy: boolean; hasMore: boolean }>({
    isBusy: false,
    hasMore: photos.canList,
  })

  function more(): void {
    const { after, isBusy, hasMore } = next.current
    if (isBusy || !hasMore) return
    next.current.isBusy = true
    photos.list({ first: PAGE, after, mediaType: 'photo' }).then(
      (page) => {
        next.current = { after: page.end, isBusy: false, hasMore: page.hasMore }
        setAlbum((before) => [...before, ...page.items])
      },
      () => {
        next.current.isBusy = false
      },
    )
  }
  useEffect(more, [])

  return { album, more, add: (images: AlbumImage[]) => setAlbum((before) => [...images, ...before]) }
}

type Props = {
  selected?: readonly AlbumImage[]
  /** Taps on further photos do nothing. */
  maximum?: number
  /** Gets the whole new selection. */
  onChange: (selection: AlbumImage[]) => void
  /** Lies over a chosen photo; `place` counts from 1. */
  renderMarker?: (place: number) => ReactNode
  style?: StyleProp<ViewStyle>
}

/** The photos of all albums, to choose one or several. */
export function CameraRollPicker({ selected = [], maximum = 1, onChange, renderMarker, style }: Props) {
  const { album, more, add } = useAlbum()

  function press(image: AlbumImage) {
    const rest = selected.filter(({ uri }) => uri !== image.uri)
    if (rest.length < selected.length) onChange(rest)
    else if (selected.length < maximum) onChange([...selected, image])
  }

  async function openDialog() {
    const maxFiles = maximum - selected.length
    if (maxFiles <= 0) return
    // A customer who cancels stays where they were.
    const picked = await pickMultiple({ mediaType: 'photo', maxFiles, ...LARGE }).catch(() => undefined)
    if (!picked) return
    add(picked)
    onChange([...selected, ...picked])
  }

  const dialogTile = (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={pressedOpacity.filled}
      onPress={openDialog}
      style={styles.dialog}
    >
      <Picture name="ic_photo" size={24} color={ink.action} />
      <MyText text="Chọn ảnh từ thiết bị" category="subtitle.2" style={{ color: ink.action }} />
    </TouchableOpacity>
  )

  return (
    <FlatList
      data={album}
      numColumns={PER_ROW}
      keyExtractor={({ uri }) => uri}
      onEndReached={more}
      style={[styles.grid, style]}
      contentContainerStyle={styles.content}
      columnWrapperStyle={styles.row}
      ListHeaderComponent={photos.canList ? null : dialogTile}
      ListEmptyComponent={
        photos.canList ? <MyText text="Không có hình ảnh." category="body.2" style={styles.empty} /> : null
      }
      extraData={selected}
      renderItem={({ item, index }) => {
        const place = selected.findIndex(({ uri }) => uri === item.uri) + 1
        return (
          <TouchableOpacity
            accessibilityRole="checkbox"
            accessibilityLabel={`Ảnh ${index + 1}`}
            aria-checked={place > 0}
            activeOpacity={pressedOpacity.filled}
            onPress={() => press(item)}
            style={styles.tile}
          >
            <KImage source={{ uri: item.uri }} style={styles.picture} />
            {place > 0 ? renderMarker?.(place) : null}
          </TouchableOpacity>
        )
      }}
    />
  )
}

const styles = StyleSheet.create({
  grid: { flex: 1 },
  content: { gap: GAP, padding: GAP },
  row: { gap: GAP },
  // Grows into the room of the gaps, and stays a third in a row that isn't full.
  tile: { flexBasis: `${100 / PER_ROW - 1}%`, aspectRatio: 1 },
  picture: { width: '100%', height: '100%' },
  dialog: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, height: 56 },
  empty: { padding: 24, textAlign: 'center', color: Colors.NEUTRALS_400 },
})
