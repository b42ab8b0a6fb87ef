/**
 * What the lower layers need of the upper ones. The app fills this registry once, before its first screen;
 * so the request pipeline can sign a customer out, and a helper can read the customer's name, without
 * importing the store, the navigators or a screen.
 */
import type { ComponentType, ReactNode } from 'react'

/** The slices that lower layers read. Everything may be absent while the app starts. */
export type SharedState = {
  userReducer?: { userInfo?: SharedUserInfo }
  authenReducer?: { isSignIn?: boolean }
}

export type SharedUserInfo = {
  customerId?: string | number
  gender?: number
  fullName?: string
  phoneNumber?: string
  address?: ReadonlyArray<{ isDefault?: number; shipAddress?: string }>
}

export type AlertType = 'info' | 'error' | 'success' | 'warning' | 'syncing'

export type AlertOptions = {
  show: boolean
  title?: string
  message?: string
  type?: AlertType
  confirmText?: string
  cancelText?: string
  onlyConfirm?: boolean
  showClose?: boolean
  closeOnTouchOutside?: boolean
  customMessage?: (() => ReactNode) | ReactNode
  onConfirmPressed?: () => void
  onCancelPressed?: () => void
  onClosePressed?: () => void
  onOverlayPressed?: () => void
}

export type ModalOptions = {
  show: boolean
  content?: () => ReactNode
  title?: string
  confirmText?: string
  iconUri?: string
  onlyConfirm?: boolean
  closeOnBackdropPress?: boolean
  onConfirm?: () => void
  onClose?: () => void
}

export type ToastOptions = { type: string; text1?: string; text2?: string; position?: 'top' | 'bottom' }

export type AppTextProps = { text?: string; category?: string; style?: object; children?: ReactNode }

export type Services = {
  store: { getState(): SharedState; dispatch(action: unknown): unknown }
  /** Gives nothing while no navigator is ready. */
  getCurrentRoute(): { name: string; params?: object } | undefined
  navigate(name: string, params?: object): void
  showModal(options: ModalOptions): void
  alert(options: AlertOptions): void
  toast: { show(options: ToastOptions): void; hide(): void }
  /** Makes the sign-out thunk; `automatic` when the app signs the customer out by itself. */
  logout_account(automatic: boolean): unknown
  refreshOAuthService(): Promise<string | undefined>
  isTokenExpiringSoon(lifetimeInSeconds: number): boolean
  /** The app's text component, for content handed to `showModal`. */
  MyText: ComponentType<AppTextProps>
}

const registered: Partial<Services> = {}

export function provideServices(services: Partial<Services>): void {
  Object.assign(registered, services)
}

/** Reads a service when it is used, not when its user is loaded. */
export function service<Name extends keyof Services>(name: Name): Services[Name] {
  const found = registered[name]
  if (!found) throw new Error(`The service "${name}" was used before the app provided it.`)
  return found as Services[Name]
}

export function isProvided(name: keyof Services): boolean {
  return name in registered
}
