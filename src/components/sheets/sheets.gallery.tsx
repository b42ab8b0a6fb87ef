import { useRef, useState } from 'react'
import { View } from 'react-native'
import { ButtonRow } from '@/components/buttons/ButtonRow'
import { VudiverButton } from '@/components/buttons/VudiverButton'
import { BottomSheetUpdateApp } from '@/components/forModules/BottomSheetUpdateApp'
import { WrapperBottomSheet, type WrapperBottomSheetProps } from '@/components/forModules/WrapperBottomSheet'
import type { GalleryExample } from '@/components/gallery/types'
import { Input } from '@/components/inputs/Input'
import { ListPage } from '@/components/lists/ListPage'
import { Chip } from '@/components/marks/Chip'
import { Row } from '@/components/surfaces/Row'
import { MyText } from '@/components/text/MyText'
import { ActionSheet } from './ActionSheet'
import { BottomSheetWithHeader } from './BottomSheetWithHeader'
import type { SheetRef } from './SheetFrame'

const TEXT =
  'Phiếu giảm 50.000₫ cho đơn vệ sinh máy lạnh từ 300.000₫. Áp dụng đến hết ngày 31/12 tại tất cả tỉnh, thành.'
const CHAINS = ['Tất cả', 'Norbavia', 'Velmora', 'Pellora', 'Thợ Velmora']
const WARDS = Array.from({ length: 40 }, (_, index) => `Phường ${index + 1}`)

function Filter() {
  const sheet: SheetRef = useRef(null)
  const [chosen, choose] = useState(CHAINS[0])
  const close = () => sheet.current?.close()
  return (
    <>
      <VudiverButton text="Bộ lọc" onPress={() => sheet.current?.present()} />
      <BottomSheetWithHeader ref={sheet} title="Bộ lọc">
        <View role="radiogroup" style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
          {CHAINS.map((name) => (
            <Chip
              key={name}
              text={name}
              isChosen={name === chosen}
              onPress={() => choose(name)}
              style={{ minWidth: '48%' }}
            />
          ))}
        </View>
        <ButtonRow>
          <VudiverButton text="XOÁ BỘ LỌC" type="gray" onPress={close} />
          <VudiverButton text="ÁP DỤNG" onPress={close} />
        </ButtonRow>
      </BottomSheetWithHeader>
    </>
  )
}

function Form() {
  const sheet: SheetRef = useRef(null)
  const [name, setName] = useState('')
  return (
    <>
      <VudiverButton text="Biểu mẫu" onPress={() => sheet.current?.present()} />
      <BottomSheetWithHeader ref={sheet} title="Người nhận quà">
        <Input title="Họ và tên" value={name} onChangeText={setName} />
        <VudiverButton text="LƯU" onPress={() => sheet.current?.close()} />
      </BottomSheetWithHeader>
    </>
  )
}

function List() {
  const sheet: SheetRef = useRef(null)
  return (
    <>
      <VudiverButton text="Danh sách" onPress={() => sheet.current?.present()} />
      <BottomSheetWithHeader ref={sheet} title="Chọn Phường / Xã" snapPointsList={['60%', '90%']}>
        <ListPage
          data={WARDS}
          contentContainerStyle={{ gap: 0 }}
          renderItem={({ item }) => <Row title={item} onPress={() => sheet.current?.close()} />}
        />
      </BottomSheetWithHeader>
    </>
  )
}

function Long() {
  const sheet: SheetRef = useRef(null)
  return (
    <>
      <VudiverButton text="Nội dung dài" onPress={() => sheet.current?.present()} />
      <BottomSheetWithHeader ref={sheet} title="Thể lệ chương trình">
        <MyText text={Array.from({ length: 16 }, () => TEXT).join('\n\n')} style={{ lineHeight: 20 }} />
        <VudiverButton text="ĐÃ HIỂU" onPress={() => sheet.current?.close()} />
      </BottomSheetWithHeader>
    </>
  )
}

function Actions() {
  const [isOpen, setOpen] = useState(false)
  return (
    <>
      <VudiverButton text="Tin nhắn" onPress={() => setOpen(true)} />
      {isOpen ? (
        <ActionSheet
          options={['Sao chép', 'Thu hồi', 'Quay lại']}
          cancelIndex={2}
          destructiveIndex={1}
          onChoose={() => setOpen(false)}
        />
      ) : null}
    </>
  )
}

function Panel({ name, ...props }: WrapperBottomSheetProps & { name: string }) {
  const sheet: SheetRef = useRef(null)
  return (
    <>
      <VudiverButton text={name} onPress={() => sheet.current?.present()} />
      <WrapperBottomSheet {...props} ref={sheet}>
        <MyText text={TEXT} style={{ padding: 16, lineHeight: 22 }} />
      </WrapperBottomSheet>
    </>
  )
}

function Update({ isMandatory }: { isMandatory: boolean }) {
  const [isVisible, show] = useState(false)
  const close = () => show(false)
  return (
    <>
      <VudiverButton text={isMandatory ? 'Bắt buộc' : 'Bản cập nhật'} onPress={() => show(true)} />
      <BottomSheetUpdateApp
        isVisible={isVisible}
        isMandatory={isMandatory}
        onPressUpdate={close}
        onPressDimiss={close}
      />
    </>
  )
}

export default [
  { name: 'BottomSheetWithHeader, a filter', Example: Filter },
  { name: 'BottomSheetWithHeader, a form', Example: Form },
  { name: 'BottomSheetWithHeader, a list', Example: List },
  { name: 'BottomSheetWithHeader, more than fits', Example: Long },
  { name: 'ActionSheet', Example: Actions },
  {
    name: 'WrapperBottomSheet',
    Example: () => <Panel name="Sheet" showDefaultHeader snapPoints={['50%', '95%']} />,
  },
  {
    name: 'WrapperBottomSheet, loading',
    Example: () => (
      <Panel
        name="Loading sheet"
        isLoading
        textLoading="Đang kiểm tra phiếu khuyến mãi"
        snapPoints={['50%']}
      />
    ),
  },
  { name: 'BottomSheetUpdateApp', Example: () => <Update isMandatory={false} /> },
  { name: 'BottomSheetUpdateApp, mandatory', Example: () => <Update isMandatory /> },
] satisfies GalleryExample[]
