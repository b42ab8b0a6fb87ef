import { useEffect, useEffectEvent, useRef } from 'react'
import type { SurveyPageProps } from './types'

const FRAME = { border: 0, width: '100%', height: '100%' } as const

/**
 * No script can be run in a page of another host: this one is sent what it has to open, and answers with the same
 * texts. A page of the app's own host runs as a foreign one, without the app's storage.
 */
export function SurveyPage({ uri, label, form, customer, onMessage }: SurveyPageProps) {
  const frame = useRef<HTMLIFrameElement>(null)
  const isTold = useRef(false)
  const { origin } = new URL(uri)
  const isForeign = origin !== window.location.origin
  const hear = useEffectEvent(onMessage)

  useEffect(() => {
    function receive({ source, origin: sender, data }: MessageEvent): void {
      const isPage = source === frame.current?.contentWindow && sender === (isForeign ? origin : 'null')
      if (isPage && typeof data === 'string') hear(data)
    }
    window.addEventListener('message', receive)
    return () => window.removeEventListener('message', receive)
  }, [origin, isForeign])

  function tell(): void {
    // A link may have led the frame to another page by then.
    if (isTold.current) return
    isTold.current = true
    frame.current?.contentWindow?.postMessage({ form, customer }, isForeign ? origin : '*')
  }

  return (
    <iframe
      ref={frame}
      title={label}
      src={uri}
      sandbox={`allow-scripts allow-forms${isForeign ? ' allow-same-origin' : ''}`}
      onLoad={tell}
      style={FRAME}
    />
  )
}
