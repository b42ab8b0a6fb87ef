import { View } from 'react-native'
import { Page, type PageProps, Sample } from './Sample'

const back = (kit: PageProps['kit']) => () => <kit.Image source="ic_left" style={{ width: 24, height: 24 }} />

const STATES = [
  { name: 'isLoading', isLoading: true, messageLoading: 'Đang tải đơn hàng' },
  { name: 'isLoading, loadingSkeletonType 1', isLoading: true, loadingSkeletonType: 1 },
  { name: 'isLoading, loadingSkeletonType 2', isLoading: true, loadingSkeletonType: 2 },
  { name: 'isEmpty', isSuccess: true, isEmpty: true, messageEmpty: 'Chưa có đơn hàng nào' },
  {
    name: 'isError',
    isError: true,
    isErrorIcon: 'ic_fail',
    styleImageIcon: { width: 160, height: 160, marginTop: 0 },
  },
]

/** What a screen shows before its content is there, or in its place. */
export const States = ({ kit }: PageProps) => (
  <Page>
    <Sample kit={kit} name="XSkeleton: normal, wave">
      <View style={{ gap: 12 }}>
        <kit.XSkeleton />
        <kit.XSkeleton type="wave" style={{ width: '100%' }} />
      </View>
    </Sample>
    <Sample kit={kit} name="XSquareLoading">
      <kit.XSquareLoading style={{ width: 96, height: 96, borderRadius: 48, backgroundColor: '#FFC62D' }} />
    </Sample>
    <Sample kit={kit} name="XProduct" isWide>
      <kit.XProduct />
    </Sample>
    <Sample kit={kit} name="XTickets" isWide>
      <View style={{ alignItems: 'center' }}>
        <kit.XTickets />
      </View>
    </Sample>
    {STATES.map(({ name, ...state }) => (
      <Sample key={name} kit={kit} name={`WrapperContainerBase: ${name}`} isWide>
        <View style={{ height: 420 }}>
          <kit.WrapperContainerBase nameTitle="Đơn hàng" componentsLeft={back(kit)} {...state} />
        </View>
      </Sample>
    ))}
    <Sample kit={kit} name="BaseView" isWide>
      <View style={{ height: 96 }}>
        <kit.BaseView containerStyle={{ backgroundColor: '#ffffff' }}>
          <kit.MyText text="Nội dung nằm trong vùng an toàn" style={{ padding: 16 }} />
        </kit.BaseView>
      </View>
    </Sample>
  </Page>
)
