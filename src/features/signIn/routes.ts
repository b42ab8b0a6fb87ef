import type { NavigatorScreenParams } from '@react-navigation/native'
import type { RouteTable } from '@/features/navigation'

type Verified = { phoneNumber?: string; type?: string }

/** The screens with which a sign-in begins. `type` names the flow: "forgot", "force", or none for a sign-in. */
export type LoginRoutes = {
  /** `phone`: the only number that a forgotten password may be reset for. */
  FirstLogin: { type?: string; phone?: string } | undefined
  LoginWithProfile: { phoneNumber?: string; isPasswordRequired?: boolean } | undefined
  OTP: Verified | undefined
  WaitingVerifyCall: Verified | undefined
}

type OuterRoutes = {
  Welcome: undefined
  LoginStack: NavigatorScreenParams<LoginRoutes> | { hasCustomerPhoneNumber?: boolean } | undefined
  /** `requireInfoFromHome`: the home tab asks a signed-in customer. */
  SuccessOTP: { requireInfoFromHome?: boolean } | undefined
  IntroducePassword: undefined
  CreatePassword: undefined
}

/** Opened over the tabs, for a customer who is signed in. */
type SignedInRoutes = { ReFillUserInfo: { requireInfoFromHome?: boolean } | undefined }

export type SignInRoutes = OuterRoutes & LoginRoutes & SignedInRoutes

const loadDetails = async () => (await import('./screens/ReFillUserInfo')).ReFillUserInfo

export const signInRoutes: RouteTable<OuterRoutes> = {
  Welcome: { load: async () => (await import('./screens/Welcome')).Welcome, gestureEnabled: false },
  LoginStack: { gestureEnabled: false },
  SuccessOTP: { load: loadDetails, gestureEnabled: false },
  IntroducePassword: {
    load: async () => (await import('./screens/IntroducePassword')).IntroducePassword,
    gestureEnabled: false,
  },
  CreatePassword: {
    load: async () => (await import('./screens/CreatePassword')).CreatePassword,
    gestureEnabled: false,
  },
}

export const loginRoutes: RouteTable<LoginRoutes> = {
  FirstLogin: { load: async () => (await import('./screens/FirstLogin')).FirstLogin, gestureEnabled: false },
  LoginWithProfile: {
    load: async () => (await import('./screens/LoginWithProfile')).LoginWithProfile,
    gestureEnabled: false,
  },
  OTP: { load: async () => (await import('./screens/OTP')).OTP, gestureEnabled: false },
  WaitingVerifyCall: {
    load: async () => (await import('./screens/WaitingVerifyCall')).WaitingVerifyCall,
    gestureEnabled: false,
  },
}

export const signedInRoutes: RouteTable<SignedInRoutes> = {
  ReFillUserInfo: { load: loadDetails, gestureEnabled: false },
}
