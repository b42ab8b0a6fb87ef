import type { StackScreenProps } from '@react-navigation/stack'
import { StyleSheet, View } from 'react-native'
import type { ModuleProps } from '@/features/modules/moduleProps'
import { Card } from '../parts/Card'
import { RequestForm } from '../parts/RequestForm'
import { Given, greyPage, Page, screenOptions, useGiven } from '../parts/screens'
import { texts } from '../parts/texts'
import { useAnswer } from '../parts/useAnswer'

type Product = {
  productId: string
  productName: string
  iMei: string
  /** End of the warranty, in ms. */
  toDate: number
  typeWarranty: string
  thumnailBranch: string
  /** 0 while it is being repaired. */
  jobCardStatusID: number | null
  jobCardStatus: string | null
  outputVoucherId: string
  outputVoucherDetailId: string
  totalQuantityJobCard: number
}

type Screens = { Products: undefined; Repair: { product: Product } }

const isInRepair = ({ jobCardStatusID }: Product) => jobCardStatusID === 0

/** What the customer has bought, with its warranty. */
function Products({ navigation }: StackScreenProps<Screens, 'Products'>) {
  const { WrapperContainerBase, MyText, KImage, date, graphqlBase, queries, ...host } =
    useGiven<'Guarantee'>()
  const { data, state } = useAnswer(async () => {
    const inputRequest = { pageIndex: 1, pageSize: 50, isFinish: 0, typeWarranty: -1 }
    const answer = await graphqlBase<{
      getProductWarranty: { listProductWarranty?: Product[] | null }
    }>('query', queries.get_Guarantee, { inputRequest })
    return answer.getProductWarranty.listProductWarranty ?? []
  })

  return (
    <WrapperContainerBase
      {...state}
      isSuccess={data !== undefined}
      isEmpty={data?.length === 0}
      messageEmpty="Chưa có sản phẩm nào được bảo hành"
      navigation={host.navigation}
      nameTitle={host.name}
      separate={false}
      onPressBack={host.navigation.goBack}
    >
      <Page>
        {data?.map((product) => (
          <Card
            key={product.outputVoucherDetailId}
            onPress={isInRepair(product) ? undefined : () => navigation.navigate('Repair', { product })}
          >
            <View style={styles.product}>
              <KImage source={{ uri: product.thumnailBranch }} style={styles.logo} />
              <View style={styles.facts}>
                <MyText text={product.productName} category="subtitle.1" style={texts.title} />
                <MyText
                  text={`${product.typeWarranty}, đến ${date.convert_time_format(product.toDate, 'DD/MM/YYYY')}`}
                  category="body.2"
                  style={texts.quiet}
                />
                {isInRepair(product) ? (
                  <MyText
                    text={`Đang bảo hành: ${product.jobCardStatus}`}
                    category="body.2"
                    style={texts.plain}
                  />
                ) : null}
              </View>
            </View>
          </Card>
        ))}
      </Page>
    </WrapperContainerBase>
  )
}

function Repair({ navigation, route }: StackScreenProps<Screens, 'Repair'>) {
  const { WrapperKeyboardCustom, graphqlBase, mutations, userInfo } = useGiven<'Guarantee'>()
  const { product } = route.params

  async function send(description: string) {
    const ERPRequestCreateCare = {
      productID: product.productId,
      quantity: product.totalQuantityJobCard,
      imei: product.iMei,
      customerName: userInfo.fullName,
      outputVoucherID: product.outputVoucherId,
      outputVoucherDetailID: product.outputVoucherDetailId,
      description,
      listURLImage: [],
    }
    const answer = await graphqlBase<{
      createWarrantyRequest: { isError: boolean; message: string }
    }>('mutation', mutations.setGuarantee, { ERPRequestCreateCare })
    const { isError, message } = answer.createWarrantyRequest
    if (isError) throw { errorReason: message }
  }

  return (
    <WrapperKeyboardCustom
      navigation={navigation}
      nameTitle={product.productName}
      onPressBack={navigation.goBack}
      containerStyle={greyPage}
    >
      <Page>
        <RequestForm
          label="Sản phẩm gặp vấn đề gì?"
          placeholder="Ví dụ: máy không lên nguồn"
          send={send}
          thanks="Chúng tôi đã nhận yêu cầu và sẽ gọi cho bạn trong ngày làm việc tiếp theo."
        />
      </Page>
    </WrapperKeyboardCustom>
  )
}

/** Warranties, and asking for a repair. */
export default function Guarantee(props: ModuleProps<'Guarantee'>) {
  const { Stack } = props
  return (
    <Given value={props}>
      <Stack.Navigator screenOptions={screenOptions}>
        <Stack.Screen name="Products" component={Products as never} />
        <Stack.Screen name="Repair" component={Repair as never} />
      </Stack.Navigator>
    </Given>
  )
}

const styles = StyleSheet.create({
  product: { flexDirection: 'row', gap: 12 },
  logo: { width: 40, height: 40, borderRadius: 8 },
  facts: { flex: 1, gap: 4 },
})
