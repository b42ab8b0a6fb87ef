/*
 * Draws a sheet of actions with a closing button set apart below them. The first entry of
 * `buttons` becomes that closing button, and the rest are drawn in reverse above it. Presses on
 * either kind go through `press`, which leaves the action to `requestClose` so that it runs after
 * the sheet has gone. The sheet keeps no state: whether it is shown is up to the dialog around it.
 */
import { Fragment, type ReactNode } from 'react'
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import { pressedOpacity } from '@/foundation/theme/shape'
import { TouchArea } from '../controls/TouchArea'
import { MyText } from '../text/MyText'
import { Mixins } from '../theme/mixins'
import type { RequestClose } from './AlertPopup'
import { ifIphoneX } from './screenUtils'

/**
 * One entry of the sheet. With `component`, no touch area is drawn around it, so the texts,
 * `onPress` and the label have no effect and the component must handle presses itself. The closing
 * entry uses just `component`, `title`, `onPress` and the label.
 */
export type ActionEntry = {
  /**
   * An action with no title, or an empty one, shows its index in `buttons` instead: `{ subTitle:
   * 'nhỏ' }` at index 2 reads "2" above "nhỏ".
   */
  title?: string
  /** A second line. */
  subTitle?: string
  /** Runs when the sheet has gone. */
  onPress?: () => void
  /** Drawn in place of a button. */
  component?: ReactNode
  /** Read in place of the texts. */
  accessibilityLabel?: string
  /**
   * Comes after the sheet's own styles and so wins over them; the closing button does not read it.
   */
  containerStyle?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
  /** A line under the action. */
  showBottomLine?: boolean
}

export type ActionPopupProps = {
  /**
   * When missing or empty, the title's box and the line below it are left out, and the three title
   * styles go unused.
   */
  title?: string
  titleStyle?: StyleProp<TextStyle>
  titleViewStyle?: StyleProp<ViewStyle>
  titleUnderLineStyle?: StyleProp<ViewStyle>
  /** The first one closes the sheet, and may be missing; the others stand above it, the last one on top. */
  buttons?: ReadonlyArray<ActionEntry | null | undefined>
  containerStyle?: StyleProp<ViewStyle>
  /** Given by the dialog that shows the sheet. */
  requestClose?: RequestClose
}

/** A choice of actions at the bottom of the screen, for `Navigator.showBottom`. */
export function ActionPopup(props: ActionPopupProps) {
  const { title, buttons = [], requestClose } = props
  // Undefined for an empty list and null where the caller leaves the place empty; in both cases no
  // closing button is drawn.
  const [close] = buttons
  const actions = buttons.flatMap((entry, index) => (entry && index > 0 ? { entry, index } : []))
  // Shared by the actions and the closing button, so an `onPress` on the latter also waits for the
  // sheet to go. An entry cannot ask for the sheet to stay.
  const press = ({ onPress }: ActionEntry) => {
    if (requestClose) requestClose(() => onPress?.())
    else onPress?.()
  }
  return (
    <View style={[styles.sheet, props.containerStyle]}>
      <View style={styles.group}>
        {title ? (
          <>
            <View style={[styles.title, props.titleViewStyle]}>
              <MyText text={title} addSize={10} style={[styles.centred, props.titleStyle]} />
            </View>
            <View style={[styles.line, props.titleUnderLineStyle]} />
          </>
        ) : null}
        {actions.reverse().map(({ entry, index }) => (
          <Fragment key={index}>
            {entry.component ? (
              <View style={styles.box}>{entry.component}</View>
            ) : (
              <TouchArea
                aria-label={entry.accessibilityLabel}
                pressedOpacity={pressedOpacity.filled}
                onPress={() => press(entry)}
                style={[styles.box, styles.action, entry.containerStyle]}
              >
                <MyText text={entry.title || index} style={[styles.actionText, entry.textStyle]} />
                {entry.subTitle ? <MyText text={entry.subTitle} addSize={1} style={styles.centred} /> : null}
              </TouchArea>
            )}
            {index < buttons.length - 1 && entry.showBottomLine !== false ? (
              <View style={styles.line} />
            ) : null}
          </Fragment>
        ))}
      </View>
      {close?.component ? (
        <View style={styles.box}>{close.component}</View>
      ) : close ? (
        <TouchArea
          aria-label={close.accessibilityLabel}
          pressedOpacity={pressedOpacity.filled}
          onPress={() => press(close)}
          style={[styles.action, styles.close]}
        >
          <MyText text={close.title} style={styles.closeText} />
        </TouchArea>
      ) : null}
    </View>
  )
}

/**
 * Worked out once, on loading, so a later change of the window does not resize the sheet. A width
 * of 375 gives 355, which leaves 10 on either side of the centred sheet.
 */
const WIDTH = Mixins.width - 20

/**
 * The group clips its square rows to its round corners; the closing button stands outside the
 * group and needs a radius of its own.
 */
const styles = StyleSheet.create({
  sheet: { alignSelf: 'center', gap: 8, paddingBottom: ifIphoneX(24, 0) },
  group: { overflow: 'hidden', borderRadius: 16 },
  title: {
    width: WIDTH,
    minHeight: 48,
    justifyContent: 'center',
    padding: 12,
    backgroundColor: '#ffffff',
  },
  centred: { textAlign: 'center' },
  line: { height: 1, backgroundColor: '#E4E7EB' },
  box: { width: WIDTH, minHeight: 48 },
  action: { alignItems: 'center', justifyContent: 'center', padding: 8, backgroundColor: '#ffffff' },
  actionText: { color: '#A60064', fontSize: 18, lineHeight: 24, textAlign: 'center' },
  close: { width: WIDTH, height: 48, borderRadius: 16 },
  closeText: { color: '#4A90E2', fontSize: 18, lineHeight: 24 },
})
