import { type RefObject, useState } from 'react'
import { StyleSheet, type TextInput, View } from 'react-native'
import { ChoiceGroup, ChoiceRow } from '@/components/check/ChoiceRow'
import { Input } from '@/components/inputs/Input'
import { Card } from '@/components/surfaces/Card'
import { SectionTitle } from '@/components/surfaces/SectionTitle'
import { useCustomer } from '@/foundation/utils/customer'
import { unbrokenPhoneNumber } from '@/foundation/utils/phone'
import { keyboard } from '@/platform/keyboard'
import { validateContactName, validateCustomerPhone, validateFullnameInput } from '../bookingOrder'
import { isProfileInfoNone } from '../tmsPaymentRules'
import { useBookingForm } from './useBookingForm'

type GenderChoiceProps = { label: string; value: number; onChange: (gender: 0 | 1) => void }

const GenderChoice = ({ label, value, onChange }: GenderChoiceProps) => (
  <ChoiceGroup label={label}>
    <View style={styles.genders}>
      <ChoiceRow title="Anh" isChosen={value === 1} onPress={() => onChange(1)} />
      <ChoiceRow title="Chị" isChosen={value === 0} onPress={() => onChange(0)} />
    </View>
  </ChoiceGroup>
)

export type RelativeFields = { name: RefObject<TextInput | null>; phone: RefObject<TextInput | null> }

/** Whom the technician meets: the customer or a relative. */
export function ContactSection({ fields }: { fields: RelativeFields }) {
  const [{ infoCustomer: contact, profileNoneInfo: own }, edit] = useBookingForm()
  const [errors, setErrors] = useState({ name: '', phone: '' })
  const customer = useCustomer()
  const { gender, fullName, phoneNumber = '' } = customer
  const editContact = (change: Partial<typeof contact>) => edit({ infoCustomer: { ...contact, ...change } })

  function changePhone(text: string): void {
    const ContactPhone = text.replace(/\s/g, '')
    setErrors({ ...errors, phone: validateCustomerPhone(ContactPhone) })
    editContact({ ContactPhone })
  }

  return (
    <Card>
      <SectionTitle title="Thông tin liên hệ" />
      <ChoiceGroup label="Thông tin liên hệ">
        <ChoiceRow
          title={
            contact.isCheckedMysefl
              ? `Chính tôi (${gender} ${fullName} - ${unbrokenPhoneNumber(phoneNumber)})`
              : 'Chính tôi'
          }
          isChosen={contact.isCheckedMysefl}
          onPress={() => editContact({ isCheckedMysefl: true })}
        />
        {isProfileInfoNone(customer) ? (
          <View style={styles.fields}>
            <Input
              title="Họ và tên"
              isRequired
              value={own.fullName}
              onChangeText={(text) => edit({ profileNoneInfo: { ...own, fullName: text } })}
              msgError={validateFullnameInput(own.fullName)}
            />
            <GenderChoice
              label="Xưng hô của tôi"
              value={own.gender}
              onChange={(chosen) => edit({ profileNoneInfo: { ...own, gender: chosen } })}
            />
          </View>
        ) : null}
        <ChoiceRow
          title="Người thân"
          isChosen={!contact.isCheckedMysefl}
          onPress={() => editContact({ isCheckedMysefl: false })}
        />
        {contact.isCheckedMysefl ? null : (
          <View style={styles.fields}>
            <GenderChoice
              label="Xưng hô của người thân"
              value={contact.ContactGender}
              onChange={(ContactGender) => editContact({ ContactGender })}
            />
            <Input
              newRef={fields.name}
              title="Họ và tên"
              isRequired
              returnKeyType="next"
              value={contact.ContactName}
              onChangeText={(ContactName) => {
                setErrors({ ...errors, name: validateContactName(ContactName) })
                editContact({ ContactName })
              }}
              onPressClearAllText={() => editContact({ ContactName: '' })}
              onSubmitEditing={() => fields.phone.current?.focus()}
              msgError={errors.name}
            />
            <Input
              newRef={fields.phone}
              title="Số điện thoại"
              isRequired
              keyboardType="phone-pad"
              returnKeyType="done"
              value={contact.ContactPhone}
              onChangeText={changePhone}
              onSubmitEditing={() => keyboard.dismiss()}
              msgError={errors.phone}
            />
          </View>
        )}
      </ChoiceGroup>
    </Card>
  )
}

const styles = StyleSheet.create({
  genders: { flexDirection: 'row', gap: 32 },
  fields: { gap: 12, paddingTop: 8, paddingBottom: 12 },
})
