import { act, fireEvent, render, screen } from '@testing-library/react'
import type { ContextType, ReactElement } from 'react'
import { type FlatListProps, ScrollView, Text, View } from 'react-native'
import { Views } from '@/components/sheets/views'
import { overlays } from '@/foundation/overlays/store'
import { ListPage } from './ListPage'
import { PullToRefresh } from './PullToRefresh'

/** Nothing scrolls in these tests: a press stands for the end of the list. */
const FlatList = ({ data, onEndReached, ListFooterComponent }: FlatListProps<string>) => (
  <View>
    <Text role="button" onPress={() => onEndReached?.({ distanceFromEnd: 0 })}>
      {`${data?.length} items`}
    </Text>
    {ListFooterComponent as ReactElement}
  </View>
)
const views = { FlatList } as unknown as ContextType<typeof Views>

const press = (name: string) => act(async () => void fireEvent.click(screen.getByRole('button', { name })))

test('a list asks for no further page while one is on its way, nor after a failure until the customer does', async () => {
  const ends: ((outcome: object) => void)[] = []
  const onMore = jest.fn(() => new Promise((resolve) => ends.push(resolve)))
  render(
    <Views.Provider value={views}>
      <ListPage data={['một']} renderItem={null} onMore={onMore} />
    </Views.Provider>,
  )
  await press('1 items')
  await press('1 items')
  expect([onMore.mock.calls.length, screen.getByRole('status').textContent]).toEqual([1, 'Đang tải thêm...'])

  await act(async () => ends[0]({ error: { errorReason: 'Mất mạng' } }))
  await press('1 items')
  expect(onMore).toHaveBeenCalledTimes(1)
  await press('Thử lại')
  await act(async () => ends[1]({}))
  expect(screen.queryByRole('status')).toBeNull()
  await press('1 items')
  expect(onMore).toHaveBeenCalledTimes(3)
})

test.each([
  [{ error: { errorReason: 'Mất mạng' } }, 'Mất mạng'],
  [{ data: [] }, undefined],
])('a pull that ends with %j is told as "%s"', async (outcome, text) => {
  overlays.reset()
  render(<ScrollView testID="page" refreshControl={<PullToRefresh onPull={async () => outcome} />} />)
  const page = screen.getByTestId('page')
  fireEvent.mouseDown(page, { clientY: 0 })
  fireEvent.mouseMove(page, { clientY: 200, buttons: 1 })
  await act(async () => void fireEvent.mouseUp(page))
  expect(overlays.get().toast?.text1).toBe(text)
})
