import { fireEvent, screen } from '@testing-library/react'
import { notifications } from './index.web'

const listener = { onArrival: jest.fn(), onTap: jest.fn() }
beforeEach(() => {
  jest.useFakeTimers()
  notifications.subscribe(listener)
})
afterEach(async () => {
  await notifications.cancelAll()
  jest.useRealTimers()
})

const gift = { id: '1', title: 'Quà tặng', message: 'Anh/Chị có quà mới', data: { TYPE: 'GIFT' } }

test('a tap on a notification reaches the app with its data; without one it stays in the tray', async () => {
  await notifications.post(gift)
  await notifications.post({ ...gift, id: '2', title: 'Quà khác' })
  jest.advanceTimersByTime(5999)
  fireEvent.click(screen.getByRole('button', { name: /Quà tặng/ }))
  expect(listener.onTap.mock.calls).toEqual([[expect.objectContaining({ data: { TYPE: 'GIFT' } })]])
  // What the app posts itself is no news to it.
  expect(listener.onArrival).not.toHaveBeenCalled()
  jest.advanceTimersByTime(1)
  expect(screen.queryByRole('alert')).toBeNull()
  expect((await notifications.getDelivered()).map(({ id }) => id)).toEqual(['2'])
})

test('what comes while nobody sees the page waits for the customer, also where the system shows nothing', async () => {
  const isHidden = jest.spyOn(document, 'hidden', 'get').mockReturnValue(true)
  const refuse = () => {
    throw new TypeError('Illegal constructor')
  }
  Object.assign(window, { Notification: Object.assign(refuse, { permission: 'granted' }) })
  await notifications.post(gift)
  jest.advanceTimersByTime(60_000)
  isHidden.mockReturnValue(false)
  document.dispatchEvent(new Event('visibilitychange'))
  jest.advanceTimersByTime(5999)
  expect(screen.getByRole('alert')).toBeTruthy()
  jest.advanceTimersByTime(1)
  expect(screen.queryByRole('alert')).toBeNull()
  Reflect.deleteProperty(window, 'Notification')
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
