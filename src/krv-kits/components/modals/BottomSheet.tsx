import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { AnimatedModal } from '@/foundation/overlays/AnimatedModal'
import { Picture } from '@/foundation/pictures/Picture'
import { ground, ink } from '@/foundation/theme/roles'
import { radius, SCREEN_MARGIN } from '@/foundation/theme/shape'
import { useInsets } from '@/foundation/theme/useInsets'
import { TouchArea } from '../controls/TouchArea'
import { MyText } from '../text/MyText'
import { Mixins } from '../theme/mixins'
import { useSwipe } from './useSwipe'

export type BottomSheetProps = {
  isVisible: boolean
  /** Called for a press beside the sheet, on its cross or on the back key, and when its head is dragged down. */
  onClose: () => void
  title?: string
  children?: ReactNode
}

/** A panel at the bottom, as high as what it holds. */
export function BottomSheet({ isVisible, onClose, title, children }: BottomSheetProps) {
  const { bottom } = useInsets()
  const { offset, handlers } = useSwipe({ swipeDirection: 'down', onSwipeComplete: onClose }, isVisible)
  return (
    <AnimatedModal
      isVisible={isVisible}
      label={title}
      avoidKeyboard
      drag={{ offset }}
      onBackdropPress={onClose}
      onBackButtonPress={onClose}
      style={styles.place}
    >
      <View style={[styles.sheet, { paddingBottom: Math.max(bottom, SCREEN_MARGIN) }]}>
        {/* Only the head follows the finger: a list below it has to scroll. */}
        <View {...handlers} style={styles.head}>
          <View style={styles.handle} />
          <View style={styles.header}>
            <MyText text={title} addSize={3} typeFont="semiBold" style={styles.title} />
            <TouchArea size={24} aria-label="Đóng" onPress={onClose}>
              <Picture name="ic_close" size={24} />
            </TouchArea>
          </View>
        </View>
        {children}
      </View>
    </AnimatedModal>
  )
}

const styles = StyleSheet.create({
  place: { justifyContent: 'flex-end' },
  sheet: {
    maxHeight: Mixins.height - 100,
    gap: 16,
    paddingHorizontal: SCREEN_MARGIN,
    borderTopLeftRadius: radius.large,
    borderTopRightRadius: radius.large,
    backgroundColor: ground.card,
  },
  head: { gap: 16, paddingTop: 8 },
  handle: {
    alignSelf: 'center',
    width: 32,
    height: 4,
    borderRadius: 2,
    backgroundColor: ground.border,
  },
  header: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  title: { flex: 1, color: ink.strong, lineHeight: 24 },
})
