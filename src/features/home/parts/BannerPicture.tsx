import { memo } from 'react'
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { KImage, type KImageProps } from '@/components/media/KImage'
import { Skeleton } from '@/components/states/Skeleton'

type BannerPictureProps = Pick<KImageProps, 'priority'> & { uri: string; style: StyleProp<ViewStyle> }

/** The picture of a banner. Until it has come, its place looks as it did while the banners were loading. */
export const BannerPicture = memo(function BannerPicture({ uri, priority, style }: BannerPictureProps) {
  return (
    <KImage
      source={{ uri }}
      resizeMode="stretch"
      priority={priority}
      containerStyle={style}
      placeholderStyle={styles.clear}
      PlaceholderContent={<Skeleton type="wave" style={styles.waiting} />}
    />
  )
})

const styles = StyleSheet.create({
  clear: { backgroundColor: 'transparent' },
  waiting: { width: '100%', height: '100%' },
})
