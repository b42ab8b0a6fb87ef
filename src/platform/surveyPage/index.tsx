import { useState } from 'react'
import { WebView } from 'react-native-webview'
import { surveyScript } from './script'
import type { SurveyPageProps } from './types'

const originOf = (uri: string) => /^https?:\/\/[^/?#]+/i.exec(uri)?.[0] ?? ''

export function SurveyPage({ uri, label, form, customer, onMessage }: SurveyPageProps) {
  // One record for good: a new one at each drawing would load the page again.
  const [source] = useState({ uri })
  const isOwn = (url: string) => originOf(url) === originOf(uri)
  return (
    <WebView
      source={source}
      accessibilityLabel={label}
      // Without this the web view would hand links of other kinds to the phone, and that without a tap.
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({ url }) => isOwn(url)}
      injectedJavaScript={surveyScript({ form, customer })}
      onMessage={({ nativeEvent }) => isOwn(nativeEvent.url) && onMessage(nativeEvent.data)}
      incognito
      scalesPageToFit={false}
      showsVerticalScrollIndicator={false}
    />
  )
}
