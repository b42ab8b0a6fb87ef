import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { WebViewProps } from './types'

const FILL = { flex: 1 } as const
const FRAME = { border: 0, width: '100%', height: '100%' } as const
const ALLOWED = 'allow-scripts allow-forms allow-popups allow-popups-to-escape-sandbox'

/** Pages of other hosts keep their own storage. One from the app's host would get the app's: it gets none. */
function rightsOf(source: WebViewProps['source']): string {
  const isForeign =
    'uri' in source && new URL(source.uri, window.location.href).origin !== window.location.origin
  return isForeign ? `${ALLOWED} allow-same-origin` : ALLOWED
}

export function WebView({ source, label, renderLoading, style }: WebViewProps) {
  const [isLoaded, setLoaded] = useState(false)
  return (
    <View style={[FILL, style]}>
      <iframe
        title={label ?? ''}
        {...('uri' in source ? { src: source.uri } : { srcDoc: source.html })}
        sandbox={rightsOf(source)}
        onLoad={() => setLoaded(true)}
        style={FRAME}
      />
      {renderLoading && !isLoaded ? <View style={StyleSheet.absoluteFill}>{renderLoading()}</View> : null}
    </View>
  )
}
