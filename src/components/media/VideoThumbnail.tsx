import { StyleSheet, View } from 'react-native'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { useStill } from './useStill'

export const Styles = StyleSheet.create({
  box: {
    width: '100%',
    height: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.BLACK,
  },
  still: { ...StyleSheet.absoluteFill },
})

/** A picture out of a film, with the sign that it can be played. */
export function VideoThumbnail({ uri }: { uri: string }) {
  const still = useStill(uri)
  return (
    <View style={Styles.box}>
      {still ? <Picture source={still} resizeMode="cover" style={Styles.still} /> : null}
      <Picture name="ic_play" size={40} color={still ? Colors.WHITE_08 : Colors.GRAY65} />
    </View>
  )
}
