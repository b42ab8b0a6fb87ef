import { act, fireEvent, render, screen } from '@testing-library/react'
import { Provider } from 'react-redux'
import { type Services, service } from '@/foundation/services'
import { links } from '@/platform/links'
import { openTestApp } from '@/testing/testApp'
import { ReportModal } from './parts/ReportModal'

const closed = jest.fn()
let page: ReturnType<typeof render>

beforeEach(() => {
  openTestApp()
  jest.useFakeTimers()
  page = render(
    <Provider store={service('store') as Services['store'] & never}>
      <ReportModal handleCallbackReportModal={closed} />
    </Provider>,
  )
})
afterEach(() => jest.useRealTimers())

const frame = () => screen.getByTitle<HTMLIFrameElement>('Góp ý và báo lỗi')
const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))
const say = (data: string, source: Window | null = frame().contentWindow) =>
  act(() => void window.dispatchEvent(new MessageEvent('message', { data, source, origin: 'null' })))
const isCovered = () => screen.queryByRole('progressbar') !== null

test.each([
  ['close', 0],
  ['submitted,false', 0],
  ['form submitted', 3000],
  ['submitted,<p>Cảm ơn</p>', 2000],
])('after "%s" the page closes in %d ms', (message, time) => {
  say(message)
  if (time > 0) {
    act(() => void jest.advanceTimersByTime(time - 1))
    expect(closed).not.toHaveBeenCalled()
    act(() => void jest.advanceTimersByTime(1))
  }
  expect(closed.mock.calls).toEqual([[false]])
})

test('the customer sees the page once it has loaded or failed, and the thanks without scripts', async () => {
  expect(isCovered()).toBe(true)
  say('loaded', window)
  expect(isCovered()).toBe(true)
  say('Error: no form')
  expect(isCovered()).toBe(false)
  say('submitted,')
  expect(frame()).toBeTruthy()
  say('submitted,<p>Cảm ơn</p>')
  const thanks = screen.getByTitle<HTMLIFrameElement>('Kết quả')
  expect([thanks.srcdoc.includes('<p>Cảm ơn</p>'), thanks.getAttribute('sandbox')]).toEqual([true, ''])
})

test('a page that does not load says so after a while, and can be loaded again', async () => {
  const { src } = frame()
  await wait(10_000)
  fireEvent.click(screen.getByRole('button', { name: 'Tải lại trang' }))
  expect([isCovered(), frame().src === src]).toEqual([true, false])
  say('loaded')
  await wait(10_000)
  expect([isCovered(), screen.queryByRole('button', { name: 'Tải lại trang' })]).toEqual([false, null])
})

test('a link of the page opens outside, unless it would run code', () => {
  const open = jest.spyOn(links, 'open').mockResolvedValue()
  for (const link of ['tel:19000000,x', 'javascript:alert(1)', 'file:///etc', 'https://zelvano.example/a'])
    say(`onNavigateLink,${link}`)
  expect(open.mock.calls).toEqual([['tel:19000000'], ['https://zelvano.example/a']])
})

test('a page that the customer has closed does not close the next one', async () => {
  say('form submitted')
  page.unmount()
  await wait(5000)
  expect(closed).not.toHaveBeenCalled()
})
