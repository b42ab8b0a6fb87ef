/** The menus of related services. One screen shows them all. */
import { Colors } from '@/foundation/theme/colors'
import { themeImages } from '@/foundation/theme/images'

export const PAYBILL = 0
export const SUPPORT = 1
export const SERVICE = 2

const { ICON_HOME, ICON_UTILITIES_SERVICE } = themeImages
const { HOME_ICON_CONVIENT } = Colors

const payBill = {
  title: 'Thanh toán hóa đơn',
  items: [
    {
      title: 'Thanh toán\nđiện',
      icon: ICON_UTILITIES_SERVICE.LIGHT_BULD,
      color: Colors.ORANGE_1000,
      route: 'ElectricityPayment',
    },
    {
      title: 'Thanh toán\nnước',
      icon: ICON_UTILITIES_SERVICE.DROP_WATER,
      color: Colors.BLUE_950,
      route: 'WaterPayment',
    },
    {
      title: 'Thanh toán hoá\nđơn tài chính',
      icon: ICON_UTILITIES_SERVICE.INSTALMENT,
      color: Colors.RED_FBEFF0,
      route: 'PostPaidPayment',
    },
  ],
} as const

const support = {
  title: 'Liên hệ hỗ trợ',
  items: [
    {
      title: 'Hỗ trợ \nkỹ thuật',
      icon: ICON_HOME.HEADPHONES,
      color: HOME_ICON_CONVIENT.HEADPHONES,
      route: 'SupportTicket',
    },
    {
      title: 'Góp ý,\nkhiếu nại',
      icon: ICON_HOME.COMPLAINING,
      color: HOME_ICON_CONVIENT.COMPLAINING,
      route: 'Suggestion',
      isAlwaysNew: true,
    },
  ],
} as const

const service = {
  title: 'Dịch vụ tiện ích',
  items: [
    {
      title: 'Vệ sinh\nmáy lạnh',
      icon: ICON_UTILITIES_SERVICE.AIR_CONDITIONER,
      color: Colors.GREEN_1000,
      tint: Colors.GREEN_1CD4D4,
      route: 'CleanSchedule',
      isAlwaysNew: true,
    },
  ],
} as const

const menus: Readonly<Record<number, typeof payBill | typeof support | typeof service>> = {
  [SUPPORT]: support,
  [SERVICE]: service,
}

/** Links give the number as text. Without a menu of that number, the one for bills is shown. */
const menuOf = (type: unknown) => menus[Number(type)] ?? payBill

export const getListFeature = (type: unknown) => menuOf(type).items
export const getTitleFeature = (type: unknown): string => menuOf(type).title
