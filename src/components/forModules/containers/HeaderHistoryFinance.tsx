import { memo } from 'react'
import { type Insets, StyleSheet, View } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { TouchRoom } from '@/components/buttons/TouchRoom'
import type { ScreenNavigation } from '@/components/containers/navigation'
import { useBackOrPressBack } from '@/components/containers/useFocusedBackKey'
import { MyText } from '@/components/text/MyText'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { Mixins } from '@/foundation/theme/mixins'
import { hitSlopFor } from '@/foundation/theme/shape'

export type HeaderHistoryFinanceProps = {
  nameTitle?: string
  onPressBack?: (() => void) | null
  /** Widens the touch area of the back button. */
  hitSlop?: Insets
  /** Given it, the header also takes the back key while the screen has focus. */
  navigation?: ScreenNavigation
}

export const HeaderHistoryFinance = memo(function HeaderHistoryFinance(props: HeaderHistoryFinanceProps) {
  const { nameTitle, onPressBack, hitSlop, navigation } = props
  useBackOrPressBack(navigation, onPressBack)

  return (
    <View style={styles.strip}>
      {onPressBack ? (
        <TouchableDebounce
          accessibilityLabel="Quay lại"
          hitSlop={hitSlop}
          onPress={onPressBack}
          style={styles.back}
        >
          <TouchRoom reach={hitSlopFor(DISC)} />
          <Picture name="ic_back" size={Mixins.scale(12)} />
        </TouchableDebounce>
      ) : null}
      <MyText
        text={nameTitle}
        category="h5"
        numberOfLines={2}
        accessibilityRole="header"
        style={styles.title}
      />
    </View>
  )
})

const DISC = Mixins.scale(40)

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    width: '100%',
    minHeight: 42,
    paddingHorizontal: 16,
  },
  back: {
    width: DISC,
    height: DISC,
    marginRight: Mixins.scale(16),
    borderRadius: DISC / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.PRIMARY,
    boxShadow: `0 2px 8px ${Colors.BLACK01}`,
  },
  title: { flex: 1, color: Colors.NEUTRALS_100 },
})
