import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { HeaderHistoryFinance } from '@/components/forModules/containers/HeaderHistoryFinance'
import { GradientText } from '@/components/forModules/GradientText'
import type { GalleryExample } from '@/components/gallery/types'
import { WithCustomer } from '@/components/gallery/WithCustomer'
import { MyText } from '@/components/text/MyText'
import { Colors } from '@/foundation/theme/colors'
import { themeImages } from '@/foundation/theme/images'
import { BackgroundFastImage } from './BackgroundFastImage'
import { HeaderLogin } from './HeaderLogin'
import { ButtonLogout, HeaderMenu } from './HeaderMenu'
import { HeaderProfile } from './HeaderProfile'

const none = () => {}
const GIFT = 'Quà tặng đặc biệt'
const LONG = 'Lịch sử đặt lịch vệ sinh thiết bị gia dụng của Quý Khách tại cửa hàng'

const examples: GalleryExample[] = [
  {
    name: 'HeaderMenu',
    isWide: true,
    Example: () => <HeaderMenu nameTitle="Chi tiết đơn hàng" onPressBack={none} />,
  },
  {
    name: 'HeaderMenu, long title and filter',
    isWide: true,
    Example: () => <HeaderMenu nameTitle={LONG} onPressBack={none} onPressFilter={none} />,
  },
  {
    name: 'HeaderMenu, filter at rest',
    isWide: true,
    Example: () => <HeaderMenu nameTitle="Lịch sử điểm" onPressBack={none} onPressFilter={none} isFetching />,
  },
  {
    name: 'HeaderMenu, unseen',
    isWide: true,
    Example: () => (
      <HeaderMenu nameTitle="Thông báo" onPressRight={none} notSeenData={Array.from({ length: 120 })} />
    ),
  },
  {
    name: 'HeaderMenu, close and gift',
    isWide: true,
    Example: () => <HeaderMenu nameTitle="Thể lệ chương trình" onPressGift={none} onPressClose={none} />,
  },
  {
    name: 'HeaderMenu, separate',
    isWide: true,
    Example: () => <HeaderMenu separate nameTitle="Liên kết nhãn hàng" onPressBack={none} />,
  },
  {
    name: 'HeaderMenu, separate and long',
    isWide: true,
    Example: () => <HeaderMenu separate nameTitle={LONG} onPressBack={none} onPressClose={none} />,
  },
  {
    name: 'HeaderHistoryFinance',
    isWide: true,
    Example: () => <HeaderHistoryFinance nameTitle="Lịch sử thanh toán" onPressBack={none} />,
  },
  { name: 'HeaderLogin', Example: () => <HeaderLogin title="Xác thực đăng nhập" /> },
  {
    name: 'HeaderProfile',
    isWide: true,
    Example: () => (
      <WithCustomer>
        <HeaderProfile customBaseViewStyle={{ height: 124 }} />
      </WithCustomer>
    ),
  },
  {
    name: 'HeaderProfile, detail',
    isWide: true,
    Example: () => {
      const [uri, setUri] = useState('')
      return (
        <WithCustomer>
          <HeaderProfile
            detail
            actionUploadImage={([picture]) => setUri(picture.uri)}
            customBaseViewStyle={{ height: 190 }}
          >
            <MyText text={uri && 'Đã chọn ảnh'} style={{ padding: 16, textAlign: 'center' }} />
          </HeaderProfile>
        </WithCustomer>
      )
    },
  },
  { name: 'ButtonLogout', Example: () => <ButtonLogout item={{ icon: 'ic_logout', title: 'Đăng xuất' }} /> },
  {
    name: 'GradientText',
    Example: () => (
      <GradientText colors={Colors.RED_GRADIENT} style={styles.gradient}>
        {GIFT}
      </GradientText>
    ),
  },
  {
    name: 'BackgroundFastImage',
    Example: () => (
      <BackgroundFastImage
        source={themeImages.IMAGE_SPLASH_V2}
        resizeMode="cover"
        style={styles.picture}
        imageStyle={styles.round}
      >
        <View style={styles.caption}>
          <MyText text="Nội dung trên ảnh" category="body.2" />
        </View>
      </BackgroundFastImage>
    ),
  },
]

export default examples

const styles = StyleSheet.create({
  gradient: { fontSize: 28, lineHeight: 36, fontFamily: 'Inter-Bold' },
  picture: { height: 96, justifyContent: 'flex-end' },
  round: { borderRadius: 16 },
  caption: { padding: 12 },
})
