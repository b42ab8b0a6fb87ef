import { STATUS_CODE_EXPRIED } from '@/network/errors'

/** A request that got no GraphQL answer: another kind of answer, or none in time. */
export class HttpFailure extends Error {
  readonly name = 'HttpFailure'
  constructor(
    message: string,
    readonly statusCode: number,
    /** The parsed body, when it was JSON. */
    readonly result?: Record<string, unknown>,
  ) {
    super(message)
  }
}

/** Whether the server refused the access token. It does so before it does anything else. */
export const isInvalidToken = (error: unknown) =>
  error instanceof HttpFailure &&
  error.statusCode === STATUS_CODE_EXPRIED &&
  String(error.result?.error).includes('invalid_token')

/** What a waiting operation ends with when the customer signs out: the same as a refused token. */
export const signedOutFailure = () => new HttpFailure('Signed out', 401, { error: 'invalid_token' })
