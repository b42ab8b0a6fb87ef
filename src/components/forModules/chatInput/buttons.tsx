import { StyleSheet, View } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { TouchRoom } from '@/components/buttons/TouchRoom'
import { MyText } from '@/components/text/MyText'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { Mixins } from '@/foundation/theme/mixins'
import { HIT_AREA, hitSlopFor, pressedOpacity, shadow } from '@/foundation/theme/shape'

const { scale } = Mixins
const PILL = scale(22)
const KEYPAD = scale(50)

type ButtonsProps = { isAlbumOpen: boolean; onAlbum: () => void; onCamera: () => void; onSend: () => void }

export const ButtonsRow = ({ isAlbumOpen, onAlbum, onCamera, onSend }: ButtonsProps) => (
  <View style={styles.row}>
    <TouchableDebounce
      accessibilityLabel="Thư viện ảnh"
      aria-expanded={isAlbumOpen}
      onPress={onAlbum}
      style={styles.icon}
    >
      <Picture name={isAlbumOpen ? 'ic_image_green' : 'ic_image'} size={24} />
    </TouchableDebounce>
    <TouchableDebounce accessibilityLabel="Chụp ảnh hoặc quay video" onPress={onCamera} style={styles.icon}>
      <Picture name="ic_camera" size={24} />
    </TouchableDebounce>
    <TouchableDebounce activeOpacity={pressedOpacity.filled} onPress={onSend} style={styles.send}>
      <TouchRoom reach={hitSlopFor(PILL)} />
      <MyText text="Gửi" category="overline" style={styles.sendText} />
      <Picture name="ic_sent_white" size={12} />
    </TouchableDebounce>
  </View>
)

/** On a chosen photo of the album. */
export const Marker = ({ place }: { place: number }) => (
  <View style={styles.marker}>
    <View style={styles.badge}>
      <MyText text={String(place)} category="overline" style={styles.place} />
    </View>
  </View>
)

/** Back from the album to the text. */
export const KeypadButton = ({ onPress }: { onPress: () => void }) => (
  <TouchableDebounce accessibilityLabel="Nhập nội dung" onPress={onPress} style={styles.keypad}>
    <Picture name="ic_keypad_black" size={24} />
  </TouchableDebounce>
)

const styles = StyleSheet.create({
  row: { height: scale(40), flexDirection: 'row', alignItems: 'center', paddingHorizontal: 8 },
  icon: { width: HIT_AREA, height: '100%', alignItems: 'center', justifyContent: 'center' },
  send: {
    width: scale(50),
    height: PILL,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    marginLeft: 'auto',
    marginRight: 8,
    borderRadius: PILL / 2,
    backgroundColor: Colors.APPLE,
  },
  sendText: { color: Colors.WHITE },
  marker: { ...StyleSheet.absoluteFill, padding: 10, backgroundColor: 'rgba(0, 0, 0, 0.35)' },
  badge: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: Colors.APPLE,
  },
  place: { color: Colors.WHITE, fontWeight: '700' },
  keypad: {
    position: 'absolute',
    right: scale(15),
    bottom: scale(15),
    width: KEYPAD,
    height: KEYPAD,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: KEYPAD / 2,
    backgroundColor: Colors.WHITE,
    ...shadow.floating,
  },
})
