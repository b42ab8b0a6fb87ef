import { fireEvent, render, screen } from '@testing-library/react'
import { createElement } from 'react'
import { Text, TouchableOpacity, type View } from 'react-native'
import { focus } from './index.web'

let stop: () => void
beforeEach(() => {
  stop = focus.followKeys()
  document.body.innerHTML = `
    <input aria-label="field"><button>below</button>
    <div role="radiogroup"><div role="radio" tabindex="0">one</div><div role="radio" tabindex="0">two</div></div>`
})
afterEach(() => stop())

const named = (name: string) => (name === 'field' ? screen.getByLabelText(name) : screen.getByText(name))
const focused = () =>
  document.activeElement?.getAttribute('aria-label') ?? document.activeElement?.textContent

/** Takes the focus as soon as it is drawn, like the field of the alert that asks for a password. */
const OWN = 'autofocus'

/** A dialog with buttons, or a loader without. Gives the way to close it. */
function open(...buttons: string[]) {
  const dialog = document.createElement('div')
  dialog.tabIndex = -1
  dialog.setAttribute('aria-modal', 'true')
  dialog.setAttribute('aria-label', `dialog ${buttons}`)
  dialog.innerHTML = buttons.map((text) => `<button>${text}</button>`).join('')
  document.body.append(dialog)
  if (buttons.includes(OWN)) dialog.querySelector('button')?.focus()
  const leave = focus.enter(dialog as unknown as View)
  return () => {
    dialog.remove()
    leave()
  }
}

test('a dialog takes the focus and returns it, also one that opened above a loader that has gone', () => {
  named('below').focus()
  const endLoader = open()
  const closeAlert = open('OK')
  expect(focused()).toBe('dialog OK')
  endLoader()
  expect(focused()).toBe('dialog OK')
  closeAlert()
  expect(focused()).toBe('below')
})

test('a dialog whose field has taken the focus by itself returns it too', () => {
  named('below').focus()
  const close = open(OWN)
  expect(focused()).toBe(OWN)
  close()
  expect(focused()).toBe('below')
})

test('a field keeps the focus under a loader, so that the keyboard stays, and loses it to a question', () => {
  named('field').focus()
  const endLoader = open()
  expect(focused()).toBe('field')
  endLoader()
  const close = open('OK')
  expect(focused()).toBe('dialog OK')
  close()
  expect(focused()).toBe('field')
})

test('a screen that the customer comes back to has its focus again, also below a dialog', () => {
  const view = document.createElement('main')
  view.append(named('below'))
  document.body.append(view)
  const field = named('field')

  named('below').focus()
  field.focus() // the next screen's
  let comeBack = focus.leave(view as unknown as View)
  expect(focused()).toBe('field')
  field.blur()
  comeBack()
  expect(focused()).toBe('below')

  comeBack = focus.leave(view as unknown as View)
  expect(document.activeElement).toBe(document.body)
  const close = open('OK')
  comeBack()
  expect(focused()).toBe('dialog OK')
  close()
  expect(focused()).toBe('below')
})

test('Enter and the space bar press nothing below a dialog', () => {
  const isKept = (name: string, key: string) => !fireEvent.keyDown(named(name), { key })
  const close = open('OK')
  const inputs = [
    ['below', 'Enter'],
    ['below', ' '],
    ['field', 'Enter'],
    ['field', ' '],
    ['below', 'Escape'],
    ['OK', 'Enter'],
  ]
  expect(inputs.map(([name, key]) => isKept(name, key))).toEqual([true, true, true, false, false, false])
  close()
  expect(isKept('below', 'Enter')).toBe(false)
})

test.each([
  ['of its own', TouchableOpacity],
  ['within a text', Text],
])('Enter follows a link %s once', (_name, Link) => {
  const onPress = jest.fn()
  const label = createElement(Text, {}, 'Quên mật khẩu?')
  render(createElement(Text, {}, createElement(Link, { accessibilityRole: 'link', onPress }, label)))
  fireEvent.keyDown(screen.getByRole('link'), { key: 'Enter' })
  fireEvent.keyUp(screen.getByRole('link'), { key: 'Enter' })
  expect(onPress).toHaveBeenCalledTimes(1)
})

test('arrow keys go round the radio buttons and choose them', () => {
  const chosen: (string | null)[] = []
  for (const name of ['one', 'two']) named(name).onclick = () => chosen.push(name)
  named('one').focus()
  for (const key of ['ArrowRight', 'ArrowDown', 'ArrowLeft', 'ArrowUp']) {
    fireEvent.keyDown(document.activeElement as Element, { key })
  }
  expect(chosen).toEqual(['two', 'one', 'two', 'one'])
  expect(focused()).toBe('one')

  // Alone in its row, as in a list of addresses.
  named('two').remove()
  fireEvent.keyDown(named('one'), { key: 'ArrowDown' })
  expect(chosen).toHaveLength(4)
})

test('a screen that opens begins at its title, unless a field was quicker', () => {
  jest.useFakeTimers()
  const screenOf = (html: string) => {
    const view = document.createElement('div')
    view.innerHTML = html
    document.body.append(view)
    return view
  }
  const loading = screenOf('')
  focus.arrive(loading as unknown as View)
  jest.advanceTimersByTime(300)
  loading.innerHTML = '<h1 role="heading">Cá nhân</h1>'
  jest.advanceTimersByTime(100)
  expect(focused()).toBe('Cá nhân')

  named('field').focus()
  focus.arrive(screenOf('<h1 role="heading">Chat</h1>') as unknown as View)
  jest.advanceTimersByTime(100)
  expect(focused()).toBe('field')

  named('field').blur()
  const endLoader = open()
  focus.arrive(screenOf('<h1 role="heading">Thành công</h1>') as unknown as View)
  jest.advanceTimersByTime(100)
  endLoader()
  expect(focused()).toBe('Thành công')

  // An answered call covers the app like a dialog, and has screens of its own.
  const call = screenOf('<div><h1 role="heading">Cuộc gọi</h1></div>')
  call.setAttribute('aria-modal', 'true')
  named('Thành công').blur()
  focus.arrive(call.firstElementChild as unknown as View)
  jest.advanceTimersByTime(100)
  expect(focused()).toBe('Cuộc gọi')
  jest.useRealTimers()
})
