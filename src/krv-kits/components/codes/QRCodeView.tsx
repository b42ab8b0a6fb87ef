import { useEffect, useState } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { modulePath } from '@/foundation/codes/modules'
import { qrCodeModules } from '@/foundation/codes/qrCode'
import { VectorImage } from '@/platform/vectorImage'

export type QRCodeViewProps = {
  value?: string
  /** Has no effect: the code is drawn in lines, as sharp as its place allows. */
  size?: number
  /** The code is 100 by 100 unless this says otherwise. */
  style?: StyleProp<ViewStyle>
}

/** Modules of free space around the code: scanners find it by that. */
const MARGIN = 2

/** A QR code. One that can't be drawn leaves the last good one. */
export function QRCodeView({ value = '', style }: QRCodeViewProps) {
  const [rows, setRows] = useState<string[]>([])

  useEffect(() => {
    const next = qrCodeModules(value)
    if (next.length > 0) setRows(next)
    else console.log('Error generating QR code:', value ? 'the text is too long' : 'there is no text')
  }, [value])

  if (rows.length === 0) return null
  return (
    <View style={[styles.code, style]} role="img" aria-label="Mã QR">
      <VectorImage
        markup={`<path d="${modulePath(rows)}"/>`}
        viewBox={`${-MARGIN} ${-MARGIN} ${rows.length + 2 * MARGIN} ${rows.length + 2 * MARGIN}`}
      />
    </View>
  )
}

const styles = StyleSheet.create({ code: { width: 100, height: 100, backgroundColor: '#ffffff' } })
