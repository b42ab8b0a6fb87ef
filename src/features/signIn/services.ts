import { provideServices } from '@/foundation/services'
import { logout_account } from './signOut'
import { isTokenExpiringSoon, refreshOAuthService } from './tokens'

/** Called once when the app starts: the calls to the back-end refresh tokens and sign out through these. */
export function provideSignInServices(): void {
  provideServices({ refreshOAuthService, isTokenExpiringSoon, logout_account })
}
