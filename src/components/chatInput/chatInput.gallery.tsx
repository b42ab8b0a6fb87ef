import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { View } from 'react-native'
import { ChatItemBase } from '@/components/forModules/chatInput/ChatItemBase'
import {
  GalleryCameraInput,
  type GalleryCameraInputProps,
} from '@/components/forModules/chatInput/GalleryCameraInput'
import type { GalleryExample } from '@/components/gallery/types'
import { settings } from '@/platform/settings'
import { type SentItem, sentItem } from './sentItem'

const picture = `${settings.STATIC_HOST}/vudiver/images/special_offer.webp`

function Thread({ isEither }: { isEither: boolean }) {
  const navigation = useNavigation<GalleryCameraInputProps['navigation']>()
  const [sent, setSent] = useState<SentItem[]>([])
  return (
    <View>
      {sent.map((item) => (
        <ChatItemBase key={item._id} data={item} />
      ))}
      <GalleryCameraInput
        placeholder="nhập nội dung cần hỗ trợ"
        skipMessageEmpty={isEither}
        checkNetWork
        backAction={() => navigation.goBack()}
        hideIntroUse={() => {}}
        sentCommentGuarantee={(item) => setSent([...sent, item])}
        navigation={navigation}
      />
    </View>
  )
}

const sentExamples = [0, 1, 2, 5].map((_status) => ({
  ...sentItem('Máy giặt rung mạnh khi vắt, nhờ cửa hàng kiểm tra giúp.', _status === 1 ? [picture] : []),
  _status,
}))

export default [
  {
    name: 'GalleryCameraInput: a text, and media with it',
    isWide: true,
    Example: () => <Thread isEither={false} />,
  },
  {
    name: 'GalleryCameraInput: either media or a text',
    isWide: true,
    Example: () => <Thread isEither />,
  },
  {
    name: 'ChatItemBase',
    isWide: true,
    Example: () => sentExamples.map((item) => <ChatItemBase key={item._status} data={item} />),
  },
] satisfies GalleryExample[]
