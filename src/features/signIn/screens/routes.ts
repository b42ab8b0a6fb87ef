import type { StackScreenProps } from '@react-navigation/stack'

type Verified = { phoneNumber?: string; type?: string }

/** What the sign-in screens are opened with. `type` names the flow: "forgot", "force", or none for a sign-in. */
export type SignInRoutes = {
  /** `phone`: the only number that a forgotten password may be reset for. */
  FirstLogin: { type?: string; phone?: string } | undefined
  LoginWithProfile: { phoneNumber?: string; isPasswordRequired?: boolean } | undefined
  OTP: Verified | undefined
  WaitingVerifyCall: Verified | undefined
  /** `requireInfoFromHome`: the home tab asks a signed-in customer. */
  SuccessOTP: { requireInfoFromHome?: boolean } | undefined
  IntroducePassword: undefined
  CreatePassword: undefined
}

export type SignInScreenProps<Name extends keyof SignInRoutes> = StackScreenProps<SignInRoutes, Name>
