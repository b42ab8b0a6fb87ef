import { CameraView } from 'expo-camera'
import { useCallback, useEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import type { CodeScanner as Contract } from './types'

// The app serves the decoder itself: else it would come from a public address, and fail in silence without one.
void import('barcode-detector').then(({ prepareZXingModule }) =>
  prepareZXingModule({ overrides: { locateFile: (file: string) => `/${file}` } }),
)

const settings = { barcodeTypes: ['qr' as const] }

export const CodeScanner: Contract = ({ onRead, onReady, zoom = 0, style }) => {
  const read = useRef(onRead)
  useEffect(() => {
    read.current = onRead
  })
  // A new function each time would start the search for codes anew each time.
  const onBarcodeScanned = useCallback(({ data }: { data: string }) => read.current(data), [])
  return (
    <View style={style ?? StyleSheet.absoluteFill}>
      <CameraView
        mute
        zoom={zoom}
        barcodeScannerSettings={settings}
        onBarcodeScanned={onBarcodeScanned}
        onCameraReady={onReady}
        style={styles.fill}
      />
    </View>
  )
}

const styles = StyleSheet.create({ fill: { width: '100%', height: '100%' } })
