import { BOTTOM_TABBAR } from '@/foundation/constants/enum'
import { type ImageEntry, themeImages } from '@/foundation/theme/images'

const { HOME, HISTORY, EARNPOINT, NOTIFICATION, ACCOUNT } = BOTTOM_TABBAR
const ICONS = themeImages.ICON_TABBAR

type Tab = { title: string; icon: ImageEntry; iconFocused: ImageEntry }

/** By position in the bar. */
const TABS: Record<number, Tab> = {
  [HOME]: { title: 'Trang chủ', icon: ICONS.HOME, iconFocused: ICONS.HOME_ON },
  [HISTORY]: { title: 'Lịch sử', icon: ICONS.HISTORY, iconFocused: ICONS.HISTORY_ON },
  [EARNPOINT]: { title: 'Tích điểm', icon: ICONS.QRCODE, iconFocused: ICONS.QRCODE },
  [NOTIFICATION]: { title: 'Thông báo', icon: ICONS.NOTIFICATION, iconFocused: ICONS.NOTIFICATION_ON },
  [ACCOUNT]: { title: 'Tài khoản', icon: ICONS.PROFILE, iconFocused: ICONS.PROFILE_ON },
}

export const getTitleTabBarWithIndex = (position: number): string => (TABS[position] ?? TABS[ACCOUNT]).title

export function getNameIcon(position: number, isFocused: boolean): ImageEntry {
  const { icon, iconFocused } = TABS[position] ?? TABS[EARNPOINT]
  return isFocused ? iconFocused : icon
}

export const getWidthHeightImageTabBarWithIndex = () =>
  ({ width: 22, height: 22, alignSelf: 'center' }) as const

const MOST = 99

/** What the badge says. Without unseen notifications there is no badge. */
export function badgeText(count: number): string | undefined {
  if (!(count > 0)) return undefined
  return count > MOST ? `${MOST}+` : String(count)
}
