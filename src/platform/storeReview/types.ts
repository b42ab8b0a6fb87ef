/** Asks the store's own rating window; resolves false where there is none. */
export type StoreReview = { request(): Promise<boolean> }
