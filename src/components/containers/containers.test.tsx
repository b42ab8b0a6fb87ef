import { configureStore } from '@reduxjs/toolkit'
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react'
import type { ReactElement } from 'react'
import { Text, TextInput } from 'react-native'
import { Provider } from 'react-redux'
import { WrapperContainerHistoryFinance } from '@/components/forModules/containers/WrapperContainerHistoryFinance'
import { WrapperContainerTab } from '@/components/forModules/containers/WrapperContainerTab'
import { WrapperKeyboardCustom } from '@/components/forModules/containers/WrapperKeyboardCustom'
import { provideServices } from '@/foundation/services'
import { USER } from '@/foundation/storage/records'
import { backKey } from '@/platform/backKey'
import { keyboard } from '@/platform/keyboard'
import { fakeNavigation } from '@/testing/fakeNavigation'
import { DismissKeyboardArea } from './DismissKeyboardArea'
import { NewWrapperContainer } from './NewWrapperContainer'
import { useOnFocus } from './useOnFocus'
import { WrapperContainerBase } from './WrapperContainerBase'
import { WrapperContainerChat } from './WrapperContainerChat'
import { WrapperContainerHome } from './WrapperContainerHome'
import { WrapperContainerInset } from './WrapperContainerInset'
import { WrapperContainerTitle } from './WrapperContainerTitle'
import { WrapperKeyboardAwareScrollView } from './WrapperKeyboardAwareScrollView'

const pressBackKey = () => fireEvent.keyUp(window, { key: 'Escape' })
const pressArrow = () => fireEvent.click(screen.getByRole('button', { name: 'Quay lại' }))

/** What lies below the screen under test: it gets the key when the screen lets it pass. */
const below = jest.fn(() => true)
let removeBelow: () => void
let navigation: ReturnType<typeof fakeNavigation>
const onPressBack = jest.fn()

beforeEach(() => {
  navigation = fakeNavigation()
  removeBelow = backKey.subscribe(below)
})
afterEach(() => removeBelow())

describe('the back key', () => {
  const own = { navigation, onPressBack }
  const cases: [string, () => ReactElement, 'handler' | 'back'][] = [
    ['WrapperContainerBase', () => <WrapperContainerBase {...own} navigation={navigation} />, 'handler'],
    [
      'WrapperContainerHistoryFinance',
      () => <WrapperContainerHistoryFinance {...own} navigation={navigation} />,
      'handler',
    ],
    [
      'WrapperContainerChat',
      () => <WrapperContainerChat navigation={navigation} onBackPress={onPressBack} />,
      'handler',
    ],
    [
      'WrapperContainerTab',
      () => <WrapperContainerTab {...own} navigation={navigation} renderTab={() => null} />,
      'back',
    ],
    ['WrapperContainerTitle', () => <WrapperContainerTitle {...own} navigation={navigation} />, 'back'],
    ['WrapperContainerInset', () => <WrapperContainerInset {...own} navigation={navigation} />, 'back'],
  ]

  test.each(cases)('%s takes it while its screen has focus', (_name, draw, takenBy) => {
    const { unmount } = render(draw())
    pressBackKey()
    expect(onPressBack).toHaveBeenCalledTimes(takenBy === 'handler' ? 1 : 0)
    expect(navigation.goBack).toHaveBeenCalledTimes(takenBy === 'back' ? 1 : 0)
    expect(below).not.toHaveBeenCalled()

    act(() => navigation.emit('blur'))
    pressBackKey()
    expect(below).toHaveBeenCalledTimes(1)

    act(() => navigation.emit('focus'))
    unmount()
    pressBackKey()
    expect(below).toHaveBeenCalledTimes(2)
    expect(navigation.listeners.size).toBe(0)
    expect(onPressBack.mock.calls.length + navigation.goBack.mock.calls.length).toBe(1)
  })

  test.each(cases)('%s runs the handler when its arrow is pressed', (_name, draw) => {
    render(draw())
    pressArrow()
    expect(onPressBack).toHaveBeenCalledTimes(1)
    expect(navigation.goBack).not.toHaveBeenCalled()
  })

  test('goes one screen back where there is no handler, and no arrow shows', () => {
    render(<WrapperContainerBase navigation={navigation} nameTitle="Đơn hàng" />)
    pressBackKey()
    expect(navigation.goBack).toHaveBeenCalledTimes(1)
    expect(screen.queryByRole('button')).toBeNull()
  })

  test('reaches the handler of NewWrapperContainer only with the content, and goes on unless it answers true', () => {
    const props = { headerTitle: 'Địa chỉ', onPressBack }
    const { rerender } = render(<NewWrapperContainer {...props} isError />)
    pressBackKey()
    expect([onPressBack.mock.calls.length, below.mock.calls.length]).toEqual([0, 1])

    rerender(<NewWrapperContainer {...props} isSuccess />)
    pressBackKey()
    expect([onPressBack.mock.calls.length, below.mock.calls.length]).toEqual([1, 2])

    onPressBack.mockReturnValueOnce(true)
    pressBackKey()
    expect([onPressBack.mock.calls.length, below.mock.calls.length]).toEqual([2, 2])
  })

  test('runs the handler of WrapperKeyboardAwareScrollView once', () => {
    render(<WrapperKeyboardAwareScrollView nameTitle="Địa chỉ" onBackPress={onPressBack} />)
    pressBackKey()
    expect(onPressBack).toHaveBeenCalledTimes(1)
  })
})

