import { StyleSheet, View } from 'react-native'
import { MyText } from '@/components/text/MyText'
import { constants } from '@/foundation/constants/app'
import { Colors } from '@/foundation/theme/colors'
import { ScanCamera, type ScanCameraProps } from './ScanCamera'

const { width } = constants
const BOX = { width: width - 32, height: width + 20 }

const FRAME = width - 88

const MASK = { ...BOX, frame: { width: FRAME, height: FRAME }, text: 'Tìm mã QR ở cuối hoá đơn' }

const NO_PERMISSION =
  'Ứng dụng Zelvano cần dùng quyền truy cập camera để giúp bạn quét mã QR. Bạn có thể thay đổi quyền này bất cứ lúc nào trong phần cài đặt thiết bị.'

type Props = Omit<ScanCameraProps, 'mask'> & { isOpen: boolean; isAllowed: boolean }

export const CameraBox = ({ isOpen, isAllowed, ...camera }: Props) => (
  <View style={styles.box}>
    {isOpen ? (
      <ScanCamera {...camera} mask={MASK} />
    ) : isAllowed ? null : (
      <MyText text={NO_PERMISSION} category="body.title.1" style={styles.text} />
    )}
  </View>
)

const styles = StyleSheet.create({
  box: {
    ...BOX,
    alignSelf: 'center',
    justifyContent: 'center',
    marginTop: 24,
    borderRadius: 20,
    overflow: 'hidden',
    backgroundColor: Colors.BLACK,
  },
  text: { paddingHorizontal: 24, textAlign: 'center', color: Colors.WHITE },
})
