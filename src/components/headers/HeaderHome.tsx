import { StyleSheet, View } from 'react-native'
import type { ScreenNavigation } from '@/components/containers/navigation'
import { Avatar } from '@/components/media/Avatar'
import { MyText } from '@/components/text/MyText'
import { Colors } from '@/foundation/theme/colors'
import { radius } from '@/foundation/theme/shape'
import { useInsets } from '@/foundation/theme/useInsets'
import { formatDisplayPoint } from '@/foundation/utils/number'
import { TouchableDebounce } from '../buttons/TouchableDebounce'

export type HeaderHomeProps = {
  /** "" when the customer has no picture. */
  avatarUrl: string
  currentPoint: number
  onPressProfile?: () => void
  navigation?: ScreenNavigation
}

/** The top of the home tab. The customer's name and the code for the till are still to come. */
export function HeaderHome({ avatarUrl, currentPoint, onPressProfile }: HeaderHomeProps) {
  const { top } = useInsets()
  return (
    <View style={[styles.header, { paddingTop: top + 12 }]}>
      <TouchableDebounce accessibilityLabel="Tài khoản" hitSlop={10} onPress={onPressProfile}>
        <Avatar rounded size={48} source={{ uri: avatarUrl }} />
      </TouchableDebounce>
      <View style={styles.points}>
        <MyText text="Điểm: " category="body.2" style={styles.dark} />
        <MyText text={formatDisplayPoint(currentPoint, '')} category="subtitle.1" style={styles.dark} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
    paddingBottom: 12,
    backgroundColor: Colors.BACKGROUNG_APP,
  },
  points: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 38,
    paddingHorizontal: 12,
    borderRadius: radius.medium,
    backgroundColor: Colors.PRIMARY,
  },
  dark: { color: Colors.YELLOW_50 },
})
