import { useEffect, useEffectEvent } from 'react'
import { permission } from '@/device/permission'
import type { AppNavigation } from '@/features/navigation'
import { useAppDispatch } from '@/features/store'
import { tell } from '@/foundation/overlays/tell'
import { withLoader } from '@/foundation/overlays/withLoader'
import { getCustomer } from '@/foundation/storage/records'
import { ActionStoreEmitter } from '@/foundation/store/actionStoreEmitter'
import { getInfoUser } from '@/foundation/utils/customer'
import { sleep } from '@/foundation/utils/timers'
import { useAppReview as askForReview } from '@/foundation/utils/useAppReview'
import type { UploadItem } from '@/network/uploads'
import { register_User_Face } from '../requests/pictures'

/** The event that brings the photo from the camera. */
const FACE_TAKEN = 'EMIT_REGISTER_FACE'
/** In ms. */
const REVIEW_AFTER = 1000

/** Gives what opens the camera, by whose photo the shops then recognise the customer. */
export function useFaceRegistration({ navigate, isFocused }: Pick<AppNavigation, 'navigate' | 'isFocused'>) {
  const dispatch = useAppDispatch()

  const register = useEffectEvent(async (photo: UploadItem) => {
    const hadFace = Boolean(getCustomer().registerFace)
    const registering = dispatch(register_User_Face(photo))
    const { data, error } = await withLoader(registering, 'Đang nhận diện gương mặt từ ảnh chụp')
    if (error) tell({ message: error.errorReason })
    if (!data) return
    const renewed = `Đã cập nhật hình ảnh có gương mặt mới nhất của ${getInfoUser().gender.toLowerCase()}`
    tell({ type: 'success', message: hadFace ? renewed : 'Đăng kí gương mặt thành công' })
    await sleep(REVIEW_AFTER)
    await askForReview()
  })
  useEffect(() => {
    const take = (photo: unknown) => void register(photo as UploadItem)
    ActionStoreEmitter.on(FACE_TAKEN, take)
    return () => ActionStoreEmitter.off(FACE_TAKEN, take)
  }, [])

  return async () => {
    try {
      await permission.checkPerCamera()
    } catch {
      const { gender } = getInfoUser()
      tell({
        message: `${gender} vui lòng cho phép ứng dụng truy cập máy ảnh trong phần cài đặt của thiết bị.`,
      })
      return
    }
    // In browsers the customer can leave while they are asked. Then nobody would wait for the photo.
    if (isFocused()) navigate('CameraFaceCircle', { type: FACE_TAKEN })
  }
}
