export type Links = {
  canOpen(url: string): Promise<boolean>
  /** Also "tel:" and "mailto:". Blanks in telephone numbers are dropped. */
  open(url: string): Promise<void>
  getInitialUrl(): Promise<string | null>
  subscribe(listener: (url: string) => void): () => void
}
