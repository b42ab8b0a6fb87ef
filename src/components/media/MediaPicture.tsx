import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { ground } from '@/foundation/theme/roles'
import { KImage } from './KImage'
import { useStill } from './useStill'

type Props = {
  link: string
  isFilm?: boolean
  style?: StyleProp<ViewStyle>
}

/** The small square picture of a photo or film. Films are dimmed and carry a sign. */
export function MediaPicture({ link, isFilm, style }: Props) {
  const still = useStill(isFilm ? link : undefined)
  const shown = isFilm ? still : link
  return (
    <View style={[styles.frame, style]}>
      {shown ? <KImage source={{ uri: shown }} style={styles.fill} /> : null}
      {isFilm ? (
        <View style={styles.veil}>
          <Picture name="ic_film" size={15} />
        </View>
      ) : null}
    </View>
  )
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden', backgroundColor: ground.sunken },
  fill: { width: '100%', height: '100%' },
  veil: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'flex-end',
    padding: 4,
    backgroundColor: Colors.BLACK_05,
  },
})
