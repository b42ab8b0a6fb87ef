import type { BackKey } from './types'

const handlers: { run: () => boolean }[] = []

/** Set while handlers are asked about a press. */
let isAsking = false

/** Open modals take the key at the document and stop it there, so only presses without a modal arrive here. */
function press(event: KeyboardEvent): void {
  if (event.key !== 'Escape' || event.isComposing || event.defaultPrevented) return
  isAsking = true
  try {
    // A handler may remove itself or others while it runs.
    for (const handler of [...handlers].reverse()) {
      if (handlers.includes(handler) && handler.run()) return
    }
  } finally {
    isAsking = false
  }
}

/** Marks the entry that the app adds to the page's history. */
const APP = 'app'
let isPageLeft = false

/**
 * Browsers report their back button only when it leads from one entry of the page's history to another, so the app adds
 * one. It does so at a click: an entry that a page adds without one is skipped.
 */
function addStep(): void {
  if (window.history.state !== APP) window.history.pushState(APP, '')
}

function stepBack(): void {
  if (window.history.state === APP) return
  isPageLeft = false
  document.body.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape', bubbles: true }))
  if (isPageLeft) window.history.back()
  else window.history.forward()
}

const LONGEST_WAY_BACK = 3000

/**
 * Goes back to the page from which the app was opened. Without such a page this one goes blank, since scripts may not
 * close it.
 */
function leave(): void {
  const ownSteps = window.history.state === APP ? 2 : 1
  const hasWayBack = window.history.length > ownSteps
  const empty = () => window.top?.location.assign('about:blank')
  const timer = setTimeout(empty, hasWayBack ? LONGEST_WAY_BACK : 0)
  // Browsers may keep the page, with its timers, for a customer who comes back: it must not go blank then.
  window.addEventListener('pagehide', () => clearTimeout(timer), { once: true })
  window.history.go(-ownSteps)
}

function listen(): void {
  window.addEventListener('keyup', press)
  window.addEventListener('popstate', stepBack)
  window.addEventListener('click', addStep, true)
}

function stopListening(): void {
  window.removeEventListener('keyup', press)
  window.removeEventListener('popstate', stepBack)
  window.removeEventListener('click', addStep, true)
}

export const backKey: BackKey = {
  subscribe: (run) => {
    if (handlers.length === 0) listen()
    const handler = { run }
    handlers.push(handler)
    return () => {
      const at = handlers.indexOf(handler)
      if (at >= 0) handlers.splice(at, 1)
      if (handlers.length === 0) stopListening()
    }
  },
  leavePage: () => {
    if (isAsking) isPageLeft = true
    else leave()
  },
}
