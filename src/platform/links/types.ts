export type Links = {
  canOpen(url: string): Promise<boolean>
  /** Also "tel:" and "mailto:". Blanks in telephone numbers are dropped. Rejects what nothing can open. */
  open(url: string): Promise<void>
  /** The link that started the app. In the browser a path of the page stands for it: "/gift" for "vudiver://vudiver/gift". */
  getInitialUrl(): Promise<string | null>
  /** Links that reach the running app. */
  subscribe(listener: (url: string) => void): () => void
}
