/** The shortcuts of the home tab to other features. */
import { PAYBILL, SERVICE, SUPPORT } from '@/features/general/utilities'
import type { AppNavigation } from '@/features/navigation'
import { Colors } from '@/foundation/theme/colors'
import { type ImageEntry, themeImages } from '@/foundation/theme/images'

const { ICON_HOME } = themeImages
const { HOME_ICON_CONVIENT } = Colors

export type Utility = {
  title: string
  icon: ImageEntry
  /** The colour of the square behind the icon. */
  color: string
  /** Tells the feature module behind the screen where to begin. */
  entry?: string
  open(navigation: Pick<AppNavigation, 'navigate'>): void
}

export const utilities: readonly Utility[] = [
  {
    title: 'Theo dõi\n đơn hàng',
    icon: ICON_HOME.DELIVERY,
    color: HOME_ICON_CONVIENT.DELIVERY,
    open: ({ navigate }) => navigate('TrackOrder'),
  },
  {
    title: 'Bảo hành,\nbảo dưỡng',
    icon: ICON_HOME.FIX_ICON,
    color: HOME_ICON_CONVIENT.FIX_ICON,
    entry: 'Guarantee',
    open: ({ navigate }) => navigate('Guarantee'),
  },
  {
    title: 'Thanh toán\nhóa đơn',
    icon: ICON_HOME.UTILITIES,
    color: Colors.BLUE_950,
    open: ({ navigate }) => navigate('UtilitiesService', { type: PAYBILL }),
  },
  {
    title: 'Quà\n của tôi',
    icon: ICON_HOME.GIFT,
    color: HOME_ICON_CONVIENT.GIFT,
    entry: 'GiftScreen',
    open: ({ navigate }) => navigate('GiftScreen'),
  },
  {
    title: 'Liên hệ\nhỗ trợ',
    icon: ICON_HOME.HEADPHONES_SUPPORT,
    color: HOME_ICON_CONVIENT.HEADPHONES,
    open: ({ navigate }) => navigate('UtilitiesService', { type: SUPPORT }),
  },
  {
    title: 'Dịch vụ\ntiện ích',
    icon: ICON_HOME.SERVICE,
    color: HOME_ICON_CONVIENT.SERVICE,
    open: ({ navigate }) => navigate('UtilitiesService', { type: SERVICE }),
  },
]

/** Shown after the others once the customer presses "Xem thêm". */
export const luckyWheel: Utility = {
  title: 'Vòng quay\nmay mắn',
  icon: ICON_HOME.CONSOLE,
  color: HOME_ICON_CONVIENT.CONSOLE,
  open: ({ navigate }) => navigate('LuckyWheelGame'),
}
