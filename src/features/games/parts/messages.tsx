/** What the lucky wheel tells its customers. */
import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { VudiverButton } from '@/components/buttons/VudiverButton'
import { ResultBody, ResultCard } from '@/components/dialogs/ResultCard'
import { GrowIn } from '@/components/gifts/GiftModal'
import { KImage } from '@/components/media/KImage'
import { MyText } from '@/components/text/MyText'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { themeImages } from '@/foundation/theme/images'
import { ground } from '@/foundation/theme/roles'
import { radius, SCREEN_MARGIN } from '@/foundation/theme/shape'

type MessageProps = { isVisible: boolean; onClose: () => void }

/** The wheel of a turn, or its prize, couldn't be loaded. */
export const MessageErrorGenSpin = ({ onRetry, ...props }: MessageProps & { onRetry: () => void }) => (
  <ResultCard
    {...props}
    icon="ic_error"
    text="Vì một vài sự cố, bạn vui lòng bấm tải lại trò chơi để tiếp tục"
    buttons={<VudiverButton text="TẢI LẠI" onPress={onRetry} />}
  />
)

export const MessageSpinExpiredTime = (props: MessageProps) => (
  <ResultCard
    {...props}
    icon="ic_warning"
    text="Lượt quay đã hết hạn !"
    buttons={<VudiverButton text="ĐÓNG" onPress={props.onClose} />}
  />
)

type FailProps = { message: string; onRetry?: () => void; onClose?: () => void }

/** What was won couldn't be written to the order. With `onRetry` the customer can try again. */
export const MessageFailUpdateERPPOS = ({ message, onRetry, onClose }: FailProps) => (
  <View style={styles.cover}>
    <GrowIn isQuick style={styles.card}>
      <ResultBody
        icon={onRetry ? 'ic_warning' : 'ic_error'}
        text={message}
        buttons={onRetry ? <VudiverButton text="TẢI LẠI" onPress={onRetry} /> : null}
        onClose={onClose}
      />
    </GrowIn>
  </View>
)

type WinnerProps = { children: ReactNode; onPress: () => void }

/** The prize, once it stands on the order. */
export const LuckyWheelWinnerConfetti = ({ children, onPress }: WinnerProps) => (
  <View style={[styles.cover, styles.dark]}>
    <GrowIn isQuick style={[styles.card, styles.prize]}>
      <Picture name="confetti" style={styles.paper} />
      <Picture name="ic_gift_default" size={150} style={styles.gift} />
      {children}
      <VudiverButton text="ĐÓNG" onPress={onPress} containerStyle={styles.button} />
    </GrowIn>
  </View>
)

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    zIndex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: SCREEN_MARGIN,
    backgroundColor: Colors.BLACK5,
  },
  // Darker, because nobody needs to see the wheel any more.
  dark: { backgroundColor: Colors.BLACK85 },
  card: { width: '100%', maxWidth: 360 },
  prize: {
    alignItems: 'center',
    gap: 8,
    minHeight: 274,
    padding: 24,
    borderRadius: 20,
    backgroundColor: ground.card,
  },
  paper: { position: 'absolute', top: 0, left: 0, right: 0, aspectRatio: 358 / 274 },
  gift: { marginTop: -60 },
  button: { alignSelf: 'stretch', marginTop: 16 },
  top: { justifyContent: 'flex-start', paddingTop: 30, backgroundColor: Colors.TRANSPARENT },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    width: '100%',
    padding: 16,
    borderRadius: radius.medium,
    backgroundColor: Colors.BLACK85,
  },
  tick: { width: 36, height: 36 },
  barText: { flex: 1, color: Colors.WHITE, lineHeight: 22 },
})

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

type SuccessProps = { message?: string; containerStyle?: StyleProp<ViewStyle> }

/** Says at the top of the screen that the prize stands on the order. */
export const MessageSuccessUpdateERPPOS = ({ message, containerStyle }: SuccessProps) => (
  <View style={[styles.cover, styles.top, containerStyle]}>
    <GrowIn isQuick style={styles.bar}>
      <KImage source={themeImages.ICON_SUCCESS} style={styles.tick} />
      {message ? <MyText text={message} category="subtitle.1" style={styles.barText} /> : null}
    </GrowIn>
  </View>
)
