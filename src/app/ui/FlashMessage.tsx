import { Pressable, StyleSheet } from 'react-native'
import { MyText } from '@/components/text/MyText'
import { overlays, useOverlays } from '@/foundation/overlays/store'
import { Picture, type PictureName } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { radius, shadow } from '@/foundation/theme/shape'
import { Notice } from './Notice'

const TIME = 1850

const PICTURES: Record<string, PictureName> = {
  danger: 'ic_error',
  success: 'ic_success',
  warning: 'ic_warning',
  info: 'ic_state_information',
  wifi: 'ic_wifi',
  'wifi-off': 'ic_wifi_off',
}

/** The banner that floats over the screens. A press sends it away. */
export function FlashMessage() {
  const shown = useOverlays((state) => state.flashMessage)
  if (!shown) return null
  const { message, type, icon, duration = TIME, style, renderFlashMessageIcon, position = 'top', key } = shown
  const end = () => {
    if (overlays.get().flashMessage === shown) overlays.set({ flashMessage: undefined })
  }
  const picture = PICTURES[type ?? icon ?? '']
  return (
    <Notice key={key} position={position} time={duration} isSwipeable onEnd={end}>
      <Pressable accessibilityRole="button" onPress={end} style={[styles.banner, style]}>
        {icon && renderFlashMessageIcon ? renderFlashMessageIcon(icon) : null}
        {picture && !renderFlashMessageIcon ? <Picture name={picture} size={20} /> : null}
        <MyText text={message} category="bold.footnote" style={styles.text} />
      </Pressable>
    </Notice>
  )
}

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderRadius: radius.medium,
    backgroundColor: Colors.NEUTRALS_200,
    ...shadow.floating,
  },
  text: { flexShrink: 1, color: Colors.WHITE, lineHeight: 19 },
})
