/** Android's back key; Escape and the browser's own back button stand for it in the browser. */
export type BackKey = {
  /**
   * The newest handler is asked first; one that answers true keeps the key from the others. Open modals take
   * the key before any handler. Gives the way to remove the handler.
   */
  subscribe(handler: () => boolean): () => void
  /** For a handler that finds nothing to go back from: the browser's own back button then leaves the page. */
  leavePage(): void
}
