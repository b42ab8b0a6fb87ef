import { createEvent, fireEvent, render, screen } from '@testing-library/react'
import { Text } from 'react-native'
import { BottomSheet } from './BottomSheet'
import { ModalAddStore, type ModalAddStoreProps } from './ModalAddStore'

const STORES = ['Huế', 'Vinh', 'Đà Lạt'].map((name, index) => ({ code: { id: index }, name }))
type Store = (typeof STORES)[number]

const saved = jest.fn()
const sheet = (props: Partial<ModalAddStoreProps<Store>> = {}) => (
  <ModalAddStore
    listData={STORES}
    stringKey="code.id"
    stringValue="name"
    isVisibleModal
    componentClose={() => null}
    componentChoosen={() => <Text>✓</Text>}
    componentUnChoosen={() => null}
    onChangeSearchText={() => {}}
    handleSaveItem={saved}
    {...props}
  />
)
const press = (...names: string[]) => {
  for (const name of names) fireEvent.click(screen.getByText(name))
}

test.each([
  [false, ['Huế', 'Vinh', 'Vinh'], ['Vinh']],
  [true, ['Đà Lạt', 'Huế', 'Vinh', 'Vinh'], ['Huế', 'Đà Lạt']],
  [true, [], []],
])('with several choices %s, the presses %j save %j', (isMultiChoose, presses, expected) => {
  render(sheet({ isMultiChoose }))
  press(...presses, 'Lưu')
  expect(saved).toHaveBeenLastCalledWith(STORES.filter(({ name }) => expected.includes(name)))
})

test('what is chosen stays while the sheet is hidden; items that have gone are left out', () => {
  const { rerender } = render(sheet({ isMultiChoose: true }))
  press('Huế', 'Vinh')
  rerender(sheet({ isMultiChoose: true, isVisibleModal: false }))
  expect(document.body.textContent).toBe('')
  rerender(sheet({ isMultiChoose: true, listData: STORES.slice(1) }))
  expect(screen.getAllByText('✓')).toHaveLength(2)
  press('Lưu')
  expect(saved).toHaveBeenLastCalledWith([STORES[1]])
})

test.each([
  ['dragged down', 'Bộ lọc', 0, 150, 1],
  ['dragged up', 'Bộ lọc', 0, -150, 0],
  ['dragged sideways', 'Bộ lọc', 150, 20, 0],
  ['pressed by a trembling finger', 'Bộ lọc', 0, 3, 0],
  ['a list in it that is scrolled', 'Huế', 0, 150, 0],
])('only a sheet that is dragged down by its head asks to be closed: %s', (_way, text, x, y, closes) => {
  const onClose = jest.fn()
  render(
    <BottomSheet isVisible title="Bộ lọc" onClose={onClose}>
      <Text>Huế</Text>
    </BottomSheet>,
  )
  const target = screen.getByText(text)
  const touch = (name: 'touchStart' | 'touchMove' | 'touchEnd', share: number, time: number) => {
    const finger = { identifier: 0, target, pageX: 200 + x * share, pageY: 400 + y * share }
    const touches = name === 'touchEnd' ? [] : [finger]
    const event = createEvent[name](target, { changedTouches: [finger], touches, targetTouches: touches })
    // Of two movements in the same millisecond the second doesn't count.
    Object.defineProperty(event, 'timeStamp', { value: time })
    fireEvent(target, event)
  }
  touch('touchStart', 0, 16)
  touch('touchMove', 0.2, 32)
  touch('touchMove', 0.3, 48)
  touch('touchMove', 1, 64)
  touch('touchEnd', 1, 80)
  expect(onClose).toHaveBeenCalledTimes(closes)
})
