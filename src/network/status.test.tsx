import { render, screen } from '@testing-library/react'
import type { ReactNode } from 'react'
import { setI18nConfig, translate } from '@/foundation/i18n'
import { provideServices } from '@/foundation/services'
import { setAccessApp } from '@/foundation/storage/records'
import { http } from '@/platform/http'
import { reachability } from '@/platform/reachability'
import { showModalAuthenServiceInvalid, showModalLoginOtherDevice } from './signOutModals'
import { getStatusNetwork, healtyCheck } from './status'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))
jest.mock('@/platform/reachability', () => ({ reachability: { fetch: jest.fn() } }))

/** The gateway's answers to the health checks, in their order. */
function setUp(isConnected: boolean | null, type: string, ...answers: boolean[]) {
  jest.mocked(reachability.fetch).mockResolvedValue({
    isConnected,
    type,
    isInternetReachable: true,
    details: null,
  })
  jest.mocked(http).mockReset()
  for (const isUp of answers) {
    jest.mocked(http).mockResolvedValueOnce({ status: isUp ? 200 : 502, headers: {}, text: '' })
  }
}

setI18nConfig('vi')

test.each([
  ['gateway up', false, 'none', [true], undefined],
  [
    'gateway slow',
    true,
    'wifi',
    [false, true],
    'Xin lỗi, thời gian phản hồi từ hệ thống chậm. Vui lòng thử lại sau!',
  ],
  [
    'gateway down, Wi-Fi',
    true,
    'wifi',
    [false, false],
    translate('fetchAPI.error_time_out_withConnectedWifi'),
  ],
  [
    'gateway down, cellular',
    true,
    'cellular',
    [false, false],
    translate('fetchAPI.error_time_out_withConnectedCellular'),
  ],
  ['gateway down, cable', true, 'ethernet', [false, false], 'Vui lòng kiểm tra lại đường truyền mạng.'],
  [
    'offline',
    false,
    'none',
    [false],
    'Kết nối mạng bị gián đoạn!\u00a0Vui lòng kiểm tra kết nối mạng của bạn và thử lại sau.',
  ],
  ['not known', null, 'unknown', [false], undefined],
] as const)('diagnosis: %s', async (_name, isConnected, type, answers, text) => {
  setUp(isConnected, type, ...answers)
  const found = await getStatusNetwork()
  expect(found).toEqual(text && { code: 1408, error: 'Network[408]', errorReason: text })
  expect(http).toHaveBeenCalledTimes(answers.length)
})

test('a silent gateway counts as down after three seconds', async () => {
  jest.useFakeTimers()
  jest.mocked(http).mockReturnValue(new Promise(() => {}))
  const check = healtyCheck()
  await jest.advanceTimersByTimeAsync(3000)
  expect(await check).toBe(false)
  jest.useRealTimers()
})

const MyText = ({ text, children }: { text?: string; children?: ReactNode }) => (
  <span>
    {text}
    {children}
  </span>
)

test('the sign-out modal offers the call centre', () => {
  const showModal = jest.fn()
  provideServices({ showModal, MyText })
  showModalLoginOtherDevice()
  render(showModal.mock.lastCall[0].content())
  expect(screen.getByRole('link', { name: '1900 0000' })).toBeTruthy()
  expect(screen.getByText(/^Tài khoản của bạn đã hết phiên đăng nhập/).textContent).toContain(
    'tổng đài 1900 0000 để được hỗ trợ.',
  )
})

test('confirming the sign-out modal ends the sign-in that it tells of, and no later one', () => {
  const [showModal, dispatch] = [jest.fn(), jest.fn()]
  const logout_account = (automatic: boolean) => ({ type: 'SIGN_OUT', automatic })
  provideServices({ showModal, logout_account, store: { dispatch, getState: () => ({}) } })
  setAccessApp({ update: { access_token: 'refused' } })
  showModalAuthenServiceInvalid()
  const { title, onConfirm } = showModal.mock.lastCall[0]
  expect(title).toBe('Thông báo đăng nhập')
  onConfirm()
  expect(dispatch.mock.calls).toEqual([[{ type: 'SIGN_OUT', automatic: true }]])
  expect(showModal.mock.lastCall[0]).toEqual({ show: false })

  setAccessApp({ update: { access_token: 'of a new sign-in' } })
  onConfirm()
  expect(dispatch).toHaveBeenCalledTimes(1)
})
