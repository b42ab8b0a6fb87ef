import { useState } from 'react'
import { View } from 'react-native'
import type { ModuleProps } from '@/features/modules/moduleProps'
import { PRIVACY_TYPE } from '@/foundation/constants/enum'
import { Card } from '../parts/Card'
import { texts } from '../parts/texts'

const DOCUMENTS = [
  {
    type: PRIVACY_TYPE.POINT,
    title: 'Quy định tích điểm, sử dụng điểm',
    summary: 'Điểm được cộng khi nào, dùng ra sao và hết hạn lúc nào.',
  },
  {
    type: PRIVACY_TYPE.PRIVACY_DATA,
    title: 'Chính sách xử lý dữ liệu cá nhân',
    summary: 'Chúng tôi giữ những thông tin gì, để làm gì và trong bao lâu.',
  },
  {
    type: PRIVACY_TYPE.PRIVACY,
    title: 'Quy chế hoạt động',
    summary: 'Quyền và trách nhiệm của khách hàng, của ứng dụng và của các cửa hàng.',
  },
  {
    type: PRIVACY_TYPE.INFO_PARTNER,
    title: 'Thông tin đối tác',
    summary: 'Những chuỗi cửa hàng cùng tham gia chương trình.',
  },
]

/** The documents of the programme, each with what it is about. */
export default function Terms(props: ModuleProps<'TermsModule'>) {
  const { WrapperContainerBase, ScrollPage, MyText, ModalPrivacy, commom, navigation, name } = props
  const [type, setType] = useState<number>()
  // Customers have no use for the documentation of components.
  const isForCustomers = commom.helper.showEnvironment() === ''

  return (
    <WrapperContainerBase
      navigation={navigation}
      nameTitle={name}
      separate={false}
      onPressBack={navigation.goBack}
    >
      <ScrollPage>
        {DOCUMENTS.map(({ type, title, summary }) => (
          <Card key={type} onPress={() => setType(type)}>
            <MyText text={title} category="subtitle.1" style={texts.title} />
            <MyText text={summary} category="body.2" style={texts.quiet} />
          </Card>
        ))}
        {isForCustomers ? null : (
          <Card onPress={() => navigation.navigate('TestingModule')}>
            <MyText text="Thư viện giao diện (bản thử nghiệm)" category="subtitle.1" style={texts.title} />
          </Card>
        )}
      </ScrollPage>
      <View>
        <ModalPrivacy
          showModalRules={type !== undefined}
          typePrivacy={type}
          onPressDismiss={() => setType(undefined)}
        />
      </View>
    </WrapperContainerBase>
  )
}
