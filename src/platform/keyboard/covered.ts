/**
 * The height that the keyboard of a phone's browser covers: it lies over the page, which stays as high as it was.
 * Zooming in makes the visible part smaller too, and covers nothing.
 */
export function coveredHeight(): number {
  const { height = window.innerHeight, scale = 1 } = window.visualViewport ?? {}
  return Math.max(0, Math.round(window.innerHeight - height * scale))
}
