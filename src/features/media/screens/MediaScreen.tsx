import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { useBackOrPressBack } from '@/components/containers/useFocusedBackKey'
import { MyText } from '@/components/text/MyText'
import * as actionMedia from '@/device/media/actionMedia'
import type { ScreenProps } from '@/features/navigation'
import { useAppDispatch, useAppStore } from '@/features/store'
import { tell } from '@/foundation/overlays/tell'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { HIT_AREA, radius } from '@/foundation/theme/shape'
import { useInsets } from '@/foundation/theme/useInsets'
import { secondsToTime } from '@/foundation/utils/date'
import { showAlertNotifi } from '@/foundation/utils/permissions'
import { getFileNameImageToUpload } from '@/foundation/utils/picture'
import { useBusy } from '@/foundation/utils/useBusy'
import type { CameraHandle, FlashMode } from '@/platform/camera/types'
import { photos } from '@/platform/photos'
import { flashFor, isLit } from '../flash'
import { CameraFrame, CaptureButton, ControlRow } from '../parts/CameraFrame'
import { useRecording } from '../parts/useRecording'

/** In seconds. */
const LONGEST_FILM = 60

function Mode({ text, isChosen, onPress }: { text: string; isChosen: boolean; onPress: () => void }) {
  return (
    <TouchableDebounce accessibilityRole="tab" aria-selected={isChosen} onPress={onPress} style={styles.mode}>
      <MyText text={text} typeFont="bold" style={isChosen ? styles.chosen : styles.other} />
    </TouchableDebounce>
  )
}

/** Takes one photo or one film for the message that the customer is writing. */
export function MediaScreen({ navigation }: ScreenProps<'MediaScreen'>) {
  const dispatch = useAppDispatch()
  const store = useAppStore()
  const camera = useRef<CameraHandle>(null)
  const { bottom } = useInsets()
  const { isBusy, run } = useBusy()
  const [isFilming, setFilming] = useState(false)
  const [isFront, setFront] = useState(false)
  const [flash, setFlash] = useState<FlashMode>('off')
  const recording = useRecording(camera)
  const { isRecording, recorded } = recording

  const close = () => navigation.goBack()
  useBackOrPressBack(navigation, () => {
    dispatch(actionMedia.reset_media_all())
    close()
  })

  async function takePhoto(): Promise<void> {
    const taken = await camera.current?.takePicture(0.5)
    if (!taken) return
    const { uri } = taken
    const { width, height } = await photos.getSize(uri)
    // The customer may have closed the screen meanwhile.
    if (!camera.current) return
    const { lsImage } = store.getState().mediaReducer
    const filename = getFileNameImageToUpload()
    const file = { path: uri, uri, thumnail: uri, width, height, filename, type: 'image/jpeg' as const }
    dispatch(actionMedia.sv_media_img([...lsImage, { index: lsImage.length + 1, ...file }]))
    close()
  }

  function film(): void {
    if (isRecording) {
      recording.stop()
      setFlash(flashFor(false, true))
      return
    }
    dispatch(actionMedia.reset_media_video())
    void recording.start()
  }

  function send(): void {
    if (!recorded) return
    if (recorded.seconds > LONGEST_FILM) {
      tell({ message: 'Video vượt quá giới hạn (dưới 1 phút)' })
      recording.forget()
      return
    }
    recording.take()
    dispatch(actionMedia.sv_media_video([recorded.film]))
    close()
  }

  function switchCamera(): void {
    setFront(!isFront)
    dispatch(actionMedia.reset_media_video())
  }

  function choosePhotos(): void {
    if (isRecording) {
      showAlertNotifi('Vui lòng kết thúc quay video để chuyển chế độ', [{ text: 'Ok' }])
      return
    }
    dispatch(actionMedia.reset_media_all())
    setFilming(false)
  }

  const sendButton = recorded ? (
    <TouchableDebounce accessibilityLabel="Gửi video" onPress={send} style={styles.send}>
      <Picture name="ic_sent_white" size={24} color={Colors.YELLOW_50} />
    </TouchableDebounce>
  ) : null
  const filmLabel = isRecording ? 'Dừng quay' : 'Quay video'

  return (
    <CameraFrame
      ref={camera}
      isFront={isFront}
      flash={flash}
      isFilming={isFilming}
      onClose={close}
      onPressFlash={() => setFlash(flashFor(!isLit(flash), isFilming))}
      onSwitch={isRecording ? undefined : switchCamera}
    >
      <View style={[styles.bottom, { paddingBottom: bottom + 16 }]}>
        {isRecording ? (
          <View style={styles.counter}>
            <MyText text={secondsToTime(recording.seconds)} category="subtitle.2" style={styles.chosen} />
          </View>
        ) : null}
        <ControlRow
          capture={
            <CaptureButton
              label={isFilming ? filmLabel : 'Chụp ảnh'}
              isRecording={isRecording}
              isDisabled={isBusy}
              onPress={isFilming ? film : () => run(() => takePhoto().catch(() => {}))}
            />
          }
          right={sendButton}
        />
        <View role="tablist" style={styles.modes}>
          <Mode text="Ảnh" isChosen={!isFilming} onPress={choosePhotos} />
          <Mode text="Video" isChosen={isFilming} onPress={() => setFilming(true)} />
        </View>
      </View>
    </CameraFrame>
  )
}

const styles = StyleSheet.create({
  // Letters can't be read on a bright picture.
  bottom: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    alignItems: 'center',
    gap: 12,
    paddingTop: 16,
    backgroundColor: Colors.BLACK_05,
  },
  counter: {
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderRadius: radius.round,
    backgroundColor: Colors.SEMANTIC_RED,
  },
  modes: { width: '50%', flexDirection: 'row' },
  mode: { flex: 1, height: HIT_AREA, alignItems: 'center', justifyContent: 'center' },
  chosen: { color: Colors.WHITE },
  other: { color: Colors.NEUTRALS_700 },
  send: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
    backgroundColor: Colors.PRIMARY,
  },
})
