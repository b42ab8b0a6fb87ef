import { type ComponentProps, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { VudiverButton } from '@/components/buttons/VudiverButton'
import { BareField } from '@/components/inputs/BareField'
import { fieldStyles } from '@/components/inputs/textField'
import { ListPage } from '@/components/lists/ListPage'
import { BottomSheetWithHeader } from '@/components/sheets/BottomSheetWithHeader'
import type { SheetRef } from '@/components/sheets/SheetFrame'
import { requestProps } from '@/components/states/requestProps'
import { SectionTitle } from '@/components/surfaces/SectionTitle'
import { MyText } from '@/components/text/MyText'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { ink, readable } from '@/foundation/theme/roles'
import { HIT_AREA, radius, SCREEN_MARGIN } from '@/foundation/theme/shape'
import { useCustomer } from '@/foundation/utils/customer'
import { keyboard } from '@/platform/keyboard'
import {
  getListVoucherByCustomerByVudiver,
  onChangeGiftVoucherIssueID,
  onDeletePromotionIMEI,
  onSubmitPromotionIMEI,
} from '../requests/promotions'
import { slotOfVouchers } from '../state/cleanSchedule'
import { TMSBottomSheetContentTypeEnum } from '../tmsConstants'
import { calculateDynamicallySnapPoint } from '../tmsHelpers'
import { PopupResultApplyPromotion } from './promotionPopups'
import { useOrderPricing } from './useOrderPricing'
import { TicketPINCODE, TicketTMS } from './VoucherTickets'

const PLACEHOLDER = 'Phiếu mua hàng'
const HEIGHTS = [calculateDynamicallySnapPoint(undefined, TMSBottomSheetContentTypeEnum.Promotion)]

type PromotionListProps = Pick<
  ComponentProps<typeof TicketTMS>,
  'giftVoucherIssueIDSelected' | 'onChangePromotion'
>

/** The vouchers that the customer has. */
function PromotionList(choice: PromotionListProps) {
  const dispatch = useAppDispatch()
  const { gender } = useCustomer()
  const slot = slotOfVouchers(
    useAppSelector(({ homeReducer }) => homeReducer.cleanScheduleState.listVoucherByCustomerByVudiverData),
  )
  const load = () => dispatch(getListVoucherByCustomerByVudiver())
  return (
    <ListPage
      {...requestProps(slot, load)}
      data={slot.data}
      keyExtractor={({ giftVoucherIssueID }) => String(giftVoucherIssueID)}
      messageEmpty={`${gender} hiện tại không có phiếu mua hàng nào.`}
      hideButtonRetry
      ListHeaderComponent={slot.data.length > 0 ? <SectionTitle title="Phiếu mua hàng hiện có" /> : null}
      renderItem={({ item }) => <TicketTMS {...item} {...choice} />}
    />
  )
}

type Outcome = { isError: boolean; message: string }
type VoucherChoiceProps = {
  close: () => void
  /** Called without an outcome when the voucher couldn't be checked. */
  onOutcome: (outcome?: Outcome) => void
}

/**
 * The content of the sheet, which starts afresh each time the sheet opens. It keeps its state itself, because whatever
 * a sheet gets from outside appears in it a moment late.
 */
function VoucherChoice({ close, onOutcome }: VoucherChoiceProps) {
  const dispatch = useAppDispatch()
  const [applied] = useAppSelector(({ homeReducer }) => homeReducer.cleanScheduleState.lstVoucherRequestNews)
  const isTyped = applied?.giftVoucherIssueID === 0
  const { pricing } = useOrderPricing()
  const typed = isTyped ? pricing?.giftVoucherResult?.dataGiftVoucher?.[0] : undefined
  const details = typed?.applyProductGiftVoucherResult

  const [code, setCode] = useState('')
  /** The code that waits for its PIN. */
  const [pincode, setPincode] = useState('')
  const [chosenId, setChosenId] = useState(applied && !isTyped ? String(applied.giftVoucherIssueID) : '')

  async function submit(): Promise<void> {
    keyboard.dismiss()
    const outcome = await dispatch(onSubmitPromotionIMEI(code.trim(), pincode))
    if (!outcome?.needsPin) return onOutcome(outcome)
    setPincode(code.trim().toUpperCase())
    setCode('')
  }

  function finish(): void {
    // The sheet stays open while the code is checked: the customer may have to add its PIN here.
    if (!chosenId && !applied && code.trim()) return void submit()
    close()
    if (chosenId) void dispatch(onChangeGiftVoucherIssueID(chosenId)).then(onOutcome)
    else if (applied && !isTyped) void dispatch(onDeletePromotionIMEI())
  }

  function remove(): void {
    close()
    void dispatch(onDeletePromotionIMEI())
  }

  return (
    <>
      <View style={styles.header}>
        {pincode ? <MyText text={pincode} category="subtitle.1" style={styles.pincode} /> : null}
        <View style={[styles.entry, !!chosenId && styles.resting]}>
          <BareField
            value={code}
            onChangeText={setCode}
            placeholder={pincode ? 'Mời bạn nhập thêm mã PINCODE' : PLACEHOLDER}
            placeholderTextColor={ink.quiet}
            accessibilityLabel={pincode ? 'Mã PINCODE' : PLACEHOLDER}
            autoCapitalize="characters"
            autoCorrect={false}
            editable={!chosenId}
            style={[fieldStyles.bare, fieldStyles.text, styles.field, !!code && styles.capitals]}
          />
          <VudiverButton
            text={pincode ? 'Gửi' : 'Sử dụng'}
            disabled={!code.trim() || !!chosenId}
            onPress={() => void submit()}
          />
        </View>
        {details ? (
          <>
            <TicketPINCODE
              discountValue={details.paymentAmountStr ?? ''}
              giftVoucherTypeName={details.paymentAmountStr ?? ''}
              imeiExpireTime={details.imeiExpireTime}
              description={details.description}
              onDeletePromotionIMEI={remove}
            />
            <View style={styles.taken}>
              <Picture name="icon_check" size={16} color={GREEN} />
              <MyText text="Lấy phiếu mua hàng thành công" category="body.2" style={styles.takenText} />
            </View>
          </>
        ) : null}
      </View>
      <PromotionList giftVoucherIssueIDSelected={chosenId} onChangePromotion={setChosenId} />
      <View style={styles.footer}>
        <VudiverButton text="HOÀN TẤT" onPress={finish} containerStyle={styles.finish} />
      </View>
    </>
  )
}

/** Where the customer uses a voucher: by its code, perhaps with a PIN, or by choosing among their own. */
export function VoucherSheet({ ref }: { ref: SheetRef }) {
  // Kept after the popup is closed, which still shows the text while it fades away.
  const [outcome, setOutcome] = useState<Outcome>()
  const [isOutcomeShown, setOutcomeShown] = useState(false)
  const close = () => ref.current?.close()
  return (
    <>
      <BottomSheetWithHeader ref={ref} title={PLACEHOLDER} snapPointsList={HEIGHTS} Header={false}>
        <VoucherChoice
          close={close}
          onOutcome={(result) => {
            if (result) setOutcome(result)
            setOutcomeShown(!!result)
          }}
        />
      </BottomSheetWithHeader>
      <PopupResultApplyPromotion
        isVisible={isOutcomeShown}
        type={outcome?.isError ? 'error' : 'success'}
        messageError={outcome?.message}
        actionCloseButton={() => {
          setOutcomeShown(false)
          close()
        }}
      />
    </>
  )
}

const GREEN = readable(Colors.SEMANTIC_GREEN)

const styles = StyleSheet.create({
  header: { gap: 12, paddingHorizontal: SCREEN_MARGIN },
  pincode: {
    padding: 12,
    borderWidth: 1,
    borderRadius: radius.medium,
    borderColor: Colors.SEMANTIC_GREEN,
    color: ink.strong,
  },
  entry: { flexDirection: 'row', gap: 8 },
  resting: { opacity: 0.4 },
  field: {
    flex: 1,
    minWidth: 0,
    minHeight: HIT_AREA,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: radius.medium,
    borderColor: Colors.NEUTRALS_800,
  },
  // Only drawn so: while a keyboard still works on a word, another text in the field makes it write the word twice.
  capitals: { textTransform: 'uppercase' },
  taken: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  takenText: { color: GREEN, lineHeight: 20 },
  finish: { minHeight: 52 },
  footer: { paddingVertical: 12, paddingHorizontal: SCREEN_MARGIN },
})
