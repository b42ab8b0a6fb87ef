import { type ReactNode, useState } from 'react'
import { StyleSheet, TextInput, View } from 'react-native'
import { BottomActionButton } from '@/components/buttons/BottomActionButton'
import { ButtonRow } from '@/components/buttons/ButtonRow'
import { VudiverButton } from '@/components/buttons/VudiverButton'
import { WrapperContainerBaseNotify } from '@/components/forModules/containers/WrapperContainerBaseNotify'
import { WrapperContainerHistoryFinance } from '@/components/forModules/containers/WrapperContainerHistoryFinance'
import { WrapperContainerTab } from '@/components/forModules/containers/WrapperContainerTab'
import { WrapperKeyboardCustom } from '@/components/forModules/containers/WrapperKeyboardCustom'
import type { GalleryExample } from '@/components/gallery/types'
import { ScrollPage } from '@/components/lists/ScrollPage'
import { requestProps } from '@/components/states/requestProps'
import { Card } from '@/components/surfaces/Card'
import { Fact } from '@/components/surfaces/Fact'
import { MyText } from '@/components/text/MyText'
import { Colors } from '@/foundation/theme/colors'
import { radius, shadow } from '@/foundation/theme/shape'
import { NewWrapperContainer } from './NewWrapperContainer'
import type { ScreenNavigation } from './navigation'
import { WrapperContainerBase } from './WrapperContainerBase'
import { WrapperContainerChat } from './WrapperContainerChat'
import { WrapperContainerHome } from './WrapperContainerHome'
import { WrapperContainerLogin } from './WrapperContainerLogin'
import { WrapperContainerTitle } from './WrapperContainerTitle'

const none = () => {}
/** The gallery is no screen: nothing here takes the back key. */
const navigation: ScreenNavigation = { addListener: () => none, goBack: none }

const Page = ({ children }: { children: ReactNode }) => <View style={styles.page}>{children}</View>

const Cards = ({ count = 3 }: { count?: number }) => (
  <View style={styles.cards}>
    {Array.from({ length: count }, (_, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the cards never change
      <View key={index} style={styles.card}>
        <MyText text={`Đơn hàng số ${index + 1}`} category="bold.callout" style={styles.dark} />
        <MyText text="Giao trước 18:00 hôm nay" category="body.2" />
      </View>
    ))}
  </View>
)

const Field = ({ placeholder }: { placeholder: string }) => (
  <TextInput
    accessibilityLabel={placeholder}
    placeholder={placeholder}
    placeholderTextColor={Colors.NEUTRALS_GRAY_7}
    style={styles.field}
  />
)

function Tabs() {
  const [chosen, choose] = useState(0)
  return (
    <View style={styles.tabs}>
      {['Đang giao', 'Đã giao'].map((name, index) => (
        <MyText
          key={name}
          text={name}
          category={index === chosen ? 'bold.body' : 'regular.body'}
          onPress={() => choose(index)}
        />
      ))}
    </View>
  )
}

const order = {
  data: { id: 'SO24100017', customer: 'Nguyễn Hoàng Phương Quỳnh' },
  fetching: false,
  success: true,
  error: false,
  errorReason: '',
  errorCode: -1,
}

