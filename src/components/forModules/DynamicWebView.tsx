import { useState } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { constants } from '@/foundation/constants/app'
import { WebView } from '@/platform/webView'
import type { WebViewProps } from '@/platform/webView/types'

type DynamicWebViewProps = Pick<WebViewProps, 'source' | 'label'> & { containerStyle?: StyleProp<ViewStyle> }

/** A web page among other content. It reports how high it is; until then it is as high as the screen. */
export function DynamicWebView({ source, label, containerStyle }: DynamicWebViewProps) {
  const [height, setHeight] = useState(constants.height)
  function resize(text: string): void {
    const told = Number.parseInt(text, 10)
    if (told > 0) setHeight(told)
  }
  return (
    <View style={[{ height }, containerStyle]}>
      <WebView source={source} label={label} onMessage={resize} />
    </View>
  )
}
