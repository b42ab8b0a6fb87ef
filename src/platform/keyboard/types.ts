/** The keyboard on the screen. In the browser a field with the focus stands for "shown". */
export type Keyboard = {
  dismiss(): void
  /** Called with the height that the keyboard covers; 0 in browsers that draw none. */
  onShow(listener: (height: number) => void): () => void
  onHide(listener: () => void): () => void
  /** How Android's window makes room: it shrinks, or it moves up. No effect elsewhere. */
  setSoftInputMode(mode: 'resize' | 'pan'): void
}
