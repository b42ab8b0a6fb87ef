import { memo, type ReactNode, useMemo } from 'react'
import { PixelRatio, StyleSheet, View } from 'react-native'
import { modulePath, moduleSize } from '@/foundation/codes/modules'
import { qrCodeModules } from '@/foundation/codes/qrCode'
import { Colors } from '@/foundation/theme/colors'
import { VectorImage } from '@/platform/vectorImage'

type Props = {
  value: string
  size: number
  /** Drawn over the middle; up to a quarter of the size. */
  logo?: ReactNode
}

export const QrCode = memo(function QrCode({ value, size, logo }: Props) {
  const rows = useMemo(() => qrCodeModules(value), [value])
  if (rows.length === 0) return null
  const edge = rows.length * moduleSize(size, rows.length, PixelRatio.get())
  return (
    <View style={[styles.place, { width: size, height: size }]} role="img" aria-label="Mã QR">
      <VectorImage
        markup={`<path d="${modulePath(rows)}"/>`}
        width={edge}
        height={edge}
        viewBox={`0 0 ${rows.length} ${rows.length}`}
      />
      {logo ? <View style={styles.logo}>{logo}</View> : null}
    </View>
  )
})

const styles = StyleSheet.create({
  place: { alignItems: 'center', justifyContent: 'center' },
  logo: { position: 'absolute', padding: 5, borderRadius: 8, backgroundColor: Colors.WHITE },
})
