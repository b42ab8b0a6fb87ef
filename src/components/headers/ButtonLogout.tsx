import { StyleSheet } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { MyText } from '@/components/text/MyText'
import { Picture, type PictureName } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { Mixins } from '@/foundation/theme/mixins'
import { HIT_AREA } from '@/foundation/theme/shape'

type Props = { item: { icon: PictureName; title: string }; onPressLogout?: () => void }

export function ButtonLogout({ item, onPressLogout }: Props) {
  return (
    <TouchableDebounce
      accessibilityLabel={item.title}
      activeOpacity={0.9}
      onPress={onPressLogout}
      style={styles.row}
    >
      <Picture name={item.icon} size={Mixins.scale(22)} />
      <MyText text={item.title} addSize={2} style={styles.title} />
    </TouchableDebounce>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    // The touch area takes its part of the free space above and below.
    minHeight: HIT_AREA,
    marginVertical: Mixins.scale(10),
  },
  title: { color: Colors.CORAL_RED, marginLeft: Mixins.scale(7) },
})
