import { NavigationContext } from '@react-navigation/native'
import { act, fireEvent, render, screen } from '@testing-library/react'
import type { ComponentProps } from 'react'
import { DynamicWebView } from '@/components/forModules/DynamicWebView'
import { ModalDetailSO } from '@/components/forModules/ModalDetailSO'
import { API_CONST } from '@/foundation/constants/api'
import { PRIVACY_TYPE } from '@/foundation/constants/enum'
import { setCustomError } from '@/network/errors'
import * as http from '@/network/http'
import * as status from '@/network/status'
import type { PdfViewProps } from '@/platform/pdf/types'
import { reachability } from '@/platform/reachability'
import type { ReachabilityState } from '@/platform/reachability/types'
import { DetailSO } from './DetailSO'
import { getUrlOrTitle, ModalPrivacy } from './ModalPrivacy'

// jsdom can't draw a document; what counts here is what the screen makes of the reader's reports.
let reader: PdfViewProps
jest.mock('@/platform/pdf', () => ({
  PdfView: (props: PdfViewProps) => {
    reader = props
    return null
  },
}))
jest.mock('@/network/http', () => ({ send: jest.fn() }))
jest.mock('@/network/status', () => ({ getStatusNetwork: jest.fn() }))

const send = jest.mocked(http.send)
const getStatusNetwork = jest.mocked(status.getStatusNetwork)
const promotionFile = (text: string, code = 200) => ({ status: code, headers: {}, text })

let report: (isConnected: boolean | null) => void
let connection: ReachabilityState
const stateOf = (isConnected: boolean | null): ReachabilityState => ({
  isConnected,
  isInternetReachable: isConnected,
  type: 'wifi',
  details: null,
})

beforeEach(() => {
  send.mockResolvedValue(promotionFile('{"data":[]}'))
  getStatusNetwork.mockResolvedValue(undefined)
  connection = stateOf(true)
  jest.spyOn(reachability, 'fetch').mockImplementation(async () => connection)
  jest.spyOn(reachability, 'subscribe').mockImplementation((listener) => {
    report = (isConnected) => {
      connection = stateOf(isConnected)
      act(() => listener(connection))
    }
    return () => {}
  })
})

const settle = () => act(async () => {})
const failed = () => screen.queryByText('Gián đoạn khi tải dữ liệu')
const retry = () => fireEvent.click(screen.getByText('Tải lại trang'))

describe('documents', () => {
  const open = async (typePrivacy?: number) => {
    const view = render(<ModalPrivacy typePrivacy={typePrivacy} showModalRules />)
    await settle()
    return view
  }
  const loading = () => screen.queryByText('Đang tải dữ liệu...')

  test.each([
    [PRIVACY_TYPE.POINT, 'Quy định tích điểm,\nsử dụng điểm', API_CONST.URL_PRIVACY_POINT],
    [PRIVACY_TYPE.PRIVACY_DATA, 'Chính sách xử lý dữ liệu\ncá nhân', API_CONST.URL_PRIVACY_DATA],
    [PRIVACY_TYPE.LINK, 'Quy chế hoạt động', API_CONST.URL_PRIVACY],
    [undefined, 'Quy chế hoạt động', API_CONST.URL_PRIVACY],
  ])('type %s is "%s"', async (type, title, url) => {
    expect(getUrlOrTitle(type)).toEqual({ title, url })
    await open(type)
    expect(screen.getByRole('heading').textContent).toBe(title)
    expect(reader.uri).toBe(url)
  })

  test('another document brings the loading view back', async () => {
    const { rerender } = await open(PRIVACY_TYPE.PRIVACY)
    expect(loading()).toBeTruthy()
    act(() => reader.onLoaded())
    expect(loading()).toBeNull()
    rerender(<ModalPrivacy typePrivacy={PRIVACY_TYPE.POINT} showModalRules />)
    await settle()
    expect(loading()).toBeTruthy()
  })

  test.each([
    [setCustomError(1408, 'Network[408]', 'Mạng chậm'), 'Mạng chậm'],
    [undefined, 'Hệ thống tạm gián đoạn.\nAnh/Chị vui lòng thực hiện lại sau ít phút.'],
  ])('a failure gives its reason and another try', async (diagnosis, reason) => {
    getStatusNetwork.mockResolvedValue(diagnosis)
    await open()
    await act(async () => reader.onFailed('404'))
    expect(screen.getByText(reason, { normalizer: (text) => text })).toBeTruthy()
    retry()
    await settle()
    expect(failed()).toBeNull()
    expect(loading()).toBeTruthy()
    act(() => reader.onLoaded())
    expect(loading()).toBeNull()
  })

  test('promotions are loaded anew each time, past all caches, and may lack lines', async () => {
    const entry = { name: { key: 'Tên: ', value: 'Tết' }, condition: { key: 'Điều kiện: ', value: 'Không' } }
    send.mockResolvedValue(promotionFile(JSON.stringify({ data: [entry] })))
    await open(PRIVACY_TYPE.INFO_VOUCHER)
    expect(screen.getByText('Tên: Tết')).toBeTruthy()
    expect(screen.getByText('Không')).toBeTruthy()
    expect(send.mock.lastCall?.[0].url).toMatch(/\/vudiver\/resource\/thongtinkhuyenmai\.json\?lastTime\d+$/)
  })

  test.each([promotionFile('<html>'), promotionFile('{"data":[{}]}', 500), promotionFile('{}')])(
    'without a usable answer there are no promotions',
    async (answer) => {
      send.mockResolvedValue(answer)
      await open(PRIVACY_TYPE.INFO_VOUCHER)
      expect(screen.queryByText(/Điều kiện/)).toBeNull()
    },
  )
})

