import { View } from 'react-native'
import type { GalleryExample } from '@/components/gallery/types'
import { CampaignProgressV2 } from './CampaignProgressV2'

export default [
  {
    name: 'CampaignProgressV2',
    Example: () => (
      <View style={{ gap: 16 }}>
        <CampaignProgressV2 width={200} current={3} total={5} />
        <CampaignProgressV2 width={200} current={3} total={5} type="stack" />
        <CampaignProgressV2 width={200} current={1} total={20} isRed />
      </View>
    ),
  },
] satisfies GalleryExample[]
