/**
 * Counts sign-outs, and sign-ins with another number than before. What was started in one session must not go on in
 * the next, where it would run with another customer's token: code that has waited for something compares the
 * session before it goes on.
 */
let session = 0

export const currentSession = (): number => session

export function endSession(): void {
  session += 1
}

/** Under this tag all log lines of token refreshes are found. */
export const REFRESH_TAG = 'VODAD-refreshToken'
