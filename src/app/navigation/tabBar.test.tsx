import type { BottomTabBarProps } from '@react-navigation/bottom-tabs'
import { fireEvent, render, screen } from '@testing-library/react'
import { TabBarComp } from './TabBarComp'

const names = ['Home', 'History', 'EarnPointsOld', 'Notification', 'Account']

const navigation = { emit: jest.fn(), navigate: jest.fn() }
beforeEach(() => {
  navigation.navigate.mockReset()
  navigation.emit.mockReturnValue({ defaultPrevented: false })
})

function draw(totalAllNotify = 0, countOrderUnVerified = 0) {
  const routes = names.map((name) => ({ key: name, name }))
  const props = {
    navigation,
    state: { index: 0, routes },
    descriptors: Object.fromEntries(names.map((name) => [name, { options: {} }])),
  } as unknown as BottomTabBarProps
  render(
    <TabBarComp {...props} totalAllNotify={totalAllNotify} countOrderUnVerified={countOrderUnVerified} />,
  )
}

test.each([
  [0, 'Thông báo'],
  [9, 'Thông báo9'],
  [99, 'Thông báo99'],
  [100, 'Thông báo99+'],
])('%i unseen notifications: %s', (count, text) => {
  draw(count)
  const item = screen.getByRole('button', { name: /^Thông báo/ })
  expect([...(item.textContent ?? '')].sort()).toEqual([...text].sort())
})

test.each([0, 1])('%i orders wait for their points', (count) => {
  draw(0, count)
  expect(screen.queryAllByTestId('history-dot')).toHaveLength(count)
})

test('the earn-points button opens the scan tab; the open tab stays as it is', () => {
  draw()
  fireEvent.click(screen.getByRole('button', { name: 'Trang chủ' }))
  fireEvent.click(screen.getByRole('button', { name: 'Tích điểm' }))
  expect(navigation.navigate.mock.calls).toEqual([['EarnPointsOld', { initTab: 1 }]])
})

test('a screen can keep a tab from opening', () => {
  navigation.emit.mockReturnValue({ defaultPrevented: true })
  draw()
  fireEvent.click(screen.getByRole('button', { name: 'Tài khoản' }))
  expect(navigation.navigate).not.toHaveBeenCalled()
})
