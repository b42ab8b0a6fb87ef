import type { ComponentProps } from 'react'
import { View } from 'react-native'
import { BallIndicatorBase } from '@/components/forModules/BallIndicatorBase'
import type { GalleryExample } from '@/components/gallery/types'
import { Colors } from '@/foundation/theme/colors'
import { BaseViewWithLoading } from './BaseViewWithLoading'
import { InfoError } from './InfoError'
import { Skeleton } from './Skeleton'

const body = (props: ComponentProps<typeof BaseViewWithLoading>, height: number) => () => (
  <View style={{ height, backgroundColor: Colors.NEUTRALS_GRAY_1 }}>
    <BaseViewWithLoading {...props} />
  </View>
)

export default [
  {
    name: 'Loading',
    isWide: true,
    Example: body({ isLoading: true, messageLoading: 'Đang tải dữ liệu…' }, 160),
  },
  {
    name: 'Empty',
    isWide: true,
    Example: body(
      {
        isSuccess: true,
        isEmpty: true,
        messageEmpty: 'Bạn chưa có đơn hàng nào',
        messageEmptyDescription: 'Các đơn hàng của bạn sẽ xuất hiện tại đây sau khi mua sắm.',
      },
      540,
    ),
  },
  { name: 'Error', isWide: true, Example: body({ isError: true }, 540) },
  { name: 'Network error', isWide: true, Example: body({ isError: true, errorCode: 1408 }, 560) },
  {
    name: 'InfoError',
    Example: () => (
      <View style={{ height: 130 }}>
        <InfoError title="Không thể tải danh sách siêu thị gần bạn. Vui lòng kiểm tra kết nối mạng." />
      </View>
    ),
  },
  {
    name: 'BallIndicatorBase',
    Example: () => <BallIndicatorBase props={{ messageLoading: 'Đang xử lý' }} />,
  },
  {
    name: 'Skeleton',
    Example: () => (
      <View style={{ gap: 16 }}>
        <Skeleton />
        <Skeleton type="wave" />
      </View>
    ),
  },
] satisfies GalleryExample[]
