import { View } from 'react-native'
import { Page, type PageProps, Sample } from './Sample'

const WEIGHTS = [
  'thin',
  'extra-light',
  'light',
  'regular',
  'medium',
  'semiBold',
  'bold',
  'extra-bold',
  'black',
]

const MESSAGE =
  'Đơn hàng @bold:{SO24100018} sẽ giao trước 18:00. Xem thêm tại www.zelvano.example, gọi 1900 0000 ' +
  'hoặc gửi thư đến hotro@zelvano.example. @hyperlink:{Điều khoản giao hàng}'

const STORY =
  'Chương trình tích điểm dành cho khách hàng của tất cả chuỗi cửa hàng trong tập đoàn. Mỗi hoá đơn được cộng ' +
  'điểm ngay tại quầy, và điểm của chuỗi này dùng được ở chuỗi kia. Điểm có hạn một năm kể từ ngày tích. ' +
  'Quý khách có thể đổi điểm lấy phiếu mua hàng, quà tặng hoặc lượt chơi trong các chương trình theo mùa. ' +
  'Nhân viên tại cửa hàng luôn sẵn lòng hướng dẫn.'

/** Letters of all weights, texts whose links can be pressed, and long texts that fold. */
export const Texts = ({ kit }: PageProps) => (
  <Page>
    <Sample kit={kit} name="MyText: typeFont">
      <View style={{ gap: 4 }}>
        {WEIGHTS.map((weight) => (
          <kit.MyText key={weight} text={`Tích điểm mỗi ngày (${weight})`} typeFont={weight} addSize={2} />
        ))}
      </View>
    </Sample>
    <Sample kit={kit} name="MyText: isParseText">
      <kit.MyText text={MESSAGE} isParseText style={{ lineHeight: 22 }} hyperLinkPress={() => {}} />
    </Sample>
    <Sample kit={kit} name="MyText: onCall">
      <kit.MyText text="1900 0000" onCall typeFont="medium" addSize={4} style={{ color: '#0057BE' }} />
    </Sample>
    <Sample kit={kit} name="BaseTextShowMore">
      <kit.BaseTextShowMore content={STORY} maxLine={3} lineHeight={20} />
    </Sample>
  </Page>
)
