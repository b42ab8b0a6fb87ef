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
  /** Purchases whose points wait for the customer: the home tab's notice of them lies below the bubble. */
  listPendingPoint?: readonly unknown[] | null
  onClose: () => void
  navigation: { navigate(name: 'GetGift', params: { rewardProgramId: number }): void }
}

const SIZE = 130
const ABOVE_BOTTOM = 96
const NOTICE = 56

/** Floats over the home tab while the customer can claim a gift, and leads to it. */
export function PopupGetGift(props: PopupGetGiftProps) {
  const { appIcon, rewardProgramId, listPendingPoint, onClose, navigation } = props
  const window = useWindowDimensions()
  const { bottom } = useInsets()
  const notice = listPendingPoint?.length ? NOTICE : 0
  return (
    <BubbleDragDrop
      viewSize={{ width: SIZE, height: SIZE }}
      startX={restIn(window, SIZE).right}
      startY={window.height - SIZE - ABOVE_BOTTOM - notice - bottom}
    >
      <TouchableDebounce
        accessibilityLabel="Nhận quà"
        activeOpacity={pressedOpacity.filled}
        onPress={() => navigation.navigate('GetGift', { rewardProgramId })}
      >
        <Picture source={appIcon} size={Mixins.scale(124)} resizeMode="contain" />
      </TouchableDebounce>
      <CloseButton onClosePressed={onClose} style={styles.close} />
    </BubbleDragDrop>
  )
}

const styles = StyleSheet.create({ close: { top: 0, right: 0 } })
