import { fireEvent, render, screen } from '@testing-library/react'
import { ScrollView } from 'react-native'
import { RefreshControl } from './index.web'

test.each([
  ['far enough', 0, 200, 1, 1],
  ['a little', 0, 60, 1, 0],
  ['up', 0, -200, 1, 0],
  ['below the top', 40, 200, 1, 0],
  ['without a button, after a menu has kept the end of the press', 0, 200, 0, 0],
])('pulled %s', (_case, scrollTop, distance, buttons, refreshes) => {
  const onRefresh = jest.fn()
  const control = <RefreshControl refreshing={false} onRefresh={onRefresh} />
  render(<ScrollView testID="list" refreshControl={control} />)
  const list = screen.getByTestId('list')
  list.scrollTop = scrollTop
  fireEvent.mouseDown(list, { clientY: 300 })
  fireEvent.mouseMove(list, { clientY: 300 + distance, buttons })
  expect(onRefresh).not.toHaveBeenCalled()
  fireEvent.mouseUp(list)
  expect(onRefresh).toHaveBeenCalledTimes(refreshes)
})
