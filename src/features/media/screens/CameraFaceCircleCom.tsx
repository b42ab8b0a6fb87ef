import { StyleSheet, View } from 'react-native'
import Svg, { Circle, Defs, Mask, Rect } from 'react-native-svg'
import { MyText } from '@/components/text/MyText'
import type { ScreenProps } from '@/features/navigation'
import { Colors } from '@/foundation/theme/colors'
import { useInsets } from '@/foundation/theme/useInsets'
import { CameraFrame, CaptureButton, ControlRow } from '../parts/CameraFrame'
import { type Resized, useFaceCapture } from '../useFaceCapture'

const describe = ({ uri, width, height }: Resized) => ({ path: uri, uri, width, height, mime: 'image/jpeg' })

/** Darkens the picture around the place of the face. */
const SvgCircle = () => (
  <View style={styles.mask} pointerEvents="none">
    <Svg width="100%" height="100%">
      <Defs>
        <Mask id="mask">
          <Rect width="100%" height="100%" fill="white" />
          <Circle cx="50%" cy="50%" r="32%" fill="black" />
        </Mask>
      </Defs>
      <Rect width="100%" height="100%" fill="rgba(0, 0, 0, 0.8)" mask="url(#mask)" />
    </Svg>
  </View>
)

/** Takes the customer's face, by which the till then knows them. Whoever opens it has asked for the camera. */
export function CameraFaceCircleCom(props: ScreenProps<'CameraFaceCircle'>) {
  const { frame, capture, isBusy } = useFaceCapture(props, describe)
  const { bottom } = useInsets()
  return (
    <CameraFrame {...frame} waitsForPicture mask={<SvgCircle />}>
      <View style={[styles.panel, { paddingBottom: bottom + 16 }]}>
        <MyText
          text="Vui lòng di chuyển gương mặt vào hình tròn để nhận diện gương mặt"
          category="body.2"
          style={styles.hint}
        />
        <ControlRow capture={<CaptureButton label="Chụp ảnh" isDisabled={isBusy} onPress={capture} />} />
      </View>
    </CameraFrame>
  )
}

const styles = StyleSheet.create({
  mask: { position: 'absolute', top: 0, width: '100%', height: '80%' },
  panel: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    height: '20%',
    alignItems: 'center',
    justifyContent: 'space-between',
    backgroundColor: Colors.BLACK_08,
  },
  hint: { width: '80%', textAlign: 'center', color: Colors.WHITE },
})
