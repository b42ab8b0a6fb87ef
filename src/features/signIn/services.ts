import { isTokenExpiringSoon, refreshOAuthService } from '@/features/customer/requests/tokens'
import { provideServices } from '@/foundation/services'
import { logout_account } from './requests/signOut'

/** Called once when the app starts. The layers below the features sign in and out and refresh tokens through these. */
export function provideSignInServices(): void {
  provideServices({ refreshOAuthService, isTokenExpiringSoon, logout_account })
}
