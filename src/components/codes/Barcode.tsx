import { memo, useMemo } from 'react'
import { PixelRatio, type StyleProp, View, type ViewStyle } from 'react-native'
import { barcodeModules } from '@/foundation/codes/barcode'
import { modulePath, moduleSize } from '@/foundation/codes/modules'
import { VectorImage } from '@/platform/vectorImage'

export type BarcodeProps = {
  /** Letters, digits and signs of ASCII. Any other text draws nothing. */
  value: string
  height?: number
  /** The widest that the bars may be. They use as much of it as they can. */
  maxWidth: number
  style?: StyleProp<ViewStyle>
}

/** A Code 128 barcode. Leave free space on both sides of it: scanners find its ends by that. */
export const Barcode = memo(function Barcode({ value, height = 64, maxWidth, style }: BarcodeProps) {
  const modules = useMemo(() => barcodeModules(value), [value])
  if (!modules) return null
  const width = modules.length * moduleSize(maxWidth, modules.length, PixelRatio.get())
  return (
    <View style={style} role="img" aria-label="Mã vạch">
      <VectorImage
        markup={`<path d="${modulePath([modules])}"/>`}
        width={width}
        height={height}
        viewBox={`0 0 ${modules.length} 1`}
        preserveAspectRatio="none"
      />
    </View>
  )
})
