import { useState } from 'react'
import { View } from 'react-native'
import { LoginInput } from '@/components/forModules/LoginInput'
import { MyTextInput } from '@/components/forModules/MyTextInput'
import { OtpUnderlineInput } from '@/components/forModules/OtpUnderlineInput'
import type { GalleryExample } from '@/components/gallery/types'
import { Input, type InputProps } from './Input'
import { OtpFieldInput } from './OtpFieldInput'
import { PasswordInput, type PasswordInputProps } from './PasswordInput'
import { SearchField } from './SearchField'
import { SelectField } from './SelectField'
import { SelectRows } from './SelectRows'

function Typed({ value: initial = '', ...props }: InputProps) {
  const [value, setValue] = useState(initial)
  return <Input {...props} value={value} onChangeText={setValue} onPressClearAllText={() => setValue('')} />
}

function Secret({ value: initial = '', ...props }: PasswordInputProps) {
  const [value, setValue] = useState(initial)
  return <PasswordInput {...props} value={value} onChangeText={setValue} />
}

/** Phone numbers begin with 0; the error goes with the first correction. */
function Phone() {
  const [value, setValue] = useState('')
  const [msgError, setError] = useState('')
  return (
    <Input
      title="Nhập số điện thoại"
      placeholder="Số điện thoại của bạn"
      isRequired
      keyboardType="number-pad"
      value={value}
      msgError={msgError}
      onChangeText={(text) => {
        setValue(text)
        setError('')
      }}
      onPressClearAllText={() => {
        setValue('')
        setError('')
      }}
      onSubmitEditing={() =>
        setError(value.startsWith('0') ? '' : 'Số điện thoại không đúng. Bạn vui lòng nhập lại.')
      }
    />
  )
}

/** Only 123456 is right. */
function Code({ Field }: { Field: typeof OtpFieldInput | typeof OtpUnderlineInput }) {
  const [msgError, setError] = useState('')
  return (
    <Field
      title="Nhập mã xác thực"
      msgError={msgError}
      onChange={(code) => {
        if (code.length < 6) setError('')
      }}
      onFulfill={(code) => setError(code === '123456' ? '' : 'Mã xác thực không đúng. Vui lòng thử lại.')}
    />
  )
}

function OldFields() {
  const [name, setName] = useState('')
  const [phone, setPhone] = useState('0912 345 678')
  return (
    <View style={{ gap: 24 }}>
      <LoginInput
        titleHeader="Họ và tên"
        placeholder="Nguyễn Văn A"
        isEdit
        value={name}
        onChangeText={setName}
      />
      <MyTextInput
        accessibilityLabel="Số điện thoại"
        keyboardType="number-pad"
        onlyNumber
        displayFormatFone
        value={phone}
        onChangeText={setPhone}
      />
    </View>
  )
}

function Search() {
  const [value, setValue] = useState('')
  return <SearchField value={value} onChangeText={setValue} />
}

export default [
  { name: 'Input', Example: Phone },
  {
    name: 'Input: filled, wrong, to be edited, locked',
    Example: () => (
      <View style={{ gap: 16 }}>
        <Typed title="Họ và tên" value="Nguyễn Hoàng Thị Phương Quỳnh" alwaysShowClear />
        <Typed
          title="Thư điện tử"
          value="quynh.nguyen@"
          alwaysShowClear
          msgError="Địa chỉ thư điện tử chưa đúng. Anh/Chị vui lòng kiểm tra lại phần sau dấu @."
        />
        <Typed title="Nhóm hàng khác" value="Đồ dùng nhà bếp" isEdit />
        <Typed title="Số điện thoại" value="0912 345 678" canEdit editable={false} hideClearBtn />
      </View>
    ),
  },
  {
    name: 'PasswordInput',
    Example: () => (
      <View style={{ gap: 8 }}>
        <Secret isRequired isShowPass fromSplash />
        <Secret
          title="Xác nhận mật khẩu"
          placeholder="Nhập lại mật khẩu mới"
          value="Zelvano1"
          isRequired
          isShowPass
          msgError="Mật khẩu không khớp"
        />
      </View>
    ),
  },
  { name: 'OtpFieldInput', Example: () => <Code Field={OtpFieldInput} /> },
  {
    name: 'OtpFieldInput: out of time',
    Example: () => (
      <OtpFieldInput
        title="Nhập mã xác thực"
        valueOTP="402196"
        isOtpTimeOut
        msgError="Mã xác thực đã hết hiệu lực. Bạn vui lòng chọn:"
      />
    ),
  },
  { name: 'OtpUnderlineInput', Example: () => <Code Field={OtpUnderlineInput} /> },
  { name: 'LoginInput, MyTextInput', Example: OldFields },
  {
    name: 'SelectField',
    Example: () => (
      <SelectField
        title="Phường / Xã"
        placeholder="Chọn Phường / Xã"
        msgError="Vui lòng chọn Phường/ Xã"
        onPress={() => {}}
      />
    ),
  },
  { name: 'SearchField', Example: Search },
  {
    name: 'SelectRows',
    Example: () => (
      <SelectRows
        rows={[
          { name: 'Tỉnh/ Thành phố', value: 'TP. Hồ Chí Minh', onPress: () => {} },
          {
            name: 'Quận/ Huyện',
            placeholder: 'Chọn Quận/ Huyện',
            msgError: 'Chị vui lòng chọn Quận/ Huyện',
            onPress: () => {},
          },
          { name: 'Phường/ Xã', placeholder: 'Chọn Phường/ Xã', isDisabled: true, onPress: () => {} },
        ]}
      />
    ),
  },
] satisfies GalleryExample[]
