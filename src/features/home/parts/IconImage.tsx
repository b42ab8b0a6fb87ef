import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { Badge } from '@/components/marks/Badge'
import { KImage } from '@/components/media/KImage'
import { IconSquare } from '@/components/surfaces/IconTile'
import { MyText } from '@/components/text/MyText'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { type ImageEntry, themeImages } from '@/foundation/theme/images'
import { settings } from '@/platform/settings'

const { CONSOLE, GIFT, UTILITIES } = themeImages.ICON_HOME
const SIZE = 56
const ICON = 32
const NEW_TAG = { uri: `${settings.STATIC_HOST}/vudiver/images/tag_new.gif` }

type IconImageProps = {
  icon: ImageEntry
  color?: string
  /** How many gifts wait for the customer. */
  countAvailableGift?: number
  /** The tour through the home tab explains the utilities at this moment. */
  isVisible?: boolean
}

/** The icon of a utility, with its badge or the mark that it is new. */
export const IconImage = memo(function IconImage(props: IconImageProps) {
  const { icon, color = Colors.SEMANTIC_RED, countAvailableGift = 0, isVisible } = props
  return (
    <IconSquare icon={icon} color={color} size={SIZE} iconSize={ICON}>
      {icon === CONSOLE ? (
        <View style={styles.tag}>
          <Picture name="ic_tag" size={24} style={StyleSheet.absoluteFill} />
          <MyText text="MỚI" typeFont="bold" addSize={-6} style={styles.tagText} />
        </View>
      ) : null}
      {icon === UTILITIES ? <KImage source={NEW_TAG} resizeMode="contain" style={styles.newTag} /> : null}
      {icon === GIFT && !isVisible ? <Badge count={countAvailableGift} style={styles.badge} /> : null}
    </IconSquare>
  )
})

const styles = StyleSheet.create({
  tag: {
    position: 'absolute',
    top: -6,
    left: 0,
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
  },
  tagText: { color: Colors.WHITE },
  // Over the corner of the icon, which lies 12 inside its square.
  newTag: { position: 'absolute', top: 12 - 28, left: 12 - 30, width: 32, height: 32 },
  badge: { position: 'absolute', top: -8, right: -8 },
})
