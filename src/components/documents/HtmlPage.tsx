import type { StyleProp, ViewStyle } from 'react-native'
import { ink } from '@/foundation/theme/roles'
import { WebView } from '@/platform/webView'

type HtmlPageProps = {
  html?: string | null
  /** What a screen reader calls the page. */
  title: string
  /** Lets the scripts of the page run. */
  hasScripts?: boolean
  style?: StyleProp<ViewStyle>
}

const documentOf = (html: string) => `<!doctype html>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<style>
  body { margin: 16px; color: ${ink.plain}; font: 15px/1.5 Inter, system-ui, sans-serif; overflow-wrap: break-word }
  img, video, table { max-width: 100%; height: auto }
</style>
${html}`

/** A text that the back-end sends as HTML. */
export const HtmlPage = ({ html, title, hasScripts, style }: HtmlPageProps) => (
  <WebView
    source={{ html: documentOf(html ?? '') }}
    hasScripts={hasScripts ? undefined : false}
    label={title}
    style={style}
  />
)
