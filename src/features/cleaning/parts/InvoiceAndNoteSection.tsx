import { type RefObject, useRef } from 'react'
import { type TextInput, View } from 'react-native'
import { ChoiceGroup, ChoiceRow } from '@/components/check/ChoiceRow'
import { ErrorLine } from '@/components/inputs/ErrorLine'
import { Input } from '@/components/inputs/Input'
import { TextBox } from '@/components/inputs/TextBox'
import { Card } from '@/components/surfaces/Card'
import { validateTax } from '../tmsHelpers'
import { useBookingForm } from './useBookingForm'

const TAX_CODE_RULE =
  'Mã số thuế phải đúng 10 ký tự số, hoặc đúng 14 ký tự, trong đó ký tự thứ 11 là dấu gạch ngang, các ký tự còn lại là số.'

type InvoiceAndNoteSectionProps = {
  /** True once the customer has tried to book. Only then does the form point out a wrong tax code. */
  isBtnCreateOrderPressed: boolean
  taxCode: RefObject<TextInput | null>
}

export function InvoiceAndNoteSection({ isBtnCreateOrderPressed, taxCode }: InvoiceAndNoteSectionProps) {
  const [{ checkedCompanyBill: bill, contentNote }, edit] = useBookingForm()
  const name = useRef<TextInput>(null)
  const address = useRef<TextInput>(null)
  const editBill = (change: Partial<typeof bill>) => edit({ checkedCompanyBill: { ...bill, ...change } })

  return (
    <Card>
      <ChoiceGroup label="Hoá đơn" isMany>
        <ChoiceRow
          isMany
          title="Xuất hóa đơn công ty"
          isChosen={bill.ischecked}
          onPress={() => editBill({ ischecked: !bill.ischecked })}
        />
      </ChoiceGroup>
      {bill.ischecked ? (
        <>
          <View>
            <Input
              newRef={taxCode}
              title="Mã số thuế"
              placeholder="Mã số thuế"
              isRequired
              maxLength={14}
              value={bill.companyTaxNo}
              onChangeText={(text) => editBill({ companyTaxNo: text.trim() })}
              onSubmitEditing={() => !bill.companyName && name.current?.focus()}
            />
            <ErrorLine
              isShown={isBtnCreateOrderPressed && !validateTax(bill.companyTaxNo)}
              text={TAX_CODE_RULE}
            />
          </View>
          <Input
            newRef={name}
            title="Tên công ty"
            placeholder="Nhập tên công ty"
            isRequired
            value={bill.companyName}
            onChangeText={(companyName) => editBill({ companyName })}
            onSubmitEditing={() => !bill.companyAddress && address.current?.focus()}
          />
          <Input
            newRef={address}
            title="Địa chỉ công ty"
            placeholder="Nhập địa chỉ công ty"
            isRequired
            value={bill.companyAddress}
            onChangeText={(companyAddress) => editBill({ companyAddress })}
          />
        </>
      ) : null}
      <TextBox
        label="Ghi chú thêm (nếu có)"
        autoCorrect={false}
        placeholder="Ghi chú thêm (nếu có)"
        value={contentNote}
        onChangeText={(text) => edit({ contentNote: text })}
        height={80}
      />
    </Card>
  )
}
