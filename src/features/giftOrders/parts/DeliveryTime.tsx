import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import { useRef } from 'react'
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native'
import { ChoiceRow } from '@/components/check/ChoiceRow'
import { ScrollPage } from '@/components/lists/ScrollPage'
import { PickerSheet } from '@/components/sheets/PickerSheet'
import { Card } from '@/components/surfaces/Card'
import { InfoBox } from '@/components/surfaces/InfoBox'
import { SectionTitle } from '@/components/surfaces/SectionTitle'
import { MyText } from '@/components/text/MyText'
import { Colors } from '@/foundation/theme/colors'
import { ground, ink } from '@/foundation/theme/roles'
import { SCREEN_MARGIN } from '@/foundation/theme/shape'
import { formatDateWithDayOfWeek } from '@/foundation/utils/date'
import type { DeliveryTimeChoice, SuggestedDate } from '../state/orderPhysicGiftFormReducer'
import { Pill } from './Pill'
import { Retry } from './Retry'

export const NO_ADDRESS = 'Vui lòng thêm địa chỉ để chọn thời gian nhận hàng.'
export const NO_TIME = 'Xin lỗi, sản phẩm đã tạm hết hàng tại địa chỉ Quý Khách chọn'
export const TIME_FAILED = 'Hệ thống đang xảy ra lỗi!'

type DeliveryTimeProps = {
  time?: DeliveryTimeChoice
  loading: boolean
  /** Why no time can be chosen. */
  problem?: string
  reload: () => void
  onChange: () => void
}

/** When the gift comes. */
export function DeliveryTime({ time, loading, problem, reload, onChange }: DeliveryTimeProps) {
  const hasTime = !loading && !problem
  return (
    <Card>
      <SectionTitle
        title="Thời gian nhận hàng"
        action={hasTime ? 'Đổi thời gian' : undefined}
        onPressAction={onChange}
      />
      {loading ? <ActivityIndicator color={Colors.PRIMARY} /> : null}
      {hasTime ? (
        <InfoBox
          icon="ic_clock"
          text={`${formatDateWithDayOfWeek(time?.selectedDate?.deliveryTime)} ${time?.selectedTime?.deliveryText}`}
        />
      ) : null}
      {problem && !loading ? <MyText text={problem} category="body.2" style={styles.text} /> : null}
      {problem === TIME_FAILED && !loading ? <Retry onPress={reload} /> : null}
    </Card>
  )
}

type DeliveryTimeSheetProps = {
  dates: readonly SuggestedDate[]
  time: DeliveryTimeChoice
  onChoose: (time: DeliveryTimeChoice) => void
  closeDeliveryTime: () => void
}

/** A day, then an hour. Each tap counts at once; an hour closes the sheet. */
export function DeliveryTimeSheet({ dates, time, onChoose, closeDeliveryTime }: DeliveryTimeSheetProps) {
  const sheet = useRef<BottomSheetModal>(null)
  const row = useRef<ScrollView>(null)
  const isChosen = (date: SuggestedDate) => date.deliveryTime === time.selectedDate?.deliveryTime
  const { deliveryTimeValue } = dates.find(isChosen) ?? {}
  return (
    <PickerSheet
      sheet={sheet}
      title="Chọn thời gian nhận hàng"
      snapPointsList={['60%']}
      onClosed={closeDeliveryTime}
    >
      <View>
        <ScrollView
          ref={row}
          horizontal
          showsHorizontalScrollIndicator={false}
          role="radiogroup"
          aria-label="Ngày nhận hàng"
          contentContainerStyle={styles.days}
        >
          {dates.map((date) => (
            <Pill
              key={date.deliveryTime}
              text={formatDateWithDayOfWeek(date.deliveryTime)}
              isChosen={isChosen(date)}
              onPress={() => onChoose({ selectedDate: date, selectedTime: date.deliveryTimeValue?.[0] })}
              onLayout={({ nativeEvent: { layout } }) => {
                if (isChosen(date)) row.current?.scrollTo({ x: layout.x - SCREEN_MARGIN, animated: false })
              }}
            />
          ))}
        </ScrollView>
      </View>
      <ScrollPage contentContainerStyle={styles.hours}>
        {deliveryTimeValue?.map((slot) => (
          <View key={slot.deliveryTime} style={styles.hour}>
            <ChoiceRow
              title={slot.deliveryText}
              isChosen={slot.deliveryTime === time.selectedTime?.deliveryTime}
              onPress={() => {
                onChoose({ ...time, selectedTime: slot })
                sheet.current?.close()
              }}
            />
          </View>
        ))}
      </ScrollPage>
    </PickerSheet>
  )
}

const styles = StyleSheet.create({
  text: { color: ink.quiet, lineHeight: 20, textAlign: 'center' },
  days: { gap: 8, paddingVertical: 12, paddingHorizontal: SCREEN_MARGIN },
  hours: { gap: 0, paddingTop: 0 },
  hour: { borderBottomWidth: 1, borderBottomColor: ground.line },
})
