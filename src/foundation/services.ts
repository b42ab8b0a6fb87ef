/**
 * What the lower layers need of the upper ones. The app fills this registry once, before its first screen;
 * so the request pipeline can sign a customer out, and a helper can read the customer's name, without
 * importing the store, the navigators or a screen.
 */
import type { ComponentType, ReactNode } from 'react'
import type { StyleProp, TextStyle, ViewStyle } from 'react-native'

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

type Style = StyleProp<ViewStyle>
type LabelStyle = StyleProp<TextStyle>

/** The general alert. Every call replaces the whole record; a record without `show` hides the alert. */
export type AlertOptions = {
  show?: boolean
  type?: AlertType
  title?: string
  titleColor?: string
  message?: string | (() => ReactNode)
  /** Drawn under the title in place of `message`. */
  customMessage?: () => ReactNode
  confirmText?: string
  cancelText?: string
  /** Runs once the alert has gone. Without it the confirm button does nothing. */
  onConfirmPressed?: () => void
  onCancelPressed?: () => void
  onClosePressed?: () => void
  onOverlayPressed?: () => void
  onlyConfirm?: boolean
  onlyCancel?: boolean
  showButtonClose?: boolean
  closeOnTouchOutside?: boolean
  showImage?: boolean
  iconObject?: {
    imageUri?: string
    width?: number
    height?: number
    imageResizeMode?: string
    titleColor?: string
  }
  imageWidth?: number
  imageHeight?: number
  /** Address of a picture that replaces the type's own. */
  imageAsset?: string
  /** Replaces all but the buttons. */
  renderCustom?: () => ReactNode
  PasswordInput?: boolean
  passwordRef?: { current: string }
  bounceKeyboard?: boolean
  confirmButtonStyle?: Style
  confirmButtonTextStyle?: LabelStyle
  cancelButtonStyle?: Style
  cancelButtonTextStyle?: LabelStyle
  imageContainerStyle?: Style
  textContainerStyle?: Style
  alertContainerStyle?: Style
  actionContainerStyle?: Style
}

export type FlashMessageOptions = {
  message?: string
  type?: 'danger' | 'info' | 'success' | 'warning'
  icon?: string
  duration?: number
  style?: Style
  renderFlashMessageIcon?: (icon: string) => ReactNode
  position?: 'top' | 'bottom'
}

/** The popup in which a customer confirms a request that came from another app or a web site. */
export type NotifyPopupOptions = {
  visible?: boolean
  title?: string
  subTitle?: string
  contentFrom?: string
  extradescription?: string
  contentCode?: string[]
  /** Seconds left for an answer. */
  expireTime?: number
  onPressConfirm?: (code: string) => void
  onPressSkip?: (code: string) => void
  onTimeOutVerify?: () => void
}

export type WrapperModalContent = { ComponentContent?: () => ReactNode }

export type Insets = { top: number; bottom: number; left: number; right: number }

/** The app-wide UI service; feature modules reach the same record as `global.props`. */
export type GlobalProps = {
  /** Without a text the loader keeps the one it shows. */
  showLoader(text?: string): void
  /** `done` runs exactly once, when the loader has gone; at once when none shows. */
  hideLoader(done?: () => void): void
  alert(options?: AlertOptions): void
  showFlashMessage(position?: 'top' | 'bottom', options?: FlashMessageOptions): void
  showNotify(options?: NotifyPopupOptions): void
  /** Asks for the password again, to keep the session. */
  showPopUpExpriedToken(onClose?: () => void): void
  /** Asks whether the customer really wants to sign out, and does it. */
  showPopUpWarningLogout(): void
  /** Resolves when the content modal closes. */
  openWrapperModal(content: WrapperModalContent): Promise<void>
  hideWrapperModal(): void
  analytics(): { track(eventName: string, properties?: object): void }
  toggleHotlineSelection(open: boolean, hotlineList?: string, navigation?: unknown): void
  showHotlineBottom(): void
  /** The safe area. Read it at each draw. */
  insets: Insets
}

/** The confirm dialog of the global context. It stays until `showModal` hides it. */
export type ModalOptions = {
  show?: boolean
  type?: AlertType
  title?: string
  content?: string | (() => ReactNode)
  confirmText?: string
  cancelText?: string
  /** A packaged picture in place of the type's own. */
  iconUri?: string
  onlyConfirm?: boolean
  onlyCancel?: boolean
  isHideCloseBtn?: boolean
  closeOnBackdropPress?: boolean
  onConfirm?: () => void
  onCancel?: () => void
  onClose?: () => void
}

export type ToastOptions = {
  /** "success", "error", "copy", "sync" or "codePushStatus"; others look like "copy". */
  type: string
  text1?: string
  text2?: string
  position?: 'top' | 'bottom'
  /** Milliseconds; 4000 when absent. */
  visibilityTime?: number
  swipeable?: boolean
  props?: Record<string, unknown>
}

export type AppTextProps = { text?: string; category?: string; style?: object; children?: ReactNode }

export type Services = GlobalProps & {
  store: { getState(): SharedState; dispatch(action: unknown): unknown }
  /** Gives nothing while no navigator is ready. */
  getCurrentRoute(): { name: string; params?: object } | undefined
  navigate(name: string, params?: object): void
  showModal(options: ModalOptions): void
  /** Makes the sign-out thunk; `automatic` when the app signs the customer out by itself. */
  logout_account(automatic: boolean): unknown
  refreshOAuthService(): Promise<string | undefined>
  /**
   * Makes the thunk that loads the gifts of a reward programme. `onEnd` gets the server's code of a refusal; it isn't
   * called when a newer request has taken over, or after a sign-out.
   */
  getAttributeByRewardProgramUnit(
    request: { rewardProgramId: number | string },
    onEnd: (code?: string) => void,
  ): unknown
  isTokenExpiringSoon(lifetimeInSeconds: number): boolean
  /** The app's text component, for content handed to `showModal`. */
  MyText: ComponentType<AppTextProps>
}

const registered: Partial<Services> = { insets: { top: 0, bottom: 0, left: 0, right: 0 } }

export function provideServices(services: Partial<Services>): void {
  Object.assign(registered, services)
}

/** To be called when the service is needed, not when a file is loaded: the registry is still empty then. */
export function service<Name extends keyof Services>(name: Name): Services[Name] {
  const found = registered[name]
  if (!found) throw new Error(`The service "${name}" was used before the app provided it.`)
  return found as Services[Name]
}

export function isProvided(name: keyof Services): boolean {
  return registered[name] !== undefined
}
