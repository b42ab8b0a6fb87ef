import { memo, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { CloseButton } from '@/components/buttons/CloseButton'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { BaseModal } from '@/components/dialogs/BaseModal'
import { MyText } from '@/components/text/MyText'
import { constants } from '@/foundation/constants/app'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { pressedOpacity, radius } from '@/foundation/theme/shape'
import { useInsets } from '@/foundation/theme/useInsets'

type Props = {
  /** Read once: the popup closes itself. */
  visible: boolean
  onPressCancleButton: () => void
  /** Called after the popup has begun to close. */
  onPressConfirmButton: () => void
  onModalHide?: () => void
}

const STEPS = [
  ['ics_setting', '1. Vào mục Cài đặt / Settings'],
  ['ics_krv_logo', '2. Tìm chọn icon Zelvano'],
  ['ics_fill_camera', '3. Bật quyền truy cập Máy ảnh /\n Camera'],
] as const

const TITLE = 'Cho phép Zelvano truy cập Máy ảnh của bạn nhé?'
const REASON =
  'Ứng dụng Zelvano dùng quyền truy cập camera để giúp bạn quét mã QR. Bạn có thể thay đổi quyền này bất cứ lúc nào trong phần cài đặt thiết bị\n\nHoặc:'

/** Shows how to allow the camera in the phone's settings. */
export const PopupRequestCameraPermission = memo(function PopupRequestCameraPermission(props: Props) {
  const [isVisible, setVisible] = useState(props.visible)
  const { bottom } = useInsets()

  function close(then: () => void) {
    setVisible(false)
    then()
  }
  const skip = () => close(props.onPressCancleButton)

  return (
    <BaseModal
      isVisible={isVisible}
      label={TITLE}
      animationIn="zoomInDown"
      animationOut="zoomOutUp"
      animationInTiming={600}
      animationOutTiming={600}
      backdropTransitionInTiming={200}
      backdropTransitionOutTiming={200}
      backdropOpacity={0.5}
      onBackdropPress={skip}
      onBackButtonPress={skip}
      onModalHide={props.onModalHide}
    >
      <View style={[styles.card, { marginBottom: bottom }]}>
        <ScrollView style={styles.guide}>
          <Picture name="ic_file_folder" size={100} style={styles.picture} />
          <MyText text={TITLE} category="h6" style={styles.title} />
          <MyText text={REASON} category="body.2" style={styles.text} />
          {STEPS.map(([picture, text]) => (
            <View key={picture} style={styles.step}>
              <Picture name={picture} size={30} />
              <MyText text={text} category="body.1" style={styles.stepText} />
            </View>
          ))}
        </ScrollView>
        <View style={styles.buttons}>
          <TouchableDebounce style={[styles.button, styles.outlined]} onPress={skip}>
            <MyText text="Bỏ qua" category="button" style={styles.label} />
          </TouchableDebounce>
          <TouchableDebounce
            activeOpacity={pressedOpacity.filled}
            style={[styles.button, styles.filled]}
            onPress={() => close(props.onPressConfirmButton)}
          >
            <MyText text="Đi đến Cài đặt" category="button" style={styles.label} />
          </TouchableDebounce>
        </View>
        <CloseButton onClosePressed={skip} />
      </View>
    </BaseModal>
  )
})

const styles = StyleSheet.create({
  card: {
    alignSelf: 'center',
    width: Math.min(constants.width - 32, 360),
    // The buttons stay in sight on small phones, and on those that are turned on their side.
    maxHeight: '92%',
    padding: 24,
    borderRadius: radius.medium,
    backgroundColor: Colors.WHITE,
  },
  guide: { flexGrow: 0, flexShrink: 1 },
  picture: { alignSelf: 'center' },
  title: { marginTop: 16, textAlign: 'center', color: Colors.NEUTRALS_100, lineHeight: 26 },
  text: { marginTop: 12, color: Colors.NEUTRALS_300, lineHeight: 20 },
  step: { flexDirection: 'row', alignItems: 'center', marginTop: 12 },
  stepText: { flex: 1, marginLeft: 12, color: Colors.NEUTRALS_100, lineHeight: 22 },
  buttons: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 24 },
  button: {
    minWidth: '48%',
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.medium,
    borderWidth: 1,
    borderColor: Colors.PRIMARY,
  },
  outlined: { backgroundColor: Colors.WHITE },
  filled: { backgroundColor: Colors.PRIMARY },
  label: { color: Colors.YELLOW_50, textTransform: 'uppercase', letterSpacing: 0 },
})
