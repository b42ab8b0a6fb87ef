/** Pictures of the customer: the one in their profile, and the photo by which the shops recognise their face. */

import { keepRecord, loadCustomer } from '@/features/customer/requests/customer'
import { start_update_userinfo, stop_update_userinfo } from '@/features/customer/state/userActions'
import type { UserInfo } from '@/features/customer/state/userReducer'
import { ask, request } from '@/features/request/call'
import { API_CONST } from '@/foundation/constants/api'
import { LoggerWSInfo } from '@/foundation/logging/logger'
import { getCustomer } from '@/foundation/storage/records'
import { getInfoUser } from '@/foundation/utils/customer'
import { checkErrorNetwork } from '@/foundation/utils/validate'
import {
  type CustomError,
  STATUS_CODE_SUCCESS_WITH_ERROR,
  STATUS_CODE_UNKNOW,
  setCustomError,
} from '@/network/errors'
import { formatErrorCdp, TXT_ERROR_SYSTEM } from '@/network/errorTexts'
import { mutations } from '@/network/graphql'
import { _UploadFile, BROKEN, type UploadItem } from '@/network/uploads'

const keepField = (field: Partial<UserInfo>) => keepRecord(() => ({ ...getCustomer(), ...field }) as UserInfo)

/** Uploads a new profile picture. Takes the list that the pickers give, with one photo in it. */
export function update_avatar_info(photos: readonly UploadItem[]) {
  let uploaded: string | undefined
  return request({
    async send(checkAwaited) {
      if (photos.length === 0) throw setCustomError()
      const { images } = await _UploadFile(Object.assign([...photos], { thumbSize: '120' }))
      checkAwaited()
      uploaded = String(images[0])
      return ask({
        document: mutations.updateAvatarUser,
        variables: { customer: { AVATAR_IMAGE: uploaded } },
        uri: API_CONST.API_REQUEST_GRAPHQL_CDP,
        at: 'updateCustomerInfo.AVATAR_IMAGE',
        read: String,
      })
    },
    key: photos[0]?.path,
    landed: async (dispatch) => {
      if (!uploaded) return undefined
      if (!(await dispatch(loadCustomer()))) throw setCustomError()
      return getCustomer().avatar === uploaded ? uploaded : undefined
    },
    events: {
      start: start_update_userinfo,
      succeed: (avatar: string) => keepField({ avatar }),
      fail: () => stop_update_userinfo(false, ''),
    },
  })
}

type FaceAnswer = {
  cdpProfileUser?: { uidFace?: string | null } | null
  errorCode?: unknown
  errorMessage?: string
}

function textOfFace(failure: CustomError): string {
  const isReadable = checkErrorNetwork(failure) || failure.code === STATUS_CODE_SUCCESS_WITH_ERROR
  if (isReadable) return failure.errorReason
  return formatErrorCdp(STATUS_CODE_UNKNOW, failure.errorReason, TXT_ERROR_SYSTEM(getInfoUser().gender))
}

export function register_User_Face(photo: UploadItem) {
  const { registerFace: old } = getCustomer()
  /** Unlike other failures, which are the service's words about the photo. */
  let isLost = false
  return request({
    async send() {
      const sent = _UploadFile([photo], API_CONST.API_REGISTER_USER_FACE)
      const answer = (await sent.catch((failure) => {
        isLost = failure.errorReason === BROKEN
        throw failure
      })) as FaceAnswer
      const uidFace = answer.cdpProfileUser?.uidFace
      // Only these two facts are logged: the whole answer would give away the face id and the customer's record.
      LoggerWSInfo('register_face_customer', 'request', String(answer.errorCode ?? ''), Boolean(uidFace))
      if (uidFace) return uidFace
      const reason = answer.errorCode
        ? formatErrorCdp(STATUS_CODE_UNKNOW, answer.errorMessage, 'Đăng kí gương mặt thất bại')
        : 'Không xác định được dữ liệu từ hệ thống'
      throw setCustomError(STATUS_CODE_SUCCESS_WITH_ERROR, '', reason)
    },
    key: photo.path,
    landed: async (dispatch) => {
      if (!isLost) return undefined
      if (!(await dispatch(loadCustomer()))) throw setCustomError()
      const { registerFace } = getCustomer()
      return registerFace === old ? undefined : registerFace
    },
    text: textOfFace,
    events: { succeed: (registerFace: string) => [start_update_userinfo(), keepField({ registerFace })] },
  })
}

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

/** Why the service for faces refuses a photo. */
export const ENUM_STATE_REGISTER_FACE = {
  IMAGE_SMALL: 2,
  IMAGE_SKEWED: 3,
  IMAGE_BAD: 4,
  NOT_DETECT_FACE: 5,
  SIZE_IMAGE_SHORT: 413,
} as const
