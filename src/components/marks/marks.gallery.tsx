import { useState } from 'react'
import { View } from 'react-native'
import type { GalleryExample } from '@/components/gallery/types'
import { Colors } from '@/foundation/theme/colors'
import { Badge } from './Badge'
import { Chip } from './Chip'
import { Tag } from './Tag'

const row = { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 } as const
const OPTIONS = ['Tất cả', 'Hoàn Tất', 'Đã huỷ']

function Chips() {
  const [chosen, choose] = useState(OPTIONS[0])
  return (
    <View role="radiogroup" style={row}>
      {OPTIONS.map((text) => (
        <Chip key={text} text={text} isChosen={text === chosen} onPress={() => choose(text)} />
      ))}
    </View>
  )
}

export default [
  {
    name: 'Tag',
    Example: () => (
      <View style={row}>
        <Tag text="Đã kết thúc" />
        <Tag text="Giao thành công" tone="good" />
        <Tag text="Chờ xác nhận" tone="soon" />
        <Tag text="Huỷ dịch vụ" tone="bad" />
        <Tag text="Mới" tone="brand" />
        <Tag text="Còn 5/20 phần quà" color={Colors.YELLOW_400} isOutlined />
      </View>
    ),
  },
  {
    name: 'Badge',
    Example: () => (
      <View style={row}>
        <Badge count={3} />
        <Badge count={100} />
      </View>
    ),
  },
  { name: 'Chip', Example: Chips },
] satisfies GalleryExample[]
