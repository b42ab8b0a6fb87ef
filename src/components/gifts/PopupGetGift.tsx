import { useState } from 'react'
import { StyleSheet, useWindowDimensions } from 'react-native'
import { CloseButton } from '@/components/buttons/CloseButton'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { Picture } from '@/foundation/pictures/Picture'
import { Mixins } from '@/foundation/theme/mixins'
import { pressedOpacity } from '@/foundation/theme/shape'
import { useInsets } from '@/foundation/theme/useInsets'
import { BubbleDragDrop, restIn } from './BubbleDragDrop'

type PopupGetGiftProps = {
  /** The address of the bubble's picture. */
  appIcon: string
  rewardProgramId: number
  onClose: () => void
  navigation: { navigate(name: 'GetGift', params: { rewardProgramId: number }): void }
}

/** The home tab may have a bar for waiting points here, and the report button would lie on the cross of the bubble. */
const ABOVE_BOTTOM = 152

/** On lower windows the bubble would lie on the tiles: it is smaller there, and half of it stands outside the window. */
const ROOMY = 760
/** On still lower ones, such as phones on their side, it would lie on the code for the till. */
const LOWEST = 500

/** Floats over the home tab once the customer can claim a gift, and leads to it. */
export function PopupGetGift(props: PopupGetGiftProps) {
  const { appIcon, rewardProgramId, onClose, navigation } = props
  const window = useWindowDimensions()
  const { bottom } = useInsets()
  const [isDrawn, setDrawn] = useState(false)
  if (window.height < LOWEST) return null

  const isRoomy = window.height >= ROOMY
  const size = isRoomy ? 130 : 92
  const picture = Mixins.scale(size - 6)
  return (
    <BubbleDragDrop
      viewSize={{ width: size, height: size }}
      startX={isRoomy ? restIn(window, size).right : window.width - size / 2}
      startY={window.height - size - ABOVE_BOTTOM - bottom}
    >
      <TouchableDebounce
        accessibilityLabel="Nhận quà"
        activeOpacity={pressedOpacity.filled}
        onPress={() => navigation.navigate('GetGift', { rewardProgramId })}
      >
        <Picture source={appIcon} size={picture} resizeMode="contain" onLoad={() => setDrawn(true)} />
        {isDrawn ? null : <Picture name="gift_color" size={picture} style={styles.standIn} />}
      </TouchableDebounce>
      <CloseButton
        label="Đóng quà"
        onClosePressed={onClose}
        style={isRoomy ? styles.close : styles.closeAtLeft}
      />
    </BubbleDragDrop>
  )
}

const styles = StyleSheet.create({
  standIn: { position: 'absolute' },
  close: { top: 0, right: 0 },
  closeAtLeft: { top: 0, left: 0 },
})
