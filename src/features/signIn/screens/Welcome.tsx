import { StackActions } from '@react-navigation/native'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Button } from '@/components/buttons/Button'
import { ConditionsTerm } from '@/components/consent/ConditionsTerm'
import { MyText } from '@/components/text/MyText'
import { constants } from '@/foundation/constants/app'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { Picture } from '@/foundation/pictures/Picture'
import { setItem } from '@/foundation/storage/items'
import { Colors } from '@/foundation/theme/colors'
import { themeImages } from '@/foundation/theme/images'
import { pressedOpacity, radius, SCREEN_MARGIN } from '@/foundation/theme/shape'
import { useInsets } from '@/foundation/theme/useInsets'
import { prefetch } from '@/platform/photo'

// Begins to load while the splash still stands.
prefetch(themeImages.IMAGE_CONDITIONAL.uri)

const { width, height } = constants

/** Height by width. Short screens show the upper part, not the middle: the brand stands at the top. */
const PICTURE_SHAPE = 812 / 375

type Props = { navigation: { dispatch(action: ReturnType<typeof StackActions.replace>): void } }

/** The first screen of a new installation. It comes back until the customer has agreed and gone on. */
export function Welcome({ navigation }: Props) {
  const { bottom } = useInsets()
  const [isAgree, setIsAgree] = useState(false)
  const [isOffline, setIsOffline] = useState(false)

  function start(): void {
    setItem(CONST_STORAGE.IS_SEEN_WELCOME, true)
    // Replaced, so that the way back from the sign-in does not lead here.
    navigation.dispatch(StackActions.replace('LoginStack', { screen: 'FirstLogin' }))
  }

  return (
    <View style={styles.page}>
      <Picture
        source={isOffline ? themeImages.IMAGE_SPLASH_V2 : themeImages.IMAGE_CONDITIONAL}
        onError={() => setIsOffline(true)}
        style={styles.picture}
      />
      <View style={[styles.panel, { paddingBottom: bottom + SCREEN_MARGIN }]}>
        <ConditionsTerm isAgree={isAgree} onPressButtonAgree={() => setIsAgree(!isAgree)} />
        <Button
          isDisabled={!isAgree}
          onPress={start}
          activeOpacity={pressedOpacity.filled}
          style={styles.button}
          disabledStyle={styles.resting}
        >
          <MyText
            text="Bắt đầu sử dụng"
            category="bold.body"
            style={isAgree ? styles.label : styles.restingLabel}
          />
        </Button>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.PRIMARY, overflow: 'hidden' },
  picture: { position: 'absolute', width, height: Math.max(height, width * PICTURE_SHAPE) },
  panel: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    gap: 20,
    paddingTop: 24,
    paddingHorizontal: SCREEN_MARGIN,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: Colors.WHITE,
    boxShadow: '0 -2px 4px rgba(70, 27, 2, 0.03), 0 -8px 32px rgba(70, 27, 2, 0.08)',
  },
  button: {
    width: width - 2 * SCREEN_MARGIN,
    height: 56,
    borderRadius: radius.large,
    backgroundColor: Colors.PRIMARY,
  },
  resting: { backgroundColor: Colors.PRIMARY_200 },
  label: { color: Colors.YELLOW_50 },
  restingLabel: { color: Colors.SECONDARY_YELLOW_500 },
})
