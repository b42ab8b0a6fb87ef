import { type Ref, type RefObject, useEffect } from 'react'
import { StyleSheet, type TextInput } from 'react-native'
import { MediaField } from '@/components/media/MediaField'
import { useMediaField } from '@/components/media/useMediaField'
import { Card } from '@/components/surfaces/Card'
import { InfoBox } from '@/components/surfaces/InfoBox'
import { SectionTitle } from '@/components/surfaces/SectionTitle'
import { MyText } from '@/components/text/MyText'
import { ink } from '@/foundation/theme/roles'
import { noteTMSData } from '../tmsPaymentRules'
import { BookingVouchers } from './BookingVouchers'
import { ContactSection } from './ContactSection'
import { InvoiceAndNoteSection } from './InvoiceAndNoteSection'
import { RemoveButton } from './RemoveButton'
import { TMSSelectPaymentMethod } from './TMSSelectPaymentMethod'
import { useBookingForm } from './useBookingForm'
import { VisitTimeSection } from './VisitTimeSection'

function MediaSection() {
  const [{ listImageChoose }, edit] = useBookingForm()
  const { files, field } = useMediaField({ photos: 5, films: 1, picked: listImageChoose })
  useEffect(() => edit({ listImageChoose: files }), [files, edit])
  return <MediaField title="Hình ảnh, video đính kèm" {...field} />
}

type TMSDeliveryAddressProps = {
  /** Empty when the customer has none. */
  text: string
  onPress: () => void
}

const TMSDeliveryAddress = ({ text, onPress }: TMSDeliveryAddressProps) => (
  <Card>
    <SectionTitle
      title="Địa chỉ nhận hàng"
      action={text ? 'Đổi địa chỉ' : 'Tạo địa chỉ'}
      onPressAction={onPress}
    />
    <InfoBox icon="ic_pin_location" text={text || 'Chưa tạo địa chỉ.'} />
  </Card>
)

const TMSPolicyNote = () => (
  <Card>
    <SectionTitle title="Lưu ý từ Thợ Velmora" />
    {noteTMSData.map((note) => (
      <MyText key={note} text={note} category="body.2" style={styles.note} />
    ))}
  </Card>
)

type BookingFormBodyProps = {
  /** Empty when the customer has none. */
  address: string
  hasUsableAddress: boolean
  changeDifAddress: () => void
  isLoadingTimes: boolean
  reloadTimeClean: () => void
  isPointOfUse: boolean
  onPressCheckAllowUseVudiverPoint: () => void
  isBtnCreateOrderPressed: boolean
  deleteAll: () => void
  /** The fields that the screen puts the focus on when something is missing or wrong there. */
  fields: Record<'name' | 'phone' | 'taxCode', RefObject<TextInput | null>> & {
    time: Ref<{ focus: () => void }>
  }
}

/** Everything that a booking needs beside the services. */
export function BookingFormBody(props: BookingFormBodyProps) {
  const { address, isLoadingTimes, fields } = props
  return (
    <>
      <BookingVouchers
        fetching={isLoadingTimes}
        isPointOfUse={props.isPointOfUse}
        onPressCheckAllowUseVudiverPoint={props.onPressCheckAllowUseVudiverPoint}
      />
      <ContactSection fields={fields} />
      <TMSDeliveryAddress text={address} onPress={props.changeDifAddress} />
      <VisitTimeSection
        ref={fields.time}
        hasAddress={props.hasUsableAddress}
        isLoading={isLoadingTimes}
        onReload={props.reloadTimeClean}
      />
      <TMSSelectPaymentMethod />
      <InvoiceAndNoteSection
        taxCode={fields.taxCode}
        isBtnCreateOrderPressed={props.isBtnCreateOrderPressed}
      />
      <MediaSection />
      <TMSPolicyNote />
      <RemoveButton text="XOÁ DỊCH VỤ" onPress={props.deleteAll} />
    </>
  )
}

const styles = StyleSheet.create({ note: { color: ink.plain, lineHeight: 20 } })
