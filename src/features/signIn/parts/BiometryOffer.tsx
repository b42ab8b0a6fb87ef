import { StyleSheet } from 'react-native'
import { BaseCheckBox } from '@/components/check/BaseCheckBox'
import { Colors } from '@/foundation/theme/colors'

type Props = { isChosen: boolean; onToggle: () => void }

/** The check box with which the phone keeps the typed password, so that face or finger will do at the next sign-in. */
export const BiometryOffer = ({ isChosen, onToggle }: Props) => (
  <BaseCheckBox
    propsCheckbox={{ value: isChosen, onValueChange: onToggle, nameIcon: 'ic_checked_white' }}
    styleCheckBox={{ size: 16, borderRadius: 4, color: Colors.PRIMARY, borderColor: Colors.NEUTRALS_600 }}
    propContent={{
      content: 'Bật xác thực Khuôn mặt/Vân tay cho lần đăng nhập sau',
      numberOfLines: 2,
      style: styles.label,
      styleText: styles.text,
    }}
  />
)

const styles = StyleSheet.create({
  label: { minHeight: 44, paddingLeft: 10 },
  text: { color: Colors.NEUTRALS_300 },
})
