import { type ComponentType, useState } from 'react'
import { View } from 'react-native'
import { MultiRadio } from '@/components/forModules/MultiRadio'
import type { GalleryExample } from '@/components/gallery/types'
import { BaseCheckBox, type BaseCheckBoxProps, BaseCheckBoxv2 } from './BaseCheckBox'
import { ChoiceGroup, ChoiceRow } from './ChoiceRow'
import { RadioGroup } from './RadioGroup'
import { Switch } from './Switch'

type Look = Omit<BaseCheckBoxProps, 'propsCheckbox'> & {
  round?: boolean
  Box: ComponentType<BaseCheckBoxProps>
}

function Toggled({ Box, round, ...look }: Look) {
  const [value, setValue] = useState(true)
  const propsCheckbox = { value, onValueChange: () => setValue(!value), contentCycle: round || null }
  return <Box {...look} propsCheckbox={propsCheckbox} />
}

const terms = {
  content: 'Tôi đồng ý với điều khoản sử dụng',
  allowTextPress: true,
  style: { marginLeft: 8 },
}
const radios = ['Giao trong giờ hành chính', 'Giao buổi tối', 'Giao cuối tuần'].map((title, value) => ({
  title,
  value,
  isSelected: value === 0,
}))

function Switched() {
  const [isOn, setOn] = useState(true)
  return (
    <View style={{ gap: 16 }}>
      <Switch value={isOn} onValueChange={setOn} label="Nhận thông báo" />
      <Switch value={!isOn} onValueChange={(value) => setOn(!value)} label="Đăng nhập bằng vân tay" />
      <Switch value isLoading onValueChange={setOn} label="Xác nhận điểm" />
    </View>
  )
}

export default [
  {
    name: 'BaseCheckBox',
    Example: () => (
      <View style={{ gap: 16 }}>
        <Toggled Box={BaseCheckBox} propContent={terms} />
        <Toggled Box={BaseCheckBox} propContent={terms} styleCheckBox={{ hideBackground: true }} />
        <Toggled Box={BaseCheckBox} propContent={terms} styleCheckBox={{ size: 20 }} round />
      </View>
    ),
  },
  {
    name: 'BaseCheckBoxv2',
    Example: () => (
      <View style={{ gap: 16 }}>
        <Toggled Box={BaseCheckBoxv2} propContent={terms} />
        <Toggled Box={BaseCheckBoxv2} propContent={terms} styleCheckBox={{ size: 20 }} round />
      </View>
    ),
  },
  { name: 'RadioGroup', Example: () => <RadioGroup isDefault /> },
  {
    name: 'MultiRadio',
    Example: () => (
      <View style={{ gap: 16 }}>
        <MultiRadio radios={radios} />
      </View>
    ),
  },
  { name: 'Switch', Example: Switched },
  {
    name: 'ChoiceRow',
    Example: () => (
      <ChoiceGroup label="Nơi nhận">
        <ChoiceRow
          title="Pellora Đa Kao"
          note="18 Đinh Tiên Hoàng, Phường Đa Kao, Quận 1"
          isChosen
          onPress={() => {}}
        />
        <ChoiceRow title="Pellora Cô Giang" isChosen={false} onPress={() => {}} />
        <ChoiceRow title="Đặt làm địa chỉ mặc định" isMany isChosen onPress={() => {}} />
      </ChoiceGroup>
    ),
  },
] satisfies GalleryExample[]
