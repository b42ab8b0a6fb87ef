import { View } from 'react-native'
import type { GalleryExample } from '@/components/gallery/types'
import { Card } from '@/components/surfaces/Card'
import { MyText } from '@/components/text/MyText'
import { ListPage } from './ListPage'

const nothing = () => {}
const base = { refreshing: false, onRefresh: nothing }

export default [
  {
    name: 'ListPage, more on the way',
    isWide: true,
    Example: () => (
      <View style={{ height: 240 }}>
        <ListPage
          {...base}
          data={['Norbavia', 'Pellora']}
          state={{}}
          isLoadingMore
          renderItem={({ item }) => (
            <Card onPress={nothing}>
              <MyText text={item} category="subtitle.1" />
            </Card>
          )}
        />
      </View>
    ),
  },
  {
    name: 'ListPage, empty',
    isWide: true,
    Example: () => (
      <View style={{ height: 480 }}>
        <ListPage
          {...base}
          data={[]}
          state={{ isSuccess: true, messageEmpty: 'Lịch sử đơn hàng trống' }}
          renderItem={null}
        />
      </View>
    ),
  },
] satisfies GalleryExample[]
