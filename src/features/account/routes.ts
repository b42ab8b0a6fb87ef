import type { RouteTable } from '../navigation'

export type AccountRoutes = {
  Account: undefined
  Profile: undefined
  AppSettings: undefined
  /** `nameScreen`: the screen that asked for a password. */
  CreatePasswordProfile: { nameScreen?: string } | undefined
  ChangePasswordProfile: { nameScreen?: string } | undefined
  LinkAccount: undefined
  DetailLinkAccount: { thumnailBranch?: string; partnerAppName?: string; brandDescription?: string }
  GreenBagsPLR: undefined
  AccountDeletion: undefined
}

export const accountRoutes: RouteTable<AccountRoutes> = {
  Account: { load: async () => (await import('./screens/Account')).Account },
  Profile: {},
  AppSettings: { load: async () => (await import('./screens/AppSettings')).AppSettings },
  CreatePasswordProfile: {},
  ChangePasswordProfile: {},
  LinkAccount: {},
  DetailLinkAccount: {},
  GreenBagsPLR: {},
  AccountDeletion: { load: async () => (await import('./screens/AccountDeletion')).AccountDeletion },
}
