import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { TouchRoom } from '@/components/buttons/TouchRoom'
import { ChoiceDot } from '@/components/check/ChoiceRow'
import { Tooltip } from '@/components/dialogs/Tooltip'
import { MyText } from '@/components/text/MyText'
import { TicketFrame } from '@/components/vouchers/Ticket'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { ink } from '@/foundation/theme/roles'
import { hitSlopFor, radius, shadow } from '@/foundation/theme/shape'
import { convert_time_format } from '@/foundation/utils/date'
import type { GiftVoucher } from '../state/records'
import { discountLabel } from '../vouchers'

/** In ms. */
const TIP_STAYS = 4000
const INFO = 16

/** The small print, a line for each paragraph. */
function Description({ text, title }: { text: string; title: string }) {
  const [isOpen, setOpen] = useState(false)
  useEffect(() => {
    if (!isOpen) return
    const timer = setTimeout(() => setOpen(false), TIP_STAYS)
    return () => clearTimeout(timer)
  }, [isOpen])
  return (
    <Tooltip
      alwaysAbove
      visible={isOpen}
      backdropColor="rgba(0,0,0,0.3)"
      onClose={() => setOpen(false)}
      popover={text
        .split('\n\n')
        .map((line) => <MyText key={line} text={`• ${line}`} category="body.2" style={styles.tip} />)}
    >
      <TouchableDebounce
        aria-label={`Thông tin ${title}`}
        debounceTime={0}
        hitSlop={hitSlopFor(INFO)}
        onPress={() => setOpen(!isOpen)}
      >
        <TouchRoom reach={hitSlopFor(INFO)} />
        <Picture name="ic_info_circle" size={INFO} color={ink.quiet} />
      </TouchableDebounce>
    </Tooltip>
  )
}

type VoucherTicketProps = {
  label: string
  title: string
  imeiExpireTime?: string | null
  description?: string | null
  isChosen: boolean
  onPress: () => void
}

/** The whole ticket can be tapped. Screen readers and keyboards use the checkbox at its end. */
const VoucherTicket = (props: VoucherTicketProps) => {
  const { label, title, imeiExpireTime, description, isChosen, onPress } = props
  return (
    <TouchableDebounce
      accessible={false}
      accessibilityRole={undefined}
      debounceTime={0}
      onPress={onPress}
      style={styles.ticket}
    >
      <TicketFrame stub={<MyText text={label} category="bold.title.3" style={styles.label} />}>
        <View style={styles.row}>
          <View style={styles.texts}>
            <MyText text={title} category="body.2" numberOfLines={2} style={styles.title} />
            <View style={styles.expiry}>
              <MyText
                text={`Hết hạn: ${convert_time_format(imeiExpireTime ?? '', 'DD/MM/YYYY')}`}
                category="caption"
                style={styles.quiet}
              />
              {description ? <Description text={description} title={title} /> : null}
            </View>
          </View>
          <TouchableDebounce
            role="checkbox"
            aria-checked={isChosen}
            aria-label={title}
            debounceTime={0}
            onPress={onPress}
          >
            <ChoiceDot isChosen={isChosen} />
          </TouchableDebounce>
        </View>
      </TicketFrame>
    </TouchableDebounce>
  )
}

type TicketTMSProps = GiftVoucher & {
  /** Empty while none is chosen. */
  giftVoucherIssueIDSelected: string
  onChangePromotion: (id: string) => void
}

/** A voucher of the customer. A second tap unticks it. */
export function TicketTMS({ giftVoucherIssueIDSelected, onChangePromotion, ...voucher }: TicketTMSProps) {
  const id = String(voucher.giftVoucherIssueID)
  const isChosen = giftVoucherIssueIDSelected === id
  return (
    <VoucherTicket
      {...voucher}
      label={discountLabel(voucher)}
      title={voucher.giftVoucherTypeName ?? ''}
      isChosen={isChosen}
      onPress={() => onChangePromotion(isChosen ? '' : id)}
    />
  )
}

type TicketPINCODEProps = Pick<VoucherTicketProps, 'imeiExpireTime' | 'description'> & {
  discountValue: string
  giftVoucherTypeName: string
  onDeletePromotionIMEI: () => void
}

/** The voucher whose code was typed. A tap removes it from the order. */
export const TicketPINCODE = (props: TicketPINCODEProps) => (
  <VoucherTicket
    {...props}
    isChosen
    label={props.discountValue}
    title={`Phiếu mua hàng ${props.giftVoucherTypeName}`}
    onPress={props.onDeletePromotionIMEI}
  />
)

const styles = StyleSheet.create({
  ticket: { ...shadow.card, borderRadius: radius.medium },
  label: { color: Colors.SECONDARY_BLUE_400, textAlign: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 4 },
  title: { color: ink.strong, lineHeight: 20 },
  expiry: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  quiet: { color: ink.quiet, lineHeight: 18 },
  tip: { color: ink.plain, lineHeight: 20 },
})
