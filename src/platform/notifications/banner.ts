import type { LocalNotification } from './types'

const STYLES = {
  banner:
    'position:fixed;z-index:2147483646;top:8px;left:8px;right:8px;box-sizing:border-box;padding:12px 16px;border-radius:14px;background:#fff;color:#111;box-shadow:0 4px 24px #0004;font:14px/1.4 Inter-Regular,sans-serif',
  open: 'display:block;width:100%;padding:0;border:0;background:none;color:inherit;font:inherit;text-align:start;white-space:pre-line;cursor:pointer',
  action:
    'min-height:44px;padding:0 20px 0 0;border:0;background:none;color:#0a5fd0;font:inherit;cursor:pointer',
}

/** Slides a notification into the page, as phones show those that arrive while the app is in use. */
export function showBanner(
  { title, message, actions = [] }: LocalNotification,
  onPress: (action?: string) => void,
): () => void {
  const banner = document.createElement('div')
  banner.setAttribute('role', 'alert')
  banner.style.cssText = STYLES.banner
  const add = (text: string, style: string, action?: string) => {
    const button = document.createElement('button')
    button.textContent = text
    button.style.cssText = style
    button.addEventListener('click', () => {
      banner.remove()
      onPress(action)
    })
    banner.append(button)
  }
  add([title, message].filter(Boolean).join('\n'), STYLES.open)
  for (const action of actions) add(action, STYLES.action, action)
  document.body.append(banner)
  return () => banner.remove()
}
