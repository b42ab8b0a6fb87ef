import { type ComponentProps, type ComponentType, useEffect, useState } from 'react'
import type { CodeScannerProps } from '@/platform/camera/types'
import { deviceInfo } from '@/platform/deviceInfo'
import { ScanMask } from './ScanMask'

/**
 * The zoom of a camera that fills the screen: printed codes are small, and Android's cameras focus badly on what is
 * near.
 */
export const CLOSER = deviceInfo.os === 'android' ? 0.2 : 0

let CodeScanner: ComponentType<CodeScannerProps> | undefined

export type ScanCameraProps = Pick<CodeScannerProps, 'onRead' | 'onFail' | 'zoom'> & {
  mask: ComponentProps<typeof ScanMask>
}

/** The camera's picture with a frame for the code. Its script is large, so that it loads when the camera opens. */
export function ScanCamera({ onRead, onFail, zoom, mask }: ScanCameraProps) {
  const [, setLoaded] = useState(CodeScanner !== undefined)
  const [isReady, setReady] = useState(false)

  // biome-ignore lint/correctness/useExhaustiveDependencies: loaded once
  useEffect(() => {
    if (CodeScanner) return
    import('@/platform/camera').then((camera) => {
      CodeScanner = camera.CodeScanner
      setLoaded(true)
    }, onFail)
  }, [])

  return (
    <>
      {CodeScanner ? (
        <CodeScanner onRead={onRead} onFail={onFail} onReady={() => setReady(true)} zoom={zoom} />
      ) : null}
      {isReady ? <ScanMask {...mask} /> : null}
    </>
  )
}
