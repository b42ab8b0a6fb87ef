import { LoggerWSError } from '@/foundation/logging/logger'
import { isProvided, service } from '@/foundation/services'
import { redact } from '@/krv-sdk/metric/redact'
import { appState } from '@/platform/appState'
import { crashReports } from '@/platform/crashReports'
import { store } from '../store/store'

const MOST_FRAMES = 6

/** The error in one line, with the place where it arose. */
export function TransferErrorLog(error: unknown): string {
  const frames = error instanceof Error ? (error.stack ?? '').split('\n') : []
  const stack = frames
    .map((line) => line.trim())
    .filter((line) => /^at |@/.test(line))
    .slice(0, MOST_FRAMES)
  return `Error: Error ${error}, Stack: ${stack.join(' ')}`
}

export function reporter(error: unknown): void {
  const { screen_name } = store.getState().screenReducer
  // When a browser refuses a header or an answer, its error quotes the text, which may hold a token.
  const text = redact(TransferErrorLog(error))
  LoggerWSError('REPORTER_ERROR_JS', `AT SCREEN ${screen_name}`, text)
  crashReports.log(`REPORTER_ERROR_JS AT ${screen_name}${text}`)
}

/** For errors that no code has caught. */
export function customErrorHandler(error: unknown, isFatal: boolean): void {
  if (!isFatal) return
  reporter(error)
  if (!isProvided('alert')) return
  service('alert')({
    show: true,
    type: 'info',
    message: 'Ứng dụng đã xảy ra lỗi không mong muốn!\nAnh/Chị vui lòng đóng ứng dụng và bắt đầu lại!',
    confirmText: 'Đóng',
    onlyConfirm: true,
    onConfirmPressed: () => {
      service('alert')({ show: false })
      appState.exit()
    },
  })
}

export function listenForErrors(): void {
  // The development shell shows errors itself.
  if (!__DEV__) crashReports.onScriptError(customErrorHandler)
  crashReports.onNativeError((text) => LoggerWSError('REPORTER_ERROR_NATIVE', text))
}
