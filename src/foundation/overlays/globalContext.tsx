import { createContext, type ReactNode, use, useSyncExternalStore } from 'react'
import type { ModalOptions, ToastOptions } from '../services'
import {
  type ModalProps,
  type OverlayState,
  overlays,
  type SearchModalProps,
  type WebViewModalProps,
} from './store'
import { toast } from './toast'

type Flag = (on?: boolean) => void

type MessageOptions = Omit<ToastOptions, 'text1' | 'text2'> & { text?: string }

let portalStatus: unknown = ''

const operations = {
  handleModal: ((on) => overlays.set({ visibleModal: on === true, drawsModalProps: true })) as Flag,
  handleLoading: ((on) => overlays.set({ visibleLoading: on === true })) as Flag,
  getNavigation: (navigationContext: unknown) => overlays.set({ navigationContext }),
  setModalProps: (modalProps: ModalProps) => overlays.set({ modalProps }),
  setTabBarVisible: (tabBarVisible: unknown) => overlays.set({ tabBarVisible }),
  showMessage({ text, ...rest }: MessageOptions) {
    toast.show({
      ...rest,
      text1: text,
      position: rest.position ?? 'bottom',
      visibilityTime: rest.visibilityTime ?? 1500,
      swipeable: rest.swipeable ?? false,
      props: { ...rest.props, text },
    })
  },
  handleBottomSheet: ((on = false) => overlays.set({ visibleBottomSheet: on })) as Flag,
  handleBottomSheetBuy: ((on = false) => overlays.set({ visibleBottomSheetBuy: on })) as Flag,
  handleBottomSheetFilter: ((on = false) => overlays.set({ visibleBottomSheetFilter: on })) as Flag,
  handleModalSearch: ((on) => overlays.set({ visibleModalSearch: on === true })) as Flag,
  setModalSearchProps: (modalSearchProps: SearchModalProps) => overlays.set({ modalSearchProps }),
  handleNavigationPortal(status: unknown) {
    portalStatus = status
  },
  statusHandleNavigationPortal: () => portalStatus,
  handleWebViewModal: ((on = false) => overlays.set({ visibleWebViewModal: on })) as Flag,
  setWebViewModalProps: (webViewModalProps: WebViewModalProps) => overlays.set({ webViewModalProps }),
  toggleTooltipOverLay: (isShowTooltipOverlay: boolean) => overlays.set({ isShowTooltipOverlay }),
  showLoading({ show = false, ...extraPropsLoading }: { show?: boolean; textLoading?: string } = {}) {
    overlays.set({ visibleLoading: show, extraPropsLoading })
  },
  showModal({ show = false, ...extraPropsModal }: ModalOptions = {}) {
    overlays.set({ visibleModal: show, extraPropsModal, drawsModalProps: false })
  },
}

const SHOWN = [
  'visibleModal',
  'visibleLoading',
  'navigationContext',
  'modalProps',
  'tabBarVisible',
  'visibleBottomSheet',
  'visibleBottomSheetBuy',
  'visibleBottomSheetFilter',
  'visibleModalSearch',
  'modalSearchProps',
  'visibleWebViewModal',
  'webViewModalProps',
  'isShowTooltipOverlay',
  'extraPropsLoading',
  'extraPropsModal',
] as const satisfies ReadonlyArray<keyof OverlayState>

export type GlobalContextValue = typeof operations & Pick<OverlayState, (typeof SHOWN)[number]>

let latest: GlobalContextValue | undefined

/** For code outside components. Gives the same record until one of its values changes. */
export function getGlobalContextValue(): GlobalContextValue {
  const state = overlays.get()
  if (!latest || SHOWN.some((name) => latest?.[name] !== state[name])) latest = { ...state, ...operations }
  return latest
}

export const useGlobal = () =>
  useSyncExternalStore(overlays.subscribe, getGlobalContextValue, getGlobalContextValue)

export const GlobalContext = createContext<GlobalContextValue | undefined>(undefined)

export function GlobalContextProvider({ children }: { children?: ReactNode }) {
  return <GlobalContext.Provider value={useGlobal()}>{children}</GlobalContext.Provider>
}

/** In a component this follows the record; anywhere else it reads the record once. */
export function useGlobalContext(): GlobalContextValue {
  try {
    return use(GlobalContext) ?? getGlobalContextValue()
  } catch {
    return getGlobalContextValue()
  }
}

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

/** The same record as `getGlobalContextValue` gives. */
export let globalContextProviderValue = getGlobalContextValue()
overlays.subscribe(() => {
  globalContextProviderValue = getGlobalContextValue()
})
