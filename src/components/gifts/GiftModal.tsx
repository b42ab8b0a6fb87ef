import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { TouchRoom } from '@/components/buttons/TouchRoom'
import { BaseModal, type BaseModalProps } from '@/components/dialogs/BaseModal'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { themeImages } from '@/foundation/theme/images'
import { isMotionReduced } from '@/foundation/theme/reducedMotion'
import { pressedOpacity } from '@/foundation/theme/shape'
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

const growing = (scale: number, time: number): MotionStyle => ({
  animationName: {
    '0%': { opacity: 0, transform: [{ scale }] },
    '100%': { opacity: 1, transform: [{ scale: 1 }] },
  },
  animationDuration: `${time}ms`,
})
const SLOWLY = growing(0, 500)
const QUICKLY = growing(0.1, 300)

type GrowInProps = {
  /** Grows faster: for what customers read, or wait for. */
  isQuick?: boolean
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** Appears by growing to its size. */
export const GrowIn = ({ isQuick, style, children }: GrowInProps) => (
  <MotionView style={[style, !isMotionReduced() && (isQuick ? QUICKLY : SLOWLY)]}>{children}</MotionView>
)

type OpenWowGiftButtonProps = { onPress: () => void; containerStyle?: StyleProp<ViewStyle> }

/** A picture that says "open the gift now". */
export const OpenWowGiftButton = ({ onPress, containerStyle }: OpenWowGiftButtonProps) => (
  <GrowIn style={containerStyle}>
    <TouchableDebounce
      accessibilityLabel="Mở quà ngay"
      activeOpacity={pressedOpacity.filled}
      onPress={onPress}
    >
      <Picture source={themeImages.IMAGE_VIEW_WOW_GIFT_BUTTON} style={{ width: 210, height: 56 }} />
    </TouchableDebounce>
  </GrowIn>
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
