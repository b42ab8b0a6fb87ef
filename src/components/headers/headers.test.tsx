import { act, fireEvent, render, screen } from '@testing-library/react'
import { fakeNavigation } from '@/testing/fakeNavigation'
import { HeaderMenu } from './HeaderMenu'
import { HeaderNew } from './HeaderNew'

const none = () => {}

test.each([
  [undefined, null],
  [0, null],
  [1, '1'],
  [99, '99'],
  [100, '99+'],
])('%s unseen items show %s', (count, badge) => {
  const notSeenData = count === undefined ? null : Array.from({ length: count })
  render(<HeaderMenu onPressRight={none} notSeenData={notSeenData} />)
  const button = screen.getByRole('button', { name: /^Đánh dấu đã đọc tất cả/ })
  expect(button.textContent || null).toBe(badge)
})

test('a control shows when it has something to do', () => {
  render(<HeaderMenu nameTitle="Đơn hàng" onPressBack={none} onPressClose={null} />)
  expect(screen.getAllByRole('button').map((button) => button.getAttribute('aria-label'))).toEqual([
    'Quay lại',
  ])
})

test('the filter can be pressed again once its result has come', () => {
  const filter = jest.fn()
  const { rerender } = render(<HeaderMenu onPressFilter={filter} isFetching />)
  const press = () => fireEvent.click(screen.getByRole('button', { name: 'Bộ lọc' }))
  press()
  expect(filter).not.toHaveBeenCalled()
  rerender(<HeaderMenu onPressFilter={filter} />)
  press()
  expect(filter).toHaveBeenCalledTimes(1)
})

test('HeaderNew takes the back key while its screen has focus, if it knows the screen', () => {
  const navigation = fakeNavigation()
  const back = jest.fn()
  const pressBackKey = () => fireEvent.keyUp(window, { key: 'Escape' })
  const { rerender } = render(<HeaderNew onPressBack={back} />)
  pressBackKey()
  expect(back).not.toHaveBeenCalled()

  rerender(<HeaderNew onPressBack={back} navigation={navigation} />)
  pressBackKey()
  expect(back).toHaveBeenCalledTimes(1)
  expect(navigation.goBack).not.toHaveBeenCalled()
  act(() => navigation.emit('blur'))
  pressBackKey()
  expect(back).toHaveBeenCalledTimes(1)
})
