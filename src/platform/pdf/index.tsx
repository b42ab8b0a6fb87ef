import { useState } from 'react'
import Pdf from 'react-native-pdf'
import type { PdfViewProps } from './types'

const FILL = { flex: 1, backgroundColor: 'transparent' } as const
const FIT_WIDTH = 0

let opened = 0

export function PdfView({ uri, onLoaded, onFailed, style }: PdfViewProps) {
  // The download of a reader that was closed goes on, and would spoil the file of the next one.
  const [cacheFileName] = useState(() => `document-${++opened}.pdf`)
  return (
    <Pdf
      source={{ uri, cache: false, cacheFileName }}
      // The library would take any certificate unless told not to.
      trustAllCerts={false}
      fitPolicy={FIT_WIDTH}
      onLoadComplete={() => onLoaded()}
      onError={(error: unknown) => onFailed(error instanceof Error ? error.message : String(error))}
      renderActivityIndicator={() => <></>}
      style={[FILL, style]}
    />
  )
}
