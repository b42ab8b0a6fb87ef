import { View } from 'react-native'
import type { GalleryExample } from '@/components/gallery/types'
import { MyText } from '@/components/text/MyText'
import { animations } from '@/foundation/animations'
import { radius } from '@/foundation/theme/shape'
import { AnimationView } from '@/platform/animation'
import { settings } from '@/platform/settings'
import { Avatar, avatarSizes } from './Avatar'
import { KImage } from './KImage'
import { MediaField } from './MediaField'
import { Thumbnail } from './Thumbnail'
import { useMediaField } from './useMediaField'

const link = `${settings.STATIC_HOST}/vudiver/images/special_offer.webp`
const row = { flexDirection: 'row', alignItems: 'center', gap: 16 } as const

export default [
  {
    name: 'Avatar',
    Example: () => (
      <View style={row}>
        {[avatarSizes.small, avatarSizes.medium, avatarSizes.large].map((size) => (
          <Avatar key={size} size={size} rounded source={{ uri: '' }} />
        ))}
        <Avatar
          size={avatarSizes.large}
          source={{ uri: link }}
          overlayContainerStyle={{ borderRadius: radius.medium }}
        />
      </View>
    ),
  },
  {
    name: 'KImage: from an address, by name',
    Example: () => (
      <View style={row}>
        <KImage source={{ uri: link }} style={{ width: 160, height: 90, borderRadius: radius.medium }} />
        <KImage source={{ uri: 'ic_empty' }} style={{ width: 90, height: 90 }} />
      </View>
    ),
  },
  {
    name: 'Animations',
    Example: () => (
      <View style={[row, { flexWrap: 'wrap' }]}>
        {Object.entries(animations).map(([name, source]) => (
          <View key={name} style={{ width: 104, alignItems: 'center', gap: 4 }}>
            <AnimationView source={source} style={{ width: 80, height: 60 }} />
            <MyText text={name} category="caption" numberOfLines={1} />
          </View>
        ))}
      </View>
    ),
  },
  {
    name: 'Thumbnail',
    Example: () => (
      <View style={row}>
        <Thumbnail uri={link} size={64} />
        <Thumbnail size={64} />
        <Thumbnail size={32} />
      </View>
    ),
  },
  {
    name: 'MediaField',
    Example: () => (
      <MediaField title="Hình ảnh, video đính kèm" {...useMediaField({ photos: 5, films: 1 }).field} />
    ),
  },
] satisfies GalleryExample[]
