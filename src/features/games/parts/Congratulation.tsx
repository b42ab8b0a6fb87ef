import { StyleSheet, View } from 'react-native'
import { MyText } from '@/components/text/MyText'
import { Picture } from '@/foundation/pictures/Picture'
import { ink } from '@/foundation/theme/roles'
import { SCREEN_MARGIN } from '@/foundation/theme/shape'
import { useCustomer } from '@/foundation/utils/customer'
import { formatVoucherValue } from '../season'
import { SEASON_BLUE } from './ChristmasButton'

/** The head of the form: what the customer has won, and why they should fill in the form. */
export const Congratulation = ({ voucherValue }: { voucherValue?: number | string }) => {
  const { gender, shortName } = useCustomer()
  return (
    <View style={styles.greeting}>
      <MyText
        text="GIÁNG SINH AN LÀNH"
        category="bold.title.3"
        accessibilityRole="header"
        style={styles.heading}
      />
      <Picture name="icon-noel" style={styles.art} />
      <MyText
        text={`Chúc mừng ${gender} ${shortName} đã quay trúng `}
        category="regular.callout"
        style={styles.text}
      >
        <MyText
          text={`PMH ${formatVoucherValue(voucherValue)} áp dụng tại NRBA/VLM/MIREXA.`}
          category="bold.callout"
          style={styles.voucher}
        />
        <MyText
          text={` Mời ${gender} cập nhật thông tin để nhận quà và những chương trình CSKH dành cho ${gender}`}
          category="regular.callout"
          style={styles.text}
        />
      </MyText>
    </View>
  )
}

const styles = StyleSheet.create({
  greeting: { alignItems: 'center', gap: 8, padding: SCREEN_MARGIN },
  heading: { color: ink.strong },
  art: { width: 160, height: 96 },
  text: { color: ink.plain, lineHeight: 22, textAlign: 'center' },
  voucher: { color: SEASON_BLUE },
})
