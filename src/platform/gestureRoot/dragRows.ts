/** In pixels. A mouse that moves less has pressed. */
const PRESS_RADIUS = 8

/** The row that goes on beyond its edge. Rows of whole pages are turned by their tabs. */
function rowAround(target: EventTarget | null): Element | undefined {
  for (let around = target as Element | null; around; around = around.parentElement) {
    if (around.scrollWidth <= around.clientWidth) continue
    const { overflowX, scrollSnapType } = getComputedStyle(around)
    if (overflowX === 'auto' || overflowX === 'scroll') return scrollSnapType === 'none' ? around : undefined
  }
}

/** Lets a mouse drag rows, as fingers do: its wheel scrolls only up and down. */
export function dragRows(): () => void {
  let row: Element | undefined
  let from = 0
  let start = 0
  let isDragged = false

  const listeners = new AbortController()
  const options = { signal: listeners.signal, capture: true }
  document.addEventListener(
    'mousedown',
    ({ target, clientX, button }) => {
      isDragged = false
      row = button === 0 ? rowAround(target) : undefined
      from = clientX
      start = row?.scrollLeft ?? 0
    },
    options,
  )
  document.addEventListener(
    'mousemove',
    ({ clientX, buttons }) => {
      if (!row || buttons !== 1) return
      isDragged ||= Math.abs(clientX - from) > PRESS_RADIUS
      if (!isDragged) return
      row.scrollLeft = start + from - clientX
      window.getSelection()?.removeAllRanges()
    },
    options,
  )
  // Browsers would carry a picture of the row away instead.
  document.addEventListener('dragstart', (event) => row && event.preventDefault(), options)
  // They also report a click after the drag. A press by keyboard counts no clicks.
  document.addEventListener(
    'click',
    (event) => isDragged && event.detail > 0 && event.stopPropagation(),
    options,
  )
  return () => listeners.abort()
}
