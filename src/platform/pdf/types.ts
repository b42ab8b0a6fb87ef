import type { ComponentType } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

export type PdfViewProps = {
  uri: string
  onLoaded: () => void
  onFailed: (message: string) => void
  style?: StyleProp<ViewStyle>
}

/**
 * Shows a document page under page, as wide as the view. Give it another `key` to load the same address again.
 * Load this port when a document is opened, not before: the readers are large.
 */
export type PdfView = ComponentType<PdfViewProps>
