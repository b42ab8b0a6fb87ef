import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import { useRef } from 'react'
import { StyleSheet } from 'react-native'
import { VudiverButton } from '@/components/buttons/VudiverButton'
import type { GalleryExample } from '@/components/gallery/types'
import { MyText } from '@/components/text/MyText'
import { BottomSheetWithHeader, type BottomSheetWithHeaderProps } from './BottomSheetWithHeader'
import { WrapperBottomSheet, type WrapperBottomSheetProps } from './WrapperBottomSheet'

const TEXT =
  'Phiếu giảm 50.000đ cho đơn vệ sinh máy lạnh từ 300.000đ. Áp dụng đến hết ngày 31/12 tại tất cả tỉnh, thành.'

type OpenerProps = { name: string; Sheet: typeof WrapperBottomSheet | typeof BottomSheetWithHeader }

function Opener({
  name,
  Sheet,
  ...props
}: OpenerProps & WrapperBottomSheetProps & BottomSheetWithHeaderProps) {
  const sheet = useRef<BottomSheetModal>(null)
  return (
    <>
      <VudiverButton text={name} onPress={() => sheet.current?.present()} />
      <Sheet {...props} ref={sheet}>
        <MyText text={TEXT} style={styles.text} />
      </Sheet>
    </>
  )
}

export default [
  {
    name: 'WrapperBottomSheet',
    Example: () => (
      <Opener name="Sheet" Sheet={WrapperBottomSheet} showDefaultHeader snapPoints={['50%', '95%']} />
    ),
  },
  {
    name: 'WrapperBottomSheet, loading',
    Example: () => (
      <Opener
        name="Loading sheet"
        Sheet={WrapperBottomSheet}
        isLoading
        textLoading="Đang kiểm tra phiếu khuyến mãi"
        snapPoints={['50%']}
      />
    ),
  },
  {
    name: 'BottomSheetWithHeader',
    Example: () => (
      <Opener name="Titled sheet" Sheet={BottomSheetWithHeader} title="Phiếu khuyến mãi của bạn" />
    ),
  },
  {
    name: 'BottomSheetWithHeader, two heights',
    Example: () => (
      <Opener
        name="Titled sheet, two heights"
        Sheet={BottomSheetWithHeader}
        title="Phiếu khuyến mãi"
        snapPointsList={['40%', '80%']}
      />
    ),
  },
] satisfies GalleryExample[]

const styles = StyleSheet.create({ text: { padding: 16, lineHeight: 22 } })
