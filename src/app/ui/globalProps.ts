import type { WrapperModalHandle } from '@/components/dialogs/WrapperModal'
import { isWrongPassword, signIn } from '@/features/signIn/requests/signIn'
import { dispatch } from '@/features/store'
import { ENUM_CREDENTIAL_STAGE } from '@/foundation/constants/enum'
import { eventsTracker } from '@/foundation/logging/tracker'
import { hideAlert, overlays } from '@/foundation/overlays/store'
import { type AlertOptions, type GlobalProps, type NotifyPopupOptions, service } from '@/foundation/services'
import { getAccessApp } from '@/foundation/storage/records'
import { type AuthenticationState, isAuthenApp } from '@/foundation/store/selectors'
import { runAfterInteractions } from '@/platform/interactions'
import { keyboard } from '@/platform/keyboard'

/**
 * In ms: how long an alert waits for the loader to go, a popup for the one that it replaces, and an answer for the
 * alert.
 */
const ALERT_LEAVES_TO_LOADER = 500
const POPUPS_ARE_APART = 250
const ANSWER_RUNS_AFTER = 250

const NO_LOADER = { loading: false, textLoading: '' }

function afterInteractions(work: () => void, wait = 0): void {
  if (wait > 0) setTimeout(() => runAfterInteractions(work), wait)
  else runAfterInteractions(work)
}

const isCustomerInside = () => isAuthenApp(service('store').getState() as AuthenticationState)

/** Counts the calls of `showLoader`, so that the end of one request doesn't hide the loader of the next. */
let loaders = 0
const waitingForLoader: Array<() => void> = []

/** Runs every follow-up once, also when one of them fails. */
function runFollowUps(): void {
  const next = waitingForLoader.shift()
  if (!next) return
  try {
    next()
  } finally {
    runFollowUps()
  }
}

export function loaderSettled(isShown: boolean): void {
  if (!isShown) runFollowUps()
}

export const contentModal: { current: WrapperModalHandle | null } = { current: null }

export const globalProps: Omit<GlobalProps, 'insets'> = {
  showLoader(text) {
    loaders += 1
    overlays.set({ loading: true, textLoading: text || overlays.get().textLoading, isLoadingPopUp: false })
  },

  hideLoader(done) {
    const hidden = loaders
    afterInteractions(() => {
      if (!overlays.get().loading || loaders !== hidden) return done?.()
      if (done) waitingForLoader.push(done)
      overlays.set(NO_LOADER)
    })
  },

  async alert(options = {}) {
    keyboard.dismiss()
    const objCustomAlert = { ...options }
    afterInteractions(
      () => overlays.set({ ...NO_LOADER, objCustomAlert, isLoadingPopUp: false }),
      overlays.get().loading ? ALERT_LEAVES_TO_LOADER : 0,
    )
  },

  showFlashMessage(position = 'top', options = {}) {
    const key = (overlays.get().flashMessage?.key ?? 0) + 1
    overlays.set({ flashMessage: { ...options, position: options.position ?? position, key } })
  },

  showNotify(options = {}) {
    keyboard.dismiss()
    const { objPopUpNotify: old } = overlays.get()
    const isReplaced = old.visible === true && options.visible === true
    if (isReplaced) overlays.set({ objPopUpNotify: { ...old, visible: false }, loading: true })
    const request = { ...options }
    afterInteractions(
      () => {
        const { objPopUpNotify: last } = overlays.get()
        // A popup that is being hidden keeps its content while it slides away.
        const objPopUpNotify = request.visible
          ? { ...request, key: last.key + 1 }
          : { ...last, visible: false }
        overlays.set({ ...NO_LOADER, objPopUpNotify, isLoadingPopUp: false })
      },
      isReplaced ? POPUPS_ARE_APART : 0,
    )
  },

  async showPopUpExpriedToken(onClose) {
    passwordPopup.onClose = onClose
    if (!isCustomerInside()) return
    // If it is asked for twice, the popup keeps what the customer has typed.
    if (!overlays.get().isLoadingPopUp) passwordPopup.typed.current = ''
    // Read now: a customer who signed in for the first time during this run has set a password since the start.
    const hasPassword = getAccessApp().credential_stage === ENUM_CREDENTIAL_STAGE.PASSWORD_UPDATED
    overlays.set({ ...NO_LOADER, isLoadingPopUp: true, PasswordInput: hasPassword })
  },

  showPopUpWarningLogout: () => overlays.set({ isShowConfirmLogout: true }),

  openWrapperModal: (content) =>
    new Promise((resolve) => {
      contentModal.current?.setDataModal(content, resolve)
    }),
  hideWrapperModal: () => contentModal.current?.closeModal(),

  analytics: () => ({ track: eventsTracker.track }),

  toggleHotlineSelection(open, hotlineList, navigation) {
    overlays.set({ hotline: open ? { open, hotlineList, navigation } : { open: false } })
  },
  // Feature modules call it; nothing is drawn for it any more.
  showHotlineBottom() {},
}

