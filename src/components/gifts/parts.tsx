import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { TouchRoom } from '@/components/buttons/TouchRoom'
import { BaseModal, type BaseModalProps } from '@/components/dialogs/BaseModal'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { themeImages } from '@/foundation/theme/images'
import { isMotionReduced } from '@/foundation/theme/reducedMotion'
import { MotionView } from '@/platform/motion'
import type { MotionStyle } from '@/platform/motion/types'

const MOVES_FOR = 450

/** The dark sheet over the whole screen on which gifts are announced. */
export const GiftModal = (props: BaseModalProps) => (
  <BaseModal
    animationIn="fadeInUp"
    animationOut="slideOutDown"
    animationInTiming={MOVES_FOR}
    animationOutTiming={MOVES_FOR}
    hideModalContentWhileAnimating
    backdropOpacity={0.85}
    {...props}
  />
)

const growing: MotionStyle = {
  animationName: {
    '0%': { opacity: 0, transform: [{ scale: 0 }] },
    '100%': { opacity: 1, transform: [{ scale: 1 }] },
  },
  animationDuration: '500ms',
}

/** Appears by growing to its size. */
export const GrowIn = ({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) => (
  <MotionView style={[style, isMotionReduced() ? undefined : growing]}>{children}</MotionView>
)

const CLOSE = 32
const REACH = 10

/** A white cross in a circle, for dark ground. */
export const CloseWowGiftModalButton = (props: { onPress: () => void; disabled?: boolean }) => (
  <TouchableDebounce accessibilityLabel="Đóng" hitSlop={REACH} {...props}>
    <TouchRoom reach={REACH} />
    <Picture
      source={themeImages.IMAGE_HOME_GIFT_CLOSE}
      size={CLOSE}
      color={props.disabled ? Colors.NEUTRALS_GRAY_6 : Colors.WHITE}
    />
  </TouchableDebounce>
)