describe('links', () => {
  const page = () => document.querySelector('iframe')
  const screenProps = (deepLink: string, headerName?: string) => ({
    navigation: { addListener: () => () => {}, goBack: jest.fn() },
    route: { params: { deepLink, headerName } },
  })

  test.each([
    'javascript:alert(1)',
    'data:text/html,<script>alert(1)</script>',
    'file:///etc/passwd',
    'vudiver://gift',
    '',
  ])('"%s" is not opened', (link) => {
    render(<DetailSO {...screenProps(link)} />)
    expect(page()).toBeNull()
    expect(screen.getByText('Không mở được liên kết này')).toBeTruthy()
  })

  test('pages of the host of the app get no rights of the app', () => {
    const { unmount } = render(<DetailSO {...screenProps(`${window.location.origin}/page`)} />)
    expect(page()?.getAttribute('sandbox')).not.toContain('allow-same-origin')
    unmount()
    render(<DetailSO {...screenProps(' https://zelvano.example/a ')} />)
    expect(page()?.getAttribute('src')).toBe('https://zelvano.example/a')
    expect(page()?.getAttribute('sandbox')).toContain('allow-same-origin')
    expect(page()?.getAttribute('sandbox')).not.toContain('top-navigation')
  })

  test('the screen follows the connection', async () => {
    render(<DetailSO {...screenProps('https://zelvano.example', '')} />)
    expect(screen.getByRole('heading').textContent).toBe('Chi tiết')
    report(null)
    expect(page()).toBeTruthy()
    report(false)
    expect(page()).toBeNull()
    retry()
    await settle()
    expect(failed()).toBeTruthy()
    connection = stateOf(true)
    retry()
    await settle()
    expect(page()).toBeTruthy()
  })

  test('the modal closes when its screen loses the focus', async () => {
    const followers: (() => void)[] = []
    const navigation = {
      isFocused: () => true,
      addListener: (event: string, listener: () => void) => {
        if (event === 'blur') followers.push(listener)
        return () => {}
      },
    } as unknown as ComponentProps<typeof NavigationContext.Provider>['value']
    const onPressDimiss = jest.fn()
    connection = stateOf(false)
    render(
      <NavigationContext.Provider value={navigation}>
        <ModalDetailSO showModalRules onPressDimiss={onPressDimiss} deepLink="https://zelvano.example" />
      </NavigationContext.Provider>,
    )
    await settle()
    expect(failed()).toBeTruthy()
    report(true)
    expect(page()).toBeTruthy()
    for (const blur of followers) blur()
    expect(onPressDimiss).toHaveBeenCalledTimes(1)
  })
})

test('a page is as high as it says, whatever else is sent', () => {
  render(<DynamicWebView source={{ html: '<p>' }} label="Thể lệ" />)
  const frame = screen.getByTitle<HTMLIFrameElement>('Thể lệ')
  const heights = [
    [frame.contentWindow, '640'],
    [frame.contentWindow, 'loaded'],
    [frame.contentWindow, '-1'],
    [window, '100'],
  ].map(([source, data]) => {
    act(() => void window.dispatchEvent(new MessageEvent('message', { source, data } as MessageEventInit)))
    return frame.parentElement?.parentElement?.style.height
  })
  expect(heights).toEqual(Array(4).fill('640px'))
})
