/*
 * Drives the kit's stack, its dialogs and its back handling through a real host navigator, under
 * fake timers. `open` mounts the host and enters the kit, `Screen` leaves its own navigator in the
 * shared `navigator` variable, and the tests then send requests through that and read the result
 * with `titles`. Screen changes, dialogs and the guard against quick presses all depend on time,
 * so the tests call `wait` between steps unless two events are meant to fall together.
 */
import { NavigationContainer } from '@react-navigation/native'
import { createStackNavigator } from '@react-navigation/stack'
import { act, fireEvent, render, screen } from '@testing-library/react'
import { Text } from 'react-native'
import { ActionStoreEmitter } from '@/foundation/store/actionStoreEmitter'
import { Popup } from '../popups/Popup'
import type { KitDialogProps } from './DialogScreen'
import { Navigation } from './Navigation'
import type { Navigator, ScreenRequest } from './Navigator'
import type { KitScreenProps } from './StackScreen'

/**
 * Grows by a minute per test because the fake clock starts again from the real time. With a fixed
 * step, a test that had waited some seconds could end later than the next one starts; with 60 s,
 * then 120 s, the next one starts well after it.
 */
let clock = 0
beforeEach(() => {
  jest.useFakeTimers()
  // The last press of the test before must not count as the first of two quick ones.
  clock += 60_000
  jest.advanceTimersByTime(clock)
  // Requests hold screens and functions, which the library takes for a mistake.
  jest.spyOn(console, 'warn').mockImplementation(() => {})
})
afterEach(() => {
  jest.useRealTimers()
  ActionStoreEmitter.removeAllListeners()
})

/**
 * `act` lets React finish the updates that the timers set off, so that what follows reads the
 * settled screen.
 */
const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms))
const press = (text: string) => fireEvent.click(screen.getByText(text))
/**
 * Going back arrives here as an Escape keyup on the window, not as a press on an element.
 */
