import type { StackScreenProps } from '@react-navigation/stack'
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { ModuleProps } from '@/features/modules/moduleProps'
import { ground } from '@/foundation/theme/roles'
import { radius } from '@/foundation/theme/shape'
import { Card } from '../parts/Card'
import { RequestForm } from '../parts/RequestForm'
import { Given, greyPage, screenOptions, useGiven } from '../parts/screens'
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
  jobCardId?: string | null
  outputVoucherId: string
  outputVoucherDetailId: string
  totalQuantityJobCard: number
}

/** What names a repair to the service. */
type JobParams = { productId: string; outputVoucherDetailId: string; jobCardId?: string | null }
type Screens = { Products: undefined; Repair: { product: Product }; Job: JobParams }

type Job = Product & {
  jobCardId: string | null
  createdDate: number | null
  description: string | null
  listImage: string[] | null
}

const isInRepair = ({ jobCardStatusID }: Product) => jobCardStatusID === 0

/** What the customer has bought, with its warranty. */
function Products({ navigation }: StackScreenProps<Screens, 'Products'>) {
  const { WrapperContainerBase, ScrollPage, MyText, KImage, date, graphqlBase, queries, ...host } =
    useGiven<'Guarantee'>()
  const { data, state, load } = useAnswer(async () => {
    const inputRequest = { pageIndex: 1, pageSize: 50, isFinish: 0, typeWarranty: -1 }
    const answer = await graphqlBase<{
      getProductWarranty: { listProductWarranty?: Product[] | null }
    }>('query', queries.get_Guarantee, { inputRequest })
    return answer.getProductWarranty.listProductWarranty ?? []
  })

  // Who comes back may have asked for a repair.
  const isLoaded = data !== undefined
  useEffect(
    () => (isLoaded ? navigation.addListener('focus', () => void load()) : undefined),
    [isLoaded, load, navigation],
  )

  // A notification is about one repair, and notes which before it opens the host.
  const { notificationData, detailData } = host
  const asked = notificationData.screenName === 'DetailGuarantee' ? detailData : null
  useEffect(() => {
    if (!asked) return
    const { productId, outputVoucherDetailId, jobCardId } = asked
    const job = {
      productId: String(productId),
      outputVoucherDetailId: String(outputVoucherDetailId),
      jobCardId: String(jobCardId),
    }
    // The stack around the list is drawn after it, and knows no other screen yet.
    const timer = setTimeout(() => navigation.navigate('Job', job))
    return () => clearTimeout(timer)
  }, [asked, navigation])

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
      <ScrollPage onPull={load}>
        {data?.map((product) => (
          <Card
            key={product.outputVoucherDetailId}
            onPress={() =>
              isInRepair(product)
                ? navigation.navigate('Job', product)
                : navigation.navigate('Repair', { product })
            }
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
      </ScrollPage>
    </WrapperContainerBase>
  )
}

/** How far a repair is. */
function JobScreen({ navigation, route }: StackScreenProps<Screens, 'Job'>) {
  const { WrapperContainerBase, ScrollPage, MyText, KImage, VideoThumbnail, date, ...host } =
    useGiven<'Guarantee'>()
  const { graphqlBase, queries } = host
  const { productId, outputVoucherDetailId, jobCardId = null } = route.params
  const { data, state, load } = useAnswer(async () => {
    const inputRequest = {
      productID: productId,
      outputVoucherDetailID: outputVoucherDetailId,
      jobCardID: jobCardId,
      ticketWarrantyID: null,
    }
    const answer = await graphqlBase<{
      getProductWarrantyDetail: { listProductWarrantyDetail?: Job[] | null }
    }>('query', queries.get_Detail_Guarantee, { inputRequest })
    return answer.getProductWarrantyDetail.listProductWarrantyDetail ?? []
  })

  return (
    <WrapperContainerBase
      {...state}
      isSuccess={data !== undefined}
      isEmpty={data?.length === 0}
      messageEmpty="Không tìm thấy lần bảo hành này"
      navigation={navigation}
      nameTitle="Chi tiết bảo hành"
      separate={false}
      onPressBack={navigation.goBack}
    >
      <ScrollPage onPull={load}>
        {data?.map((job) => (
          <Card key={job.jobCardId}>
            <MyText text={job.productName} category="subtitle.1" style={texts.title} />
            <MyText text={job.jobCardStatus ?? ''} category="subtitle.2" style={texts.plain} />
            {job.createdDate ? (
              <MyText
                text={`Ngày nhận: ${date.convert_time_format(job.createdDate, 'DD/MM/YYYY')}`}
                category="body.2"
                style={texts.quiet}
              />
            ) : null}
            <MyText text={job.description ?? ''} category="body.2" style={texts.plain} />
            <View style={styles.pictures}>
              {job.listImage?.map((uri) => (
                <View key={uri} style={styles.photo}>
                  {uri.includes('.mp4') ? (
                    <VideoThumbnail uri={uri} />
                  ) : (
                    <KImage source={{ uri }} style={styles.photo} />
                  )}
                </View>
              ))}
            </View>
          </Card>
        ))}
      </ScrollPage>
    </WrapperContainerBase>
  )
}

type Photos = NonNullable<Awaited<ReturnType<ModuleProps<'Guarantee'>['pickMultiple']>>>
const MOST_PHOTOS = 6
/** The service's number for photos; films have another. */
const PHOTO = 1

function Repair({ navigation, route }: StackScreenProps<Screens, 'Repair'>) {
  const { WrapperKeyboardCustom, ScrollPage, FlatListMediaV2, Button, MyText, ...host } =
    useGiven<'Guarantee'>()
  const { graphqlBase, mutations, userInfo, pickMultiple, UploadFile } = host
  const { product } = route.params
  const [photos, setPhotos] = useState<Photos>([])

  async function add() {
    // Closing the library without a choice changes nothing.
    const picked = await pickMultiple({ mediaType: 'photo' }).catch(() => undefined)
    if (picked) setPhotos((held) => [...held, ...picked].slice(0, MOST_PHOTOS))
  }

  async function send(description: string) {
    const { images } = photos.length > 0 ? await UploadFile(photos) : { images: [] }
    const ERPRequestCreateCare = {
      productID: product.productId,
      quantity: product.totalQuantityJobCard,
      imei: product.iMei,
      customerName: userInfo.fullName,
      outputVoucherID: product.outputVoucherId,
      outputVoucherDetailID: product.outputVoucherDetailId,
      description,
      listURLImage: images.map((link) => ({ image: `${link}?thumb=true`, imageType: PHOTO })),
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
      <ScrollPage>
        <RequestForm
          label="Sản phẩm gặp vấn đề gì?"
          placeholder="Ví dụ: máy không lên nguồn"
          send={send}
          thanks="Chúng tôi đã nhận yêu cầu và sẽ gọi lại trong ngày làm việc tiếp theo."
        >
          {photos.length > 0 ? (
            <View style={styles.photos}>
              <FlatListMediaV2
                lsMedia={photos}
                removeMediaImage={(gone) => setPhotos(photos.filter((photo) => photo !== gone))}
              />
            </View>
          ) : null}
          {photos.length < MOST_PHOTOS ? (
            <Button onPress={() => void add()} style={styles.add}>
              <MyText text="Thêm ảnh" category="button" style={texts.plain} />
            </Button>
          ) : null}
        </RequestForm>
      </ScrollPage>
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
        <Stack.Screen
          name="Job"
          component={JobScreen as never}
          // A notification may be about another repair than the one that is open.
          getId={({ params }: { params?: JobParams }) => params?.outputVoucherDetailId}
        />
      </Stack.Navigator>
    </Given>
  )
}

const styles = StyleSheet.create({
  // The list is as wide as the window, not as the card.
  photos: { left: 16 },
  add: {
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.large,
    backgroundColor: ground.page,
  },
  product: { flexDirection: 'row', gap: 12 },
  pictures: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  photo: { width: 72, height: 72, borderRadius: 8, overflow: 'hidden' },
  logo: { width: 40, height: 40, borderRadius: 8 },
  facts: { flex: 1, gap: 4 },
})
