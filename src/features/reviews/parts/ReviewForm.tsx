import { useRef, useState } from 'react'
import { StyleSheet, type TextInput, View } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { VudiverButton } from '@/components/buttons/VudiverButton'
import { ChoiceGroup, ChoiceRow } from '@/components/check/ChoiceRow'
import type { ScreenNavigation } from '@/components/containers/navigation'
import { WrapperContainerBase } from '@/components/containers/WrapperContainerBase'
import { TextBox } from '@/components/inputs/TextBox'
import { ScrollPage } from '@/components/lists/ScrollPage'
import { FlatListMediaV2 } from '@/components/media/FlatListMediaV2'
import { MediaField } from '@/components/media/MediaField'
import { useMediaField } from '@/components/media/useMediaField'
import { Card } from '@/components/surfaces/Card'
import { MyText } from '@/components/text/MyText'
import { useAppDispatch } from '@/features/store'
import { askCustomer } from '@/foundation/overlays/tell'
import { withLoader } from '@/foundation/overlays/withLoader'
import { ground, ink } from '@/foundation/theme/roles'
import { HIT_AREA, radius } from '@/foundation/theme/shape'
import { getInfoUser } from '@/foundation/utils/customer'
import type { CustomError } from '@/network/errors'
import { getPolicyComment, insertCommentProduct } from '../requests/reviews'
import { countWords, toCommentRequest } from '../reviewRules'
import type { ReviewChoice } from '../state/records'
import { ReviewPolicyModal } from './ReviewPolicyModal'
import { PopupSubmitReviewResult, PopupSubmitReviewResultList } from './reviewResults'
import { ProductInfo, RatingStars } from './stars'

type ReviewFormProps = {
  navigation: ScreenNavigation
  productName: string
  productThumbnail?: string | null
  choice?: ReviewChoice | null
  onRate: (score: number) => void
  site: number
  link: string
  /** One of several products, which are reviewed one after the other. */
  isInList?: boolean
  /** When the customer leaves without having sent the review. */
  onGiveUp?: () => void
}

const photoOptions = {
  photos: 3,
  fromCamera: { quality: 0.5, maxWidth: 500, maxHeight: 500 },
  fromLibrary: { quality: 0.5, asJpeg: true },
}

