import { backgroundTimer } from '.'

test('what became due while the phone slept runs when the customer comes back, and once', () => {
  jest.useFakeTimers()
  const [due, stopped, later] = [jest.fn(), jest.fn(), jest.fn()]
  const toStop = backgroundTimer.setTimeout(stopped, 2000)
  backgroundTimer.setTimeout(due, 3000)
  backgroundTimer.setTimeout(later, 60_000)
  backgroundTimer.clearTimeout(toStop)
  // Timers stand still in a sleeping phone, the clock doesn't.
  jest.setSystemTime(Date.now() + 10_000)
  window.dispatchEvent(new Event('focus'))
  expect([due, stopped, later].map((run) => run.mock.calls.length)).toEqual([1, 0, 0])
  jest.advanceTimersByTime(60_000)
  expect([due, stopped, later].map((run) => run.mock.calls.length)).toEqual([1, 0, 1])
  jest.useRealTimers()
})
