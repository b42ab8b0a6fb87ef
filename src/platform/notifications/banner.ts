import { addElement } from '../browser/addElement'
import type { LocalNotification } from './types'

const STYLES = {
  banner:
    'position:fixed;z-index:2147483646;top:8px;left:8px;right:8px;box-sizing:border-box;padding:4px 4px 4px 12px;border-radius:16px;background:#fff;color:#222;box-shadow:0 2px 4px rgba(34,34,34,.06),0 8px 24px rgba(34,34,34,.16);font:14px/20px Inter-Regular,sans-serif',
  row: 'display:flex;align-items:center;gap:12px',
  // Each banner covers the one before it, so all are as high as one with two lines of text.
  open: 'flex:1;min-width:0;min-height:78px;padding:8px 0;border:0;display:flex;align-items:center;gap:12px;background:none;color:inherit;font:inherit;text-align:start;cursor:pointer',
  icon: 'flex:none;width:40px;height:40px;border-radius:10px;object-fit:cover',
  texts: 'flex:1;min-width:0',
  title:
    'display:block;font:15px/22px Inter-SemiBold,sans-serif;overflow:hidden;text-overflow:ellipsis;white-space:nowrap',
  message:
    'display:-webkit-box;-webkit-box-orient:vertical;-webkit-line-clamp:2;overflow:hidden;color:#555;white-space:pre-line',
  close:
    'flex:none;width:44px;height:44px;padding:0;border:0;background:none;color:#777;font:24px/1 Inter-Regular,sans-serif;cursor:pointer',
  action:
    'min-height:44px;padding:0 20px 0 0;border:0;background:none;color:#0a5fd0;font:inherit;cursor:pointer',
}

/** The app's icon. */
const MARK = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 48 48" fill="none"><path fill="#FFC62D" d="M0 0h48v48H0z"/><path stroke="#461B02" stroke-width="5" stroke-linecap="round" stroke-linejoin="round" d="M15.5 14.75h17L15.75 30.5c4.6 4.4 12.2 4.4 17 0"/></svg>',
)}`

/** Slides a notification into the page, as phones show those that arrive while the app is in use. */
export function showBanner(
  { title, message, image, actions = {} }: LocalNotification,
  onPress: (action?: string) => void,
): () => void {
  const banner = addElement(document.body, 'div', STYLES.banner)
  banner.setAttribute('role', 'alert')
  banner.animate?.([{ transform: 'translateY(-120%)' }, { transform: 'none' }], {
    duration: window.matchMedia('(prefers-reduced-motion: reduce)').matches ? 0 : 250,
    easing: 'ease-out',
  })
  const remove = () => banner.remove()
  const press = (action?: string) => () => {
    remove()
    onPress(action)
  }

  const row = addElement(banner, 'div', STYLES.row)
  const open = addElement(row, 'button', STYLES.open)
  open.addEventListener('click', press())
  Object.assign(addElement(open, 'img', STYLES.icon), { src: image || MARK, alt: '' })
  const texts = addElement(open, 'span', STYLES.texts)
  addElement(texts, 'span', STYLES.title, title)
  addElement(texts, 'span', STYLES.message, message)
  const close = addElement(row, 'button', STYLES.close, '×')
  close.setAttribute('aria-label', 'Đóng thông báo')
  close.addEventListener('click', remove)
  for (const action of Object.keys(actions)) {
    addElement(banner, 'button', STYLES.action, action).addEventListener('click', press(action))
  }
  return remove
}
