import type { ComponentType, Ref } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

type ViewfinderProps = {
  /** The first picture is there. */
  onReady?: () => void
  /** There is no picture, or none any more: another app has the camera, or it was taken away. */
  onFail?: () => void
  style?: StyleProp<ViewStyle>
}

export type CodeScannerProps = ViewfinderProps & {
  /** The text of a QR code, several times a second for as long as one is in view. */
  onRead: (text: string) => void
  /** From 0 to 1, on phones. */
  zoom?: number
}

/** The camera's picture, in which QR codes are read. Needs the camera permission; without a size it fills its parent. */
export type CodeScanner = ComponentType<CodeScannerProps>

export type FlashMode = 'off' | 'on' | 'auto' | 'torch'

export type CameraHandle = {
  /** `quality` from 0 to 1. */
  takePicture(quality: number): Promise<{ uri: string; width: number; height: number }>
  /**
   * Ends with the film's link after `stopRecording`. Fails when the camera stops by itself, for example because it is
   * no longer on the screen.
   */
  record(): Promise<string>
  stopRecording(): void
}

export type CameraViewProps = ViewfinderProps & {
  ref?: Ref<CameraHandle>
  isFront: boolean
  flash: FlashMode
  /** Films have sound, which needs the microphone's permission. */
  isFilming?: boolean
}

/** The camera's picture, to take photos and films. Needs the camera permission; without a size it fills its parent. */
export type CameraView = ComponentType<CameraViewProps>
