import type { ReactNode } from 'react'

/**
 * For modules that put a provider for toasts around themselves. It adds nothing: the app draws toasts above all
 * modules.
 */
export const ToastProvider = ({ children }: { children?: ReactNode }) => children
