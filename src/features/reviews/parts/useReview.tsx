import { useRef, useState } from 'react'
import type { TextInput } from 'react-native'
import type { ScreenNavigation } from '@/components/containers/navigation'
import { useMediaField } from '@/components/media/useMediaField'
import { MyText } from '@/components/text/MyText'
import { useAppDispatch } from '@/features/store'
import { askCustomer } from '@/foundation/overlays/tell'
import { withLoader } from '@/foundation/overlays/withLoader'
import { getInfoUser } from '@/foundation/utils/customer'
import type { CustomError } from '@/network/errors'
import { insertCommentProduct } from '../requests/reviews'
import { toCommentRequest } from '../reviewRules'
import type { ReviewChoice } from '../state/records'

export type ReviewProps = {
  navigation: ScreenNavigation
  productName: string
  choice?: ReviewChoice | null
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

/** What the customer writes about a product. Asks before a review goes out without a text, or is left unsent. */
export function useReview(props: ReviewProps) {
  const { navigation, productName, choice, site, link, isInList = false, onGiveUp } = props
  const dispatch = useAppDispatch()
  const media = useMediaField(photoOptions)
  const textBox = useRef<TextInput>(null)
  const [content, setContent] = useState('')
  const [isRecommended, setRecommended] = useState(false)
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
    const question = (about: string) =>
      `Cảm nhận về sản phẩm ${about}chưa được nhập, bạn sẵn lòng chia sẻ thêm chứ?`
    askCustomer({
      title: isInList ? '' : undefined,
      message: isInList
        ? () => <MyText text={question(`${productName} `)} isParsedText highlightText={[productName]} />
        : question(''),
      confirmText: 'Viết cảm nhận',
      cancelText: 'Không',
      onConfirmPressed: () => textBox.current?.focus(),
      onCancelPressed: () => void send(),
    })
  }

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
    const { gender, fullName = '' } = getInfoUser()
    const name = `${gender} ${fullName}`.trim()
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

  const hideResult = () => setResult({ ...result, isOpen: false })
  return {
    media,
    text: { ref: textBox, value: content, onChangeText: setContent },
    isRecommended,
    toggleRecommended: () => setRecommended(!isRecommended),
    hasArrived,
    submit: () => (content.trim() ? void send() : askForText()),
    leave,
    hideResult,
    /** What the card needs that tells how the sending has ended. */
    result: {
      isVisible: result.isOpen,
      error: result.error,
      touchHideModal: hideResult,
      resendData() {
        hideResult()
        void send()
      },
      onSkipPress: giveUp,
    },
  }
}
