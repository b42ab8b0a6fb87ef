import { type ReactNode, type Ref, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { VudiverButton } from '@/components/buttons/VudiverButton'
import { MyText } from '@/components/text/MyText'
import { Picture, type PictureName } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { HIT_AREA } from '@/foundation/theme/shape'
import { useInsets } from '@/foundation/theme/useInsets'
import { useLoaded } from '@/foundation/utils/useLoaded'
import type { CameraHandle, FlashMode } from '@/platform/camera/types'
import { isLit } from '../flash'

const load = () => import('@/platform/camera')

type Props = {
  ref: Ref<CameraHandle>
  isFront: boolean
  flash: FlashMode
  isFilming?: boolean
  onClose: () => void
  onPressFlash: () => void
  /** Left out while the camera can't be switched. */
  onSwitch?: () => void
  /** Hides the controls until the camera shows its first picture. */
  waitsForPicture?: boolean
  /** Lies between the picture and the controls. */
  mask?: ReactNode
  /** What stands at the bottom. */
  children: ReactNode
}

type ButtonProps = { label: string; isOn?: boolean; onPress: () => void }

export const RoundButton = ({ label, isOn, onPress, children }: ButtonProps & { children: ReactNode }) => (
  <TouchableDebounce
    accessibilityLabel={label}
    aria-pressed={isOn}
    onPress={onPress}
    style={[styles.button, isOn && styles.lit]}
  >
    {children}
  </TouchableDebounce>
)

const IconButton = ({ icon, ...props }: ButtonProps & { icon: PictureName }) => (
  <RoundButton {...props}>
    <Picture name={icon} size={24} color={props.isOn ? Colors.YELLOW_50 : Colors.WHITE} />
  </RoundButton>
)

/** The camera's picture over the whole screen, with what all camera screens have at their top. */
export function CameraFrame(props: Props) {
  const { ref, isFront, flash, isFilming, onSwitch, waitsForPicture } = props
  const { top } = useInsets()
  const { value: camera, hasFailed } = useLoaded(load)
  const [state, setState] = useState<'opening' | 'ready' | 'failed'>('opening')
  const isBroken = hasFailed || state === 'failed'
  const hasControls = state === 'ready' || !waitsForPicture

  return (
    <View style={styles.page}>
      {camera && !isBroken ? (
        <camera.CameraView
          ref={ref}
          isFront={isFront}
          flash={flash}
          isFilming={isFilming}
          onReady={() => setState('ready')}
          onFail={() => setState('failed')}
        />
      ) : null}
      {isBroken ? (
        <View style={styles.failure}>
          <MyText text="Không mở được camera. Có thể ứng dụng khác đang dùng camera." style={styles.text} />
          {hasFailed ? null : <VudiverButton text="Thử lại" onPress={() => setState('opening')} />}
        </View>
      ) : null}
      {hasControls && !isBroken ? props.mask : null}
      {hasControls || isBroken ? (
        <View style={[styles.bar, { top: top + 20 }]}>
          <IconButton icon="ic_close" label="Đóng" onPress={props.onClose} />
          {isBroken ? null : (
            <View style={styles.right}>
              {isFront ? null : (
                <IconButton
                  icon="ic_lightnight"
                  label="Đèn flash"
                  isOn={isLit(flash)}
                  onPress={props.onPressFlash}
                />
              )}
              {onSwitch ? (
                <IconButton icon="ic_switch_camera" label="Đổi camera trước, sau" onPress={onSwitch} />
              ) : null}
            </View>
          )}
        </View>
      ) : null}
      {hasControls && !isBroken ? props.children : null}
    </View>
  )
}

type RingProps = { onPress: () => void; isRecording?: boolean; label: string; isDisabled?: boolean }

/** Takes the picture, or begins and ends the film. */
export const CaptureButton = ({ onPress, isRecording, label, isDisabled }: RingProps) => (
  <TouchableDebounce accessibilityLabel={label} disabled={isDisabled} onPress={onPress} style={styles.ring}>
    {isRecording ? <View style={styles.dot} /> : null}
  </TouchableDebounce>
)

/** Three equal places; the capture button stands in the middle. */
export const ControlRow = ({ capture, right }: { capture: ReactNode; right?: ReactNode }) => (
  <View style={styles.row}>
    <View style={styles.cell} />
    <View style={styles.cell}>{capture}</View>
    <View style={styles.cell}>{right}</View>
  </View>
)

const RING = 72

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden', backgroundColor: Colors.BLACK },
  failure: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24, paddingHorizontal: 32 },
  text: { textAlign: 'center', color: Colors.WHITE },
  bar: {
    position: 'absolute',
    left: 16,
    right: 16,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  right: { flexDirection: 'row', gap: 12 },
  button: {
    width: HIT_AREA,
    height: HIT_AREA,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: HIT_AREA / 2,
    // White lines and letters can't be seen before a white wall.
    backgroundColor: Colors.BG_BLACK_03,
  },
  lit: { backgroundColor: Colors.PRIMARY },
  row: { flexDirection: 'row', alignItems: 'center', width: '100%' },
  cell: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  ring: {
    width: RING,
    height: RING,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 5,
    borderRadius: RING / 2,
    borderColor: Colors.WHITE,
    backgroundColor: Colors.WHITE_02,
  },
  dot: { width: 32, height: 32, borderRadius: 16, backgroundColor: Colors.SEMANTIC_RED },
})
