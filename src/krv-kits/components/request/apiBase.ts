import { configureInfoDevice } from '@/krv-sdk/metric/metricLogger'
import { getQueryString } from '@/network/errors'
import { send } from '@/network/http'
import type { HttpResponse, Multipart } from '@/platform/http/types'
import {
  ACCEPT,
  AUTHORIZATION,
  CONTENT_TYPE,
  CONTENT_TYPE_FORM,
  CONTENT_TYPE_JSON,
  DELETE,
  DEVICE_TOKEN,
  fetchAPI,
  GET,
  LANGUAGE,
  POST,
  PUT,
  STATUS_CODE_EXPRIED,
  STATUS_CODE_SEVER_ERROR,
  STATUS_CODE_SUCCESS_200,
  STATUS_CODE_SUCCESS_300,
  STATUS_CODE_SUCCESS_WITH_ERROR,
  STATUS_CODE_TIMEOUT,
  TIME_OUT,
} from '../constants/http'
import { LoggerWSError, LoggerWSInfo } from '../logger/logger'
import { createKitError, customErrorFromService, type KitError, PARSE_FAILURE, TEXT_UNKNOWN } from './errors'

export const METHOD = { GET, POST, PUT, DELETE } as const

type Fields = Record<string, string | number | boolean>

export type KitRequestOptions = {
  /** In ms; 0 also means the default. */
  _timeout?: number
  signal?: AbortSignal
  /** Without it the call is a JSON call with the customer's token. */
  isCustomToken?: boolean
  isOauthenToken?: boolean
  isUpload?: boolean
  /** All headers of a custom call. */
  customHeader?: Record<string, string>
  language?: string
  access_token?: string
  /** Query parameters of a GET call. */
  params?: Fields
  /** Authorization of token and upload calls, sent as it is. */
  _oauthToken?: string
  enableLogger?: boolean
  userName?: string
  /** Label of the installed over-the-air update. */
  VersionCodePush?: string
  deviceToken?: string
}

function buildHeaders(options: KitRequestOptions): Record<string, string> {
  const { isCustomToken, isOauthenToken, isUpload, customHeader = {}, _oauthToken = '' } = options
  if (isCustomToken) {
    if (isOauthenToken) return { [AUTHORIZATION]: _oauthToken, [CONTENT_TYPE]: CONTENT_TYPE_JSON }
    if (!isUpload) return customHeader
    return {
      [ACCEPT]: CONTENT_TYPE_JSON,
      [CONTENT_TYPE]: 'multipart/form-data',
      [AUTHORIZATION]: _oauthToken,
    }
  }
  const { access_token, language = '', deviceToken } = options
  return {
    ...(access_token && { [AUTHORIZATION]: `Bearer ${access_token}`, [LANGUAGE]: language }),
    ...(deviceToken && { [DEVICE_TOKEN]: deviceToken }),
    [ACCEPT]: CONTENT_TYPE_JSON,
    [CONTENT_TYPE]: CONTENT_TYPE_JSON,
  }
}

type Body = string | Multipart | undefined

/** Turns records into JSON or a form, as the headers announce. Texts, and forms with files, are sent as they are. */
function encodeBody(body: object | string | undefined, headers: Record<string, string>): Body {
  if (body === undefined || typeof body === 'string') return body
  const name = Object.keys(headers).find((header) => header.toLowerCase() === CONTENT_TYPE)
  const type = name && headers[name]
  if (type === CONTENT_TYPE_FORM) return getQueryString(body as Fields)
  return type === CONTENT_TYPE_JSON ? JSON.stringify(body) : (body as Multipart)
}

function parse(text: string): Record<string, unknown> | null {
  try {
    return JSON.parse(text)
  } catch {
    throw new Error(PARSE_FAILURE)
  }
}

/** The failure of an answer outside 200 to 299. */
function readRefusal(status: number, text: string): KitError | Error {
  const body = parse(text) ?? {}
  if (!status || status === STATUS_CODE_SEVER_ERROR) return new Error(fetchAPI.error_server)
  const { error, error_description, errorReason } = body
  if (error_description && status === STATUS_CODE_EXPRIED && error === 'invalid_token')
    return { code: status, errorReason: error, message: String(error_description) }
  const isInvalidGrant = error_description && error === 'invalid_grant'
  return new Error(`${isInvalidGrant ? error : ''}${errorReason ?? ''}`)
}

function readAnswer({ status, text }: HttpResponse): unknown {
  if (status < STATUS_CODE_SUCCESS_200 || status >= STATUS_CODE_SUCCESS_300) throw readRefusal(status, text)
  if (status === 204 || status === 205)
    throw new Error('Hệ thống gặp sự cố khi xử lý dữ liệu vui lòng thử lại')
  const answer = parse(text)
  if (answer && !answer.error) return answer
  const reason = answer?.errorReason || answer?.toastMessage
  throw new Error(String(reason || 'Đã gặp sự cố khi xử lí dữ liệu từ hệ thống vui lòng thử lại'))
}

/** A time-out, an abort and whatever else keeps the answer away read alike; a lost connection has its own text. */
function readTransportFailure(failure: unknown): never {
  if (failure instanceof Error && failure.message.includes('Network request failed')) throw failure
  throw createKitError(STATUS_CODE_SUCCESS_WITH_ERROR, TEXT_UNKNOWN)
}

async function request(
  apiURL: string,
  method: string,
  body: object | string | undefined,
  options: KitRequestOptions,
): Promise<unknown> {
  const { signal, params, _timeout } = options
  const headers = buildHeaders(options)
  const isGet = method === GET
  const answer = await send({
    url: isGet && params ? `${apiURL}?${getQueryString(params)}` : apiURL,
    method,
    headers,
    body: isGet ? undefined : encodeBody(body, headers),
    signal,
    timeout: _timeout || TIME_OUT,
  }).catch(readTransportFailure)
  return readAnswer(answer)
}

/** Names the caller in log lines. The whole app logs through the same client, so what isn't given stays as it is. */
function nameCaller({ userName, VersionCodePush }: KitRequestOptions): void {
  configureInfoDevice({
    ...(userName && { userId: userName }),
    ...(VersionCodePush && { deviceVersionPatch: VersionCodePush }),
  })
}

/**
 * The kit's own request: it reads nothing from the app's stores, its callers hand it tokens and language.
 * Completes with the parsed answer, fails with a `KitError`.
 */
export async function apiBase<Answer = unknown>(
  apiURL: string,
  method: string,
  body?: object | string,
  options: KitRequestOptions = {},
): Promise<Answer> {
  if (options.signal?.aborted) throw createKitError(STATUS_CODE_TIMEOUT, 'Signal Aborted')
  try {
    const answer = (await request(apiURL, method, body, options)) as Answer
    if (options.enableLogger) {
      nameCaller(options)
      LoggerWSInfo({ apiURL, ...answer })
    }
    return answer
  } catch (failure) {
    const error = customErrorFromService(failure)
    if (options.enableLogger) {
      nameCaller(options)
      LoggerWSError({ apiURL, ...error })
    }
    throw error
  }
}
