/** The requests that are not GraphQL: OAuth tokens, plain JSON calls and whole pages. */
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { translate } from '@/foundation/i18n'
import { LoggerWSInfo } from '@/foundation/logging/logger'
import { reasonOf } from '@/foundation/logging/reasonOf'
import { getAccessApp, getLocalPackageCodePush } from '@/foundation/storage/records'
import { storage } from '@/foundation/storage/storage'
import { getUniqueId, getVersion } from '@/foundation/utils/device'
import { deviceInfo } from '@/platform/deviceInfo'
import type { HttpRequest, HttpResponse } from '@/platform/http/types'
import * as rest from './errors'
import { type CustomError, setCustomError } from './errors'
import { SendAborted, SendTimeout, send } from './http'
import { currentSession } from './session'
import {
  getMessageFromNetworkState,
  getStatusNetworkWithBackBone,
  offlineBeforeSending,
  offlineError,
} from './status'

type Headers = Record<string, string>
type Values = Readonly<Record<string, string | number | boolean>>

export type ApiOptions = {
  /** In ms. */
  _timeout?: number
  signal?: AbortSignal
  /** False: a JSON call with the customer's token. True: one of the three kinds below. */
  isCustomToken?: boolean
  /** A call to the token endpoint, with the credential of the app itself. */
  isOauthenToken?: boolean
  /** Sends the stored refresh token in place of the body. */
  isRefreshToken?: boolean
  isUpload?: boolean
  /** The complete headers of a call that is none of the above. */
  customHeader?: rest.HeaderList
  /** Query parameters of a GET call. */
  params?: Values
}

async function deviceHeaders(): Promise<Headers> {
  return {
    [rest.VERSION]: getVersion(),
    [rest.OS]: deviceInfo.os,
    [rest.PATCH_VERSION]: getLocalPackageCodePush().label ?? '',
    [rest.DEVICE_ID]: (await getUniqueId()) ?? '',
  }
}

async function buildHeaders(options: ApiOptions): Promise<Headers> {
  if (!options.isCustomToken) {
    const { access_token } = getAccessApp()
    const customer: Headers = access_token
      ? {
          [rest.AUTHORIZATION]: `Bearer ${access_token}`,
          [rest.LANGUAGE]: storage.getItem(CONST_STORAGE.CURRENT_LANGUAGE) ?? 'vi',
        }
      : {}
    const json = { [rest.ACCEPT]: rest.CONTENT_TYPE_JSON, [rest.CONTENT_TYPE]: rest.CONTENT_TYPE_JSON }
    return { ...customer, ...json, ...(await deviceHeaders()) }
  }
  if (options.isOauthenToken) {
    return {
      [rest.AUTHORIZATION]:
        (await storage.getSItem(CONST_STORAGE.AUTHEN_KEY)) || CONST_STORAGE.AUTHEN_KEY_VALUE,
      [rest.CONTENT_TYPE]: rest.CONTENT_TYPE_FORM,
      ...(await deviceHeaders()),
    }
  }
  // The HTTP client names the content type of a form with files: only it knows the boundary.
  if (options.isUpload) return { [rest.ACCEPT]: rest.CONTENT_TYPE_JSON }
  return rest.recordOfHeaders(options.customHeader ?? {})
}

type Body = NonNullable<HttpRequest['body']>

const isRecord = (body: Values | Body): body is Values =>
  typeof body === 'object' && [Object.prototype, null].includes(Object.getPrototypeOf(body))

function encodeBody(body: Values | Body, headers: Headers): Body {
  if (!isRecord(body)) return body
  const type = Object.entries(headers).find(([name]) => name.toLowerCase() === rest.CONTENT_TYPE)?.[1]
  return type === rest.CONTENT_TYPE_FORM ? rest.getQueryString(body) : JSON.stringify(body)
}

/** Says why no answer came. Always throws. */
async function handleError(failure: unknown): Promise<never> {
  if (failure instanceof SendAborted) {
    throw setCustomError(rest.STATUS_CODE_SUCCESS_WITH_ABORT, 'AbortError', 'AbortError')
  }
  const isTimeout = failure instanceof SendTimeout
  const isNoAnswer = failure instanceof Error && failure.message.includes('Network request failed')
  if (!isTimeout && !isNoAnswer) {
    const text = translate('fetchAPI.error_connect')
    throw setCustomError(rest.STATUS_CODE_UNKNOW, text, text)
  }

  const { isConnected, isInternetReachable, type } = await getStatusNetworkWithBackBone()
  if (isConnected === false) throw offlineError()
  if (isNoAnswer) throw failure

  const text = translate('fetchAPI.error_time_out_withConnected')
  if (isConnected && !isInternetReachable) {
    const { errorReason } = getMessageFromNetworkState(type, text)
    throw setCustomError(rest.STATUS_CODE_NETWORK_408, 'Lỗi mạng', errorReason)
  }
  throw setCustomError(rest.STATUS_CODE_TIMEOUT, text, text)
}

