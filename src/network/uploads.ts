import { API_CONST } from '@/foundation/constants/api'
import { constants } from '@/foundation/constants/app'
import { LoggerWSInfo } from '@/foundation/logging/logger'
import { service } from '@/foundation/services'
import { getAccessApp } from '@/foundation/storage/records'
import { validateObject } from '@/foundation/utils/records'
import { hasProperty, IsValidateObject } from '@/foundation/utils/validate'
import { deviceInfo } from '@/platform/deviceInfo'
import type { FilePart, Multipart } from '@/platform/http/types'
import { settings } from '@/platform/settings'
import {
  AUTHORIZATION,
  type CustomError,
  DEVICE_TOKEN,
  POST,
  STATUS_CODE_EXPRIED,
  STATUS_CODE_FAILED_UPLOAD,
  STATUS_CODE_NETWORK,
  setCustomError,
} from './errors'
import { send } from './http'
import { getNetWorkState } from './status'

export type UploadItem = { path: string; mime?: string | null }

/** `thumbSize` asks the media service for a small picture beside the full one. */
export type UploadItems = readonly UploadItem[] & { thumbSize?: string }

/** Links of the stored files, or the record with which a service answers its own kind of upload. */
export type UploadResult = { images: string[] } & Record<string, unknown>

export type UploadAnswer = {
  object?: unknown
  error?: unknown
  errorReason?: string
  toastMessage?: string
} | null

export const NO_ACCOUNT = 'Không lấy được thông tin tài khoản người dùng'
export const OFFLINE = 'Vui lòng kiểm tra lại mạng di động hoặc WIFI.'
export const BROKEN = 'Quá trình tải ảnh bị lỗi .Vui lòng thử lại sau'

/** Some callers pass an encoded address, others the plain path, in which a "%" is a letter like any other. */
function decode(path: string): string {
  try {
    return decodeURIComponent(path)
  } catch {
    return path
  }
}

let lastNumber = 0

/** Two files with the same name would replace each other on the media service. */
function nextNumber(): number {
  lastNumber = Math.max(Date.now(), lastNumber + 1)
  return lastNumber
}

export function toFilePart({ path, mime }: UploadItem, prefix = 'vudiver_'): FilePart {
  const type = mime?.toLowerCase() ?? ''
  const uri = decode(deviceInfo.os === 'ios' ? path.replace('file://', '') : path)
  return { uri, type, name: `${prefix}${nextNumber()}${type.includes('video/') ? '.mp4' : '.jpg'}` }
}

/** A file without a name isn't stored. */
const areNames = (stored: unknown[]) =>
  stored.length > 0 && stored.every((name) => typeof name === 'string' && name !== '')

/** Why the service took nothing; empty when all is well. */
export function findFailure(answer: UploadAnswer): string {
  if (answer === null) return 'Không tải được ảnh mã lỗi 100'

  const { object, error, errorReason, toastMessage } = answer
  let text = ''
  if (typeof object !== 'object' || object === null) text = 'Không tải được ảnh mã lỗi 101'
  else if (Array.isArray(object)) text = areNames(object) ? '' : 'Không tải được ảnh mã lỗi 102'
  else if (Object.keys(object).length === 0) text = 'Không tải được ảnh mã lỗi 103'
  else if (!hasProperty(object, 'cdpProfileUser')) text = String(validateObject(object, 'errorMessage'))

  return error ? toastMessage || errorReason || text || BROKEN : text
}

async function toCustomError(failure: unknown): Promise<CustomError> {
  const { error, errorReason } = failure as Partial<CustomError>
  if (errorReason) return setCustomError(STATUS_CODE_FAILED_UPLOAD, error, errorReason)

  const isOffline = (await getNetWorkState()).isConnected === false
  return isOffline
    ? setCustomError(STATUS_CODE_NETWORK, OFFLINE, OFFLINE)
    : setCustomError(STATUS_CODE_FAILED_UPLOAD, BROKEN, BROKEN)
}

/** Sends with the stored access token. When that has expired, it is renewed, and the files are sent once more. */
async function submit(url: string, headers: Record<string, string>, body: Multipart) {
  const post = () => {
    const authorization = { [AUTHORIZATION]: `Bearer ${getAccessApp().access_token}` }
    return send({ url, method: POST, headers: { ...headers, ...authorization }, body })
  }
  const reply = await post()
  if (reply.status !== STATUS_CODE_EXPRIED) return reply
  const isRenewed = await service('refreshOAuthService')().catch(() => undefined)
  return isRenewed ? post() : reply
}

async function upload(
  url: string,
  headers: Record<string, string>,
  parts: Multipart,
  toLink: (name: string) => string,
): Promise<UploadResult> {
  try {
    const { text } = await submit(url, headers, parts)
    const answer: UploadAnswer = JSON.parse(text)
    LoggerWSInfo('UPLOAD_IMAGE', 'response', answer)

    const failure = findFailure(answer)
    if (failure) throw setCustomError(STATUS_CODE_FAILED_UPLOAD, 'Lỗi Upload hình', failure)
    const stored = answer?.object
    return (Array.isArray(stored) ? { images: stored.map(toLink) } : stored) as UploadResult
  } catch (failure) {
    throw await toCustomError(failure)
  }
}

/** Sends photos and videos in one request, and gives the links of the stored files in the same order. */
export async function _UploadFile(
  items: UploadItems,
  url: string = API_CONST.API_UPLOAD,
): Promise<UploadResult> {
  const { access_token } = getAccessApp()
  if (!IsValidateObject(access_token)) throw { errorReason: NO_ACCOUNT }

  const parts: Multipart = items.map((item) => ['file', toFilePart(item)] as const)
  const thumb: Multipart = items.thumbSize ? [['thumbSize', items.thumbSize]] : []
  return upload(url, {}, [...parts, ...thumb], (name) => API_CONST.HOST_MEDIA_FILE + name)
}

/** Each build environment stores the pictures of reviews in its own place. */
export function getCRMMediaHostUpload(): string {
  const host = settings.REVIEW_UPLOAD_HOST.replace(/\/$/, '')
  if (constants.ISDEV) return `${host}/krv-app-media-service/api/vudiver/upload/image`
  const service = `krv-app-loyalty-product-service${constants.ISSTAGING ? '-beta' : ''}`
  return `${host}/${service}/api/vudiver/upload/image`
}

/** Sends the attachments of a product review, and gives the names of the stored files. */
export async function _UploadFileCRM(
  items: UploadItems,
  url: string = getCRMMediaHostUpload(),
): Promise<UploadResult> {
  const { access_token, deviceToken } = getAccessApp()
  if (!IsValidateObject(access_token) || !IsValidateObject(deviceToken)) throw { errorReason: NO_ACCOUNT }

  return upload(
    url,
    { [DEVICE_TOKEN]: deviceToken },
    items.map((item) => ['file', toFilePart(item)] as const),
    (name) => name,
  )
}
