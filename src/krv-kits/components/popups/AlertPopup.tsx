import { type ReactNode, useEffect, useEffectEvent, useState } from 'react'
import {
  Dimensions,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import type { PictureProps, PictureSource } from '@/foundation/pictures/Picture'
import { SCREEN_MARGIN } from '@/foundation/theme/shape'
import { deviceInfo } from '@/platform/deviceInfo'
import { TouchArea } from '../controls/TouchArea'
import { Image } from '../media/Image'
import { MyText } from '../text/MyText'
import { Mixins } from '../theme/mixins'

/** Closes the dialog. `then` runs when it has gone. */
export type RequestClose = (then?: () => void) => void

export type AlertButton = {
  title: string
  onPress?: () => void
  /** False runs the action while the alert stays. */
  closeOnPress?: boolean | null
}

export type AlertPopupProps = {
  header?: PictureSource
  headerResizeMode?: PictureProps['resizeMode']
  headerWrapperStyle?: StyleProp<ViewStyle>
  headerStyle?: StyleProp<ImageStyle>
  title?: ReactNode
  body?: ReactNode
  /** Draws the body in place of `body`. */
  renderBody?: () => ReactNode
  contentStyle?: { titleStyle?: StyleProp<TextStyle>; bodyStyle?: StyleProp<TextStyle> }
  /** The first one is the main action. */
  buttons?: ReadonlyArray<AlertButton | null | undefined>
  buttonsDirection?: ViewStyle['flexDirection']
  /** Given by the dialog that shows the alert. */
  requestClose?: RequestClose
  /** Gets a way to close the alert. */
  onRef?: (card: { close: () => void }) => void
}

const SHARE = 0.87

/** Android's window changes with its orientation, and where two apps share the screen. */
function useWindowWidth(): number {
  const [width, setWidth] = useState(Mixins.width)
  useEffect(() => {
    if (deviceInfo.os !== 'android') return
    const subscription = Dimensions.addEventListener('change', ({ window }) => {
      if (window.width > 0 && window.height > 0) setWidth(window.width)
    })
    return () => subscription.remove()
  }, [])
  return width
}

function Words({ value, ...look }: { value: ReactNode; typeFont?: string; style: StyleProp<TextStyle> }) {
  if (typeof value === 'string') return value ? <MyText text={value} {...look} /> : null
  // Numbers, and lists and records without entries, count as nothing to say.
  return typeof value === 'object' && value && Object.keys(value).length > 0 ? value : null
}

type ButtonProps = { button: AlertButton; isFirst: boolean; requestClose?: RequestClose }

function FooterButton({ button, isFirst, requestClose }: ButtonProps) {
  const { title, onPress, closeOnPress } = button
  function press() {
    if (closeOnPress !== false && requestClose) requestClose(() => onPress?.())
    else onPress?.()
  }
  return (
    <TouchArea size={34} onPress={press}>
      <MyText text={title} typeFont="bold" style={isFirst ? styles.firstButton : styles.otherButton} />
    </TouchArea>
  )
}

/** A card with a picture, a title, a text and buttons, for `Navigator.show`. */
export function AlertPopup(props: AlertPopupProps) {
  const { header, buttons, buttonsDirection = 'row', requestClose, contentStyle } = props
  const width = SHARE * useWindowWidth()
  const tell = useEffectEvent(() => {
    props.onRef?.({ close: () => requestClose?.() })
  })
  useEffect(() => tell(), [])

  const footer = Array.isArray(buttons) ? buttons.map((button, index) => ({ button, index })) : undefined
  if (buttonsDirection === 'row') footer?.reverse()
  return (
    <View style={[styles.card, { width }]}>
      {header ? (
        <View style={props.headerWrapperStyle}>
          <Image
            source={header}
            resizeMode={props.headerResizeMode ?? 'contain'}
            style={[{ width, height: (SHARE * Mixins.width) / 2 }, props.headerStyle]}
          />
        </View>
      ) : null}
      <View style={styles.content}>
        <Words value={props.title} typeFont="bold" style={[styles.title, contentStyle?.titleStyle]} />
        <Words
          value={props.renderBody ? props.renderBody() : props.body}
          style={[styles.body, contentStyle?.bodyStyle]}
        />
      </View>
      {footer ? (
        <View style={[styles.footer, { flexDirection: buttonsDirection }]}>
          {footer.map(({ button, index }) =>
            button ? (
              <FooterButton key={index} button={button} isFirst={index === 0} requestClose={requestClose} />
            ) : null,
          )}
        </View>
      ) : null}
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    minHeight: Mixins.width / 3,
    overflow: 'hidden',
    borderRadius: 16,
    backgroundColor: '#ffffff',
  },
  content: { flexGrow: 1, gap: 8, padding: SCREEN_MARGIN },
  title: { fontSize: 16, lineHeight: 22 },
  body: { lineHeight: 20 },
  // The first button stands last, where the thumb is; the whole row keeps to the end of the card.
  footer: {
    alignItems: 'flex-end',
    justifyContent: 'flex-end',
    gap: 24,
    paddingHorizontal: SCREEN_MARGIN,
    paddingBottom: SCREEN_MARGIN,
  },
  firstButton: { color: '#eb2f96', lineHeight: 24 },
  otherButton: { color: '#727272', lineHeight: 24 },
})
