import { CameraView } from 'expo-camera'
import { StyleSheet } from 'react-native'
import type { CodeScanner as Contract } from './types'

const settings = { barcodeTypes: ['qr' as const] }

export const CodeScanner: Contract = ({ onRead, onReady, zoom = 0, style }) => (
  <CameraView
    mute
    zoom={zoom}
    barcodeScannerSettings={settings}
    onBarcodeScanned={({ data }) => onRead(data)}
    onCameraReady={onReady}
    style={style ?? StyleSheet.absoluteFill}
  />
)
