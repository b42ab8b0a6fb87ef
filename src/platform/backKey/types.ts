/** Android's back key; Escape and the browser's own back button stand for it in the browser. */
export type BackKey = {
  /**
   * The newest handler is asked first; one that answers true keeps the key from the others. Open modals take
   * the key before any handler. Gives the way to remove the handler.
   */
  subscribe(handler: () => boolean): () => void
  /**
   * Leaves the page; phones have none. A handler calls it when it finds nothing to go back from: then only the
   * browser's own back button leaves, and Escape does nothing.
   */
  leavePage(): void
}
