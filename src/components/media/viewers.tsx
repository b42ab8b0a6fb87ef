/** The viewers that screens and feature modules know by name. Each is `MediaViewer` with settings of its own. */
import { useMemo, useState } from 'react'
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { TouchRoom } from '@/components/buttons/TouchRoom'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { Mixins } from '@/foundation/theme/mixins'
import { hitSlopFor } from '@/foundation/theme/shape'
import { useInsets } from '@/foundation/theme/useInsets'
import { deviceInfo } from '@/platform/deviceInfo'
import { ClosePreviewModalButton } from './ClosePreviewModalButton'
import { MediaViewer } from './MediaViewer'
import { isFilmFile, type PickedFile } from './PickedTile'

type ViewerProps = { visible?: boolean; onRequestClose?: () => void }

/** Only the ending of an address tells whether it leads to a film. */
export const isFilmLink = (link: unknown): link is string => typeof link === 'string' && link.includes('.mp4')

export const VideoViewer = ({ visible, onRequestClose, uri }: ViewerProps & { uri: string }) => (
  <MediaViewer visible={visible} onClose={onRequestClose} media={[{ link: uri, isFilm: true }]} />
)

const DISC = Mixins.scale(40)

function RoundClose({ onPress }: { onPress?: () => void }) {
  const { top } = useInsets()
  return (
    <TouchableDebounce
      accessibilityLabel="Đóng"
      onPress={onPress}
      style={[styles.disc, { top: Math.max(top, 16) }]}
    >
      <TouchRoom reach={hitSlopFor(DISC)} />
      <Picture name="ic_close" size={20} color={Colors.NEUTRALS_100} />
    </TouchableDebounce>
  )
}

/** While a viewer is hidden, feature modules may have nothing to show in it yet. */
type ViewerMediasProps = ViewerProps & { medias?: ReadonlyArray<{ uri: string }> | null; index?: number }

/** Opens again at the page where the customer left it. */
export function ViewerMedias({ visible, onRequestClose, medias, index = 0 }: ViewerMediasProps) {
  const [page, setPage] = useState(index)
  return (
    <MediaViewer
      visible={visible}
      onClose={onRequestClose}
      media={medias?.map(({ uri }) => ({ link: uri, isFilm: isFilmLink(uri) })) ?? []}
      index={page}
      onTurn={setPage}
      isSparing
      counterStyle={null}
      closeButton={<RoundClose onPress={onRequestClose} />}
    />
  )
}

export type ViewerImage = {
  url: string
  width?: number
  height?: number
  props?: { source?: { headers?: Record<string, string> } }
}

type ImagesViewerProps = ViewerProps & {
  imageUrls?: readonly ViewerImage[] | null
  index?: number
  /** The way back has been pressed. */
  onPress?: () => void
  onSwipeDown?: () => void
  style?: StyleProp<ViewStyle>
}

export function ImagesViewer({ imageUrls, onPress, onRequestClose, ...props }: ImagesViewerProps) {
  // A new record of headers would load the picture anew.
  const media = useMemo(
    () => imageUrls?.map((image) => ({ link: image.url, headers: image.props?.source?.headers })) ?? [],
    [imageUrls],
  )
  return (
    <MediaViewer
      {...props}
      media={media}
      onClose={onRequestClose}
      closeButton={<ClosePreviewModalButton onPress={onPress ?? onRequestClose} color={Colors.YELLOW_50} />}
      counterStyle={styles.raised}
      hasPlainCounter
    />
  )
}

const CROSS = Mixins.scale(24)

type ImagesViewerLocalProps = ViewerProps & {
  imageUrls: readonly PickedFile[]
  activePreviewItemIdx: number
  /** A plain cross, and no counter. */
  isPlain?: boolean
}

export function ImagesViewerLocal(props: ImagesViewerLocalProps) {
  const { visible, onRequestClose, imageUrls, activePreviewItemIdx, isPlain } = props
  const cross = (
    <TouchableDebounce accessibilityLabel="Đóng" onPress={onRequestClose} style={styles.cross}>
      <TouchRoom reach={15} />
      <Picture name="ic_close" size={CROSS} color={Colors.WHITE} />
    </TouchableDebounce>
  )
  return (
    <MediaViewer
      visible={visible}
      onClose={onRequestClose}
      // In browsers the address of a picked file has no ending.
      media={imageUrls.map((file) => ({
        link: file.path,
        isFilm: isFilmFile(file) || isFilmLink(file.path),
      }))}
      index={activePreviewItemIdx}
      counterStyle={isPlain ? null : undefined}
      closeButton={isPlain ? cross : undefined}
    />
  )
}

const ONLINE_FILM = { fit: deviceInfo.os === 'android' ? 'cover' : 'contain', hasFullScreen: true } as const

export type OnlineMedium = { image?: string | null }

type MediasViewerOnlineProps = ViewerProps & {
  imageUrls: readonly OnlineMedium[]
  /** The link that it opens at. */
  selectedMediaItem?: string | null
}

export function MediasViewerOnline(props: MediasViewerOnlineProps) {
  const { visible, onRequestClose, imageUrls, selectedMediaItem } = props
  const found = selectedMediaItem ? imageUrls.findIndex(({ image }) => image === selectedMediaItem) : 0
  return (
    <MediaViewer
      visible={visible}
      onClose={onRequestClose}
      media={imageUrls.map(({ image }) => ({ link: image ?? '', isFilm: isFilmLink(image) }))}
      index={Math.max(found, 0)}
      film={ONLINE_FILM}
    />
  )
}

const styles = StyleSheet.create({
  disc: {
    position: 'absolute',
    zIndex: 1,
    alignSelf: 'center',
    width: DISC,
    height: DISC,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: DISC / 2,
    backgroundColor: Colors.WHITE_08,
  },
  raised: { bottom: 50, height: 50 },
  cross: { position: 'absolute', zIndex: 1, top: Mixins.scale(40), right: Mixins.scale(20) },
})
