import { fireEvent, render, screen } from '@testing-library/react'
import { Text } from 'react-native'
import type { BaseViewWithLoadingProps } from './BaseViewWithLoading'
import { WrapperContainerBase } from './WrapperContainerBase'

const FAILED = 'Đã có sự cố xảy ra khi lấy dữ liệu vui lòng thử lại!'

test.each<[BaseViewWithLoadingProps, string]>([
  [{}, 'nội dung'],
  [{ isLoading: true, isError: true, messageLoading: 'đợi' }, 'đợi'],
  [{ isLoading: true, loadingSkeletonType: 0, messageLoading: 'đợi' }, ''],
  [{ isLoading: true, loadingSkeletonType: 1 }, '----'],
  [{ isSuccess: true, isEmpty: true, isError: true, messageEmpty: 'trống' }, 'trống'],
  [{ isEmpty: true }, 'nội dung'],
  [{ isSuccess: true, isError: true }, 'nội dung'],
  [{ isError: true, messageError: '', buttonRetry: '' }, `${FAILED}Thử lại`],
  [{ isError: true, messageError: 'mất mạng', buttonRetry: 'Tải lại' }, 'mất mạngTải lại'],
])('a screen with %j shows "%s"', (props, text) => {
  const { container } = render(
    <WrapperContainerBase {...props}>
      <Text>nội dung</Text>
    </WrapperContainerBase>,
  )
  expect(container.textContent).toBe(text)
})

test('the title stands between what its sides draw, and the button tries again', () => {
  const retry = jest.fn()
  render(
    <WrapperContainerBase
      nameTitle="Đơn hàng"
      componentsLeft={() => <Text>lùi</Text>}
      componentsRight={null}
      isError
      actionRetry={retry}
    />,
  )
  expect(document.body.textContent).toMatch(/^Đơn hànglùi/)
  fireEvent.click(screen.getByText('Thử lại'))
  expect(retry).toHaveBeenCalledTimes(1)
})
