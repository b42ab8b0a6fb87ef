import { act, fireEvent, render, screen } from '@testing-library/react'
import { reachability } from '@/platform/reachability'
import { BaseViewWithLoading, bodyStateOf } from './BaseViewWithLoading'
import { ElementResult } from './ElementResult'

const on = (...flags: string[]) => Object.fromEntries(flags.map((flag) => [flag, true]))

test.each([
  [on('isLoading', 'isError'), 'loading'],
  [on('isSuccess', 'isEmpty', 'isError'), 'empty'],
  [on('isSuccess', 'isError'), 'content'],
  [on('isEmpty'), 'content'],
  [{}, 'content'],
  [{ isError: true, errorCode: 1408 }, 'networkError'],
  [{ isError: true, errorCode: 408 }, 'error'],
  [on('isError'), 'error'],
])('%j shows the state "%s"', (flags, state) => {
  expect(bodyStateOf(flags)).toBe(state)
})

test.each([
  [{}, 'Anh/Chị vui lòng thực hiện lại sau ít phút.'],
  [{ messageError: '' }, 'Anh/Chị vui lòng thực hiện lại sau ít phút.'],
  [JSON.parse('{ "messageError": { "code": 500 } }'), 'Anh/Chị vui lòng thực hiện lại sau ít phút.'],
  [{ messageError: 'Hết giờ' }, 'Hết giờ'],
  [{ messageError: 'Hết giờ', errorCode: 1408 }, 'Hết giờ'],
  [{ messageError: 'Hết giờ', messageNetworkErrorCustom: 'Mất mạng', errorCode: 1408 }, 'Mất mạng'],
  [{ messageError: 'Hết giờ', messageNetworkErrorCustom: 'Mất mạng' }, 'Hết giờ'],
])('a failure with %j says "%s"', (props, text) => {
  const actionRetry = jest.fn()
  render(<BaseViewWithLoading isError hideButtonRetry actionRetry={actionRetry} {...props} />)
  expect(screen.getByText('Gián đoạn khi tải dữ liệu')).toBeTruthy()
  expect(screen.getByText(text, { exact: false })).toBeTruthy()
  fireEvent.click(screen.getByRole('button', { name: 'Tải lại trang' }))
  expect(actionRetry).toHaveBeenCalledTimes(1)
})

test('a page that failed while the connection was gone loads again once that is back', () => {
  let report = (_isConnected: boolean | null) => {}
  jest.spyOn(reachability, 'subscribe').mockImplementation((listener) => {
    report = (isConnected) =>
      act(() => listener({ isConnected, isInternetReachable: isConnected, type: 'wifi', details: null }))
    return () => {}
  })
  const actionRetry = jest.fn()
  render(<BaseViewWithLoading isError actionRetry={actionRetry} />)
  report(true)
  expect(actionRetry).not.toHaveBeenCalled()
  for (const isConnected of [false, null, true, true]) report(isConnected)
  expect(actionRetry).toHaveBeenCalledTimes(1)
})

test('an empty answer can do without the button, and its view can be replaced, also by nothing', () => {
  const props = { isSuccess: true, isEmpty: true, messageEmpty: 'Chưa có gì' }
  const { container, rerender } = render(<BaseViewWithLoading {...props} hideButtonRetry />)
  expect(screen.getByText('Chưa có gì')).toBeTruthy()
  expect(screen.queryByRole('button')).toBeNull()
  rerender(<BaseViewWithLoading {...props} renderEmptyView={() => null} />)
  expect(container.childElementCount).toBe(0)
})

test('a result shows its button even without an action', () => {
  render(<ElementResult props={{ content: 'Xong', nameButton: 'Đóng', descriptionEmpty: '' }} />)
  fireEvent.click(screen.getByRole('button', { name: 'Đóng' }))
})
