import { useState } from 'react'
import { View } from 'react-native'
import type { GalleryExample } from '@/components/gallery/types'
import { Row } from '@/components/surfaces/Row'
import { themeImages } from '@/foundation/theme/images'
import { Icon } from './Icon'
import { ImageHeaderScrollView } from './ImageHeaderScrollView'
import { SelectDropdown } from './SelectDropdown'

const BRANDS = ['Pellora', 'Cửa hàng điện máy gần nhà', 'Nhà thuốc']

export default [
  {
    name: 'SelectDropdown',
    Example: () => {
      const [brand, setBrand] = useState('')
      return <SelectDropdown title="Thương hiệu" data={BRANDS} value={brand} onSelect={setBrand} />
    },
  },
  {
    name: 'ImageHeaderScrollView',
    isWide: true,
    Example: () => (
      <View style={{ height: 320 }}>
        <ImageHeaderScrollView
          headerImage={themeImages.BG_HEADER_HOME}
          contentContainerStyle={{ padding: 16 }}
        >
          {BRANDS.concat(BRANDS, BRANDS).map((brand, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the rows never change
            <Row key={index} title={brand} />
          ))}
        </ImageHeaderScrollView>
      </View>
    ),
  },
  {
    name: 'Icon',
    Example: () => (
      <View style={{ flexDirection: 'row', gap: 16 }}>
        <Icon iconSet="MaterialIcons" name="wifi" />
        <Icon iconSet="MaterialIcons" name="wifi-off" color="#28A745" />
      </View>
    ),
  },
] satisfies GalleryExample[]
