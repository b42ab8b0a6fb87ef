import { act, fireEvent, render, screen } from '@testing-library/react'
import { createRef } from 'react'
import { MultiRadio } from '@/components/forModules/MultiRadio'
import { SEX } from '@/foundation/constants/enum'
import { setI18nConfig } from '@/foundation/i18n'
import { Mixins } from '@/foundation/theme/mixins'
import { BaseCheckBox, BaseCheckBoxv2 } from './BaseCheckBox'
import { RadioGroup } from './RadioGroup'
import type { RadioHandle } from './radios'

beforeAll(() => setI18nConfig())

test.each([
  ['BaseCheckBox', BaseCheckBox, undefined, 2],
  ['BaseCheckBoxv2', BaseCheckBoxv2, undefined, 1],
  ['BaseCheckBoxv2', BaseCheckBoxv2, true, 2],
])('%s: presses on box and label', (_, Box, allowTextPress, presses) => {
  const onValueChange = jest.fn()
  render(
    <Box
      propsCheckbox={{ value: true, onValueChange }}
      propContent={{ content: 'Đồng ý', allowTextPress }}
    />,
  )
  fireEvent.click(screen.getByRole('checkbox', { name: 'Đồng ý', checked: true }))
  fireEvent.click(screen.getByText('Đồng ý'))
  expect(onValueChange).toHaveBeenCalledTimes(presses)
})

test.each([
  [BaseCheckBox, 24, Mixins.scale(15) - 10],
  [BaseCheckBoxv2, Mixins.scale(15), Mixins.scale(15) - 10],
])('only the first kind sizes its circle apart from its dot', (Box, ring, dot) => {
  render(<Box propsCheckbox={{ value: false, contentCycle: 1, size: 24 }} />)
  const mark = screen.getByRole('checkbox')
  expect(mark.style.width).toBe(`${ring}px`)
  expect((mark.firstChild as HTMLElement).style.width).toBe(`${dot}px`)
})

const chosen = () => screen.queryAllByRole('radio', { checked: true }).map((radio) => radio.textContent)

test('a press chooses one option and always reports the whole list', () => {
  const onChangeSelect = jest.fn()
  render(<RadioGroup isDefault onChangeSelect={onChangeSelect} />)
  expect(chosen()).toEqual(['Anh'])
  expect(onChangeSelect).not.toHaveBeenCalled()
  fireEvent.click(screen.getByRole('radio', { name: 'Chị' }))
  fireEvent.click(screen.getByRole('radio', { name: 'Chị' }))
  expect(chosen()).toEqual(['Chị'])
  expect(onChangeSelect).toHaveBeenCalledTimes(2)
  expect(onChangeSelect).toHaveBeenLastCalledWith([
    { title: 'Anh', value: SEX.MALE, isSelected: false },
    { title: 'Chị', value: SEX.FEMALE, isSelected: true },
  ])
})

test('the value from outside counts from its first change on, and reports nothing', () => {
  const onChangeSelect = jest.fn()
  const draw = (initValue: number) => <RadioGroup initValue={initValue} onChangeSelect={onChangeSelect} />
  const { rerender } = render(draw(SEX.MALE))
  expect(chosen()).toEqual([])
  rerender(draw(SEX.FEMALE))
  expect(chosen()).toEqual(['Chị'])
  rerender(draw(SEX.OTHER))
  expect(chosen()).toEqual([])
  expect(onChangeSelect).not.toHaveBeenCalled()
})

const three = ['a', 'b', 'c'].map((title) => ({ title, value: title, isSelected: title === 'c' }))

test('two of three options show, and a press on them lets the third go', () => {
  const onChangeSelect = jest.fn()
  render(<RadioGroup radios={three} onChangeSelect={onChangeSelect} />)
  expect(screen.getAllByRole('radio')).toHaveLength(2)
  fireEvent.click(screen.getByRole('radio', { name: 'a' }))
  expect(onChangeSelect.mock.calls[0][0].map((radio: { isSelected: boolean }) => radio.isSelected)).toEqual([
    true,
    false,
    false,
  ])
})

test('the list can be replaced through the reference', () => {
  const ref = createRef<RadioHandle>()
  render(<MultiRadio ref={ref} radios={three.slice(0, 1)} />)
  act(() => ref.current?.updateRadios(three))
  expect(chosen()).toEqual(['c'])
})
