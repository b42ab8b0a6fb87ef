import { coveredHeight } from './covered'
import type { Keyboard } from './types'

const TYPED = /^(text|search|tel|url|email|password|number)$/

function isField(target: EventTarget | null): boolean {
  if (target instanceof HTMLInputElement) return TYPED.test(target.type) && !target.readOnly
  return target instanceof HTMLTextAreaElement && !target.readOnly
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
}
