import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { WebViewProps } from './types'

const FILL = { flex: 1 } as const
const FRAME = { border: 0, width: '100%', height: '100%' } as const
const ALLOWED = 'allow-scripts allow-forms allow-popups allow-popups-to-escape-sandbox'

/**
 * What the page in the frame may do. A page of another host keeps its own storage. A page of the app's host would get
 * the app's storage, so it gets none.
 */
function rightsOf({ source, hasScripts }: WebViewProps): string {
  if (hasScripts === false) return ''
  const isForeign =
    'uri' in source && new URL(source.uri, window.location.href).origin !== window.location.origin
  return isForeign ? `${ALLOWED} allow-same-origin` : ALLOWED
}

/** Gives a page the function that phones put into each page. */
const SENDER =
  '<script>window.ReactNativeWebView = { postMessage: (text) => parent.postMessage(text, "*") }</script>'

export function WebView(props: WebViewProps) {
  const { source, label, onMessage, renderLoading, style } = props
  const [isLoaded, setLoaded] = useState(false)
  const frame = useRef<HTMLIFrameElement>(null)
  const hear = useEffectEvent((text: string) => onMessage?.(text))

  useEffect(() => {
    function receive({ source: sender, data }: MessageEvent): void {
      if (sender === frame.current?.contentWindow && typeof data === 'string') hear(data)
    }
    window.addEventListener('message', receive)
    return () => window.removeEventListener('message', receive)
  }, [])

  return (
    <View style={[FILL, style]}>
      <iframe
        // Another page in the same frame would be a step in the browser's history, and take the next press of back.
        key={'uri' in source ? source.uri : source.html}
        ref={frame}
        title={label ?? ''}
        {...('uri' in source
          ? { src: source.uri }
          : { srcDoc: onMessage ? SENDER + source.html : source.html })}
        sandbox={rightsOf(props)}
        onLoad={renderLoading && (() => setLoaded(true))}
        style={FRAME}
      />
      {renderLoading && !isLoaded ? <View style={StyleSheet.absoluteFill}>{renderLoading()}</View> : null}
    </View>
  )
}