function toCustomError({ status, text }: HttpResponse): CustomError {
  const serverError = translate('fetchAPI.error_server')
  let body: Partial<Record<'error' | 'error_description' | 'errorReason', unknown>>
  try {
    body = JSON.parse(text) ?? {}
  } catch {
    return setCustomError(0, serverError)
  }
  if (!status || status === rest.STATUS_CODE_SEVER_ERROR) {
    return setCustomError(rest.STATUS_CODE_SEVER_ERROR, 'Lỗi Sever: ', serverError)
  }
  const { error = '', error_description, errorReason } = body
  return setCustomError(status, String(error ?? ''), `${error_description ?? ''}${errorReason ?? ''}`)
}

/** Sends, and gives the text of a good answer; nothing for one without content. */
async function request(call: Parameters<typeof send>[0]): Promise<string | undefined> {
  const response = await send(call).catch(handleError)
  const { status, text } = response
  if (status < rest.STATUS_CODE_SUCCESS_200 || status >= rest.STATUS_CODE_SUCCESS_300) {
    throw toCustomError(response)
  }
  return status === 204 || status === 205 ? undefined : text
}

function parseJSON(text: string): unknown {
  const answer = JSON.parse(text)
  if (answer?.error) {
    throw setCustomError(rest.STATUS_CODE_SUCCESS_WITH_ERROR, answer.error, answer.error_description ?? '')
  }
  return answer
}

async function logged<Answer>(
  { method, headers, body }: Parameters<typeof send>[0],
  run: () => Promise<Answer>,
): Promise<Answer> {
  LoggerWSInfo('API_REQUEST', 'REQUEST', method, headers)
  LoggerWSInfo('API_REQUEST', 'BODY', body)
  try {
    const answer = await run()
    LoggerWSInfo('API_REQUEST', 'RESPONSE', answer)
    return answer
  } catch (error) {
    LoggerWSInfo('API_REQUEST', 'ERROR', reasonOf(error))
    throw error
  }
}

/** Completes with the parsed answer, or with nothing when the answer has no content. */
export async function apiBase<Answer = unknown>(
  url: string,
  method: string,
  body: Values | Body = {},
  options: ApiOptions = {},
): Promise<Answer | undefined> {
  const { signal, params } = options
  if (signal?.aborted) throw setCustomError(rest.STATUS_CODE_SUCCESS_WITH_ABORT, '', 'AbortError')
  const session = currentSession()
  if ((await getStatusNetworkWithBackBone()).isConnected === false) throw offlineBeforeSending()

  const headers = await buildHeaders(options)
  // A call that one customer began must not use up the tokens of the next.
  const usesTokens = !options.isCustomToken || options.isRefreshToken
  if (usesTokens && session !== currentSession())
    throw setCustomError(rest.STATUS_CODE_EXPRIED, 'invalid_token')
  const { refresh_token } = getAccessApp()
  const content =
    options.isRefreshToken && refresh_token ? { grant_type: 'refresh_token', refresh_token } : body
  const isGet = method === rest.GET

  const call = {
    url: isGet && params && !options.isUpload ? `${url}?${rest.getQueryString(params)}` : url,
    method,
    headers,
    body: isGet ? undefined : encodeBody(content, headers),
    signal,
    timeout: options._timeout || rest.TIME_OUT_FETCH,
  }
  return logged(call, async () => {
    const text = await request(call)
    return text === undefined ? undefined : (parseJSON(text) as Answer)
  })
}

/** Completes with the text of the page. */
export async function fetchHTMLContent(
  url: string,
  method: string,
  body?: string,
): Promise<string | undefined> {
  const headers = { 'Content-Type': rest.CONTENT_TYPE_JSON, Accept: 'text/html; charset=utf-8' }
  const call = { url, method, headers, body, timeout: rest.TIME_OUT_FETCH }
  return logged(call, () => request(call))
}

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

export { METHOD } from './errors'
