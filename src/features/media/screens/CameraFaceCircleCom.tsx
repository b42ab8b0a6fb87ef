import { StyleSheet, View } from 'react-native'
import Svg, { Path } from 'react-native-svg'
import { MyText } from '@/components/text/MyText'
import type { ScreenProps } from '@/features/navigation'
import { constants } from '@/foundation/constants/app'
import { Colors } from '@/foundation/theme/colors'
import { useInsets } from '@/foundation/theme/useInsets'
import { CameraFrame, CaptureButton, ControlRow } from '../parts/CameraFrame'
import { type Resized, useFaceCapture } from '../parts/useFaceCapture'

const describe = ({ uri, width, height }: Resized) => ({ path: uri, uri, width, height, mime: 'image/jpeg' })

const WIDTH = constants.width
const HEIGHT = 0.8 * constants.height
const RADIUS = Math.min(0.45 * WIDTH, 0.32 * HEIGHT)
const AROUND_FACE = `M0 0H${WIDTH}V${HEIGHT}H0ZM${WIDTH / 2 - RADIUS} ${HEIGHT / 2}a${RADIUS} ${RADIUS} 0 1 0 ${2 * RADIUS} 0a${RADIUS} ${RADIUS} 0 1 0 ${-2 * RADIUS} 0Z`

/** Darkens the picture around the place of the face. */
const SvgCircle = () => (
  <View style={styles.mask} pointerEvents="none">
    <Svg width={WIDTH} height={HEIGHT}>
      <Path d={AROUND_FACE} fill="rgba(0, 0, 0, 0.8)" fillRule="evenodd" />
    </Svg>
  </View>
)

/**
 * Takes a picture of the customer's face, by which the till recognises them later. The screen that opens this one has
 * asked for the camera permission.
 */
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
