import { coveredHeight } from '../keyboard/covered'

/** Wider windows than this show the app in a frame of a phone's size. */
const WIDEST_PHONE = 600

// Not `100vh`: tablets count their address bar in, and the app's lowest buttons would lie below the edge.
const PAGE = 'margin:0;height:100%;display:grid;place-items:center;background:#e9eaec'
const FRAME =
  'width:390px;height:min(844px,100%);border:0;border-radius:24px;background:#fff;box-shadow:0 8px 40px #0003'

/**
 * On a phone that is turned sideways later, the app stays as wide as it was, in the middle. The browser's keyboard
 * covers a part of the page, so the app is made to end above it.
 */
function keepInSight(): void {
  const { style } = document.body
  style.maxWidth = `${window.innerWidth}px`
  style.margin = '0 auto'
  window.visualViewport?.addEventListener('resize', () => {
    const covered = coveredHeight()
    style.height = covered > 0 ? `calc(100% - ${covered}px)` : ''
    if (covered === 0) return
    // Safari has moved the whole page up to show the field.
    window.scrollTo(0, 0)
    document.activeElement?.scrollIntoView({ block: 'nearest' })
  })
}

/**
 * Shows this same page once more in a frame of its own, and nothing else. Inside it the window, its dialogs and
 * its keyboard are a phone's without any further rule. Gives whether it did, for then the app must not start here.
 */
export function showInFrame(): boolean {
  if (window.top !== window.self) return false
  if (window.innerWidth <= WIDEST_PHONE) {
    keepInSight()
    return false
  }
  const frame = document.createElement('iframe')
  frame.title = document.title
  frame.src = window.location.href
  frame.allow = 'camera; microphone; geolocation; clipboard-read; clipboard-write; autoplay'
  frame.style.cssText = FRAME
  document.body.style.cssText = PAGE
  document.body.replaceChildren(frame)
  // Keys go to the app in the frame, also after a click beside it.
  const focus = () => frame.contentWindow?.focus()
  frame.addEventListener('load', focus)
  document.addEventListener('click', focus)
  window.addEventListener('focus', focus)
  return true
}