test('a screen hears once each time the customer comes to it', () => {
  const look = jest.fn()
  renderHook(() => useOnFocus(navigation, look))
  // If the screen's code was loaded before, the navigator reports the first focus too.
  act(() => navigation.emit('focus'))
  expect(look).toHaveBeenCalledTimes(1)
  act(() => navigation.emit('blur'))
  act(() => navigation.emit('focus'))
  expect(look).toHaveBeenCalledTimes(2)
})

describe('the loader of the app', () => {
  const loader: string[] = []
  beforeEach(() => {
    loader.length = 0
    provideServices({
      showLoader: (text) => loader.push(`show ${text}`),
      hideLoader: () => loader.push('hide'),
    })
  })
  const SHOWN = 'show Hệ thống đang lấy thông tin dữ liệu...'
  const draw = (stateComponent?: object | null) => (
    <WrapperContainerBase navigation={navigation} stateComponent={stateComponent} />
  )

  test('shows while the request of the screen runs', () => {
    const { rerender, unmount } = render(draw({ isSuccess: true }))
    rerender(draw(null))
    expect(loader).toEqual([])
    rerender(draw({ isFetching: true, isSuccess: true }))
    expect(loader).toEqual([SHOWN])
    rerender(draw({ isFetching: false, isError: true }))
    expect(loader).toEqual([SHOWN, 'hide'])
    // By now the loader may be that of another screen, which must not be hidden.
    rerender(draw({ isFetching: false, isError: true }))
    unmount()
    expect(loader).toEqual([SHOWN, 'hide'])
  })

  test('shows from the first update on for a request that began before its screen', () => {
    const { rerender } = render(draw({ isFetching: true }))
    expect(loader).toEqual([])
    rerender(draw({ isFetching: true }))
    rerender(draw({ isFetching: true }))
    expect(loader).toEqual([SHOWN])
  })

  test('goes with a screen that leaves before its request ends', () => {
    const { rerender, unmount } = render(draw({}))
    rerender(draw({ isFetching: true }))
    unmount()
    expect(loader).toEqual([SHOWN, 'hide'])
  })
})

