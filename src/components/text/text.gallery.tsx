import { View } from 'react-native'
import { ShowMoreText } from '@/components/forModules/ShowMoreText'
import type { GalleryExample } from '@/components/gallery/types'
import { Amount } from './Amount'
import { MyText } from './MyText'
import { categoryNames, typeFontNames } from './styles'

const NAME = 'Nguyễn Hoàng Phương Quỳnh'
const LONG =
  'Quý khách vui lòng mang theo hoá đơn mua hàng và giấy tờ tuỳ thân khi đến nhận quà. Quà tặng không có giá trị quy đổi thành tiền mặt, không được chuyển nhượng và chỉ áp dụng tại các siêu thị trong danh sách. Chương trình có thể kết thúc sớm hơn dự kiến khi hết quà tặng.'

const sizes = (filter: (name: string) => boolean) => () => (
  <View style={{ gap: 8 }}>
    {categoryNames.filter(filter).map((name) => (
      <MyText key={name} category={name} text={`${name} ${NAME}`} numberOfLines={1} />
    ))}
  </View>
)

export default [
  { name: 'Type scale, headings', Example: sizes((name) => /^h[4-6]|title/.test(name)) },
  { name: 'Type scale, texts', Example: sizes((name) => !/^h\d|title/.test(name)) },
  {
    name: 'Weights',
    Example: () =>
      typeFontNames.map((name) => <MyText key={name} typeFont={name} text={`${name} ${NAME}`} />),
  },
  {
    name: 'Parsed text',
    Example: () => (
      <MyText
        isParsedText
        text="Mã của bạn là @bold:{VD2024}. Xem https://zelvano.example/qua-tang hoặc gọi 1800 1234 (miễn phí)."
      />
    ),
  },
  {
    name: 'Highlighted text',
    Example: () => <MyText isParsedText highlightText={['VD2024']} text="Mã quà tặng VD2024 đã sẵn sàng." />,
  },
  { name: 'Long text that folds', Example: () => <ShowMoreText content={LONG} lineHeight={20} /> },
  {
    name: 'Amount',
    Example: () => (
      <>
        <Amount value={1_290_000} unit="money" />
        <Amount value={1_250} unit="points" isChange />
        <Amount value={-320} unit="points" isChange />
      </>
    ),
  },
] satisfies GalleryExample[]
