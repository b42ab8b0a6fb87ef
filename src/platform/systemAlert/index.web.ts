import { addElement as add } from '../browser/addElement'
import type { SystemAlert, SystemAlertButton } from './types'

const STYLES = {
  shade:
    'position:fixed;inset:0;z-index:2147483647;display:flex;align-items:center;justify-content:center;background:#0008',
  box: 'box-sizing:border-box;width:min(300px,85%);padding:20px;border-radius:14px;background:#fff;color:#111;font:15px/1.4 Inter-Regular,sans-serif',
  title: 'margin:0 0 8px;font:17px/1.3 Inter-SemiBold,sans-serif',
  message: 'margin:0;white-space:pre-line;overflow-wrap:anywhere',
  row: 'display:flex;flex-wrap:wrap;justify-content:flex-end;gap:8px;margin-top:20px',
  button:
    'min-width:44px;min-height:44px;padding:0 12px;border:0;border-radius:8px;background:none;color:#0a5fd0;font:inherit;cursor:pointer',
}

/** Drawn without the app's own components: it must appear when those cannot. */
export const systemAlert: SystemAlert = {
  alert: (title, message, buttons = [{ text: 'OK' }], { cancelable = false } = {}) => {
    const before = document.activeElement
    const shade = add(document.body, 'div', STYLES.shade)
    const box = add(shade, 'div', STYLES.box)
    box.setAttribute('role', 'alertdialog')
    box.setAttribute('aria-modal', 'true')
    box.setAttribute('aria-label', title || (message ?? ''))
    if (title) add(box, 'h2', STYLES.title, title)
    if (message) add(box, 'p', STYLES.message, message)

    const close = (button?: SystemAlertButton) => {
      shade.remove()
      window.removeEventListener('keyup', pressKey, true)
      if (before instanceof HTMLElement) before.focus()
      button?.onPress?.()
    }
    // This dialog lies above everything else, so it gets the key first.
    const pressKey = (event: KeyboardEvent) => {
      if (event.key !== 'Escape' || shade !== document.body.lastElementChild) return
      event.stopImmediatePropagation()
      if (cancelable) close()
    }
    window.addEventListener('keyup', pressKey, true)
    shade.addEventListener('click', ({ target }) => {
      if (cancelable && target === shade) close()
    })
    const row = add(box, 'div', STYLES.row)
    for (const button of buttons) {
      const element = add(row, 'button', STYLES.button, button.text)
      if (button.style === 'destructive') element.style.color = '#c62828'
      element.addEventListener('click', () => close(button))
    }
    row.querySelector('button')?.focus()
  },
}
