import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { CloseButtonNew } from '@/components/buttons/CloseButton'
import { MyText } from '@/components/text/MyText'
import { Picture, type PictureName } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { ink, readable } from '@/foundation/theme/roles'
import { SCREEN_MARGIN } from '@/foundation/theme/shape'
import { BaseModal, type BaseModalProps } from './BaseModal'

const WIDEST = 360
/** In ms. */
const SLIDE = 450

type ResultBodyProps = {
  /** The name of a packaged picture: "ic_success", "ic_error", "ic_warning". */
  icon: PictureName
  title?: string
  /** Colour of the title. */
  color?: string
  text?: string
  /** Drawn between the text and the buttons. */
  children?: ReactNode
  /** One `VudiverButton`, or two in a `ButtonRow`. */
  buttons?: ReactNode
  /** Called for the cross, a press beside the card and the back key. Without it only the buttons close the card. */
  onClose?: () => void
}

/** The card alone, for callers that lay it over their own screen. */
export const ResultBody = (props: ResultBodyProps) => {
  const { icon, title, color = ink.strong, text, children, buttons, onClose } = props
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <Picture name={icon} size={36} />
        {onClose ? <CloseButtonNew onClosePressed={onClose} /> : null}
      </View>
      {title ? (
        <MyText text={title} category="h6" style={[styles.title, { color: readable(color) }]} />
      ) : null}
      {text ? <MyText text={text} category="regular.sub.headline" style={styles.text} /> : null}
      {children}
      {buttons ? <View style={styles.buttons}>{buttons}</View> : null}
    </View>
  )
}

type ResultCardProps = ResultBodyProps &
  Pick<BaseModalProps, 'isVisible' | 'onModalHide'> & {
    /** Where the back key does something else than the cross. */
    onBackKey?: () => void
  }

/**
 * Tells how something has ended that the customer has sent, and what they can do now. For questions take the app's
 * alert.
 */
export const ResultCard = ({ isVisible, onModalHide, onBackKey, ...body }: ResultCardProps) => (
  <BaseModal
    isVisible={isVisible}
    animationInTiming={SLIDE}
    animationOutTiming={SLIDE}
    backdropOpacity={0.5}
    onBackdropPress={body.onClose}
    onBackButtonPress={onBackKey ?? body.onClose}
    onModalHide={onModalHide}
    label={body.title ?? body.text}
    style={styles.area}
  >
    <ResultBody {...body} />
  </BaseModal>
)

const styles = StyleSheet.create({
  area: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: SCREEN_MARGIN },
  card: {
    width: '100%',
    maxWidth: WIDEST,
    gap: 8,
    padding: 24,
    borderRadius: 20,
    backgroundColor: Colors.WHITE,
  },
  head: { flexDirection: 'row', justifyContent: 'space-between' },
  title: { marginTop: 8, lineHeight: 26 },
  text: { color: ink.plain, lineHeight: 22 },
  buttons: { marginTop: 16 },
})
