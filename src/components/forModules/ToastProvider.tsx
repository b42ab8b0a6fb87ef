import type { ReactNode } from 'react'

/** The app draws its toasts above all modules; one that brings a provider for them needs nothing more. */
export const ToastProvider = ({ children }: { children?: ReactNode }) => children
