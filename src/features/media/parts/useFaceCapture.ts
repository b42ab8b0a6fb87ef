import { useRef, useState } from 'react'
import { useBackOrPressBack } from '@/components/containers/useFocusedBackKey'
import { reset_media_video } from '@/device/media/actionMedia'
import type { ScreenProps } from '@/features/navigation'
import { useAppDispatch } from '@/features/store'
import { saveImage } from '@/foundation/storage/items'
import { ActionStoreEmitter } from '@/foundation/store/actionStoreEmitter'
import { showAlertNotifi } from '@/foundation/utils/permissions'
import { scaleImage } from '@/foundation/utils/picture'
import { useBusy } from '@/foundation/utils/useBusy'
import type { CameraHandle, FlashMode } from '@/platform/camera/types'
import { photos } from '@/platform/photos'
import { flashFor, isLit } from '../flash'

/** The event that is sent when the customer leaves without a picture, whichever event the caller has asked for. */
const NOTHING_TAKEN = 'EMIT_IMAGE_SELECT_UPLOAD'

const FAILURE = 'Đã xảy ra sự cố khi xử lí ảnh vui lòng thử lại sau'

export type Resized = Awaited<ReturnType<typeof photos.resize>>
type TakenPicture = { path: string; width: number; height: number }
type FaceScreen = ScreenProps<'CameraFace'> | ScreenProps<'CameraFaceCircle'>

/**
 * What both face cameras do: one picture goes back to the screen that opened them, in the form that `describe` gives
 * it.
 */
export function useFaceCapture({ navigation, route }: FaceScreen, describe: (picture: Resized) => object) {
  const dispatch = useAppDispatch()
  const camera = useRef<CameraHandle>(null)
  const hasLeft = useRef(false)
  const { isBusy, run } = useBusy()
  const [isFront, setFront] = useState(true)
  const [flash, setFlash] = useState<FlashMode>('off')

  function leaveWith(event: string, picture: object): void {
    // A picture may be ready only after the customer has gone.
    if (hasLeft.current) return
    hasLeft.current = true
    ActionStoreEmitter.emit(event, picture)
    navigation.goBack()
  }
  const leave = () => leaveWith(NOTHING_TAKEN, {})
  useBackOrPressBack(navigation, leave)

  async function deliver({ path, ...size }: TakenPicture): Promise<void> {
    try {
      const type = route.params?.type
      if (!type) throw new Error('Nobody waits for the picture.')
      const box = scaleImage(size)
      const picture = await photos.resize({
        uri: path,
        ...box,
        quality: 100,
        mode: 'cover',
        onlyScaleDown: true,
      })
      leaveWith(type, describe(picture))
    } catch {
      if (hasLeft.current) return
      showAlertNotifi(FAILURE, [{ text: 'OK' }], true)
      leave()
    }
  }

  /** Without a picture the customer can press again. */
  async function takePicture(): Promise<void> {
    const taken = await camera.current?.takePicture(0.5)
    if (!taken) return
    const saved = await saveImage(taken.uri)
    const path = saved.startsWith('/') ? `file://${saved}` : saved
    await deliver({ path, ...(await photos.getSize(path)) })
  }

  return {
    leave,
    isBusy,
    deliver: (picture: TakenPicture) => run(() => deliver(picture)),
    capture: () => run(() => takePicture().catch(() => {})),
    frame: {
      ref: camera,
      isFront,
      flash,
      onClose: leave,
      onPressFlash: () => setFlash(flashFor(!isLit(flash), false)),
      onSwitch: () => {
        setFront(!isFront)
        dispatch(reset_media_video())
      },
    },
  }
}
