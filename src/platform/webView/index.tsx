import { WebView as SystemWebView, type WebViewMessageEvent } from 'react-native-webview'
import { expo } from '../../../app.json'
import type { WebViewProps } from './types'

const FILL = { flex: 1, backgroundColor: 'transparent' } as const

const OWN = `${expo.scheme}:`

/**
 * The links that this view decides about. All others it hands to the phone, without a tap. The app's own links are on
 * the list so that they can be refused: through the phone they would open screens of the app.
 */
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
