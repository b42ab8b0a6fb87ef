import { useState } from 'react'
import { View } from 'react-native'
import type { GalleryExample } from '@/components/gallery/types'
import { AreaPicker } from './AreaPicker'

const STEPS = [
  { title: 'TP. Hồ Chí Minh', isDone: true },
  { title: 'Quận / Huyện', isDone: false },
  { title: 'Phường/ Xã', isDone: false },
]
const NAMES = ['Quận 1', 'Quận 3', 'Quận Bình Thạnh', 'Quận Gò Vấp']

function Picker() {
  const [wanted, setWanted] = useState('')
  return (
    <View style={{ height: 400 }}>
      <AreaPicker
        steps={STEPS}
        index={1}
        names={NAMES.filter((name) => name.includes(wanted))}
        wanted={wanted}
        onChangeWanted={setWanted}
        onChoose={() => {}}
        isSuccess
      />
    </View>
  )
}

export default [{ name: 'AreaPicker', isWide: true, Example: Picker }] satisfies GalleryExample[]
