import { StyleSheet, View } from 'react-native'
import { ChoiceRow } from '@/components/check/ChoiceRow'
import { RadioGroup } from '@/components/check/RadioGroup'
import { Input } from '@/components/inputs/Input'
import { Card } from '@/components/surfaces/Card'
import { InfoBox } from '@/components/surfaces/InfoBox'
import { SectionTitle } from '@/components/surfaces/SectionTitle'
import { MyText } from '@/components/text/MyText'
import { Picture } from '@/foundation/pictures/Picture'
import { ink } from '@/foundation/theme/roles'
import { useCustomer } from '@/foundation/utils/customer'
import { unbrokenPhoneNumber } from '@/foundation/utils/phone'
import { nameProblem, type Problems, phoneProblem, type Receiver } from '../order'

type OtherFormProps = {
  receiver: Receiver
  problems: Problems
  onChange: (receiver: Receiver, problems: Problems) => void
  onSubmit: () => void
}

/** The fields about somebody else. */
function OtherForm({ receiver, problems, onChange, onSubmit }: OtherFormProps) {
  const { gender } = useCustomer()
  const field = { isRequired: true, returnKeyType: 'done', onSubmitEditing: onSubmit } as const
  return (
    <>
      <MyText
        text="Vui lòng cung cấp thông tin người nhận để nhân viên giao hàng có thể liên lạc"
        category="body.2"
        style={styles.text}
      />
      <Input
        {...field}
        title="Họ và tên"
        placeholder="Nhập họ và tên"
        value={receiver.name}
        onChangeText={(name) =>
          onChange({ ...receiver, name }, { ...problems, name: nameProblem(name, gender) })
        }
        msgError={problems.name}
      />
      <RadioGroup
        isDefault
        label="Giới tính"
        onChangeSelect={(radios) => {
          const chosen = radios.find(({ isSelected }) => isSelected)
          onChange({ ...receiver, gender: Number(chosen?.value) }, problems)
        }}
      />
      <Input
        {...field}
        title="Số điện thoại"
        placeholder="Nhập số điện thoại"
        keyboardType="number-pad"
        value={receiver.phone}
        onChangeText={(phone) =>
          onChange({ ...receiver, phone }, { ...problems, phone: phoneProblem(phone, gender) })
        }
        msgError={problems.phone}
      />
    </>
  )
}

type OptionReceiveProps = Omit<OtherFormProps, 'receiver'> & {
  /** Only set when somebody else receives the gift. */
  receiver?: Receiver
  /** Left out where only the customer can have the gift. */
  onToggle?: () => void
}

/** Who receives the gift. */
export function OptionReceive({ receiver, onToggle, ...form }: OptionReceiveProps) {
  const { gender, fullName = '', phoneNumber = '' } = useCustomer()
  return (
    <Card>
      <SectionTitle title="Thông tin liên hệ" />
      <InfoBox icon="ic_group" text={`${gender} ${fullName} - ${unbrokenPhoneNumber(phoneNumber)}`} />
      {onToggle ? (
        <View style={styles.toggle}>
          <ChoiceRow
            isMany
            title="Gọi người nhận hàng thay"
            isChosen={!!receiver}
            right={<Picture name="ic_contact" size={24} color={ink.plain} />}
            onPress={onToggle}
          />
        </View>
      ) : null}
      {receiver ? <OtherForm {...form} receiver={receiver} /> : null}
    </Card>
  )
}

const styles = StyleSheet.create({
  // The row already has space above and below.
  toggle: { marginVertical: -8 },
  text: { color: ink.quiet, lineHeight: 20 },
})
