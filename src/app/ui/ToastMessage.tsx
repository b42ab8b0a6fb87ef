import { StyleSheet, View, type ViewStyle } from 'react-native'
import { MyText } from '@/components/text/MyText'
import { overlays, useOverlays } from '@/foundation/overlays/store'
import { toast } from '@/foundation/overlays/toast'
import { Picture } from '@/foundation/pictures/Picture'
import type { ToastOptions } from '@/foundation/services'
import { Colors } from '@/foundation/theme/colors'
import { Mixins } from '@/foundation/theme/mixins'
import { radius, shadow } from '@/foundation/theme/shape'
import { Notice } from './Notice'

const TIME = 4000

/** States of the update service in which the app is busy. */
const BUSY = ['CHECKING_FOR_UPDATE', 'DOWNLOADING_PACKAGE', 'INSTALLING_UPDATE']

type Look = {
  frame: ViewStyle
  color: string
  category: string
}

const wide: ViewStyle = {
  minWidth: 240,
  minHeight: Mixins.scale(50),
  paddingVertical: 12,
  backgroundColor: Colors.NEUTRALS_GRAY_2,
}

const LOOKS: Record<string, Look> = {
  success: {
    frame: { ...wide, borderColor: Colors.SEMANTIC_GREEN },
    color: Colors.SEMANTIC_GREEN_400,
    category: 'bold.callout',
  },
  error: {
    frame: { ...wide, borderColor: Colors.SEMANTIC_RED },
    color: Colors.SEMANTIC_RED_400,
    category: 'bold.callout',
  },
  copy: {
    frame: {
      minWidth: Mixins.scale(150),
      maxWidth: Mixins.scale(200),
      minHeight: Mixins.scale(35),
      marginTop: 10,
      borderColor: Colors.BLACK,
      backgroundColor: Colors.BLACK,
    },
    color: Colors.WHITE,
    category: 'body.2',
  },
  sync: {
    frame: {
      minWidth: 200,
      minHeight: Mixins.scale(35),
      borderColor: Colors.NEUTRALS_GRAY_6,
      backgroundColor: Colors.NEUTRALS_GRAY_4,
    },
    color: Colors.NEUTRALS_200,
    category: 'body.2',
  },
  codePushStatus: {
    frame: { minHeight: 44, borderColor: Colors.SEMANTIC_GREEN, backgroundColor: Colors.NEUTRALS_GRAY_2 },
    color: Colors.NEUTRALS_200,
    category: 'caption',
  },
}

function Toast({ type, text1, text2, props }: ToastOptions) {
  const { frame, color, category } = LOOKS[type] ?? (LOOKS.copy as Look)
  const isBusy = type === 'codePushStatus' && BUSY.includes(String(props?.syncStatus))
  return (
    <View style={[styles.frame, frame]}>
      {isBusy ? <Picture name="ic_warning" size={20} /> : null}
      <View style={styles.texts}>
        <MyText text={text1} category={category} style={[styles.text, { color }]} />
        {text2 ? <MyText text={text2} category="caption" style={[styles.text, { color }]} /> : null}
      </View>
    </View>
  )
}

/** Shows the toasts. One at a time: the newest replaces the one before. */
export function ToastMessage() {
  const shown = useOverlays((state) => state.toast)
  if (!shown) return null
  const { key, ...options } = shown
  const end = () => {
    if (overlays.get().toast === shown) toast.hide()
  }
  return (
    <Notice
      key={key}
      position={shown.position ?? 'top'}
      time={shown.visibilityTime ?? TIME}
      isSwipeable={shown.swipeable ?? true}
      onEnd={end}
    >
      <Toast {...options} />
    </Notice>
  )
}

const styles = StyleSheet.create({
  frame: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderWidth: 1,
    borderRadius: radius.small,
    ...shadow.floating,
  },
  texts: { flexShrink: 1 },
  text: { textAlign: 'center', lineHeight: 20 },
})
