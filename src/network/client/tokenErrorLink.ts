import { ErrorLink } from '@apollo/client/link/error'
import { getAccessApp, setAccessApp } from '@/foundation/storage/records'
import { showModalAuthenServiceInvalid } from '@/network/signOutModals'
import { isInvalidToken } from './failures'
import { isOfThisSession } from './operations'
import { refreshTokenLink } from './refreshTokenLink'
import { sendAgain } from './sendAgain'

/**
 * Cures a refused access token, and gives what else failed a second chance where that does no harm. Everything is sent
 * again after a refused token: the server refuses that before it does anything.
 */
export const tokenErrorLink = new ErrorLink(({ error, operation, forward }) => {
  if (!isOfThisSession(operation)) return

  // Records of earlier app versions may hold the newest refresh token under a second name.
  const { refreshToken } = getAccessApp()
  if (refreshToken) setAccessApp({ update: { refresh_token: refreshToken }, keyRemove: ['refreshToken'] })

  const { access_token, refresh_token } = getAccessApp()
  if (isInvalidToken(error) && access_token) {
    const isNewest = operation.getContext().headers?.Authorization === `Bearer ${access_token}`
    if (!isNewest) return forward(operation)
    if (refresh_token) return refreshTokenLink(operation, forward)
    // Nothing can renew this sign-in: without a word every call would fail until the customer signs out by chance.
    return showModalAuthenServiceInvalid()
  }
  return sendAgain(error, operation, forward)
})
