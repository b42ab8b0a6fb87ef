import type { Focus } from './types'

const DIALOGS = '[aria-modal="true"]'
const FIELDS = 'input, textarea'
const CHOICES = '[role=checkbox], [role=radio], [role=tab]'

const stopsIn = (dialog: Element) =>
  [...dialog.querySelectorAll<HTMLElement>(':not(:disabled)')].filter((item) => item.tabIndex >= 0)

/** A sheet stays open, unseen, below a screen that was opened from it. Older browsers can't tell. */
const topDialog = () =>
  [...document.querySelectorAll(DIALOGS)].findLast((dialog) => dialog.checkVisibility?.() ?? true)

const focused = () => (document.activeElement === document.body ? null : document.activeElement)

/** Where the focus was when each of the open dialogs took it. */
let origins: HTMLElement[] = []
let openDialogs = 0

/**
 * The last element that lost the focus. Alerts need it: they close the phone's keyboard before they open, which takes
 * the focus away.
 */
let lastFocused: HTMLElement | undefined

const hasMouse = () => window.matchMedia('(hover: hover)').matches

/** A field that gets the focus back would also bring back the phone's keyboard. */
const bringsKeyboard = (element?: Element) => element?.matches(FIELDS) && !hasMouse()

function originOf(dialog: HTMLElement): HTMLElement | undefined {
  const current = focused()
  if (current instanceof HTMLElement && !dialog.contains(current)) return current
  return bringsKeyboard(lastFocused) ? undefined : lastFocused
}

function enter(dialog: HTMLElement | null): () => void {
  if (!dialog) return () => {}
  const origin = originOf(dialog)
  if (origin) origins.push(origin)
  openDialogs += 1
  // Under a loader, which has nothing to press, a field keeps the focus, and the phone's keyboard stays.
  const staysInField = focused()?.matches(FIELDS) && stopsIn(dialog).length === 0
  if (!staysInField && !dialog.contains(focused())) dialog.focus({ preventScroll: true })

  return () => {
    openDialogs -= 1
    if (!focused() || dialog.contains(focused())) {
      const back = origins.findLast((element) => element.isConnected && !dialog.contains(element))
      back?.focus({ preventScroll: true })
    }
    origins = openDialogs > 0 ? origins.filter((element) => element.isConnected) : []
  }
}

/**
 * A new screen may still be loading, so its title is looked for again: after this many ms, and this many times at most.
 */
const LOOK_EVERY = 100
const LOOKS = 20

/** In pixels. A heading that begins further down is not the title of the screen. */
const HEADER = 100

function arrive(screen: HTMLElement | null): () => void {
  let looks = 0
  const timer = setInterval(() => {
    const heading = screen?.querySelector<HTMLElement>('[role=heading]')
    looks += 1
    if (!heading && looks < LOOKS) return
    clearInterval(timer)
    const dialog = topDialog()
    // A screen of an answered call lies in a dialog itself.
    const isCovered = dialog !== undefined && !dialog.contains(screen)
    // Something else has taken the focus meanwhile: the customer, or a field.
    if (focused() && !isCovered) return
    const start = heading && heading.getBoundingClientRect().top < HEADER ? heading : screen
    if (!start) return
    start.tabIndex = -1
    start.style.outline = 'none'
    // The dialog, often the loader of what led here, hands the focus on when it closes.
    if (isCovered) origins.push(start)
    else start.focus({ preventScroll: true })
  }, LOOK_EVERY)
  return () => clearInterval(timer)
}

function leave(screen: HTMLElement | null): () => void {
  const current = focused()
  // The new screen may have a field that has taken the focus already.
  const last = [current, lastFocused].find((element) => element && screen?.contains(element))
  if (!(last instanceof HTMLElement) || bringsKeyboard(last)) return () => {}
  if (last === current) last.blur()

  return () => {
    if (!focused()) last.focus({ preventScroll: true })
    // A dialog that is still open returns it.
    else if (openDialogs > 0) origins.push(last)
  }
}

function noteBlur({ target }: FocusEvent): void {
  if (target instanceof HTMLElement) lastFocused = target
}

function stayInDialog(event: KeyboardEvent, dialog: Element): void {
  const stops = stopsIn(dialog)
  const [first, last] = event.shiftKey ? [stops.at(-1), stops[0]] : [stops[0], stops.at(-1)]
  const current = focused()
  if (current !== dialog && dialog.contains(current) && current !== last) return
  event.preventDefault()
  first?.focus()
}

/**
 * Keeps Enter and the space bar from pressing what lies below a dialog. A button there may still have the focus, and a
 * field keeps it under a loader.
 */
