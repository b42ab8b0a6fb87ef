import { act, render } from '@testing-library/react'
import { createRef } from 'react'
import { LuckyWheelCore } from './LuckyWheelCore'
import type { WheelHandle } from './PrizeWheel'

const rewards = ['1', '2', '3'].map((id) => ({ id, value: id, name: `${id}0%` }))

function turn() {
  jest.useFakeTimers()
  const wheel = createRef<WheelHandle>()
  const getWinner = jest.fn()
  const drawn = render(<LuckyWheelCore ref={wheel} rewards={rewards} winnerIndex={2} getWinner={getWinner} />)
  const start = () => act(() => wheel.current?.startSpin())
  const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms))
  start()
  return { ...drawn, getWinner, start, wait }
}
afterEach(() => jest.useRealTimers())

test('a turning wheel can not be started again, and names its winner once, when it has stopped', () => {
  const { getWinner, start, wait } = turn()
  wait(1000)
  start()
  wait(2999)
  expect(getWinner).not.toHaveBeenCalled()
  wait(1)
  expect(getWinner.mock.calls).toEqual([[2, 2]])
  wait(5000)
  start()
  wait(4000)
  expect(getWinner).toHaveBeenCalledTimes(2)
})

test('a wheel that the customer leaves while it turns has no winner', () => {
  const { getWinner, unmount, wait } = turn()
  wait(3000)
  unmount()
  wait(5000)
  expect(getWinner).not.toHaveBeenCalled()
})