/** A review with its stars, text and photos. All of it stays until it has arrived. */
export function ReviewForm(props: ReviewFormProps) {
  const { navigation, productName, choice, onRate, site, link, isInList = false, onGiveUp } = props
  const dispatch = useAppDispatch()
  const { gender, fullName = '' } = getInfoUser()
  const name = `${gender} ${fullName}`.trim()
  const media = useMediaField(photoOptions)
  const textBox = useRef<TextInput>(null)
  const [content, setContent] = useState('')
  const [isRecommended, setRecommended] = useState(false)
  const [hasRules, setRules] = useState(false)
  const [hasArrived, setArrived] = useState(false)
  const [result, setResult] = useState<{ isOpen: boolean; error?: CustomError }>({ isOpen: false })
  const isSending = useRef(false)

  async function send(): Promise<void> {
    if (!choice || isSending.current) return
    isSending.current = true
    const written = { content, isRecommended, photos: media.files, link, site }
    const options = { isReloadProductList: true, isProductList: isInList }
    const sending = dispatch(insertCommentProduct(toCommentRequest(choice, written), options))
    const { data, error } = await withLoader(sending, 'Đang xử lý ...')
    isSending.current = false
    if (data) setArrived(true)
    if (data || error) setResult({ isOpen: true, error })
  }

  function askForText(): void {
    const ask = (about: string) =>
      `Cảm nhận về sản phẩm ${about}chưa được nhập, bạn sẵn lòng chia sẻ thêm chứ?`
    askCustomer({
      title: isInList ? '' : undefined,
      message: isInList
        ? () => <MyText text={ask(`${productName} `)} isParsedText highlightText={[productName]} />
        : ask(''),
      confirmText: 'Viết cảm nhận',
      cancelText: 'Không',
      onConfirmPressed: () => textBox.current?.focus(),
      onCancelPressed: () => void send(),
    })
  }

  const hideResult = () => setResult({ ...result, isOpen: false })
  function giveUp(): void {
    onGiveUp?.()
    navigation.goBack()
  }

  function leave(): void {
    if (isSending.current) return
    if (!choice || hasArrived) {
      navigation.goBack()
      return
    }
    askCustomer({
      title: isInList ? '' : undefined,
      message: `Uii, ${name} quên chưa gửi đánh giá của mình rồi, ${gender.toLowerCase()} có muốn gửi ngay không?`,
      confirmText: 'Gửi đánh giá',
      cancelText: 'Không',
      onConfirmPressed: () => void send(),
      onCancelPressed: giveUp,
      onClosePressed: giveUp,
    })
  }

  const loadRules = () => void dispatch(getPolicyComment(site))
  function openRules(): void {
    hideResult()
    setRules(true)
    loadRules()
  }

  const ending = {
    isVisible: result.isOpen,
    error: result.error,
    touchHideModal: hideResult,
    resendData() {
      hideResult()
      void send()
    },
    onSkipPress: giveUp,
  }
  const words = countWords(content)
  return (
    <WrapperContainerBase
      navigation={navigation}
      nameTitle="Đánh giá sản phẩm"
      separate={false}
      onPressBack={leave}
      bottom={
        hasArrived ? null : (
          <View style={styles.bottom}>
            <VudiverButton
              text="Gửi đánh giá"
              disabled={!choice}
              onPress={() => (content.trim() ? void send() : askForText())}
              containerStyle={styles.send}
            />
            <TouchableDebounce role="link" onPress={openRules} style={styles.rules}>
              <MyText text="Quy định viết đánh giá" category="body.2" style={styles.rulesText} />
            </TouchableDebounce>
          </View>
        )
      }
    >
      <ScrollPage>
        <Card>
          <ProductInfo productName={productName} productThumbnail={props.productThumbnail} />
          <RatingStars currentRate={choice?.ratingScore} onRatePress={hasArrived ? undefined : onRate} />
          {isInList && !hasArrived ? (
            <MyText
              text={`${name} ơi, mời ${gender.toLowerCase()} chia sẻ chút cảm nhận để mọi người dễ lựa chọn hơn nhé!`}
              category="body.2"
              style={styles.greeting}
            />
          ) : null}
          {hasArrived ? (
            words > 0 && <MyText text={content} category="body.2" style={styles.sent} />
          ) : (
            <TextBox
              ref={textBox}
              height={96}
              label="Cảm nhận"
              placeholder={isInList ? 'Nhập cảm nhận...' : 'Mời bạn chia sẻ thêm cảm nhận...'}
              value={content}
              onChangeText={setContent}
            />
          )}
          {words > 0 ? <MyText text={`${words} từ`} category="caption" style={styles.words} /> : null}
        </Card>
        {hasArrived ? (
          media.files.length > 0 && <FlatListMediaV2 lsMedia={media.files} hiddenDeleteButton />
        ) : (
          <>
            <MediaField title="Gửi ảnh thực tế" {...media.field} limit={`(${media.field.limit})`} />
            <Card>
              <ChoiceGroup label="Giới thiệu" isMany>
                <ChoiceRow
                  title="Tôi sẽ giới thiệu sản phẩm này cho người thân"
                  isMany
                  isChosen={isRecommended}
                  onPress={() => setRecommended(!isRecommended)}
                />
              </ChoiceGroup>
            </Card>
          </>
        )}
      </ScrollPage>
      {isInList ? (
        <PopupSubmitReviewResultList {...ending} onGoBack={() => navigation.goBack()} />
      ) : (
        <PopupSubmitReviewResult {...ending} productName={productName} onViewPolicyPress={openRules} />
      )}
      <ReviewPolicyModal
        showModal={hasRules}
        onPressDismiss={() => setRules(false)}
        actionRetry={loadRules}
      />
    </WrapperContainerBase>
  )
}

const styles = StyleSheet.create({
  bottom: { gap: 4 },
  send: { minHeight: 52 },
  rules: { minHeight: HIT_AREA, alignItems: 'center', justifyContent: 'center' },
  rulesText: { color: ink.action },
  greeting: { color: ink.plain, lineHeight: 20, textAlign: 'center' },
  sent: {
    padding: 12,
    borderRadius: radius.small,
    backgroundColor: ground.page,
    color: ink.plain,
    lineHeight: 20,
  },
  words: { color: ink.quiet, lineHeight: 18, textAlign: 'right' },
})
