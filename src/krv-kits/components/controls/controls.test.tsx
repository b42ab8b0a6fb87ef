import { fireEvent, render, screen } from '@testing-library/react'
import { Text } from 'react-native'
import { Dropdown, MultiSelectComponent } from './Dropdown'
import { DropdownUser } from './DropdownUser'
import { MySearch } from './MySearch'
import { CHOICE, type SelectOption } from './OptionsField'
import { RadioButton } from './RadioButton'
import { MultiSelect, Select } from './Select'
import { VirtualKeyboard } from './VirtualKeyboard'
import { XButton } from './XButton'

const CITIES: SelectOption[] = [
  { label: 'Hà Nội', value: 1 },
  { label: 'Huế', value: '46' },
  { label: 'Không rõ', value: 0 },
  { label: '', value: 79 },
]

const press = (text: string) => fireEvent.click(screen.getByText(text))
const header = () => screen.getByRole('button')
const rows = () => screen.queryAllByRole('checkbox')

beforeEach(() => {
  // In tests nothing has a size. A list that floats needs that of its field.
  jest.spyOn(HTMLElement.prototype, 'offsetWidth', 'get').mockReturnValue(100)
  jest.spyOn(HTMLElement.prototype, 'offsetHeight', 'get').mockReturnValue(40)
})

test.each([
  [1, 'Hà Nội'],
  ['1', 'Chọn nơi'],
  [0, 'Chọn nơi'],
  [undefined, 'Chọn nơi'],
])('a select with the value %j starts with "%s"', (value, text) => {
  render(<Select data={CITIES} value={value} label="Chọn nơi" onSelect={() => {}} />)
  expect(header().textContent).toBe(text)
})

test('a select reports each choice and closes', () => {
  const onSelect = jest.fn()
  render(<Select data={CITIES} label="Chọn nơi" onSelect={onSelect} />)
  expect(getComputedStyle(screen.getByText('Chọn nơi')).color).toBe('rgb(203, 110, 23)')
  for (const _press of [1, 2]) {
    fireEvent.click(header())
    fireEvent.click(rows()[1])
    expect(rows()).toEqual([])
  }
  expect(onSelect.mock.calls).toEqual([[CITIES[1]], [CITIES[1]]])
  expect(header().textContent).toBe('Huế')
})

test('a multiple select stays open and tells the values in the order of choosing', () => {
  const told: unknown[] = []
  const note = (getValues: () => unknown) => told.push(getValues())
  render(<MultiSelect data={CITIES} value={[46, 'lạ', '1']} label="Chọn nơi" onSelect={note} />)
  expect(header().textContent).toBe('Huế, Hà Nội')
  fireEvent.click(header())
  press('Huế')
  press('Không rõ')
  press('Huế')
  expect(told).toEqual([[1], [1, 0], [1, 0, '46']])
  expect(rows().map((row) => row.getAttribute('aria-checked'))).toEqual(['true', 'true', 'true', 'false'])
})

test('a radio group shows the value of an option without a label, and keeps what is pressed', () => {
  const onSelect = jest.fn()
  render(<RadioButton data={CITIES} value={1} activeDotColor="blue" onSelect={onSelect} />)
  const chosen = () => screen.getAllByRole('radio', { checked: true }).map((radio) => radio.textContent)
  expect(chosen()).toEqual(['Hà Nội'])
  press('79')
  expect(chosen()).toEqual(['79'])
  expect(onSelect).toHaveBeenCalledWith(79)
  expect(getComputedStyle(screen.getByText('79')).color).toBe('rgb(203, 110, 23)')
  expect(CHOICE).toBe('#CB6E17')
})

const STAFF = [
  { id: 7, profile: { last: 'Lê', first: 'An' } },
  { id: 8, profile: { last: 'Võ', first: 'Bo' } },
]
const paths = {
  stringKey: 'id',
  stringValue: 'id',
  stringLastName: 'profile.last',
  stringFirstName: 'profile.first',
}

test('a list of people reports who was pressed; a press beside it only closes it', () => {
  const onSelect = jest.fn()
  const { rerender } = render(<DropdownUser data={STAFF} {...paths} label="Chọn" onSelect={onSelect} />)
  press('Chọn')
  fireEvent.click(screen.getByTestId('floating-layer'))
  expect(screen.queryByText('7 - Lê An')).toBeNull()
  expect(onSelect).not.toHaveBeenCalled()

  press('Chọn')
  press('8 - Võ Bo')
  expect(onSelect).toHaveBeenCalledWith({ id: 8, name: 8, lastName: 'Võ', firstName: 'Bo' })
  expect(header().textContent).toBe('Chọn')
  rerender(<DropdownUser data={STAFF} {...paths} selectedItem={STAFF[1]} onSelect={onSelect} />)
  expect(header().textContent).toBe('8 - Võ Bo ')
})

test('a floating list is searched without regard to capitals and accents, and its owner keeps the choice', async () => {
  const onSelect = jest.fn()
  const { unmount } = render(<MultiSelectComponent data={CITIES} value={[1]} onSelect={onSelect} />)
  fireEvent.click(header())
  fireEvent.change(await screen.findByLabelText('Tìm kiếm'), { target: { value: 'HUE' } })
  expect(rows().map((row) => row.textContent)).toEqual(['Huế'])
  fireEvent.click(rows()[0])
  expect(onSelect).toHaveBeenCalledWith([1, '46'])
  unmount()

  render(<Dropdown data={CITIES} value={1} onSelect={onSelect} />)
  fireEvent.click(header())
  fireEvent.click(await screen.findByText('Huế'))
  expect(onSelect).toHaveBeenCalledWith(CITIES[1])
  expect(rows()).toEqual([])
  expect(header().textContent).toBe('Hà Nội')
})

test('a search shows what its owner found, or that there is nothing', () => {
  const draw = ({ item }: { item: string }) => <Text>{item}</Text>
  const { rerender } = render(<MySearch data={['gạo', 'sữa']} renderItem={draw} />)
  expect(screen.getByText('sữa')).toBeTruthy()
  rerender(<MySearch data={[]} renderItem={draw} />)
  expect(screen.getByText('Dữ liệu trống')).toBeTruthy()
  rerender(<MySearch data={['gạo']} renderItem={draw} isLoading XSkeletonView={<Text>…</Text>} />)
  expect(document.body.textContent).toBe('…')
})

test('the keypad tells each key, and then the whole text', () => {
  const told: unknown[] = []
  const pad = (isClear = false) => (
    <VirtualKeyboard
      isClear={isClear}
      onChange={(text) => told.push(text)}
      onChangeKey={(key) => told.push(key)}
      onCall={(text) => told.push(`gọi ${text}`)}
    />
  )
  const { rerender } = render(pad())
  const key = (name: string) => fireEvent.click(screen.getByRole('button', { name }))
  for (const name of ['Xoá', '1', '2', 'Xoá', '3', 'Gọi']) key(name)
  expect(told.splice(0)).toEqual(['', 11, 1, '1', 2, '12', 11, '1', 3, '13', 'gọi 13'])
  rerender(pad(true))
  key('4')
  expect(told).toEqual(['', 4, '4'])
})

test.each([
  [{}, 1],
  [{ disabled: true }, 0],
  [{ loading: true, buttonStyle: { opacity: 1 } }, 0],
])('a button with %j takes %i presses', (props, times) => {
  const onPress = jest.fn()
  render(<XButton title="Lưu" onPress={onPress} {...props} />)
  press('Lưu')
  expect(onPress).toHaveBeenCalledTimes(times)
})
