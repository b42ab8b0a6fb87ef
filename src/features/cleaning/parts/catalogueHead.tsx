/** What stands above the services, and on each of them. */
import { StyleSheet, View } from 'react-native'
import { Card } from '@/components/surfaces/Card'
import { MyText } from '@/components/text/MyText'
import { useAppSelector } from '@/features/store'
import { Picture } from '@/foundation/pictures/Picture'
import { ink } from '@/foundation/theme/roles'
import { useCustomer } from '@/foundation/utils/customer'

export function HeaderCareCustom() {
  const { gender, fullName = '' } = useCustomer()
  return (
    <View style={styles.head}>
      <Picture name="tms" style={styles.logo} />
      <MyText
        text={`${gender} ${fullName} cần vệ sinh thiết bị gì? Vui lòng xem danh sách bên dưới. `}
        category="body.2"
        style={styles.greeting}
      >
        <MyText
          text={`“Sản phẩm mua tại Velmora, hay bất kỳ cửa hàng nào khác đều được phục vụ ${gender} nhé!”`}
          category="body.2"
          style={styles.promise}
        />
      </MyText>
    </View>
  )
}

/** For new customers of the home service, once they have been given their voucher. */
export function TMSVoucherNewUser() {
  const isShown = useAppSelector(({ homeReducer }) => {
    const { checkNewCustomerTMSData: check, createVoucherNewCustomerData: voucher } =
      homeReducer.cleanScheduleState
    return voucher.isSuccess && !check.fetching && !check.isError
  })
  if (!isShown) return null
  return (
    <Card>
      <View style={styles.tag}>
        <Picture name="tms_vouchertag" style={StyleSheet.absoluteFill} />
        <MyText text="Ưu đãi" category="subtitle.1" style={styles.tagText} />
      </View>
      <MyText
        text="Tặng phiếu mua hàng 30K cho lần đầu đặt lịch vệ sinh thiết bị"
        category="subtitle.1"
        style={styles.title}
      />
      <MyText
        text="Sử dụng ưu đãi ở mục “ Phiếu mua hàng” sau khi đặt lịch."
        category="caption"
        style={styles.quiet}
      />
    </Card>
  )
}

export function AreaApplyPromotion() {
  const { provinceName } = useCustomer().addressFullShip
  if (!provinceName) return null
  return (
    <MyText
      text={`Khuyến mãi áp dụng tại ${provinceName}`}
      category="caption"
      numberOfLines={2}
      style={styles.quiet}
    />
  )
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  logo: { width: 96, height: 64 },
  greeting: { flex: 1, color: ink.plain, lineHeight: 20 },
  promise: { color: ink.action, lineHeight: 20 },
  tag: {
    width: 93,
    height: 34,
    marginTop: -16,
    marginLeft: -16,
    alignItems: 'center',
    justifyContent: 'center',
  },
  tagText: { color: 'white' },
  title: { color: ink.strong, lineHeight: 22 },
  quiet: { color: ink.quiet, lineHeight: 18 },
})
