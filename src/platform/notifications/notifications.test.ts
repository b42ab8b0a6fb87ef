import { fireEvent, screen } from '@testing-library/react'
import { notifications } from './index.web'

beforeEach(() => jest.useFakeTimers())
afterEach(async () => {
  await notifications.cancelAll()
  jest.useRealTimers()
})

const gift = { id: '1', title: 'Quà tặng', message: 'Anh/Chị có quà mới', data: { TYPE: 'GIFT' } }

test('a tap on a notification reaches the app with its data', async () => {
  const listener = jest.fn()
  const stop = notifications.subscribe(listener)
  await notifications.post(gift)
  expect(listener).toHaveBeenLastCalledWith(
    expect.objectContaining({ userInteraction: false, foreground: true }),
  )
  fireEvent.click(screen.getByRole('button', { name: /Quà tặng/ }))
  expect(listener).toHaveBeenLastCalledWith(
    expect.objectContaining({ userInteraction: true, data: { TYPE: 'GIFT' } }),
  )
  expect(screen.queryByRole('alert')).toBeNull()
  stop()
})

test('a scheduled notification waits, and can be taken back', async () => {
  await notifications.schedule(gift, 30_000)
  await notifications.schedule({ ...gift, id: '2', title: 'Hẹn' }, 30_000)
  await notifications.cancel('2')
  jest.advanceTimersByTime(29_999)
  expect(screen.queryByRole('alert')).toBeNull()
  jest.advanceTimersByTime(1)
  expect(screen.getAllByRole('alert')).toHaveLength(1)
  expect((await notifications.getDelivered()).map(({ id }) => id)).toEqual(['1'])
})
