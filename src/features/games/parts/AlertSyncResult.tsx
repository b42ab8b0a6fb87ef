import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { GrowIn } from '@/components/gifts/GiftModal'
import { MyText } from '@/components/text/MyText'
import { animations } from '@/foundation/animations'
import { Colors } from '@/foundation/theme/colors'
import { ground, ink } from '@/foundation/theme/roles'
import { radius, SCREEN_MARGIN } from '@/foundation/theme/shape'
import { AnimationView } from '@/platform/animation'

type AlertProps = { message?: string; containerStyle?: StyleProp<ViewStyle> }

/** Says what the customer is waiting for, and keeps touches from what lies below. The back key still leaves. */
export const AlertSyncResult = ({ message, containerStyle }: AlertProps) => (
  <View style={[styles.cover, containerStyle]}>
    <GrowIn isQuick style={styles.panel}>
      <AnimationView source={animations.loading} style={styles.ring} />
      {message ? (
        <View role="status" accessibilityLiveRegion="polite" style={styles.text}>
          <MyText text={message} category="subtitle.2" style={styles.letters} />
        </View>
      ) : null}
    </GrowIn>
  </View>
)

/** While the card finds out how far the customer has come. */
export const AlertCheckCampaignStatus = AlertSyncResult
/** While the order takes what the wheel has brought. */
export const UpdatERPInfoLoading = AlertSyncResult

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    zIndex: 1,
    justifyContent: 'center',
    padding: SCREEN_MARGIN,
    backgroundColor: Colors.BLACK5,
  },
  panel: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    padding: 16,
    borderRadius: radius.large,
    backgroundColor: ground.card,
  },
  ring: { width: 48, height: 48 },
  text: { flexShrink: 1 },
  letters: { color: ink.strong, lineHeight: 20 },
})
