import { useState } from 'react'
import { View } from 'react-native'
import type { GalleryExample } from '@/components/gallery/types'
import { requestProps } from '@/components/states/requestProps'
import { Card } from '@/components/surfaces/Card'
import { Fact } from '@/components/surfaces/Fact'
import { MyText } from '@/components/text/MyText'
import { ListPage } from './ListPage'
import { ScrollPage } from './ScrollPage'

const nothing = () => {}
const page = (from: number) => Array.from({ length: 8 }, (_, index) => `Đơn hàng ${from + index}`)
const ended = <Outcome,>(outcome: Outcome) =>
  new Promise<Outcome>((resolve) => setTimeout(() => resolve(outcome), 800))

const atRest = { data: [], fetching: false, success: false, error: false, errorReason: '', errorCode: -1 }

/** In a screen the slot comes from the store, and both functions dispatch a call. */
function Orders() {
  const [data, setData] = useState(page(1))
  const [hasFailed, setFailed] = useState(false)
  const slot = { ...atRest, data, success: true }

  async function reload() {
    const outcome = await ended({})
    setData(page(1))
    return outcome
  }
  async function loadMore() {
    // Every other attempt fails.
    setFailed(!hasFailed)
    if (!hasFailed) return ended({ error: { errorReason: 'Mất kết nối' } })
    const outcome = await ended({})
    setData([...data, ...page(data.length + 1)])
    return outcome
  }
  return (
    <ListPage
      {...requestProps(slot, reload)}
      data={slot.data}
      keyExtractor={(name) => name}
      onMore={loadMore}
      renderItem={({ item }) => (
        <Card onPress={nothing}>
          <MyText text={item} category="subtitle.1" />
        </Card>
      )}
    />
  )
}

const without = (slot: Partial<typeof atRest>, height: number) => () => (
  <View style={{ height }}>
    <ListPage
      {...requestProps({ ...atRest, ...slot }, nothing)}
      messageLoading="Đang tải dữ liệu..."
      messageEmpty="Lịch sử đơn hàng trống"
      data={[]}
      renderItem={null}
    />
  </View>
)

export default [
  {
    name: 'ListPage',
    isWide: true,
    Example: () => (
      <View style={{ height: 360 }}>
        <Orders />
      </View>
    ),
  },
  { name: 'ListPage, loading', isWide: true, Example: without({ fetching: true }, 160) },
  { name: 'ListPage, empty', isWide: true, Example: without({ success: true }, 480) },
  {
    name: 'ListPage, failed',
    isWide: true,
    Example: without({ error: true, errorReason: 'Hệ thống đang bận.' }, 520),
  },
  {
    name: 'ScrollPage',
    isWide: true,
    Example: () => (
      <View style={{ height: 240 }}>
        <ScrollPage onPull={() => ended({})}>
          <Card>
            <Fact label="Mã đơn hàng:" value="SO24100017" />
          </Card>
          <Card>
            <Fact label="Người đặt hàng:" value="Nguyễn Hoàng Phương Quỳnh" />
          </Card>
        </ScrollPage>
      </View>
    ),
  },
] satisfies GalleryExample[]
