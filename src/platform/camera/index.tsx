import { CameraView } from 'expo-camera'
import { StyleSheet } from 'react-native'
import type { CodeScanner as Contract } from './types'

const settings = { barcodeTypes: ['qr' as const] }

export const CodeScanner: Contract = ({ onRead, onReady, onFail, zoom = 0, style }) => (
  <CameraView
    mute
    zoom={zoom}
    barcodeScannerSettings={settings}
    onBarcodeScanned={({ data }) => onRead(data)}
    onCameraReady={onReady}
    onMountError={onFail}
    style={style ?? StyleSheet.absoluteFill}
  />
)
