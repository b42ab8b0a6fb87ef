import { act, render, screen } from '@testing-library/react'
import { Text } from 'react-native'
import { backKey } from '@/platform/backKey'
import { ListPage } from '../lists/ListPage'
import { BottomSheetWithHeader } from './BottomSheetWithHeader'
import type { SheetRef } from './SheetFrame'

const open = (ref: SheetRef) => act(async () => ref.current?.present())
const pressBack = () => act(() => void window.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape' })))

test('a list in a sheet has the spacing that it is given', async () => {
  const ref: SheetRef = { current: null }
  render(
    <BottomSheetWithHeader ref={ref} title="Tỉnh/Thành">
      <ListPage
        data={['Huế', 'Cần Thơ']}
        renderItem={({ item }) => <Text>{item}</Text>}
        contentContainerStyle={{ gap: 3 }}
      />
    </BottomSheetWithHeader>,
  )
  await open(ref)
  const row = await screen.findByText('Huế')
  expect((row.nextElementSibling as HTMLElement).style.height).toBe('3px')
})

test('a sheet that opens takes the focus and the back key', async () => {
  const below = jest.fn(() => true)
  const release = backKey.subscribe(below)
  const ref: SheetRef = { current: null }
  render(
    <BottomSheetWithHeader ref={ref} title="Bộ lọc">
      <Text>Tất cả</Text>
    </BottomSheetWithHeader>,
  )
  expect(screen.queryByText('Tất cả')).toBeNull()
  await open(ref)
  const sheet = await screen.findByRole('dialog', { name: 'Bộ lọc' })
  expect(document.activeElement).toBe(sheet)

  const close = jest.spyOn(ref.current as NonNullable<SheetRef['current']>, 'close')
  pressBack()
  expect([close.mock.calls.length, below.mock.calls.length]).toEqual([1, 0])
  release()
})
