import { useState } from 'react'
import { View } from 'react-native'
import { Page, type PageProps, Sample } from './Sample'

const PRODUCTS = ['phone', 'laptop', 'television', 'washer', 'headphones', 'vegetables']
const BANNERS = ['double-points', 'fresh-market', 'cool-summer']

/** Pictures, alone, in a grid and one after the other. */
export function Pictures({ kit, pictures }: PageProps) {
  const [index, setIndex] = useState(0)
  const photos = (count: number) => PRODUCTS.slice(0, count).map((name) => ({ name: `${name}.svg` }))
  const banner = (name: string, borderRadius: number) => (
    <kit.Image
      source={`${pictures}/art/wide/${name}.svg`}
      style={{ width: '100%', aspectRatio: 2.4, borderRadius }}
    />
  )
  return (
    <Page>
      <Sample kit={kit} name="Image, FastImage">
        <View style={{ flexDirection: 'row', gap: 12 }}>
          <kit.Image source="ic_success" style={{ width: 64, height: 64 }} />
          <kit.FastImage
            source={{ uri: `${pictures}/art/product/phone.svg` }}
            style={{ width: 64, height: 64, borderRadius: 8 }}
          />
        </View>
      </Sample>
      <Sample kit={kit} name="Carousel, Pagination" isWide>
        <View style={{ gap: 12 }}>
          <kit.Carousel data={BANNERS} onSnapToItem={setIndex} renderItem={({ item }) => banner(item, 0)} />
          <kit.Pagination length={BANNERS.length} activeIndex={index} />
        </View>
      </Sample>
      <Sample kit={kit} name="CarouselV2" isWide>
        <kit.CarouselV2 data={BANNERS} renderItem={({ item }) => banner(item, 16)} />
      </Sample>
      {[2, 3, 6].map((count) => (
        <Sample key={count} kit={kit} name={`PhotoGrid: ${count}`} isWide>
          <kit.PhotoGrid
            source={photos(count)}
            link={`${pictures}/art/product/`}
            imageProps={{ isShowActivity: true }}
            styles={{ alignSelf: 'center' }}
          />
        </Sample>
      ))}
    </Page>
  )
}
