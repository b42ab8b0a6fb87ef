import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import { type Ref, useImperativeHandle, useRef, useState } from 'react'
import { ChoiceGroup, ChoiceRow } from '@/components/check/ChoiceRow'
import { SelectRows } from '@/components/inputs/SelectRows'
import { ScrollPage } from '@/components/lists/ScrollPage'
import { PickerSheet } from '@/components/sheets/PickerSheet'
import { Card } from '@/components/surfaces/Card'
import { SectionTitle } from '@/components/surfaces/SectionTitle'
import { MyText } from '@/components/text/MyText'
import { useAppSelector } from '@/features/store'
import { ink } from '@/foundation/theme/roles'
import { useCustomer } from '@/foundation/utils/customer'
import { keyboard } from '@/platform/keyboard'
import {
  calculateDynamicallySnapPoint,
  getDayText,
  getListRenderTime,
  getSelectTimeText,
  getTimeDefault,
} from '../tmsHelpers'
import { useBookingForm } from './useBookingForm'

type VisitTimeSectionProps = {
  hasAddress: boolean
  /** The times are being loaded, or will be in a moment. */
  isLoading: boolean
  onReload: () => void
  /** Leads the customer to the choice of an hour. */
  ref: Ref<{ focus: () => void }>
}

/** When the technician comes. */
export function VisitTimeSection({ hasAddress, isLoading, onReload, ref }: VisitTimeSectionProps) {
  const { data: times, isError } = useAppSelector(
    ({ homeReducer }) => homeReducer.cleanScheduleState.stateSetClean.getDeliveryTimeTMSData,
  )
  const [{ dateSelected, timeSelected }, edit] = useBookingForm()
  const { gender } = useCustomer()
  const [open, setOpen] = useState<'date' | 'time'>()
  const sheet = useRef<BottomSheetModal>(null)
  const days = times.tmsGetDeliveryTimeResponse ?? []
  const slots = getListRenderTime(dateSelected, times)
  // When the day has no free hour left, the sheet offers other days instead.
  const list = open === 'time' && slots.length > 0 ? 'time' : 'date'

  function present(list: 'date' | 'time'): void {
    keyboard.dismiss()
    setOpen(list)
  }
  function choose(choice: Parameters<typeof edit>[0]): void {
    edit(choice)
    sheet.current?.close()
  }

  const status = statusOf(gender, { hasAddress, isLoading, isError, isEmpty: days.length === 0 })
  useImperativeHandle(ref, () => ({
    focus() {
      if (!status) present('time')
    },
  }))
  return (
    <Card>
      <SectionTitle
        title="Chọn thời gian thợ đến"
        action={hasAddress && isError && !isLoading ? 'Tải lại' : undefined}
        onPressAction={onReload}
      />
      {status ? (
        <MyText text={status} category="body.2" style={{ color: ink.quiet, lineHeight: 20 }} />
      ) : (
        <SelectRows
          rows={[
            {
              name: 'Ngày',
              icon: 'ic_calendar',
              value: getDayText(dateSelected),
              onPress: () => present('date'),
            },
            {
              name: 'Giờ',
              icon: 'ic_clock',
              value: getSelectTimeText(timeSelected, dateSelected, times),
              placeholder: slots.length > 0 ? 'Chọn giờ' : 'Không còn giờ trống',
              onPress: () => present('time'),
            },
          ]}
        />
      )}
      {open ? (
        <PickerSheet
          sheet={sheet}
          title="Chọn thời gian đặt lịch"
          snapPointsList={[calculateDynamicallySnapPoint(times, list, dateSelected)]}
          onClosed={() => setOpen(undefined)}
        >
          <ScrollPage>
            <ChoiceGroup label="Chọn thời gian đặt lịch">
              {list === 'date'
                ? days.map((day) => (
                    <ChoiceRow
                      key={day.deliveryTime}
                      title={getDayText(day.deliveryTime)}
                      isChosen={day.deliveryTime === dateSelected}
                      onPress={() =>
                        choose({ dateSelected: day.deliveryTime, timeSelected: getTimeDefault(day) })
                      }
                    />
                  ))
                : slots.map((slot) => (
                    <ChoiceRow
                      key={slot.deliveryTime}
                      title={slot.deliveryText}
                      isChosen={slot.deliveryTime === timeSelected}
                      onPress={() => choose({ timeSelected: slot.deliveryTime })}
                    />
                  ))}
            </ChoiceGroup>
          </ScrollPage>
        </PickerSheet>
      ) : null}
    </Card>
  )
}

type Flags = { hasAddress: boolean; isLoading: boolean; isError: boolean; isEmpty: boolean }

/** What stands in place of the times while there are none. */
function statusOf(gender: string, { hasAddress, isLoading, isError, isEmpty }: Flags): string | undefined {
  if (!hasAddress) return `${gender} vui lòng cập nhật địa chỉ`
  if (isLoading) return 'Đang tải thời gian đặt lịch'
  if (isError) return 'Không tải được thời gian đặt lịch.'
  return isEmpty ? 'Hiện nay chưa triển khai dịch vụ ở khu vực này.' : undefined
}
