import { throttle } from './throttle'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

/** Calls at the given times; gives what ran and when. */
function runs(times: number[], stopAt?: number): string[] {
  const start = Date.now()
  const log: string[] = []
  const throttled = throttle((call: number) => log.push(`${call} at ${Date.now() - start}`))
  for (const time of times) {
    jest.advanceTimersByTime(start + time - Date.now())
    throttled(time)
    if (time === stopAt) throttled.stop()
  }
  jest.runAllTimers()
  return log
}

test.each([
  ['the first call and the last of a burst run', [0, 100, 200], undefined, ['0 at 0', '200 at 450']],
  ['a stopped call does not run', [0, 100, 200], 200, ['0 at 0']],
  ['an older call never follows a newer one', [0, 200, 260], undefined, ['0 at 0', '260 at 260']],
])('%s', (_name, times, stopAt, expected) => {
  expect(runs(times, stopAt)).toEqual(expected)
})
