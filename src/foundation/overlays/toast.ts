import type { ToastOptions } from '../services'
import { overlays } from './store'

let last = 0

/** One toast at a time: a new one takes the place of the old one. */
export const toast = {
  show(options: ToastOptions): void {
    last += 1
    overlays.set({ toast: { ...options, key: last } })
  },
  hide: () => overlays.set({ toast: undefined }),
}
