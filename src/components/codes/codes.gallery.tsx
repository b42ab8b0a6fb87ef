import { useEffect, useState } from 'react'
import type { GalleryExample } from '@/components/gallery/types'
import { AnimateNumber } from '@/components/text/AnimateNumber'
import { Picture } from '@/foundation/pictures/Picture'
import { formatDisplayPoint } from '@/foundation/utils/number'
import { Barcode } from './Barcode'
import { QrCode } from './QrCode'

function Counting() {
  const [value, setValue] = useState(1_234_567)
  useEffect(() => {
    const timer = setInterval(() => setValue((last) => last + 15_000), 2000)
    return () => clearInterval(timer)
  }, [])
  return <AnimateNumber value={value} formatter={(points) => formatDisplayPoint(points, '')} category="h5" />
}

export default [
  { name: 'Barcode', Example: () => <Barcode value="STOTP:0901234567:0473" maxWidth={300} /> },
  {
    name: 'QrCode',
    Example: () => <QrCode value="0473" size={200} logo={<Picture name="ic_app" size={50} />} />,
  },
  { name: 'AnimateNumber', Example: Counting },
] satisfies GalleryExample[]
