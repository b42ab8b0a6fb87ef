import type { StyleProp, ViewStyle } from 'react-native'
import { ActivityIndicator, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import type { BaseModalProps } from '@/components/dialogs/BaseModal'
import { MyText } from '@/components/text/MyText'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { themeImages } from '@/foundation/theme/images'
import { useFirstPress } from '@/foundation/utils/useFirstPress'
import { CloseWowGiftModalButton, GiftModal, GrowIn } from './GiftModal'

type GiftUnitButtonProps = { title?: string; onPress: () => void; containerStyle?: StyleProp<ViewStyle> }

/** Grows in when it is first drawn. */
export const GiftUnitButton = ({ title, onPress, containerStyle }: GiftUnitButtonProps) => (
  <GrowIn style={[styles.frame, containerStyle]}>
    <TouchableDebounce
      accessibilityLabel={title}
      activeOpacity={0.75}
      onPress={onPress}
      style={styles.button}
    >
      <Picture name="button_receive" style={StyleSheet.absoluteFill} />
      <MyText text={title} typeFont="bold" addSize={3} numberOfLines={1} style={styles.label} />
    </TouchableDebounce>
  </GrowIn>
)

type GiftUnitPopupProps = Omit<BaseModalProps, 'children'> & {
  /** What the card says, by code. */
  program?: { listAttributes: readonly { attributeCode: string; value: string }[] } | null
  /** How the request for the popups stands. */
  dataPopupGift?: { fetching: boolean; error: boolean }
  onPress: () => void
  onClose: () => void
}

/** A greeting from the back-end with a gift behind it, such as the birthday card. */
export function GiftUnitPopup({ program, dataPopupGift, onPress, onClose, ...modal }: GiftUnitPopupProps) {
  const { width, height } = useWindowDimensions()
  const runFirst = useFirstPress()
  const open = () => runFirst(onPress)
  const textOf = (code: string) =>
    program?.listAttributes.find(({ attributeCode }) => attributeCode === code)?.value
  const close = (
    <View style={styles.close}>
      <CloseWowGiftModalButton onPress={onClose} />
    </View>
  )

  function draw() {
    if (dataPopupGift?.error)
      return (
        <View style={styles.card}>
          <MyText text="Không lấy được dữ liệu" typeFont="bold" style={styles.text} />
          {close}
        </View>
      )
    if (dataPopupGift?.fetching) return <ActivityIndicator size="large" color={Colors.WHITE} />
    return (
      // The button inside does the same, and is the one that screen readers tell of.
      <Pressable accessible={false} tabIndex={-1} onPress={open} style={styles.card}>
        <MyText text={textOf('POPUP_TITLE')} category="bold.title.2" style={styles.text} />
        <MyText
          text={textOf('POPUP_DESCRIPTION')}
          category="body.1"
          style={[styles.text, styles.description]}
        />
        <Picture
          source={themeImages.IMAGE_HOME_GIFT_READY}
          size={Math.min(width, height / 2)}
          resizeMode="contain"
        />
        <GiftUnitButton title={textOf('BUTTON_LABEL')} onPress={open} />
        {close}
      </Pressable>
    )
  }
  return (
    <GiftModal isVisible label={textOf('POPUP_TITLE')} {...modal}>
      {draw()}
    </GiftModal>
  )
}

const styles = StyleSheet.create({
  card: { alignItems: 'center' },
  text: { marginHorizontal: 32, color: Colors.WHITE, textAlign: 'center' },
  description: { marginTop: 24 },
  frame: { width: '100%', height: 40, marginTop: 16, alignItems: 'center', justifyContent: 'center' },
  button: { width: 210, height: 56, alignItems: 'center', justifyContent: 'center' },
  label: { maxWidth: 170, marginBottom: 5, color: Colors.YELLOW_200 },
  close: { marginTop: 36 },
})
