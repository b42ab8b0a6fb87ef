import { StyleSheet, useWindowDimensions, View } from 'react-native'
import type { BaseModalProps } from '@/components/dialogs/BaseModal'
import { MyText } from '@/components/text/MyText'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { themeImages } from '@/foundation/theme/images'
import { useInsets } from '@/foundation/theme/useInsets'
import { CloseWowGiftModalButton, GiftModal, OpenWowGiftButton } from './GiftModal'

type PopupSpecialWowGiftProps = Omit<BaseModalProps, 'children'> & {
  /** How many gifts it tells of. */
  count: number
  /** Gifts are being taken just now: the popup can't be closed. */
  isAccepting?: boolean
  /** Asks the owner to take the popup down. */
  onCloseModal: () => void
  navigation: { navigate(name: 'GiftScreen'): void }
}

/** Windows up to this height have less room around the content. */
const DESIGN_HEIGHT = 810
const FROM_EDGE = 96
const FROM_LOW_EDGE = 57.6
/** How far above the picture the headline begins, at least. */
const HEADLINE = 96

/** Tells of the gifts that are set aside for the customer, and leads to the gift wallet. */
export function PopupSpecialWowGift(props: PopupSpecialWowGiftProps) {
  const { count, isAccepting, onCloseModal, navigation, ...modal } = props
  const { width, height } = useWindowDimensions()
  const { top, bottom } = useInsets()
  // On a low window the headline needs the room.
  const size = Math.min(0.8 * width, 0.4 * height)
  const title = `Có ${count} ưu đãi ĐẶC BIỆT dành riêng cho bạn`
  return (
    <GiftModal label={title} {...modal}>
      <View style={[styles.center, StyleSheet.absoluteFill]}>
        <Picture source={themeImages.IMAGE_HOME_GIFT_READY} size={size} resizeMode="contain" />
        <OpenWowGiftButton
          onPress={() => {
            onCloseModal()
            navigation.navigate('GiftScreen')
          }}
        />
      </View>
      <MyText
        text={title}
        category="bold.title.2"
        style={[styles.title, { top: top + Math.min(FROM_EDGE, (height - size) / 2 - HEADLINE) }]}
      />
      <View style={[styles.close, { bottom: bottom + (height > DESIGN_HEIGHT ? FROM_EDGE : FROM_LOW_EDGE) }]}>
        <CloseWowGiftModalButton disabled={isAccepting} onPress={onCloseModal} />
      </View>
    </GiftModal>
  )
}

const styles = StyleSheet.create({
  center: { alignItems: 'center', justifyContent: 'center' },
  title: { position: 'absolute', left: 32, right: 32, color: Colors.WHITE, textAlign: 'center' },
  close: { position: 'absolute', alignSelf: 'center' },
})
