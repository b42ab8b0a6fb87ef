import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { ChoiceGroup, ChoiceRow } from '@/components/check/ChoiceRow'
import { PickerSheet } from '@/components/sheets/PickerSheet'
import { Card } from '@/components/surfaces/Card'
import { MyText } from '@/components/text/MyText'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { Picture } from '@/foundation/pictures/Picture'
import { ink } from '@/foundation/theme/roles'
import { keyboard } from '@/platform/keyboard'
import { getPaymentMethods } from '../requests/booking'
import { getPayment } from '../tmsHelpers'
import { useBookingForm } from './useBookingForm'

const TITLE = 'Chọn phương thức thanh toán'

type PopupSelectPaymentMethodProps = {
  currentPaymentSelected: number
  onChoose: (method: number) => void
  touchHideModal: () => void
}

function PopupSelectPaymentMethod(props: PopupSelectPaymentMethodProps) {
  const { currentPaymentSelected, onChoose, touchHideModal } = props
  const methods = useAppSelector(
    ({ homeReducer }) => homeReducer.cleanScheduleState.getPaymentMethodsData.listTMSPaymentMethod,
  )
  const sheet = useRef<BottomSheetModal>(null)
  return (
    <PickerSheet sheet={sheet} title={TITLE} onClosed={touchHideModal}>
      <ChoiceGroup label={TITLE}>
        {methods.map(({ paymentMethodsTypeID, paymentMethodsTypeName }) => (
          <ChoiceRow
            key={paymentMethodsTypeID}
            title={paymentMethodsTypeName}
            isChosen={paymentMethodsTypeID === currentPaymentSelected}
            onPress={() => {
              onChoose(paymentMethodsTypeID)
              sheet.current?.close()
            }}
          />
        ))}
      </ChoiceGroup>
    </PickerSheet>
  )
}

export function TMSSelectPaymentMethod() {
  const dispatch = useAppDispatch()
  const isError = useAppSelector(
    ({ homeReducer }) => homeReducer.cleanScheduleState.getPaymentMethodsData.isError,
  )
  const [{ selectedPayment }, edit] = useBookingForm()
  const [isOpen, setOpen] = useState(false)

  function present(): void {
    keyboard.dismiss()
    if (isError) void dispatch(getPaymentMethods())
    setOpen(true)
  }

  return (
    <>
      <Card onPress={present} style={styles.row}>
        <View style={styles.texts}>
          <MyText text={TITLE} category="caption" style={styles.quiet} />
          <View style={styles.method}>
            <Picture name="ic_banking" size={20} color={ink.plain} />
            <MyText text={getPayment(selectedPayment)} category="regular.sub.headline" style={styles.text} />
          </View>
        </View>
        <Picture name="ic_right" size={16} color={ink.quiet} />
      </Card>
      {isOpen ? (
        <PopupSelectPaymentMethod
          currentPaymentSelected={selectedPayment}
          onChoose={(method) => edit({ selectedPayment: method })}
          touchHideModal={() => setOpen(false)}
        />
      ) : null}
    </>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1, gap: 4 },
  method: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  text: { flex: 1, color: ink.strong, lineHeight: 22 },
  quiet: { color: ink.quiet, lineHeight: 18 },
})