const pressBack = () => act(() => window.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape' })))

/** The navigator of the newest screen. */
let navigator: Navigator
/**
 * Assigned while rendering, so `navigator` can be used once `open` has drawn a screen. The text
 * carries `params.name`, which is what `titles` finds.
 */
const Screen = ({ params, navigator: own }: KitScreenProps<{ name?: string }>) => {
  navigator = own
  return <Text>{`màn ${params.name}`}</Text>
}
/**
 * Looks the same as `Screen` but is another component, which is what the guard against quick
 * pushes tells apart.
 */
const Other = (props: KitScreenProps) => <Screen {...props} />

/**
 * Lists the screens from the bottom up, covered ones included. `queryAllByText` gives an empty
 * list where nothing matches, so a test can also expect that the kit has gone.
 */
const titles = () => screen.queryAllByText(/^màn /).map((title) => title.textContent)
const to = (name: string, more?: Partial<ScreenRequest>): ScreenRequest => ({
  screen: Screen,
  params: { name },
  ...more,
})

const Host = createStackNavigator()

/** The kit's stack in the second screen of a host; without one, in the only screen. */
function open(request = to('1'), hasWayBack = true) {
  // With `hasWayBack` the kit lies on top of "Start" and the host can go back; without it the kit
  // is the host's first screen and there is nowhere to go.
  render(
    <NavigationContainer>
      <Host.Navigator>
        {hasWayBack ? (
          <Host.Screen name="Start">
            {({ navigation }) => <Text onPress={() => navigation.navigate('Kit')}>trang chủ</Text>}
          </Host.Screen>
        ) : null}
        <Host.Screen name="Kit">{() => <Navigation {...request} />}</Host.Screen>
      </Host.Navigator>
    </NavigationContainer>,
  )
  if (hasWayBack) press('trang chủ')
  wait(1000)
}

test('two quick pushes of a screen open it once; a different one, or the same one later, opens', () => {
  open()
  // The clock stands still within this block. The request for '3' is dropped although its params
  // differ, since it names the same component as '2'; '4' passes because `Other` is another one.
  act(() => {
    navigator.navigate(to('2'))
    navigator.navigate(to('3'))
    navigator.navigate({ screen: Other, params: { name: '4' } })
  })
  expect(titles()).toEqual(['màn 1', 'màn 2', 'màn 4'])
  wait(1000)
  act(() => navigator.present(to('5')))
  expect(titles().at(-1)).toBe('màn 5')
})

test('the back key goes through the screens, then to the host; a second quick press does nothing', () => {
  open()
  act(() => navigator.navigate(to('2')))
  wait(1000)
  // Both presses come at the same moment. If the second counted as well, it would leave the last
  // screen for the host and `titles` would be empty.
  pressBack()
  pressBack()
  wait(1000)
  expect(titles()).toEqual(['màn 1'])
  // One route is left now, so `goBackSafe` passes over the kit's own stack and sends the host back
  // to "Start".
  pressBack()
  wait(1000)
  expect(titles()).toEqual([])
})

test('where nothing is left to go back to, the host is told', () => {
  const dismissed = jest.fn()
  ActionStoreEmitter.on('dismiss', dismissed)
  open(to('1'), false)
  pressBack()
  // The id ends in the current time, so its form is compared and not its value.
  expect(dismissed).toHaveBeenCalledWith({
    requestId: expect.stringMatching(/^navigationBackPress#\d+$/),
  })
})

test('a screen can handle the way back itself, also when it says so later', () => {
  const leave = jest.fn()
  open()
  act(() => navigator.setOptions({ onPressLeftHeader: leave, title: 'Đơn hàng' }))
  expect(screen.getByText('Đơn hàng')).toBeTruthy()
  pressBack()
  fireEvent.click(screen.getByLabelText('Quay lại'))
  // The back key and the header's button both reach the handler, and neither goes back by itself:
  // the screen is still there.
  expect(leave).toHaveBeenCalledTimes(2)
  expect(titles()).toEqual(['màn 1'])
  // The handler is given the usual way back as `goBack`, to call when it is ready. With one route
  // left, that leads to the host.
  act(() => leave.mock.calls[0][0].goBack())
  wait(1000)
  expect(titles()).toEqual([])
})

const Question = ({ navigator: own }: { navigator: Navigator }) => (
  <Text onPress={() => own.navigate(to('2'))}>xem trước</Text>
)

/** An alert with one button, and what happens around it. */
function showAlert(params: object = {}) {
  // Collects the callbacks in the order they run, so a test can check the sequence and not just
  // that they were called.
  const events: string[] = []
  const note = (event: string) => () => events.push(event)
  const buttons = [{ title: 'Đồng ý', onPress: note('action') }]
  const request = {
    screen: Popup.Alert,
    params: { title: 'Hỏi', buttons, onClosePopup: note('touched outside'), ...params },
    onClose: note('closed'),
  }
  act(() => navigator.show(request))
  wait(600)
  return events
}

test('the action of a button runs once the dialog has gone', () => {
  open()
  const events = showAlert()
  press('Đồng ý')
  wait(600)
  // `onClose` comes first because the button hands its action to `requestClose`, which keeps it
  // until the dialog has gone. A button does not count as a touch outside.
  expect(events).toEqual(['closed', 'action'])
  expect(screen.queryByText('Hỏi')).toBeNull()
})

const Hasty = ({ requestClose, tell }: KitDialogProps & { tell: (way: string) => void }) => (
  <Text
    onPress={() => {
      // Two requests within one press: the callback of the second is dropped, not kept for later.
      requestClose(() => tell('first'))
      requestClose(() => tell('second'))
    }}
  >
    đóng
  </Text>
)

test('of several requests to close a dialog, the first counts', () => {
  const tell = jest.fn()
  open()
  act(() => navigator.show({ screen: Hasty, params: { tell } }))
  wait(600)
  press('đóng')
  wait(600)
  expect(tell.mock.calls).toEqual([['first']])
  expect(titles()).toEqual(['màn 1'])
})

// Just `false` turns off closing by touch; `null` counts as not given. The back key closes the
// dialog even then, without reporting a touch outside.
test.each([
  [{}, 'touch', ['closed', 'touched outside']],
  [{ closeOnTouchOutside: null }, 'touch', ['closed', 'touched outside']],
  [{ closeOnTouchOutside: false }, 'touch', []],
  [{ closeOnTouchOutside: false }, 'back', ['closed']],
])('a dialog with %j after a %s: %j', (params, way, expected) => {
  open()
  const events = showAlert(params)
  if (way === 'back') pressBack()
  else fireEvent.click(screen.getByTestId('modal-backdrop'))
  wait(600)
  expect(events).toEqual(expected)
  // The back key was used up by the dialog. Had it reached the screen below, the kit would have
  // been left and the list would be empty.
  expect(titles()).toEqual(['màn 1'])
})

test('a dialog waits out of sight while a screen that it has opened lies above', () => {
  open()
  act(() => navigator.show({ screen: Question }))
  wait(600)
  press('xem trước')
  wait(1000)
  // The covered dialog is out of the document, not just hidden, and going back draws it again.
  expect(screen.queryByText('xem trước')).toBeNull()
  pressBack()
  wait(1000)
  expect(screen.getByText('xem trước')).toBeTruthy()
})

type PickerProps = { params: { pick: () => void }; navigator: Navigator }
const Picker = ({ params, navigator: own }: PickerProps) => (
  <Text
    onPress={() => {
      // The dialog is asked to close while this screen still lies above it; the screen itself
      // leaves afterwards.
      params.pick()
      own.dismiss()
    }}
  >
    Huế
  </Text>
)

const Form = ({ navigator: own, requestClose, tell }: KitDialogProps & { tell: () => void }) => (
  <Text onPress={() => own.navigate({ screen: Picker, params: { pick: () => requestClose(tell) } })}>
    chọn nơi
  </Text>
)

test('a screen can close the dialog that has opened it', () => {
  const tell = jest.fn()
  const onClose = jest.fn()
  open()
  act(() => navigator.show({ screen: Form, params: { tell }, onClose }))
  wait(600)
  press('chọn nơi')
  wait(1000)
  press('Huế')
  wait(1000)
  // One call each, although the dialog is closed from another screen and is covered at that
  // moment.
  expect([onClose, tell].map(({ mock }) => mock.calls.length)).toEqual([1, 1])
  // `titles` cannot show a dialog or a `Picker` left behind, as neither draws a "màn" text; the
  // number of routes can.
  expect(navigator.navigation.getState().routes).toHaveLength(1)
  expect(titles()).toEqual(['màn 1'])
})

test('a request for a dialog at the bottom can be used again for one in the middle', () => {
  open()
  // `showBottom` must not write its position into the caller's object, or a later `show` with the
  // same request would inherit it.
  const request = to('hỏi')
  act(() => navigator.showBottom(request))
  expect(request.position).toBeUndefined()
})
