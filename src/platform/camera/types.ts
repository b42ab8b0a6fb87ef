import type { ComponentType } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

export type CodeScannerProps = {
  /** The text of a QR code, several times a second for as long as one is in view. */
  onRead: (text: string) => void
  /** The first picture is there. */
  onReady?: () => void
  /** There is no picture, or none any more: another app has the camera, or it was taken away. */
  onFail?: () => void
  /** From 0 to 1, on phones. */
  zoom?: number
  style?: StyleProp<ViewStyle>
}

/** The camera's picture, in which QR codes are read. Needs the camera permission; without a size it fills its parent. */
export type CodeScanner = ComponentType<CodeScannerProps>
