export type SmsCode = {
  /**
   * Calls with the six digits of a text message that arrives while the app listens, after the customer has
   * allowed it to be read. iOS offers such codes above the keyboard instead. Gives the way to stop.
   */
  listen(onCode: (code: string) => void): () => void
}
