import { useState } from 'react'
import { VudiverButton } from '@/components/buttons/VudiverButton'
import type { GalleryExample } from '@/components/gallery/types'
import type { FilterSection } from './choices'
import { ModalFilter } from './ModalFilter'

const options = (...names: string[]) => names.map((brandName, index) => ({ brandId: index - 1, brandName }))
const SECTIONS: FilterSection[] = [
  { title: { brandId: -1, brandName: 'Trạng thái đơn hàng' }, data: options('Tất cả', 'Hoàn Tất', 'Đã huỷ') },
  {
    title: { brandId: 1, brandName: 'Đơn hàng' },
    data: options('Tất cả', 'Norbavia', 'Velmora', 'Pellora', 'Thợ Velmora'),
  },
]

function Example() {
  const [isShown, setShown] = useState(false)
  return (
    <>
      <VudiverButton text="Bộ lọc" onPress={() => setShown(true)} />
      <ModalFilter
        filters={SECTIONS}
        initFilterCheckEmpty
        isShowFilter={isShown}
        selectionFilter={() => {}}
        onPress={() => setShown(false)}
      />
    </>
  )
}

export default [{ name: 'ModalFilter', Example }] satisfies GalleryExample[]