/** How the drawn alert answers a press. */
export function alertAnswers({ onConfirmPressed, onCancelPressed, onClosePressed }: AlertOptions) {
  const hideThen = (answer?: () => void) => {
    // A second press, while the alert fades, doesn't count.
    if (!overlays.get().objCustomAlert.show) return
    hideAlert()
    if (answer) setTimeout(answer, ANSWER_RUNS_AFTER)
  }
  return {
    onConfirmPressed: () => {
      if (typeof onConfirmPressed === 'function') hideThen(onConfirmPressed)
    },
    onCancelPressed: () => hideThen(onCancelPressed),
    onClosePressed: () => {
      hideAlert()
      onClosePressed?.()
    },
    onDismiss: hideAlert,
  }
}

/** How the security popup answers: it goes first, then its owner hears of it. */
export function notifyAnswers({ onPressConfirm, onPressSkip, onTimeOutVerify }: NotifyPopupOptions) {
  const hideThen = (answer: () => void) => {
    const { objPopUpNotify } = overlays.get()
    // While it slides away it can still be pressed, and its time can end: only the first answer counts.
    if (!objPopUpNotify.visible) return
    overlays.set({ objPopUpNotify: { ...objPopUpNotify, visible: false } })
    answer()
  }
  return {
    onPressConfirm: (code: string) => hideThen(() => onPressConfirm?.(code)),
    onPressSkip: () => hideThen(() => onPressSkip?.('')),
    onTimeOutVerify: () => hideThen(() => onTimeOutVerify?.()),
  }
}

/** What the popup that asks for the password again remembers, and what its buttons do. */
export const passwordPopup = {
  typed: { current: '' },
  onClose: undefined as (() => void) | undefined,

  isSending: false,

  async goOn(): Promise<void> {
    // The popup stays while the request runs; a second press would count as a wrong password.
    if (passwordPopup.isSending) return
    const password = passwordPopup.typed.current
    if (!password) return passwordPopup.hide()
    passwordPopup.isSending = true
    const { error } = await dispatch(signIn(getAccessApp().key ?? '', password))
    passwordPopup.isSending = false
    passwordPopup.hide()
    // After "Quên mật khẩu" the customer is signing in anew, and the answer to the old password no longer matters.
    if (!error || !isCustomerInside()) return
    globalProps.alert({
      show: true,
      type: 'error',
      message: isWrongPassword(error) ? 'Mật khẩu chưa chính xác' : error.errorReason,
      confirmText: 'Đóng',
      onlyConfirm: true,
      showButtonClose: false,
      onConfirmPressed: () => {},
    })
  },
  forgotten(): void {
    passwordPopup.hide()
    service('store').dispatch(service('logout_account')(false))
  },
  close(): void {
    passwordPopup.hide()
    passwordPopup.onClose?.()
  },
  hide: () => overlays.set({ isLoadingPopUp: false }),
}

/** Runs when the customer has confirmed that they want to sign out. However that ends, the loader goes. */
export async function signOut(): Promise<void> {
  overlays.set({ isShowConfirmLogout: false })
  globalProps.showLoader()
  try {
    await service('store').dispatch(service('logout_account')(false))
  } finally {
    overlays.set(NO_LOADER)
  }
}
