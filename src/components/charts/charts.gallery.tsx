import type { GalleryExample } from '@/components/gallery/types'
import { Card } from '@/components/surfaces/Card'
import { MonthBars } from './MonthBars'
import { barsOf } from './months'

const POINTS = [45, 12, 0, 88, 31, 60].map((earned, index) => ({
  month: ((new Date().getMonth() + 7 + index) % 12) + 1,
  earnedPoint: earned * 1000,
  usedPoint: (88 - earned) * 500,
}))

const Example = () => (
  <Card>
    <MonthBars
      bars={barsOf(POINTS, { divisor: 1000, top: 105, hasBalance: true })}
      top={105}
      unit="nghìn"
      format={(value) => value.toFixed(1)}
    />
  </Card>
)

export default [{ name: 'MonthBars', Example }] satisfies GalleryExample[]
