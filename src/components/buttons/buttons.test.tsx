import { NavigationContext } from '@react-navigation/native'
import { fireEvent, render, screen } from '@testing-library/react'
import type { ComponentProps } from 'react'
import { Text } from 'react-native'
import { Colors } from '@/foundation/theme/colors'
import { Button } from './Button'
import { ButtonBack } from './ButtonBack'
import { ButtonWithKeyBoard } from './ButtonWithKeyBoard'
import { TouchableDebounce } from './TouchableDebounce'
import { VudiverButton } from './VudiverButton'

const press = (name: string | RegExp) => fireEvent.click(screen.getByRole('button', { name }))
const styleOf = (element: Element) => getComputedStyle(element)

test('texts and numbers become labels of their own, components stay, the rest is dropped', () => {
  render(
    <Button>
      OK
      {2}
      {false}
      {null}
      <Text>own</Text>
    </Button>,
  )
  const button = screen.getByRole('button')
  expect([...button.children].map((child) => child.textContent)).toEqual(['OK', '2', 'own'])
  expect(styleOf(screen.getByText('OK'))).toMatchObject({ fontFamily: 'Inter-Bold', fontSize: '18px' })
})

test.each([
  ['disabled, as it is', { isDisabled: true }, '', 'OK'],
  ['disabled, dimmed', { isDisabled: true, disabledStyle: null }, '0.5', 'OK'],
  ['loading', { isLoading: true }, '', ''],
])('%s: a press does nothing', (_, props, opacity, text) => {
  const onPress = jest.fn()
  render(
    <Button {...props} onPress={onPress} accessibilityLabel="Gửi">
      OK
    </Button>,
  )
  press('Gửi')
  const button = screen.getByRole('button', { name: 'Gửi' })
  expect(onPress).not.toHaveBeenCalled()
  expect(button.getAttribute('aria-disabled')).toBe('true')
  expect(styleOf(button).opacity).toBe(opacity)
  expect(button.textContent).toBe(text)
})

type Navigation = ComponentProps<typeof NavigationContext.Provider>['value']
const showBack = (canGoBack: boolean, props: ComponentProps<typeof ButtonBack> = {}) => {
  const goBack = jest.fn()
  render(
    <NavigationContext value={{ canGoBack: () => canGoBack, goBack } as unknown as Navigation}>
      <ButtonBack {...props} />
    </NavigationContext>,
  )
  return goBack
}

test('the back arrow goes back, or does what its header says', () => {
  const goBack = showBack(true)
  press('Quay lại')
  expect(goBack).toHaveBeenCalledTimes(1)
  const onPress = jest.fn()
  const other = showBack(true, { onPress })
  fireEvent.click(screen.getAllByRole('button')[1])
  expect(onPress).toHaveBeenCalledTimes(1)
  expect(other).not.toHaveBeenCalled()
})

test.each([
  [false, undefined],
  [true, false],
])('with a way back %s and isBack %s there is no arrow', (canGoBack, isBack) => {
  showBack(canGoBack, { isBack })
  expect(screen.queryByRole('button')).toBeNull()
})

test('the main button of a form has a text of its own and can be off', () => {
  const onPress = jest.fn()
  const { rerender } = render(<ButtonWithKeyBoard text={null} onPress={onPress} />)
  press('Tiếp tục')
  rerender(<ButtonWithKeyBoard onPress={onPress} isDisabled />)
  press('Tiếp tục')
  rerender(<ButtonWithKeyBoard onPress={onPress} isLoading />)
  press('Tiếp tục')
  expect(onPress).toHaveBeenCalledTimes(1)
})

test.each([
  ['primary', Colors.PRIMARY],
  ['secondary', Colors.WHITE],
  ['gray', Colors.NEUTRALS_GRAY_6],
  ['toString', Colors.PRIMARY],
])('a button of the type "%s"', (type, fill) => {
  render(
    <VudiverButton text="Đặt thêm" type={type} disabled onPress={() => expect('a press').toBe('ignored')} />,
  )
  const button = screen.getByRole('button', { name: 'Đặt thêm' })
  button.style.color = fill
  expect(styleOf(button).backgroundColor).toBe(styleOf(button).color)
  expect(styleOf(button).opacity).toBe('0.5')
  press('Đặt thêm')
})

test('a second press that follows too soon is ignored', () => {
  const now = jest.spyOn(performance, 'now')
  const onPress = jest.fn()
  render(<TouchableDebounce accessibilityLabel="Mở" onPress={onPress} debounceTime={250} />)
  for (const time of [10, 200, 261]) {
    now.mockReturnValue(time)
    press('Mở')
  }
  now.mockRestore()
  expect(onPress).toHaveBeenCalledTimes(2)
})