describe('the keyboard', () => {
  test.each([
    ['WrapperContainerChat', () => <WrapperContainerChat navigation={navigation} />],
    ['WrapperContainerInset', () => <WrapperContainerInset navigation={navigation} />],
    ['WrapperKeyboardCustom', () => <WrapperKeyboardCustom navigation={navigation} />],
  ])('shrinks the window of %s and moves that of the next screen', (_name, draw) => {
    const setMode = jest.spyOn(keyboard, 'setSoftInputMode')
    const last = () => setMode.mock.lastCall?.[0]
    const { unmount } = render(draw())
    expect(last()).toBe('resize')
    act(() => navigation.emit('blur'))
    expect(last()).toBe('pan')
    act(() => navigation.emit('focus'))
    expect(last()).toBe('resize')
    act(() => navigation.emit('beforeRemove'))
    expect(last()).toBe('pan')
    // A sign-out removes the screen without an event.
    act(() => navigation.emit('focus'))
    unmount()
    expect(last()).toBe('pan')
  })

  test('is reported while the screen has focus, and other listeners go on', () => {
    const others = jest.fn()
    const endOthers = keyboard.onShow(others)
    const listenerKeyboard = { keyboardDidShow: jest.fn(), keyboardDidHide: jest.fn() }
    const draw = (listener: typeof listenerKeyboard | null) => (
      <WrapperKeyboardCustom navigation={navigation} listenerKeyboard={listener}>
        <TextInput accessibilityLabel="Góp ý" />
      </WrapperKeyboardCustom>
    )
    const { rerender, unmount } = render(draw(listenerKeyboard))
    const field = screen.getByLabelText('Góp ý')
    const type = () => {
      act(() => field.focus())
      act(() => field.blur())
    }
    type()
    expect(listenerKeyboard.keyboardDidShow).toHaveBeenCalledWith(0)
    expect(listenerKeyboard.keyboardDidHide).toHaveBeenCalledTimes(1)
    // The keyboard must not take the field from under the customer's thumb.
    act(() => field.focus())
    expect(screen.getByLabelText('Góp ý')).toBe(field)
    act(() => field.blur())

    act(() => navigation.emit('blur'))
    type()
    act(() => navigation.emit('focus'))
    rerender(draw(null))
    type()
    rerender(draw(listenerKeyboard))
    unmount()
    expect(listenerKeyboard.keyboardDidShow).toHaveBeenCalledTimes(2)
    expect(others).toHaveBeenCalledTimes(4)

    const elsewhere = render(<TextInput accessibilityLabel="Khác" />)
    act(() => elsewhere.getByLabelText('Khác').focus())
    expect(listenerKeyboard.keyboardDidShow).toHaveBeenCalledTimes(2)
    expect(others).toHaveBeenCalledTimes(5)
    endOthers()
  })
})

test('a press beside a field takes its focus, and a press on it does not', () => {
  render(
    <DismissKeyboardArea>
      <TextInput accessibilityLabel="Tên" />
      <Text>Ghi chú</Text>
    </DismissKeyboardArea>,
  )
  const field = screen.getByLabelText('Tên')
  const press = (element: HTMLElement) => {
    fireEvent.mouseDown(element, { button: 0 })
    fireEvent.mouseUp(element, { button: 0 })
  }
  act(() => field.focus())
  press(field)
  expect(document.activeElement).toBe(field)
  press(screen.getByText('Ghi chú'))
  expect(document.activeElement).not.toBe(field)
})

test('the home screen shows the points of now, also when all are spent', async () => {
  const state = {
    screenReducer: { screen_name: '', prev_screen_name: '' },
    userReducer: { userInfo: USER },
    earnPointReducer: { isCreatingIdentifier: false, isSuccessCreatingIdentifier: false, data: {} },
  }
  const store = configureStore({ reducer: () => state })
  const draw = (user?: object) => (
    <Provider store={store}>
      <WrapperContainerHome user={user} />
    </Provider>
  )
  const { rerender } = render(draw({ point: { usablePoint: 1500 } }))
  expect(screen.getByText('1.500')).toBeTruthy()
  rerender(draw({ point: { usablePoint: 0 } }))
  expect(await screen.findByText('0')).toBeTruthy()
})
