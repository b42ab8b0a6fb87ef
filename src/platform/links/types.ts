export type Links = {
  canOpen(url: string): Promise<boolean>
  /** Also "tel:" and "mailto:". Blanks in telephone numbers are dropped. Rejects what nothing can open. */
  open(url: string): Promise<void>
  /**
   * The link that started the app. In the browser the address of the page stands for it: "/gift#a" for
   * "vudiver://vudiver/gift#a".
   */
  getInitialUrl(): Promise<string | null>
  /** The same link, but only once: phones remember it, and browsers load the same address again. */
  takeInitialUrl(): Promise<string | null>
  /** Links that reach the running app. */
  subscribe(listener: (url: string) => void): () => void
}
