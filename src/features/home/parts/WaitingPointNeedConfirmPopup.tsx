import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { CloseButton } from '@/components/buttons/CloseButton'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { TouchRoom } from '@/components/buttons/TouchRoom'
import { MyText } from '@/components/text/MyText'
import { Colors } from '@/foundation/theme/colors'
import { ink } from '@/foundation/theme/roles'
import { hitSlopFor, shadow } from '@/foundation/theme/shape'
import { useCustomer } from '@/foundation/utils/customer'

type WaitingProps = {
  /** The purchases whose points wait for the customer. */
  listEarnPoint?: readonly unknown[] | null
  onViewAllPress: () => void
  onPressClose: () => void
}

const BUTTON = 30
const REACH = hitSlopFor(BUTTON)

/** A bar at the bottom of the home tab: how many purchases have points that wait for the customer. */
export const WaitingPointNeedConfirmPopup = memo(function WaitingPointNeedConfirmPopup(props: WaitingProps) {
  const { listEarnPoint, onViewAllPress, onPressClose } = props
  const { gender } = useCustomer()
  const text = `${gender} có ${listEarnPoint?.length ?? 0} đơn hàng cần xác nhận điểm tích luỹ `
  return (
    <View style={styles.layer}>
      <View style={styles.strip}>
        <MyText text={text} category="caption" numberOfLines={3} style={styles.text} />
        <TouchableDebounce hitSlop={REACH} onPress={onViewAllPress} style={styles.button}>
          <TouchRoom reach={REACH} />
          <MyText text="XEM TẤT CẢ" category="overline" style={styles.buttonText} />
        </TouchableDebounce>
        <CloseButton
          label="Đóng nhắc điểm"
          onClosePressed={onPressClose}
          style={styles.close}
          iconStyle={styles.cross}
        />
      </View>
    </View>
  )
})

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    right: 0,
    bottom: 16,
    left: 0,
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
  strip: {
    width: '86%',
    minHeight: 55,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderRadius: 12,
    backgroundColor: Colors.WHITE,
    ...shadow.floating,
  },
  text: { flex: 1, color: ink.strong, lineHeight: 18 },
  button: {
    minWidth: '28%',
    height: BUTTON,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: Colors.PRIMARY_BLUE_6,
  },
  buttonText: { color: ink.action },
  close: { top: -10, right: 20, width: 20, height: 20 },
  cross: { width: 9, height: 9 },
})
