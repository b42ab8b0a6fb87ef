import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { ChoiceDot } from '@/components/check/ChoiceRow'
import { Card } from '@/components/surfaces/Card'
import { SectionTitle } from '@/components/surfaces/SectionTitle'
import { MyText } from '@/components/text/MyText'
import { useAppDispatch } from '@/features/store'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { ink } from '@/foundation/theme/roles'
import { keyboard } from '@/platform/keyboard'
import { repriceOrder } from '../requests/promotions'
import type { PricedOrder } from '../state/records'
import { TMSDiscountType } from '../tmsConstants'
import { getPromoText } from '../tmsHelpers'
import { TMSPricesSection } from './TMSPricesSection'
import { TMSSelectPromotionsSection } from './TMSSelectPromotionsSection'
import { useOrderPricing } from './useOrderPricing'
import { VoucherSheet } from './VoucherSheet'

type Promotion = NonNullable<PricedOrder['erpPromotionGetData']>[number]

/** A promotion of the whole order. Its options always apply: there is nothing to choose. */
const OrderPromotion = ({ promotionName, optionData }: Promotion) => (
  <View style={styles.promotion}>
    <View style={styles.row}>
      <Picture name="ic_christmas_gift" size={16} color={Colors.SEMANTIC_ORANGE} />
      <MyText text={promotionName} category="body.2" style={styles.name} />
    </View>
    {(optionData ?? []).map((option) => (
      <View key={`${option.promotionID} ${option.promotionIndex}`} style={styles.row}>
        <ChoiceDot isChosen />
        <MyText
          text={`${getPromoText(option)}${Number(option.isPercentDiscount) === TMSDiscountType.ByNumber ? '₫' : ''}`}
          category="body.2"
          style={styles.text}
        />
      </View>
    ))}
  </View>
)

type BookingVouchersProps = {
  /** What the price depends on is being loaded. */
  fetching: boolean
  isPointOfUse: boolean
  onPressCheckAllowUseVudiverPoint: () => void
}

/** The vouchers and promotions of a booking, and the price that they make. */
export function BookingVouchers({ fetching, ...points }: BookingVouchersProps) {
  const dispatch = useAppDispatch()
  const sheet = useRef<BottomSheetModal>(null)
  const { pricing, error } = useOrderPricing()
  function openVouchers(): void {
    keyboard.dismiss()
    sheet.current?.present()
  }
  const promotions = pricing?.erpPromotionGetData ?? []
  const totals = pricing?.saleOrderPromotionDiscountsNewResponse
  return (
    <>
      {fetching ? (
        <Card>
          <MyText text="Đang cập nhật khuyến mãi" category="body.2" style={styles.status} />
        </Card>
      ) : (
        <>
          <TMSSelectPromotionsSection onPress={openVouchers} />
          {promotions.length > 0 ? (
            <Card>
              {promotions.map((promotion) => (
                <OrderPromotion key={promotion.promotionID} {...promotion} />
              ))}
            </Card>
          ) : null}
          {totals ? <TMSPricesSection saleOrderPromotionDiscounts={totals} {...points} /> : null}
          {error !== undefined ? (
            <Card>
              <SectionTitle
                title="Thanh toán"
                action="Thử lại"
                onPressAction={() => void dispatch(repriceOrder())}
              />
              <MyText text={String(error)} category="body.2" style={styles.text} />
            </Card>
          ) : null}
        </>
      )}
      <VoucherSheet ref={sheet} />
    </>
  )
}

const styles = StyleSheet.create({
  status: { color: ink.quiet, lineHeight: 20, textAlign: 'center' },
  promotion: { gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flex: 1, color: ink.strong, lineHeight: 20 },
  text: { flex: 1, color: ink.plain, lineHeight: 20 },
})
