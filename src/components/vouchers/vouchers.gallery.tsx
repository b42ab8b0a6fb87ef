import { CalendarCountDown } from '@/components/forModules/vouchers/CalendarCountDown'
import { HalfDashedLine } from '@/components/forModules/vouchers/HalfDashedLine'
import { SpecialOffer } from '@/components/forModules/vouchers/SpecialOffer'
import type { GalleryExample } from '@/components/gallery/types'
import { Card } from '@/components/surfaces/Card'
import { DashedLine } from './DashedLine'
import { Ticket } from './Ticket'

const nothing = () => {}
const now = Date.now()
const HOUR = 3600
const item = {
  title: 'Giảm 50.000₫ cho hoá đơn từ 500.000₫ tại các siêu thị trong hệ thống',
  createdDate: now,
  expiredDate: now + 9 * 86_400_000,
}
const endsIn = (seconds: number) => now + seconds * 1000

export default [
  { name: 'Ticket, coupon', Example: () => <Ticket item={item} voucherType="COUPON" /> },
  {
    name: 'Ticket, ends soon',
    Example: () => <Ticket item={item} voucherType="SCODE" isExpiring tagTicket="Sắp hết hạn" />,
  },
  {
    name: 'Ticket, gift that has ended',
    Example: () => (
      <Ticket
        item={{ ...item, giftDetail: {} }}
        needConfirm="true"
        voucherType="PMH"
        isExpired
        tagTicket="Hết hạn"
      />
    ),
  },
  {
    name: 'SpecialOffer, to be taken',
    Example: () => (
      <SpecialOffer item={item} isConfirm={{ data: '-1' }} timeCountDown={74 * HOUR} onPress={nothing} />
    ),
  },
  {
    name: 'SpecialOffer, taken',
    Example: () => <SpecialOffer item={item} isConfirm={{ data: '1' }} isExpiring tagTicket="Sắp hết hạn" />,
  },
  {
    name: 'SpecialOffer, too late',
    Example: () => <SpecialOffer item={item} isConfirm={{ data: '-1' }} timeCountDown={0} />,
  },
  {
    name: 'CalendarCountDown, detail',
    Example: () => (
      <Card>
        <CalendarCountDown initialValue={endsIn(2 * HOUR)} isDetail />
      </Card>
    ),
  },
  {
    name: 'CalendarCountDown, detail, 10 seconds',
    Example: () => <CalendarCountDown initialValue={endsIn(10)} isDetail />,
  },
  { name: 'DashedLine', Example: () => <DashedLine /> },
  { name: 'HalfDashedLine', Example: () => <HalfDashedLine height={240} dashThickness={4} /> },
] satisfies GalleryExample[]
