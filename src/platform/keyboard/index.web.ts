import { coveredHeight } from './covered'
import type { Keyboard } from './types'

const TYPED = /^(text|search|tel|url|email|password|number)$/

function isField(target: EventTarget | null): boolean {
  if (target instanceof HTMLInputElement) return TYPED.test(target.type) && !target.readOnly
  return target instanceof HTMLTextAreaElement && !target.readOnly
}

function stayInDialog(event: KeyboardEvent): void {
  const dialog = [...document.querySelectorAll('[role="dialog"][aria-modal="true"]')].at(-1)
  if (event.key !== 'Tab' || !dialog) return
  const stops = [...dialog.querySelectorAll<HTMLElement>(':not(:disabled)')].filter(
    (item) => item.tabIndex >= 0,
  )
  const [first, last] = event.shiftKey ? [stops.at(-1), stops[0]] : [stops[0], stops.at(-1)]
  if (dialog.contains(document.activeElement) && document.activeElement !== last) return
  event.preventDefault()
  first?.focus()
}

const CHOICES = '[role=checkbox], [role=radio], [role=tab]'

/** The library lets the space bar press buttons only. */
function chooseBySpace(event: KeyboardEvent): void {
  const { target, key, repeat } = event
  if (key !== ' ' || !(target instanceof HTMLElement) || !target.matches(CHOICES)) return
  event.preventDefault() // it would scroll
  if (!repeat) target.click()
}

function followKey(event: KeyboardEvent): void {
  stayInDialog(event)
  chooseBySpace(event)
}

export const keyboard: Keyboard = {
  dismiss: () => {
    if (document.activeElement instanceof HTMLElement) document.activeElement.blur()
  },
  onShow: (listener) => {
    const shown = ({ target, relatedTarget }: FocusEvent) => {
      // From one field to the next the keyboard stays.
      if (isField(target) && !isField(relatedTarget)) listener(coveredHeight())
    }
    document.addEventListener('focusin', shown)
    return () => document.removeEventListener('focusin', shown)
  },
  onHide: (listener) => {
    const hidden = ({ target, relatedTarget }: FocusEvent) => {
      if (isField(target) && !isField(relatedTarget)) listener()
    }
    document.addEventListener('focusout', hidden)
    return () => document.removeEventListener('focusout', hidden)
  },
  setSoftInputMode: () => {},
  followKeys: () => {
    document.addEventListener('keydown', followKey)
    return () => document.removeEventListener('keydown', followKey)
  },
}
