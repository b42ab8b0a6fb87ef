import {
  fetchAPI,
  STATUS_CODE_SUCCESS_WITH_ERROR,
  STATUS_CODE_TIMEOUT,
  STATUS_CODE_UNKNOW,
} from '../constants/http'

/** How a failed request of the kit ends; the app's own record has `error` in place of `message`. */
export type KitError = { code: number; errorReason: string; message: string }

export type KitUploadError = { code: number; errorReason: string; toastMessage: string }

export const TEXT_UNKNOWN = 'Không xác định được lỗi vui lòng thử lại sau'

/** Thrown where an answer is not JSON: engines word that failure differently. */
export const PARSE_FAILURE = 'JSON Parse error'

/** Failures that are worded for developers, and what the customer reads in their place. */
const TEXTS: ReadonlyArray<readonly [failure: string, text: string]> = [
  [PARSE_FAILURE, 'Xảy ra lỗi trong quá trình lấy dữ liệu. Xin vui lòng thử lại sau.'],
  ['Network request failed', 'Lỗi kết nối mạng. Vui lòng kiểm tra lại'],
  ['Ops! Unknow error occurred', fetchAPI.error_server],
]

export const createKitError = (code: number, text: string): KitError => ({
  code,
  errorReason: text,
  message: text,
})

/** Turns any failure into the record that callers of the kit's requests receive. */
export function customErrorFromService(failure: unknown): KitError {
  const { code, errorReason, message } = (failure ?? {}) as Partial<KitError>
  if (code && errorReason) return failure as KitError
  if (!message) return createKitError(STATUS_CODE_SUCCESS_WITH_ERROR, TEXT_UNKNOWN)
  const text = TEXTS.find(([part]) => String(message).includes(part))?.[1] ?? String(message)
  return createKitError(STATUS_CODE_TIMEOUT, text)
}

export function setCustomError(
  code: number = STATUS_CODE_UNKNOW,
  errorReason = '',
  toastMessage = '',
): KitUploadError {
  return { code, errorReason, toastMessage }
}
