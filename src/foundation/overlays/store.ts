import { useSyncExternalStore } from 'react'
import type {
  AlertOptions,
  FlashMessageOptions,
  ModalOptions,
  NotifyPopupOptions,
  ToastOptions,
} from '../services'

export type SearchModalProps = { onClose?: () => void; children?: React.ReactNode }
export type WebViewModalProps = { handleBack?: () => void; source?: unknown; titleWebView?: string }

/** The older record of the confirm dialog; `handleModal` shows it. */
export type ModalProps = Omit<ModalOptions, 'show' | 'content'> & {
  description?: string
  parentStyle?: object
  backdropStyle?: object
  confirmButtonStyle?: object
  cancelButtonStyle?: object
  confirmTextStyle?: object
  cancelTextStyle?: object
}

/** Everything that can lie over the screens. It outlives a sign-out, and is no part of the app's data. */
export type OverlayState = {
  loading: boolean
  textLoading: string
  /** The popup that asks for the password again. */
  isLoadingPopUp: boolean
  /** Whether that popup has a password field. */
  PasswordInput: boolean
  isShowConfirmLogout: boolean
  objCustomAlert: AlertOptions
  /** The key makes each request start anew, with its full time and no code chosen. */
  objPopUpNotify: NotifyPopupOptions & { key: number }
  hotline: { open: boolean; hotlineList?: string; navigation?: unknown }
  /** The key tells a repeated message from the one before it. */
  flashMessage?: FlashMessageOptions & { key: number }
  toast?: ToastOptions & { key: number }

  visibleModal: boolean
  extraPropsModal: Omit<ModalOptions, 'show'>
  modalProps: ModalProps
  /** Whether the confirm dialog was opened by `handleModal`, and draws `modalProps`. */
  drawsModalProps: boolean
  visibleLoading: boolean
  extraPropsLoading: { textLoading?: string }
  navigationContext?: unknown
  tabBarVisible?: unknown
  visibleBottomSheet: boolean
  visibleBottomSheetBuy: boolean
  visibleBottomSheetFilter: boolean
  visibleModalSearch: boolean
  modalSearchProps: SearchModalProps
  visibleWebViewModal: boolean
  webViewModalProps: WebViewModalProps
  isShowTooltipOverlay: boolean
}

const nothing = () => {}

const initial: OverlayState = {
  loading: false,
  textLoading: '',
  isLoadingPopUp: false,
  PasswordInput: false,
  isShowConfirmLogout: false,
  objCustomAlert: { show: false, title: '', message: '' },
  objPopUpNotify: { visible: false, title: 'Xác nhận bảo mật', contentFrom: '', key: 0 },
  hotline: { open: false },

  visibleModal: false,
  extraPropsModal: {},
  modalProps: {
    parentStyle: {},
    backdropStyle: {},
    onClose: () => overlays.set({ visibleModal: false }),
    title: '',
    description: '',
    iconUri: '',
    cancelText: '',
    confirmText: '',
    onConfirm: nothing,
    onCancel: nothing,
    closeOnBackdropPress: true,
    confirmButtonStyle: {},
    cancelButtonStyle: {},
    confirmTextStyle: {},
    cancelTextStyle: {},
  },
  drawsModalProps: false,
  visibleLoading: false,
  extraPropsLoading: {},
  visibleBottomSheet: false,
  visibleBottomSheetBuy: false,
  visibleBottomSheetFilter: false,
  visibleModalSearch: false,
  modalSearchProps: { onClose: () => overlays.set({ visibleModalSearch: false }) },
  visibleWebViewModal: false,
  webViewModalProps: {
    handleBack: () => overlays.set({ visibleWebViewModal: false }),
    source: undefined,
    titleWebView: '',
  },
  isShowTooltipOverlay: false,
}

let state = initial
const listeners = new Set<() => void>()

export const overlays = {
  get: () => state,
  set(change: Partial<OverlayState>): void {
    state = { ...state, ...change }
    for (const listener of [...listeners]) listener()
  },
  reset: () => overlays.set({ flashMessage: undefined, toast: undefined, ...initial }),
  subscribe(listener: () => void): () => void {
    listeners.add(listener)
    return () => listeners.delete(listener)
  },
}

/**
 * Takes the alert away without an answer. Its text stays in the store, so that it can be seen while the alert fades
 * out.
 */
export const hideAlert = () => overlays.set({ objCustomAlert: { ...state.objCustomAlert, show: false } })

/** Draws the component again only when the chosen value changes. */
export function useOverlays<Value>(choose: (state: OverlayState) => Value): Value {
  const read = () => choose(state)
  return useSyncExternalStore(overlays.subscribe, read, read)
}
