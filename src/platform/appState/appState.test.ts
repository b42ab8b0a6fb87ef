import { appState } from '.'

test.each([
  ['a hidden page that is shown again', document, 'visibilitychange'],
  ['a window beside another one', window, 'focus'],
])('the customer comes back to %s', (_case, target, event) => {
  const listener = jest.fn()
  const unsubscribe = appState.subscribe(listener)
  target.dispatchEvent(new Event(event))
  expect(listener.mock.calls).toEqual([['active']])
  unsubscribe()
  target.dispatchEvent(new Event(event))
  expect(listener).toHaveBeenCalledTimes(1)
})
