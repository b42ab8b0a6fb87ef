import { act, fireEvent, render, screen } from '@testing-library/react'
import { constants } from '@/foundation/constants/app'
import { send } from '@/network/http'
import { RequestLog } from './RequestLog'

jest.mock('@/platform/http', () => ({
  http: async () => ({ status: 404, headers: {}, text: '{"message":"Không tìm thấy"}' }),
}))

const badge = () => screen.getByRole('button', { name: 'LOGGER API' })
const panel = () => screen.queryByRole('dialog', { name: 'XEM LOG API TRÊN APP' })
const pressBack = () => fireEvent.keyUp(window, { key: 'Escape' })
const settle = () => act(() => new Promise((resolve) => setTimeout(resolve, 300)))

/** A mouse that goes down on the badge and comes up `distance` further right. */
async function drag(distance: number) {
  fireEvent.mouseDown(badge(), { button: 0, buttons: 1, clientX: 300, clientY: 50 })
  if (distance) fireEvent.mouseMove(badge(), { buttons: 1, clientX: 300 + distance, clientY: 50 })
  fireEvent.mouseUp(badge(), { clientX: 300 + distance, clientY: 50 })
  await settle()
}

test('a press on the badge opens the log, the back key leaves details first, and a drag opens nothing', async () => {
  await send({ url: 'https://host.test/shops?size=1', gqlOperation: 'getShops' })
  render(<RequestLog />)
  await drag(-40)
  expect(panel()).toBeNull()

  await drag(0)
  fireEvent.click(screen.getByRole('button', { name: 'GET getShops, 404' }))
  expect(screen.getByText(/"message": "Không tìm thấy"/)).toBeTruthy()
  pressBack()
  expect(screen.queryByText(/Không tìm thấy/)).toBeNull()
  expect(panel()).not.toBeNull()
  fireEvent.click(screen.getByRole('button', { name: 'ĐÓNG' }))
  await settle()
  expect(panel()).toBeNull()
})

test('customers see neither the badge nor the log', () => {
  jest.replaceProperty(constants, 'HAS_TESTER_TOOLS', false)
  render(<RequestLog />)
  expect(screen.queryByRole('button')).toBeNull()
})
