import { memo } from 'react'
import { StyleSheet } from 'react-native'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { ground } from '@/foundation/theme/roles'
import { radius } from '@/foundation/theme/shape'
import { KImage } from './KImage'

type ThumbnailProps = { uri?: string | null; size: number; isRound?: boolean }

/** The small square picture of a product, a gift or a brand. A quiet box stands there until it has loaded. */
export const Thumbnail = memo(function Thumbnail({ uri, size, isRound }: ThumbnailProps) {
  return (
    <KImage
      source={{ uri: uri ?? '' }}
      containerStyle={[styles.frame, { width: size, height: size }, isRound && styles.round]}
      PlaceholderContent={
        <Picture name="ic_image" size={Math.min(24, size / 2)} color={Colors.NEUTRALS_700} />
      }
      placeholderStyle={styles.empty}
    />
  )
})

const styles = StyleSheet.create({
  frame: { flexShrink: 0, borderRadius: radius.small, overflow: 'hidden' },
  round: { borderRadius: radius.round },
  empty: { backgroundColor: ground.sunken },
})
