import { View } from 'react-native'
import { Switch } from '@/components/check/Switch'
import type { GalleryExample } from '@/components/gallery/types'
import { Amount } from '@/components/text/Amount'
import { MyText } from '@/components/text/MyText'
import { Colors } from '@/foundation/theme/colors'
import { Card } from './Card'
import { Fact } from './Fact'
import { IconTile } from './IconTile'
import { InfoBox } from './InfoBox'
import { Row, RowGroup } from './Row'
import { SectionTitle } from './SectionTitle'

const nothing = () => {}

export default [
  {
    name: 'SectionTitle',
    Example: () => <SectionTitle title="Ưu đãi dành cho chị" action="Xem thêm" onPressAction={nothing} />,
  },
  {
    name: 'Card',
    Example: () => (
      <Card onPress={nothing}>
        <MyText text="Cả thẻ là một nút." category="body.2" />
      </Card>
    ),
  },
  {
    name: 'Row, RowGroup',
    Example: () => (
      <RowGroup>
        <Row title="Thông tin cá nhân" icon="ic_user" onPress={nothing} />
        <Row
          title="Địa chỉ nhận quà"
          icon="ic_location"
          right={<MyText text="128 Trần Quang Khải, Phường Tân Định" category="body.2" numberOfLines={2} />}
        />
        <Row title="Cửa hàng gần bạn" note="Mở cửa đến 22:00" icon="ic_location" onPress={nothing} />
        <Row
          title="Xác nhận điểm vào tài khoản"
          icon="ic_coin_bag"
          onPressInfo={nothing}
          right={<Switch value onValueChange={nothing} label="Xác nhận điểm vào tài khoản" />}
        />
      </RowGroup>
    ),
  },
  {
    name: 'IconTile',
    Example: () => (
      <View style={{ flexDirection: 'row', justifyContent: 'space-around' }}>
        <IconTile
          title={'Theo dõi\nđơn hàng'}
          icon="ic_delivery_color"
          color={Colors.GREEN_1000}
          onPress={nothing}
        />
        <IconTile
          title={'Thanh toán\nđiện'}
          icon="ic_light_bulb"
          color={Colors.ORANGE_1000}
          onPress={nothing}
        />
      </View>
    ),
  },
  {
    name: 'Fact',
    Example: () => (
      <Card>
        <Fact label="Người đặt hàng: " value="Nguyễn Hoàng Phương Quỳnh" />
        <Fact label="Giao hàng tại: " value="128 Trần Quang Khải, Phường Tân Định, Quận 1" isLong />
        <Fact label="Tổng đơn hàng: ">
          <Amount value={8_280_000} unit="money" />
        </Fact>
      </Card>
    ),
  },
  {
    name: 'InfoBox',
    Example: () => (
      <Card>
        <InfoBox icon="ic_location" text="128 Trần Quang Khải, Phường Tân Định, Quận 1, TP. Hồ Chí Minh" />
        <InfoBox icon="ic_clock" text="Ngày mai (22/12) 08:00 - 12:00" />
      </Card>
    ),
  },
] satisfies GalleryExample[]
