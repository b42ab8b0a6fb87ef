/** The app's own links, such as "vudiver://vudiver/trackorder", and the screens that they open. */
import { constants } from '@/foundation/constants/app'
import type { RouteName } from './navigation'

/** Banners lead to these games of partners too, but this version of the app has no screens for them. */
type PartnerGame = 'GameInApp' | 'CocaColaGame' | 'UnileverGame' | 'GameVinamilk'

type LinkTable = {
  readonly [Name in RouteName | PartnerGame | 'Main']?:
    | string
    | { path: string; screens: Readonly<Record<string, string>> }
}

/** What follows ":" becomes a parameter of the screen, as text. */
const screens = {
  GameInApp: 'game',
  CocaColaGame: 'game/CocaColaGame',
  UnileverGame: 'UnileverGame',
  GameVinamilk: 'GameVinamilk',
  LuckyWheelGame: 'LuckyWheelGame',
  GiftScreen: { path: 'GiftScreen', screens: { DetailGift: 'detailgift/:id' } },
  TrackOrder: 'trackorder',
  Guarantee: 'guarantee',
  Suggestion: 'suggestions',
  SupportTicket: 'supportticket',
  CleanSchedule: 'cleanschedule',
  HotlineCall: 'hotlinecall',
  NotifyHotlineCall: 'notifyhotlinecall/:phoneNumber/:brandId',
  AppSettings: 'setting/krv/devicemanagement',
  Main: { path: 'Main', screens: { Notification: 'notification', History: 'History' } },
  ElectricityPayment: 'electricitypayment',
  WaterPayment: 'waterpayment',
  PostPaidPayment: 'postpaidpayment',
  MapScreen: 'mapscreen',
  Profile: 'profile',
  UtilitiesService: 'utilitiesservice/:type',
} satisfies LinkTable

export const prefixes = [constants.HOST_DEEPLINK.slice(0, -1)]

/** The home tab lies below every screen that a link opens. */
export const config = { initialRouteName: 'Main', screens } as const

export const isValidPrefix = (link: string): boolean => prefixes.some((prefix) => link.startsWith(prefix))

/** The link to each screen. Parameters stay as they are written above, and screens inside others are left out. */
export const generateAllAppLink = (): string[] =>
  prefixes.flatMap((prefix) =>
    Object.values(screens).map((link) => `${prefix}/${typeof link === 'string' ? link : link.path}`),
  )

export const isValidLinking = (link: string, list: readonly string[]): boolean => list.includes(link)

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

export const linking = { prefixes, config }
