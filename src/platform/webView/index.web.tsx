import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { WebViewProps } from './types'

const FILL = { flex: 1 } as const
const FRAME = { border: 0, width: '100%', height: '100%' } as const
const ALLOWED = 'allow-scripts allow-forms allow-popups allow-popups-to-escape-sandbox'

/** Pages of other hosts keep their own storage. One from the app's host would get the app's: it gets none. */
function rightsOf({ source, hasScripts }: WebViewProps): string {
  if (hasScripts === false) return ''
  const isForeign =
    'uri' in source && new URL(source.uri, window.location.href).origin !== window.location.origin
  return isForeign ? `${ALLOWED} allow-same-origin` : ALLOWED
}

export function WebView(props: WebViewProps) {
  const { source, label, renderLoading, style } = props
  const [isLoaded, setLoaded] = useState(false)
  return (
    <View style={[FILL, style]}>
      <iframe
        title={label ?? ''}
        {...('uri' in source ? { src: source.uri } : { srcDoc: source.html })}
        sandbox={rightsOf(props)}
        onLoad={renderLoading && (() => setLoaded(true))}
        style={FRAME}
      />
      {renderLoading && !isLoaded ? <View style={StyleSheet.absoluteFill}>{renderLoading()}</View> : null}
    </View>
  )
}
