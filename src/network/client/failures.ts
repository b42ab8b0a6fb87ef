/** An HTTP answer that is no GraphQL answer, or none in time. */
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

/** What a waiting operation ends with when the customer signs out: the same as a refused token. */
export const signedOutFailure = () => new HttpFailure('Signed out', 401, { error: 'invalid_token' })
