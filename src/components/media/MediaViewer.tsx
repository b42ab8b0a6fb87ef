import { type ReactNode, useState } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { BaseModal } from '@/components/dialogs/BaseModal'
import { Pages } from '@/components/tabs/Pages'
import { Colors } from '@/foundation/theme/colors'
import { useInsets } from '@/foundation/theme/useInsets'
import { deviceInfo } from '@/platform/deviceInfo'
import type { VideoPlayerProps } from '@/platform/video/types'
import { ClosePreviewModalButton } from './ClosePreviewModalButton'
import { Film } from './Film'
import { KImage } from './KImage'
import { PaginationMedias } from './PaginationMedias'
import { useMouseTurn } from './useMouseTurn'
import { ZoomArea } from './ZoomArea'

export type Medium = {
  link: string
  isFilm?: boolean
  /** For pictures that need more than the customer's own token. */
  headers?: Record<string, string>
}

export type MediaViewerProps = {
  visible?: boolean
  onClose?: () => void
  media: readonly Medium[]
  /** The page that it opens at. A change turns the open viewer. */
  index?: number
  onTurn?: (index: number) => void
  onSwipeDown?: () => void
  /** How films are shown. */
  film?: Pick<VideoPlayerProps, 'fit' | 'hasFullScreen'>
  /** Stands over the pages in place of the usual way back. */
  closeButton?: ReactNode
  /** Where the counter stands; null for none. There is never one for a single picture. */
  counterStyle?: StyleProp<ViewStyle> | null
  hasPlainCounter?: boolean
  /**
   * Loads only the shown picture. Otherwise its neighbours are loaded too, and are there at once when the customer
   * swipes.
   */
  isSparing?: boolean
  style?: StyleProp<ViewStyle>
}

/** The height of the counter, in points. */
const COUNTER = 48

function Content(props: MediaViewerProps) {
  const { media, index = 0, counterStyle, closeButton } = props
  const [{ page, asked }, setPage] = useState({ page: index, asked: index })
  const [isNear, setNear] = useState(false)
  const hasCounter = media.length > 1 && counterStyle !== null
  const insets = useInsets()
  // The film has its own controls at its foot. The counter would cover them, and so would Android's bars.
  const { top, bottom } = deviceInfo.os === 'android' ? insets : { top: 0, bottom: 0 }
  const filmPlace = { marginTop: top, marginBottom: bottom + (hasCounter ? COUNTER : 0) }
  if (asked !== index) setPage({ page: index, asked: index })

  function turn(next: number) {
    if (isNear || !media[next]) return
    setPage({ page: next, asked })
    props.onTurn?.(next)
  }
  const mouse = useMouseTurn((by) => turn(page + by))

  function draw({ link, isFilm, headers }: Medium, distance: number) {
    if (isFilm) {
      if (distance > 0) return null
      return (
        <View style={[styles.page, filmPlace]}>
          <Film link={link} {...props.film} />
        </View>
      )
    }
    if (distance > (props.isSparing ? 0 : 1)) return null
    return (
      <ZoomArea onZoom={setNear} onSwipeDown={props.onSwipeDown}>
        <KImage source={{ uri: link, headers }} resizeMode="contain" style={styles.picture} />
      </ZoomArea>
    )
  }

  return (
    <View {...mouse} style={[styles.page, props.style]}>
      <Pages index={page} isLocked={isNear} onChange={turn}>
        {media.map((medium, position) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the same picture may stand there twice
          <View key={position} style={styles.page}>
            {draw(medium, Math.abs(position - page))}
          </View>
        ))}
      </Pages>
      {closeButton ?? <ClosePreviewModalButton onPress={props.onClose} />}
      {hasCounter && !isNear ? (
        <PaginationMedias
          length={media.length}
          activeIndex={page}
          isPlain={props.hasPlainCounter}
          containerStyle={counterStyle}
        />
      ) : null}
    </View>
  )
}

/** Pictures and films over the whole screen, one a page. All viewers of the app are this one. */
export const MediaViewer = (props: MediaViewerProps) => (
  <BaseModal
    isVisible={props.visible}
    label="Ảnh và video"
    animationIn="fadeIn"
    animationOut="fadeOut"
    backdropOpacity={1}
    backdropColor={Colors.BLACK}
    onBackButtonPress={props.onClose}
  >
    <Content {...props} />
  </BaseModal>
)

const styles = StyleSheet.create({
  page: { flex: 1 },
  picture: { width: '100%', height: '100%' },
})
