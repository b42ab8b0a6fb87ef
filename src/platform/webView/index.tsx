import { WebView as SystemWebView } from 'react-native-webview'
import type { WebViewProps } from './types'

const FILL = { flex: 1, backgroundColor: 'transparent' } as const

export function WebView({ source, label, renderLoading, style }: WebViewProps) {
  return (
    <SystemWebView
      source={source}
      accessibilityLabel={label}
      startInLoadingState={!!renderLoading}
      renderLoading={renderLoading}
      style={[FILL, style]}
    />
  )
}
