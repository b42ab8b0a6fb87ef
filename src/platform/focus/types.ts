import type { View } from 'react-native'

/** Where the keys of a keyboard go, and what a screen reader reads. */
export type Focus = {
  /** Moves the focus into a dialog that has opened, which announces it. Gives the way to return the focus. */
  enter(dialog: View | null): () => void
  /** Begins a screen that has opened at its title, which is read out. Gives the way to give that up. */
  arrive(screen: View | null): () => void
  /** Takes the focus out of a screen that another one has replaced. Gives the way to return it, for when the customer does. */
  leave(screen: View | null): () => void
  /** Keeps the tabulator key out of what has moved off the screen. */
  bar(view: View | null, isBarred: boolean): void
  /**
   * The keys of browsers: in a dialog the tabulator goes round, Enter and the space bar press nothing below a dialog,
   * Enter follows links within a text, arrows choose among radio buttons and tabs, and the space bar presses check boxes
   * like buttons. Arrows and page keys scroll a screen whose title has the focus.
   */
  followKeys(): () => void
}
