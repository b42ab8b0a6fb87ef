import type { StackScreenProps } from '@react-navigation/stack'
import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { useStore } from 'react-redux'
import type { ModuleProps } from '@/features/modules/moduleProps'
import type { RootState } from '@/features/slices'
import { ground } from '@/foundation/theme/roles'
import { radius } from '@/foundation/theme/shape'
import { RequestForm } from '../parts/RequestForm'
import { greyPage, useGiven } from '../parts/screens'
import { texts } from '../parts/texts'
import { useDraft } from '../parts/useDraft'
import { isInRepair, type Screens } from './screens'
import { useJobs } from './useJobs'

type Photos = NonNullable<Awaited<ReturnType<ModuleProps<'Guarantee'>['pickMultiple']>>>
const NO_PHOTOS: Photos = []
const MOST_PHOTOS = 6
/** The service's number for photos; films have another. */
const PHOTO = 1

const OPEN_OUTCOME =
  'Chưa rõ yêu cầu đã đến nơi hay chưa. Vui lòng kiểm tra kết nối mạng rồi nhấn gửi lại, yêu cầu sẽ không bị gửi hai lần.'

/** Asks for a repair of a product that isn't being repaired. */
export function Repair({ navigation, route }: StackScreenProps<Screens, 'Repair'>) {
  const { WrapperKeyboardCustom, ScrollPage, FlatListMediaV2, Button, MyText, ...host } =
    useGiven<'Guarantee'>()
  const { graphqlBase, mutations, userInfo, pickMultiple, UploadFile, actionSuggesstionCreator } = host
  const { product } = route.params
  const name = `repair ${product.outputVoucherDetailId}`
  const [photos, changePhotos] = useDraft(`${name} photos`, NO_PHOTOS)
  const store = useStore<RootState>()
  const loadJobs = useJobs()
  /** A request has left the phone; without an answer nobody knows whether it has arrived. */
  const mayBeThere = useRef(false)

  async function add() {
    // Closing the library without a choice changes nothing.
    const picked = await pickMultiple({ mediaType: 'photo' }).catch(() => undefined)
    if (picked) changePhotos((held) => [...held, ...picked].slice(0, MOST_PHOTOS))
  }

  const findJob = async () => (await loadJobs({ ...product, jobCardId: null })).find(isInRepair)

  async function create(description: string) {
    const { images } = photos.length > 0 ? await UploadFile(photos) : { images: [] }
    const ERPRequestCreateCare = {
      productID: product.productId,
      quantity: product.totalQuantityJobCard,
      imei: product.iMei ?? '',
      customerName: userInfo.fullName,
      outputVoucherID: product.outputVoucherId,
      outputVoucherDetailID: product.outputVoucherDetailId,
      description,
      listURLImage: images.map((link) => ({ image: `${link}?thumb=true`, imageType: PHOTO })),
    }
    mayBeThere.current = true
    const answer = await graphqlBase<{
      createWarrantyRequest: { isError: boolean | null; message: string }
    }>('mutation', mutations.setGuarantee, { ERPRequestCreateCare })
    const { isError, message } = answer.createWarrantyRequest
    if (isError === false) return
    // A gateway answers nothing but nulls for a service that is silent, but may have done its work.
    mayBeThere.current = !isError
    throw { errorReason: message }
  }

  /** Makes the product's row in the list say at once that it is being repaired. */
  function show(job: { jobCardId?: string | null; jobCardStatus: string | null }) {
    const { dataGuarantee } = store.getState().guaranteeReducer.stateDataGuaranteeAll
    const data = dataGuarantee.map((row) =>
      row.outputVoucherDetailId === product.outputVoucherDetailId
        ? { ...row, jobCardId: job.jobCardId, jobCardStatus: job.jobCardStatus, jobCardStatusID: 0 }
        : row,
    )
    store.dispatch({
      type: actionSuggesstionCreator.actionGuarantee.SUCCESS_GUARANTEE_ALL,
      data,
      isFinish: 0,
    })
  }

  async function send(description: string) {
    const look = () =>
      findJob().catch(() => {
        throw { errorReason: OPEN_OUTCOME }
      })
    let job = mayBeThere.current ? await look() : undefined
    if (!job) {
      try {
        await create(description)
      } catch (failure) {
        job = mayBeThere.current ? await look() : undefined
        if (!job) throw failure
      }
    }
    show(job ?? (await findJob().catch(() => undefined)) ?? { jobCardStatus: 'Đã tiếp nhận' })
    changePhotos(() => NO_PHOTOS)
  }

  return (
    <WrapperKeyboardCustom
      navigation={navigation}
      nameTitle={product.productName ?? ''}
      onPressBack={navigation.goBack}
      containerStyle={greyPage}
    >
      <ScrollPage>
        <RequestForm
          name={name}
          label="Sản phẩm gặp vấn đề gì?"
          placeholder="Ví dụ: máy không lên nguồn"
          send={send}
          thanks="Chúng tôi đã nhận yêu cầu và sẽ gọi lại trong ngày làm việc tiếp theo."
        >
          {photos.length > 0 ? (
            <View style={styles.photos}>
              <FlatListMediaV2
                lsMedia={photos}
                removeMediaImage={(gone) => changePhotos((held) => held.filter((photo) => photo !== gone))}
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
})
