import { send } from '@/network/http'
import { getNetWorkState } from '@/network/status'
import {
  BROKEN,
  findFailure,
  NO_ACCOUNT,
  OFFLINE,
  toFilePart,
  type UploadAnswer,
  type UploadItems,
} from '@/network/uploads'
import type { Multipart } from '@/platform/http/types'
import {
  AUTHORIZATION,
  POST,
  STATUS_CODE_FAILED_UPLOAD,
  STATUS_CODE_NETWORK,
  STATUS_CODE_SUCCESS_200,
} from '../constants/http'
import { setCustomError } from './errors'

/**
 * Links to small pictures of the stored files, and the files' names. Some services answer with a record of their own
 * instead.
 */
export type KitUploadResult = { images: string[]; url: string[] } | Record<string, unknown>

async function post(
  access_token: string,
  items: UploadItems,
  url: string,
  prefix: string,
  onProgress?: (percentage: number) => void,
): Promise<UploadAnswer> {
  const name = prefix ? `${prefix.toUpperCase()}_FILE_` : 'FILE_'
  const files: Multipart = items.map((item) => ['file', toFilePart(item, name)] as const)
  const thumb: Multipart = items.thumbSize ? [['thumbSize', items.thumbSize]] : []
  try {
    const { text } = await send({
      url,
      method: POST,
      headers: { [AUTHORIZATION]: `Bearer ${access_token}` },
      body: [...files, ...thumb],
      onUploadProgress: onProgress && ((share) => onProgress(share * 100)),
    })
    return JSON.parse(text)
  } catch {
    throw (await getNetWorkState()).isConnected === false
      ? setCustomError(STATUS_CODE_NETWORK, OFFLINE, OFFLINE)
      : setCustomError(STATUS_CODE_FAILED_UPLOAD, BROKEN, BROKEN)
  }
}

/** Sends photos and videos in one request; the caller brings the token and says where they go. */
export async function UploadFile(
  access_token: string | null | undefined,
  items: UploadItems,
  url: string,
  mediaHost: string,
  prefix = '',
  onProgress?: (percentage: number) => void,
): Promise<KitUploadResult> {
  if (access_token === undefined || access_token === null) throw { errorReason: NO_ACCOUNT }

  const answer = await post(access_token, items, url, prefix, onProgress)
  const failure = findFailure(answer)
  if (failure) throw setCustomError(STATUS_CODE_SUCCESS_200, 'Lỗi Upload hình', failure)

  const stored = answer?.object
  if (!Array.isArray(stored)) return stored as Record<string, unknown>
  return { images: stored.map((name) => `${mediaHost}${name}?thumb=true`), url: stored }
}