const examples: GalleryExample[] = [
  {
    name: 'A screen with its request, a filter and a button that stays',
    isWide: true,
    // In a screen `order` is a slot of the store, and the reload dispatches a call.
    Example: () => (
      <Page>
        <WrapperContainerBase
          {...requestProps(order, none)}
          navigation={navigation}
          nameTitle="Chi tiết đơn hàng"
          separate={false}
          onPressBack={none}
          onPressFilter={none}
          bottom={<BottomActionButton text="Mua lại" onPress={none} />}
        >
          <ScrollPage onPull={none}>
            {['Đơn hàng', 'Giao hàng', 'Thanh toán', 'Điểm'].map((title) => (
              <Card key={title}>
                <MyText text={title} category="subtitle.1" />
                <Fact label="Mã đơn hàng:" value={order.data.id} />
                <Fact label="Người đặt hàng:" value={order.data.customer} />
              </Card>
            ))}
          </ScrollPage>
        </WrapperContainerBase>
      </Page>
    ),
  },
  {
    name: 'A form with two buttons that stay',
    isWide: true,
    Example: () => (
      <Page>
        <WrapperContainerTitle
          navigation={navigation}
          nameTitle="Thêm địa chỉ"
          separate={false}
          onPressBack={none}
          bottom={
            <ButtonRow>
              <VudiverButton text="HUỶ" type="gray" onPress={none} />
              <VudiverButton text="LƯU" onPress={none} />
            </ButtonRow>
          }
        >
          <View style={styles.cards}>
            <Field placeholder="Họ và tên" />
            <Field placeholder="Số điện thoại" />
          </View>
        </WrapperContainerTitle>
      </Page>
    ),
  },
  {
    name: 'WrapperContainerBase',
    isWide: true,
    Example: () => (
      <Page>
        <WrapperContainerBase
          navigation={navigation}
          nameTitle="Theo dõi đơn hàng"
          onPressBack={none}
          isSuccess
        >
          <Cards />
        </WrapperContainerBase>
      </Page>
    ),
  },
  {
    name: 'WrapperContainerBase, error',
    isWide: true,
    Example: () => (
      <Page>
        <WrapperContainerBase
          navigation={navigation}
          nameTitle="Điểm cần xác nhận"
          separate={false}
          onPressBack={none}
          isError
          errorCode={1408}
        />
      </Page>
    ),
  },
  {
    name: 'NewWrapperContainer, loading',
    isWide: true,
    Example: () => (
      <Page>
        <NewWrapperContainer
          headerTitle="Danh sách địa chỉ"
          onPressBack={none}
          isLoading
          messageLoading="Đang tải dữ liệu ..."
        />
      </Page>
    ),
  },
  {
    name: 'WrapperContainerBaseNotify, empty',
    isWide: true,
    Example: () => (
      <Page>
        <WrapperContainerBaseNotify
          navigation={navigation}
          nameTitle="Thông báo"
          isSuccess
          isEmpty
          messageEmpty="Chưa có thông báo"
        />
      </Page>
    ),
  },
  {
    name: 'WrapperContainerTab',
    isWide: true,
    Example: () => (
      <Page>
        <WrapperContainerTab
          navigation={navigation}
          nameTitle="Đơn hàng"
          onPressBack={none}
          renderTab={() => <Tabs />}
          scrollEnabled
          actionRetry={none}
        >
          <Cards count={6} />
        </WrapperContainerTab>
      </Page>
    ),
  },
  {
    name: 'WrapperContainerTitle',
    isWide: true,
    Example: () => (
      <Page>
        <WrapperContainerTitle navigation={navigation} nameTitle="Đổi mật khẩu" onPressBack={none}>
          <View style={styles.cards}>
            <Field placeholder="Mật khẩu hiện tại" />
            <Field placeholder="Mật khẩu mới" />
          </View>
        </WrapperContainerTitle>
      </Page>
    ),
  },
  {
    name: 'WrapperContainerChat',
    isWide: true,
    Example: () => (
      <Page>
        <WrapperContainerChat
          navigation={navigation}
          nameTitle={'Hỗ trợ kỹ thuật\ntrực tuyến'}
          onBackPress={none}
          style={styles.white}
        >
          <View style={[styles.cards, styles.end]}>
            <Field placeholder="Nhập tin nhắn" />
          </View>
        </WrapperContainerChat>
      </Page>
    ),
  },
  {
    name: 'WrapperKeyboardCustom',
    isWide: true,
    Example: () => (
      <Page>
        <WrapperKeyboardCustom navigation={navigation} nameTitle="Gửi góp ý" onPressBack={none}>
          <View style={styles.cards}>
            <Field placeholder="Nội dung góp ý" />
          </View>
        </WrapperKeyboardCustom>
      </Page>
    ),
  },
  {
    name: 'WrapperContainerHistoryFinance',
    isWide: true,
    Example: () => (
      <Page>
        <WrapperContainerHistoryFinance nameTitle="Lịch sử thanh toán" onPressBack={none}>
          <Cards />
        </WrapperContainerHistoryFinance>
      </Page>
    ),
  },
  {
    name: 'WrapperContainerLogin',
    isWide: true,
    Example: () => (
      <Page>
        <WrapperContainerLogin title="Đăng nhập">
          <Field placeholder="Số điện thoại" />
        </WrapperContainerLogin>
      </Page>
    ),
  },
  {
    name: 'WrapperContainerHome',
    isWide: true,
    Example: () => (
      <Page>
        <WrapperContainerHome user={{ point: { usablePoint: 1234567 } }}>
          <Cards />
        </WrapperContainerHome>
      </Page>
    ),
  },
]

export default examples

const styles = StyleSheet.create({
  page: { height: 460, overflow: 'hidden' },
  cards: { gap: 12, padding: 16 },
  card: { gap: 4, padding: 16, borderRadius: radius.large, backgroundColor: Colors.WHITE, ...shadow.card },
  dark: { color: Colors.NEUTRALS_100 },
  field: {
    height: 52,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderColor: Colors.NEUTRALS_GRAY_5,
    borderRadius: radius.medium,
    backgroundColor: Colors.WHITE,
    fontFamily: 'Inter-Regular',
    fontSize: 16,
  },
  tabs: { flexDirection: 'row', gap: 24, paddingHorizontal: 16 },
  white: { backgroundColor: Colors.WHITE },
  end: { flex: 1, justifyContent: 'flex-end' },
})
