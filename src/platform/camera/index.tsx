import { CameraView as NativeCamera } from 'expo-camera'
import { useImperativeHandle, useRef } from 'react'
import { StyleSheet } from 'react-native'
import type { CameraView as CameraViewContract, CodeScanner as CodeScannerContract } from './types'
import { whenThere } from './whenThere'

const settings = { barcodeTypes: ['qr' as const] }

export const CodeScanner: CodeScannerContract = ({ onRead, onReady, onFail, zoom = 0, style }) => (
  <NativeCamera
    mute
    zoom={zoom}
    barcodeScannerSettings={settings}
    onBarcodeScanned={({ data }) => onRead(data)}
    onCameraReady={onReady}
    onMountError={onFail}
    style={style ?? StyleSheet.absoluteFill}
  />
)

function present<T>(value: T | null | undefined): T {
  if (!value) throw new Error('The camera has gone.')
  return value
}

export const CameraView: CameraViewContract = ({ ref, isFront, flash, isFilming, ...props }) => {
  const camera = useRef<NativeCamera>(null)
  const isReady = useRef(false)
  useImperativeHandle(
    ref,
    () => ({
      takePicture: async (quality) => {
        // Android's camera never answers a request that comes before it is ready.
        const opened = await whenThere(() => isReady.current && camera.current)
        const { uri, width, height } = await opened.takePictureAsync({ quality })
        return { uri, width, height }
      },
      record: async () => present(await present(camera.current).recordAsync()).uri,
      stopRecording: () => camera.current?.stopRecording(),
    }),
    [],
  )
  return (
    <NativeCamera
      ref={camera}
      facing={isFront ? 'front' : 'back'}
      mode={isFilming ? 'video' : 'picture'}
      // Small files, since films are sent over the phone network.
      videoQuality="480p"
      mute={!isFilming}
      flash={flash === 'torch' ? 'off' : flash}
      enableTorch={flash === 'torch'}
      onCameraReady={() => {
        isReady.current = true
        props.onReady?.()
      }}
      onMountError={props.onFail}
      style={props.style ?? StyleSheet.absoluteFill}
    />
  )
}
