/** Tells screen readers that a button is chosen. Phones call that selected, browsers pressed. */
export const CHOSEN = { accessibilityState: { selected: true }, 'aria-pressed': true }
