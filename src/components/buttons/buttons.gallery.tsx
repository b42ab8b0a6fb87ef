import { NavigationContext } from '@react-navigation/native'
import { type ComponentProps, useState } from 'react'
import { View } from 'react-native'
import type { GalleryExample } from '@/components/gallery/types'
import { MyText } from '@/components/text/MyText'
import { Colors } from '@/foundation/theme/colors'
import { radius, shadow } from '@/foundation/theme/shape'
import { BottomActionButton } from './BottomActionButton'
import { Button } from './Button'
import { ButtonBack } from './ButtonBack'
import { ButtonWithKeyBoard } from './ButtonWithKeyBoard'
import { CloseButton, CloseButtonNew } from './CloseButton'
import { TechHelpCallButton } from './TechHelpCallButton'
import { TouchableDebounce } from './TouchableDebounce'
import { VudiverButton } from './VudiverButton'

const yellow = { backgroundColor: Colors.PRIMARY, alignSelf: 'stretch' } as const
const row = { flexDirection: 'row', gap: 12 } as const
const card = {
  ...shadow.card,
  padding: 20,
  borderRadius: radius.large,
  backgroundColor: Colors.WHITE,
} as const

const elsewhere = { canGoBack: () => true, goBack: () => {} } as ComponentProps<
  typeof NavigationContext.Provider
>['value']

function LoadsForAMoment() {
  const [isLoading, setLoading] = useState(false)
  return (
    <ButtonWithKeyBoard
      text="Gửi yêu cầu"
      isLoading={isLoading}
      onPress={() => {
        setLoading(true)
        setTimeout(() => setLoading(false), 1500)
      }}
    />
  )
}

function CountsPresses() {
  const [presses, setPresses] = useState(0)
  return (
    <TouchableDebounce style={card} onPress={() => setPresses(presses + 1)}>
      <MyText text={`Nhấn nhanh nhiều lần: ${presses}`} category="subtitle.2" />
    </TouchableDebounce>
  )
}

export default [
  {
    name: 'Button',
    Example: () => (
      <View style={{ gap: 12 }}>
        <Button style={yellow}>Đồng ý</Button>
        <Button style={yellow} isLoading />
        <Button style={yellow} isDisabled disabledStyle={null}>
          Không khả dụng
        </Button>
      </View>
    ),
  },
  { name: 'ButtonWithKeyBoard', Example: () => <ButtonWithKeyBoard /> },
  { name: 'ButtonWithKeyBoard, disabled', Example: () => <ButtonWithKeyBoard isDisabled /> },
  { name: 'ButtonWithKeyBoard, loads when pressed', Example: LoadsForAMoment },
  {
    name: 'VudiverButton',
    Example: () => (
      <View style={{ gap: 12 }}>
        <VudiverButton text="Đặt lịch vệ sinh máy lạnh" />
        <VudiverButton text="Đặt thêm" type="secondary" iconImage="ic_plus_add" />
        <VudiverButton text="Không khả dụng" disabled />
        <View style={row}>
          <VudiverButton text="ĐÓNG" type="gray" containerStyle={{ flex: 1 }} />
          <VudiverButton text="THỬ LẠI" containerStyle={{ flex: 1 }} />
        </View>
        <VudiverButton text="Xem tất cả ưu đãi dành cho khách hàng Nguyễn Hoàng Phương Quỳnh tháng này" />
      </View>
    ),
  },
  {
    name: 'BottomActionButton',
    isWide: true,
    Example: () => (
      <View style={{ height: 72 }}>
        <BottomActionButton text="Mua sản phẩm" />
      </View>
    ),
  },
  {
    name: 'CloseButton, CloseButtonNew, ButtonBack',
    Example: () => (
      <View style={[card, row, { marginTop: 8, alignItems: 'center' }]}>
        <CloseButton />
        <NavigationContext value={elsewhere}>
          <ButtonBack />
        </NavigationContext>
        <MyText text="Thông báo" category="bold.title.3" style={{ flex: 1, color: Colors.NEUTRALS_100 }} />
        <CloseButtonNew />
      </View>
    ),
  },
  { name: 'TouchableDebounce', Example: CountsPresses },
  {
    name: 'TechHelpCallButton',
    Example: () => (
      <View style={{ height: 80, alignItems: 'flex-end' }}>
        <TechHelpCallButton />
      </View>
    ),
  },
] satisfies GalleryExample[]
