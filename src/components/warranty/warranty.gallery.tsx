import { View } from 'react-native'
import type { GalleryExample } from '@/components/gallery/types'
import {
  ButtonRequest,
  ItemDetailGuarantee,
  ItemStatus,
  ItemStatusNew,
  NotifiStatusRequestV2,
  RatingGuarantee,
  StatusRequestedGuarantee,
} from '.'

const product = {
  productName: 'Máy lạnh Sora 1.5 HP Inverter',
  typeWarranty: 'Còn bảo hành',
  iMei: '352099001761481',
  outOfSystemDate: '2026-03-12T08:00:00',
  toDate: '2028-03-12T08:00:00',
  createdDate: 1_790_000_000_000,
  jobCardStatus: 'Đang sửa chữa',
}
const nothing = () => {}

export default [
  { name: 'ItemStatus', isWide: true, Example: () => <ItemStatus data={product} /> },
  {
    name: 'ItemStatusNew, ButtonRequest',
    isWide: true,
    Example: () => (
      <View>
        <ItemStatusNew data={product}>
          <ButtonRequest selectRequest={nothing} typeWarranty="Còn bảo hành" />
        </ItemStatusNew>
        <ItemStatusNew data={{ ...product, iMei: 'null' }} objStatus={{ title: 'Hết bảo hành' }}>
          <StatusRequestedGuarantee data={product} detailRequest={nothing} />
        </ItemStatusNew>
      </View>
    ),
  },
  {
    name: 'ItemDetailGuarantee',
    isWide: true,
    Example: () => (
      <ItemDetailGuarantee
        data={{
          jobCardStatusID: 0,
          description: 'Máy không lạnh sau 15 phút.',
          createdDate: 1_790_000_000_000,
        }}
        previewMedia={nothing}
      />
    ),
  },
  {
    name: 'RatingGuarantee',
    isWide: true,
    Example: () => (
      <RatingGuarantee
        data={{
          questionName: 'Thái độ của kỹ thuật viên thế nào?',
          listAnswer: ['Tệ', 'Kém', 'Được', 'Tốt', 'Rất tốt'].map((answerName, answerID) => ({
            answerID,
            answerName,
          })),
        }}
        sentRating={nothing}
      />
    ),
  },
  {
    name: 'NotifiStatusRequestV2',
    Example: () => (
      <NotifiStatusRequestV2
        isResult
        gender="Chị"
        fullName="Nguyễn Hoàng Phương Quỳnh"
        textFeature="bảo hành"
        textButton="Đóng"
      />
    ),
  },
] satisfies GalleryExample[]
