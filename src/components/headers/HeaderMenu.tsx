import { StyleSheet, View } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { MyText } from '@/components/text/MyText'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { HeaderControls, type HeaderControlsProps } from './HeaderControls'

export { ButtonLogout } from './ButtonLogout'

export type HeaderMenuProps = HeaderControlsProps & {
  nameTitle?: string | null
  /** The back control shows when this is given. */
  onPressBack?: (() => void) | null
  /** Puts the way back on a line of its own above a large title. */
  separate?: boolean
}

/** The header of nearly every screen. */
export function HeaderMenu({ nameTitle, onPressBack, separate = false, ...controls }: HeaderMenuProps) {
  return (
    <View style={[styles.strip, separate ? styles.highStrip : styles.lowStrip]}>
      <View style={separate ? styles.lines : styles.row}>
        {onPressBack ? (
          <TouchableDebounce
            accessibilityLabel="Quay lại"
            hitSlop={10}
            onPress={onPressBack}
            style={separate ? styles.link : styles.back}
          >
            <Picture
              name="ic_right_arrow"
              color={Colors.BLUE_400}
              style={separate ? styles.linkArrow : styles.arrow}
            />
            {separate ? <MyText text="Quay lại" category="regular.footnote" style={styles.linkText} /> : null}
          </TouchableDebounce>
        ) : null}
        <MyText
          text={nameTitle ?? ''}
          category={separate ? 'bold.title.1' : 'bold.title.3'}
          numberOfLines={2}
          accessibilityRole={nameTitle ? 'header' : undefined}
          style={separate ? styles.largeTitle : styles.title}
        />
      </View>
      <HeaderControls {...controls} />
    </View>
  )
}

const styles = StyleSheet.create({
  // Above the page, over which a button's hint may unfold.
  strip: {
    zIndex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    width: '100%',
    minHeight: 42,
    paddingLeft: 16,
  },
  // What scrolls below must not touch the letters.
  lowStrip: { paddingVertical: 4 },
  highStrip: { paddingBottom: 8 },
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingRight: 16 },
  lines: { flex: 1, paddingRight: 16 },
  // Browsers know no `hitSlop`: the touch area is the control's own, and reaches over the title's first letter.
  back: { zIndex: 1, padding: 10, margin: -10, paddingRight: 13, marginRight: -13 },
  // The arrow's point stands where the title's first letter would.
  arrow: { width: 32, height: 26, marginLeft: -11, transform: [{ rotate: '180deg' }] },
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    padding: 13,
    margin: -13,
    marginBottom: -4,
  },
  linkArrow: { width: 28, height: 18, marginLeft: -10, transform: [{ rotate: '180deg' }] },
  linkText: { color: Colors.BLUE_400 },
  title: { flex: 1, color: Colors.NEUTRALS_100 },
  largeTitle: { color: Colors.NEUTRALS_100 },
})