function keepFromBelow(event: KeyboardEvent): void {
  const { target, key } = event
  const dialog = topDialog()
  if (!dialog || !(target instanceof Element) || target === document.body || dialog.contains(target)) return
  if (key !== 'Enter' && (key !== ' ' || target.matches(FIELDS))) return
  event.preventDefault()
  event.stopPropagation()
}

/**
 * The library leaves links to the browser, which knows only those with an address. Around a link within a text, a row
 * would keep the key to itself.
 */
function followLink(event: KeyboardEvent): void {
  const { target, key, defaultPrevented } = event
  if (key !== 'Enter' || defaultPrevented) return
  if (!(target instanceof HTMLElement) || !target.matches('[role=link]:not(a)')) return
  event.stopPropagation()
  if (!event.repeat) target.click()
}

/** React Native's browser version lets the space bar press buttons only, no radio buttons, tabs and check boxes. */
function chooseBySpace(event: KeyboardEvent, choice: HTMLElement): void {
  event.preventDefault() // it would scroll
  if (!event.repeat) choice.click()
}

const STEPS: Record<string, number> = { ArrowRight: 1, ArrowDown: 1, ArrowLeft: -1, ArrowUp: -1 }

/** Goes on to the next choice of the group, and from the last to the first. */
function chooseByArrow(event: KeyboardEvent, choice: HTMLElement): void {
  const role = choice.getAttribute('role')
  const group = choice.closest('[role=radiogroup], [role=tablist]') ?? choice.parentElement
  const choices = [...(group?.querySelectorAll<HTMLElement>(`[role=${role}]`) ?? [])]
  // A row of a longer list is alone in its group: there the arrows scroll, and choose nothing.
  if (choices.length < 2) return
  const next = choices.at((choices.indexOf(choice) + STEPS[event.key]) % choices.length)
  event.preventDefault()
  next?.focus()
  next?.click()
}

/** How far the keys scroll, as a share of what is in sight. */
const WAYS: Record<string, number> = { PageDown: 0.9, PageUp: -0.9, ArrowDown: 0.1, ArrowUp: -0.1 }

const canScroll = (element: Element) =>
  element.scrollHeight > element.clientHeight && /auto|scroll/.test(getComputedStyle(element).overflowY)

function scrollerAround(element: Element | null): Element | undefined {
  for (let around = element; around; around = around.parentElement) if (canScroll(around)) return around
}

/** Browsers scroll what the focus lies in. In a new screen or dialog it lies at the title, beside the text. */
function scrollText(event: KeyboardEvent, dialog?: Element): void {
  const { target, key, defaultPrevented, shiftKey, ctrlKey, altKey, metaKey } = event
  if (defaultPrevented || shiftKey || ctrlKey || altKey || metaKey) return
  if (!(target instanceof Element) || target.matches(FIELDS) || scrollerAround(target)) return
  const text = dialog
    ? [...dialog.querySelectorAll('*')].find(canScroll)
    : scrollerAround(document.elementFromPoint(window.innerWidth / 2, window.innerHeight / 2))
  if (!text) return
  // After a press on the text the browser would scroll it too, and the customer would miss a part.
  event.preventDefault()
  // Lists that begin at their end, such as a chat, are drawn upside down.
  const direction = getComputedStyle(text).transform.includes('-1') ? -1 : 1
  text.scrollBy({ top: direction * WAYS[key] * text.clientHeight })
}

function followKey(event: KeyboardEvent): void {
  const { target, key } = event
  const dialog = topDialog()
  if (key === 'Tab' && dialog) stayInDialog(event, dialog)
  if (!(target instanceof HTMLElement)) return
  if (!target.matches(CHOICES)) {
    if (key in WAYS) scrollText(event, dialog)
    return
  }
  if (key === ' ') chooseBySpace(event, target)
  if (key in STEPS && !target.matches('[role=checkbox]')) chooseByArrow(event, target)
}

export const focus: Focus = {
  enter: (dialog) => enter(dialog as unknown as HTMLElement | null),
  arrive: (screen) => arrive(screen as unknown as HTMLElement | null),
  leave: (screen) => leave(screen as unknown as HTMLElement | null),
  bar: (view, isBarred) => {
    if (view) (view as unknown as HTMLElement).inert = isBarred
  },
  followKeys: () => {
    const listeners = new AbortController()
    const { signal } = listeners
    document.addEventListener('keydown', keepFromBelow, { signal, capture: true })
    document.addEventListener('keydown', followLink, { signal, capture: true })
    document.addEventListener('keydown', followKey, { signal })
    document.addEventListener('focusout', noteBlur, { signal })
    return () => listeners.abort()
  },
}
