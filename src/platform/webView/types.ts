import type { ComponentType, ReactElement } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

export type WebViewProps = {
  /** A page of the web, or a text of HTML. Test addresses that come from outside: "http" and "https" only. */
  source: { uri: string } | { html: string }
  /** What a screen reader calls the page. */
  label?: string
  /** For a text that only needs to be seen: no script in it runs. */
  hasScripts?: false
  /** Gets what a text of HTML sends with `window.ReactNativeWebView.postMessage(text)`. Anybody may have written it. */
  onMessage?: (text: string) => void
  /** Covers the view until the first page has loaded. */
  renderLoading?: () => ReactElement
  style?: StyleProp<ViewStyle>
}

/** Shows what others wrote. Nothing in it can reach the app, its storage or its sign-in. */
export type WebView = ComponentType<WebViewProps>
