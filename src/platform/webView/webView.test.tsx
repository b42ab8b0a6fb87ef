import { render } from '@testing-library/react'
import { Linking } from 'react-native'
import type { WebViewProps } from 'react-native-webview'
import { createOnShouldStartLoadWithRequest } from 'react-native-webview/lib/WebViewShared'

const mockView = jest.fn((_props: WebViewProps) => null)
jest.mock('react-native-webview', () => ({ WebView: (props: WebViewProps) => mockView(props) }))

test.each([
  ['https://zelvano.example/', 'the page'],
  ['tel:19000000', 'the phone'],
  ['vudiver://vudiver/gift', 'nobody'],
])('on phones %s in a foreign page is opened by %s', async (url, opener) => {
  const { WebView }: typeof import('./index') = jest.requireActual('./index.tsx')
  const handOver = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined)
  jest.spyOn(Linking, 'canOpenURL').mockResolvedValue(true)
  render(<WebView source={{ html: 'text' }} />)

  const { originWhitelist = [], onShouldStartLoadWithRequest } = mockView.mock.calls[0][0]
  const load = jest.fn()
  const decide = createOnShouldStartLoadWithRequest(load, originWhitelist, onShouldStartLoadWithRequest)
  decide({ nativeEvent: { url } } as Parameters<typeof decide>[0])
  await Promise.resolve()
  const isLoaded = load.mock.calls[0][0]
  expect(isLoaded ? 'the page' : handOver.mock.calls.length ? 'the phone' : 'nobody').toBe(opener)
})
