import type { RouteTable } from '@/features/navigation'
import type { VerifiedApp } from './state/linkAccountReducer'

export type AccountRoutes = {
  Account: undefined
  Profile: undefined
  AppSettings: undefined
  /** `nameScreen`: the screen that sent the customer here, and to which the back key returns. */
  CreatePasswordProfile: { nameScreen?: string } | undefined
  ChangePasswordProfile: { nameScreen?: string } | undefined
  LinkAccount: undefined
  DetailLinkAccount: VerifiedApp
  GreenBagsPLR: undefined
  AccountDeletion: undefined
}

export const accountRoutes: RouteTable<AccountRoutes> = {
  Account: { load: async () => (await import('./screens/Account')).Account },
  Profile: { load: async () => (await import('./screens/Profile')).Profile },
  AppSettings: { load: async () => (await import('./screens/AppSettings')).AppSettings },
  CreatePasswordProfile: {
    load: async () => (await import('./screens/CreatePasswordProfile')).CreatePasswordProfile,
  },
  ChangePasswordProfile: {
    load: async () => (await import('./screens/ChangePasswordProfile')).ChangePasswordProfile,
  },
  LinkAccount: { load: async () => (await import('./screens/LinkAccount')).LinkAccountScreen },
  DetailLinkAccount: { load: async () => (await import('./screens/DetailLinkAccount')).DetailLinkAccount },
  GreenBagsPLR: { load: async () => (await import('./screens/GreenBags')).GreenBags },
  AccountDeletion: { load: async () => (await import('./screens/AccountDeletion')).AccountDeletion },
}
