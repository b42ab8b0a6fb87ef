/** Of a button that is chosen, for screen readers: phones call it selected, browsers pressed. */
export const CHOSEN = { accessibilityState: { selected: true }, 'aria-pressed': true }
