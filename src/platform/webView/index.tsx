import { WebView as SystemWebView, type WebViewMessageEvent } from 'react-native-webview'
import { expo } from '../../../app.json'
import type { WebViewProps } from './types'

const FILL = { flex: 1, backgroundColor: 'transparent' } as const

const OWN = `${expo.scheme}:`

/** All other links are handed to the phone, without a tap: the app's own ones would come back to the app. */
const KEPT = ['http://*', 'https://*', `${OWN}*`]

export function WebView({ source, hasScripts, label, onMessage, renderLoading, style }: WebViewProps) {
  return (
    <SystemWebView
      source={source}
      javaScriptEnabled={hasScripts}
      originWhitelist={KEPT}
      onShouldStartLoadWithRequest={({ url }) => !url.startsWith(OWN)}
      accessibilityLabel={label}
      onMessage={onMessage && (({ nativeEvent }: WebViewMessageEvent) => onMessage(nativeEvent.data))}
      startInLoadingState={!!renderLoading}
      renderLoading={renderLoading}
      style={[FILL, style]}
    />
  )
}
