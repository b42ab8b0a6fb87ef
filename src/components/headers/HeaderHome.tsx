import { LinearGradient } from 'expo-linear-gradient'
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { Avatar } from '@/components/media/Avatar'
import { AnimateNumber } from '@/components/text/AnimateNumber'
import { MyText } from '@/components/text/MyText'
import { type CustomerState, getCustomerInformation } from '@/foundation/store/selectors'
import { roomForAccents } from '@/foundation/text/accents'
import { Colors } from '@/foundation/theme/colors'
import { themeImages } from '@/foundation/theme/images'
import { Mixins } from '@/foundation/theme/mixins'
import { radius } from '@/foundation/theme/shape'
import { Typography } from '@/foundation/theme/typography'
import { useInsets } from '@/foundation/theme/useInsets'
import { formatDisplayPoint } from '@/foundation/utils/number'
import { TouchableDebounce } from '../buttons/TouchableDebounce'
import { BackgroundFastImage } from './BackgroundFastImage'
import { HomeCodeCard } from './home/HomeCodeCard'
import { IdentifierKeeper } from './home/IdentifierKeeper'

export type HeaderHomeProps = {
  /** "" when the customer has no picture. */
  avatarUrl: string
  currentPoint: number
  onPressProfile?: () => void
}

/** Above this, a balance counts in steps of a twentieth of itself: a smaller change shows in one step. */
const MANY_POINTS = 1_000_000

/** Seen until the picture has come, and without a connection. */
const BEHIND = [Colors.SECONDARY_YELLOW, Colors.WHITE] as const

/** On small phones a large balance leaves no room for the phone number beside it. */
const IS_NARROW = Mixins.width < 390

const ACCENTS = roomForAccents(Typography.H6.fontSize, Typography.H6.lineHeight)

const formatPoints = (points: number) => formatDisplayPoint(points, '')

/**
 * The middle and the given name. Where both don't fit, the first word wraps out of sight: Vietnamese are called by
 * the last one.
 */
function ShortName({ name = '' }: { name?: string }) {
  const given = name.lastIndexOf(' ') + 1
  return (
    <View style={styles.names}>
      {given > 0 ? <MyText text={name.slice(0, given)} category="h6" style={styles.name} /> : null}
      <MyText text={name.slice(given)} category="h6" numberOfLines={1} style={styles.name} />
    </View>
  )
}

/** The top of the home tab: who the customer is, the balance, and the code for the till. */
export const HeaderHome = memo(function HeaderHome(props: HeaderHomeProps) {
  const { avatarUrl, currentPoint, onPressProfile } = props
  const { top } = useInsets()
  const { shortName, phoneNumber } = useSelector((state: CustomerState) => getCustomerInformation(state))
  const countBy = currentPoint > MANY_POINTS ? Math.round(currentPoint * 0.05) : undefined

  return (
    <LinearGradient colors={BEHIND}>
      <BackgroundFastImage
        source={themeImages.BG_HEADER_HOME}
        resizeMode="stretch"
        style={{ paddingTop: top }}
      >
        <View style={styles.row}>
          <TouchableDebounce
            accessibilityLabel="Tài khoản"
            activeOpacity={0.7}
            hitSlop={10}
            onPress={onPressProfile}
            style={styles.avatar}
          >
            <Avatar size={46} rounded source={{ uri: avatarUrl }} />
          </TouchableDebounce>
          <View style={styles.person}>
            <ShortName name={shortName} />
            <MyText text={phoneNumber} category="body.1" numberOfLines={1} style={styles.phone} />
          </View>
          <View style={styles.points}>
            <MyText text="Điểm: " category="body.2" style={styles.dark} />
            <AnimateNumber
              value={currentPoint}
              countBy={countBy}
              formatter={formatPoints}
              category="subtitle.1"
              style={[styles.dark, styles.figures]}
            />
          </View>
        </View>
        <View style={styles.card}>
          <HomeCodeCard />
        </View>
        <IdentifierKeeper />
      </BackgroundFastImage>
    </LinearGradient>
  )
})

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: 48, marginHorizontal: 16, marginVertical: 12 },
  avatar: { borderRadius: 24, borderWidth: 1, borderColor: Colors.PRIMARY_100 },
  person: { flex: 1, minWidth: 136, marginLeft: 12, marginRight: IS_NARROW ? 8 : 12 },
  names: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'flex-end',
    // The word that wraps stays out of sight above the accents.
    rowGap: ACCENTS,
    height: Typography.H6.lineHeight + ACCENTS,
    marginTop: -ACCENTS,
    overflow: 'hidden',
  },
  name: { color: Colors.NEUTRALS_100 },
  phone: { color: Colors.NEUTRALS_300, fontSize: IS_NARROW ? 14 : 16, fontVariant: ['tabular-nums'] },
  points: {
    flexDirection: IS_NARROW ? 'column' : 'row',
    flexShrink: 1,
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    justifyContent: 'center',
    minHeight: 38,
    paddingHorizontal: IS_NARROW ? 8 : 12,
    borderRadius: radius.medium,
    backgroundColor: Colors.PRIMARY,
  },
  dark: { color: Colors.YELLOW_50 },
  figures: { fontVariant: ['tabular-nums'] },
  card: {
    marginHorizontal: 16,
    marginBottom: 12,
    borderRadius: radius.large,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.NEUTRALS_GRAY_6,
    backgroundColor: Colors.SECONDARY_YELLOW_100,
    overflow: 'hidden',
  },
})

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

export default HeaderHome
