import { fireEvent, render } from '@testing-library/react'
import { Modal, Text } from 'react-native'
import { systemAlert } from '../systemAlert/index.web'
import { backKey } from './index.web'

const press = () => fireEvent.keyUp(document.body, { key: 'Escape' })

test('the newest handler comes first, and true keeps the key from the others', () => {
  const calls: string[] = []
  let isOpen = true
  const removals = [
    backKey.subscribe(() => calls.push('screen') > 0),
    backKey.subscribe(() => {
      calls.push('sheet')
      return isOpen
    }),
  ]
  press()
  isOpen = false
  press()
  expect(calls).toEqual(['sheet', 'sheet', 'screen'])
  for (const remove of removals) remove()
  press()
  expect(calls).toHaveLength(3)
})

test('an open modal takes the key before the screen, and a system dialog before both', () => {
  const screen = jest.fn(() => true)
  const closeModal = jest.fn()
  const remove = backKey.subscribe(screen)
  render(
    <Modal visible onRequestClose={closeModal}>
      <Text>Modal</Text>
    </Modal>,
  )
  systemAlert.alert('Thông báo', 'Nội dung', undefined, { cancelable: true })
  press()
  expect([document.querySelector('[role=alertdialog]'), closeModal.mock.calls.length]).toEqual([null, 0])
  press()
  expect([closeModal.mock.calls.length, screen.mock.calls.length]).toEqual([1, 0])
  remove()
})

test("the browser's back button is a press of the key, and leaves the page only when the app lets it", async () => {
  const leave = jest.spyOn(window.history, 'back').mockImplementation(() => {})
  const moved = () => new Promise((resolve) => window.addEventListener('popstate', resolve, { once: true }))
  let isOpen = true
  const handler = jest.fn(() => {
    if (!isOpen) backKey.leavePage()
    return true
  })
  const remove = backKey.subscribe(handler)
  fireEvent.click(document.body)
  fireEvent.click(document.body)
  for (const presses of [1, 2]) {
    window.history.go(-1)
    await moved()
    expect(handler).toHaveBeenCalledTimes(presses)
    // The app has gone forward again, so that it hears of the next press too.
    await moved()
  }
  expect(leave).not.toHaveBeenCalled()
  isOpen = false
  window.history.go(-1)
  await moved()
  expect([handler.mock.calls.length, leave.mock.calls.length]).toEqual([3, 1])
  remove()
  leave.mockRestore()
})

test('a button that closes the app leaves the page, past the step that the app has added; Escape does not', () => {
  const leave = jest.spyOn(window.history, 'go').mockImplementation(() => {})
  jest.spyOn(window.history, 'length', 'get').mockReturnValue(3)
  const remove = backKey.subscribe(() => {
    backKey.leavePage()
    return true
  })
  press()
  expect(leave).not.toHaveBeenCalled()
  fireEvent.click(document.body)
  backKey.leavePage()
  expect(leave.mock.calls).toEqual([[-2]])
  window.dispatchEvent(new Event('pagehide'))
  remove()
})
