/** What a log line can tell of a failure: of an `Error` itself JSON keeps nothing. */
export const reasonOf = (failure: unknown): unknown => (failure instanceof Error ? failure.message : failure)
