import { act, fireEvent, render, screen } from '@testing-library/react'
import { useState } from 'react'
import { MyTextInput } from '@/components/forModules/MyTextInput'
import { Input, type InputProps } from './Input'
import { PasswordInput, type PasswordInputProps } from './PasswordInput'

function Held({ value: initial = '', ...props }: InputProps) {
  const [value, setValue] = useState(initial)
  return <Input title="Họ và tên" {...props} value={value} onChangeText={setValue} />
}

const field = () => screen.getByLabelText('Họ và tên')
const type = (text: string) => fireEvent.change(field(), { target: { value: text } })
const clearButton = () => screen.queryByRole('button', { name: 'Xoá nội dung' })
const editButton = () => screen.queryByRole('button', { name: 'Chỉnh sửa' })
const nothing = () => {}

describe('Input', () => {
  test('the clear button comes with the first character and goes with the last', () => {
    render(<Held onPressClearAllText={nothing} autoFocus />)
    expect(clearButton()).toBeNull()
    type('A')
    expect(clearButton()).toBeTruthy()
    type('')
    expect(clearButton()).toBeNull()
  })

  test('a character that the owner refuses brings no clear button', () => {
    render(<Input title="Họ và tên" value="" onChangeText={nothing} onPressClearAllText={nothing} />)
    type('1')
    expect(clearButton()).toBeNull()
  })

  test.each<[InputProps, boolean]>([
    [{ value: 'An', onPressClearAllText: nothing }, true],
    [{ value: 'An' }, false],
    [{ value: 'An', alwaysShowClear: true }, true],
    [{ value: '', alwaysShowClear: true }, false],
    [{ value: 'An', alwaysShowClear: true, hideClearBtn: true }, false],
  ])('a fresh field with %j can be cleared: %s', (props, expected) => {
    render(<Held {...props} />)
    expect(!!clearButton()).toBe(expected)
  })

  test('a press on the clear button leaves it to the owner to empty the text', () => {
    const onPressClearAllText = jest.fn()
    render(<Held value="An" onPressClearAllText={onPressClearAllText} />)
    fireEvent.click(clearButton() as HTMLElement)
    expect(onPressClearAllText).toHaveBeenCalledTimes(1)
    expect(field()).toHaveProperty('value', 'An')
  })

  test('the pencil leads into the field and leaves while one types or something is wrong', () => {
    const { rerender } = render(<Held value="An" isEdit />)
    fireEvent.click(editButton() as HTMLElement)
    expect(document.activeElement).toBe(field())
    expect(editButton()).toBeNull()
    // The second tap of a quick thumb lands on the button that now stands there.
    fireEvent.click(clearButton() as HTMLElement)
    expect(field()).toHaveProperty('value', 'An')
    act(() => field().blur())
    expect(editButton()).toBeTruthy()
    rerender(<Held value="An" isEdit msgError="Tên chưa đúng" />)
    expect(editButton()).toBeNull()
    expect(screen.getByRole('alert').textContent).toBe('Tên chưa đúng')
  })
})

test.each([
  [{ onlyNumber: true, displayFormatFone: true }, '0912-345 678', '0912 345 678'],
  [{ onlyNumber: true, displayFormatFone: true }, '0912 345 6789', '09123456789'],
  [{ onlyNumber: true, displayFormatFone: true }, '0912 345 67', '091234567'],
  [{ onlyNumber: true }, '0912 345 678', '0912345678'],
  [{ displayFormatFone: true }, '0912345678a', '0912345678a'],
])('MyTextInput with %j makes of "%s" "%s"', (props, typed, expected) => {
  const onChangeText = jest.fn()
  render(<MyTextInput {...props} placeholder="Số" value="" onChangeText={onChangeText} />)
  fireEvent.change(screen.getByLabelText('Số'), { target: { value: typed } })
  expect(onChangeText.mock.calls).toEqual([[expected]])
})

describe('PasswordInput', () => {
  const show = (props: PasswordInputProps) => render(<PasswordInput value="Zelvano1" {...props} />)
  const secret = () => screen.getByLabelText('Mật khẩu')
  const rule = () => screen.queryByText('Mật khẩu có ít nhất 8 ký tự, bao gồm chữ cái và số')
  const info = () => screen.getByRole('button', { name: 'Xem quy tắc' })
  afterEach(() => jest.useRealTimers())

  test.each([true, false])('one button shows and hides the text (eye: %s)', (isShowPass) => {
    show({ isShowPass })
    expect(secret()).toHaveProperty('type', 'password')
    fireEvent.click(screen.getByRole('button', { name: 'Hiện ký tự' }))
    expect(secret()).toHaveProperty('type', 'text')
    fireEvent.click(screen.getByRole('button', { name: 'Ẩn ký tự' }))
    expect(secret()).toHaveProperty('type', 'password')
  })

  test('the rule opens only when the keyboard is away, and closes by itself', () => {
    jest.useFakeTimers()
    show({ fromSplash: true })
    act(() => secret().focus())
    fireEvent.click(info())
    expect(document.activeElement).not.toBe(secret())
    expect(rule()).toBeNull()
    fireEvent.click(info())
    expect(rule()).toBeTruthy()
    act(() => jest.advanceTimersByTime(4999))
    expect(rule()).toBeTruthy()
    act(() => jest.advanceTimersByTime(1))
    expect(rule()).toBeNull()
  })

  test.each([
    [undefined, false],
    [nothing, true],
  ])('the rule goes when the field gains the focus, unless the owner handles that', (onFocus, stays) => {
    show({ fromSplash: true, onFocus })
    fireEvent.click(info())
    act(() => secret().focus())
    expect(!!rule()).toBe(stays)
  })
})
