import { useState } from 'react'
import { View } from 'react-native'
import { Slide } from '@/components/forModules/Slide'
import type { GalleryExample } from '@/components/gallery/types'
import { MyText } from '@/components/text/MyText'
import { Pages } from './Pages'
import { TabStrip } from './TabStrip'

const TITLES = ['Tất cả', 'Hoá đơn điện tử']
const MANY = ['Tất cả', 'Còn bảo hành', 'Hết bảo hành', 'Đang sửa chữa']

function TabsWithPages() {
  const [index, setIndex] = useState(0)
  return (
    <View>
      <TabStrip titles={TITLES} index={index} onChange={setIndex} />
      <Pages index={index} onChange={setIndex}>
        {TITLES.map((title) => (
          <MyText key={title} text={title} style={{ padding: 16 }} />
        ))}
      </Pages>
    </View>
  )
}

function ManyTabs() {
  const [index, setIndex] = useState(0)
  return <TabStrip titles={MANY} index={index} onChange={setIndex} />
}

export default [
  { name: 'TabStrip, Pages', isWide: true, Example: TabsWithPages },
  {
    name: 'Slide',
    Example: () => (
      <View style={{ paddingTop: 32 }}>
        {new Slide({ entries: TITLES.concat(MANY), activeSlide: 2 }).pagination()}
      </View>
    ),
  },
  { name: 'TabStrip with more titles than fit', isWide: true, Example: ManyTabs },
] satisfies GalleryExample[]
