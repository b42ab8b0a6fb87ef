import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BottomActionButton } from '@/components/buttons/BottomActionButton'
import { sentItem } from '@/components/chatInput/sentItem'
import { useOnFocus } from '@/components/containers/useOnFocus'
import { WrapperKeyboardAwareScrollView } from '@/components/containers/WrapperKeyboardAwareScrollView'
import { BareField } from '@/components/inputs/BareField'
import { ErrorLine } from '@/components/inputs/ErrorLine'
import { fieldStyles, plainEntry } from '@/components/inputs/textField'
import { MediaField } from '@/components/media/MediaField'
import { useMediaField } from '@/components/media/useMediaField'
import { Card } from '@/components/surfaces/Card'
import { MyText } from '@/components/text/MyText'
import type { ScreenProps } from '@/features/navigation'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { tell } from '@/foundation/overlays/tell'
import { withLoader } from '@/foundation/overlays/withLoader'
import { ink } from '@/foundation/theme/roles'
import { SCREEN_MARGIN } from '@/foundation/theme/shape'
import { useCustomer } from '@/foundation/utils/customer'
import { TXT_ERROR_SYSTEM } from '@/network/errorTexts'
import { keyboard } from '@/platform/keyboard'
import { type SentTicket, TicketResult } from '../parts/TicketResult'
import { TopicChoice } from '../parts/TopicChoice'
import { ticketChatActions as actions } from '../requests/ticketChatActions'
import type { TicketTopic } from '../state/tickets'
import { type Draft, deleteDraft, readDraft, saveDraft } from '../ticketDraft'

const LONGEST = 800

type TicketFormProps = Pick<ScreenProps<'CreateSugChatComponent'>, 'navigation'> & { draft: Draft }

function TicketForm({ navigation, draft }: TicketFormProps) {
  const dispatch = useAppDispatch()
  const { listPartnerIDData, dataSuggestion } = useAppSelector((state) => state.suggesstionReducer)
  const isConnected = useAppSelector(({ networkReducer }) => networkReducer.isConnected)
  // A complaint that a notice has opened over this form leaves its chains in the place of the topics.
  const topics = listPartnerIDData.listPartner.filter((one): one is TicketTopic => 'topicName' in one)
  const [textValue, setText] = useState(draft.content)
  const [topicId, setTopic] = useState(draft.topicId)
  const media = useMediaField({ photos: 5, films: 1, picked: draft.medias })
  const [isPressed, setPressed] = useState(false)
  const [isSending, setSending] = useState(false)
  // The card keeps its text while it closes.
  const [result, setResult] = useState<SentTicket>({ isOpen: false })
  const { gender, fullName = '', genderNumber } = useCustomer()
  const name = `${gender} ${fullName}`.trim()

  useOnFocus(navigation, () => void dispatch(actions.getListPartnerID()))

  const isEmpty = textValue.trim() === ''
  const isTooLong = textValue.length > LONGEST
  const hasTopic = topics.some((topic) => topic.topicId === topicId)
  /** Whether the topic of a draft is still on offer shows only once the topics are there. */
  const isCheckingTopic = topicId !== undefined && !hasTopic && listPartnerIDData.fetching

  const content = { content: textValue, medias: media.files, topicId }
  const keep = () => saveDraft({ ...content, known: dataSuggestion.map(({ ticketID }) => ticketID) })
  const keepEdits = useEffectEvent(keep)
  // biome-ignore lint/correctness/useExhaustiveDependencies: whenever the customer changes something
  useEffect(() => keepEdits(), [textValue, media.files, topicId])

  async function sentRequest(isResend = false): Promise<void> {
    if (isSending) return
    setSending(true)
    keep()
    const item = sentItem(textValue, [])
    const request = { ...item, _data: { ...item._data, ...content, gender: genderNumber } }
    const { data, error } = await withLoader(
      dispatch(actions.sentCommentSuggestion(request, isResend)),
      'Vui lòng chờ...',
    )
    setSending(false)
    if (data) deleteDraft()
    if (data || error) setResult({ isOpen: true, error, message: data?.createTicketFeedBack?.message })
  }

  function dataSent(): void {
    setPressed(true)
    if (!isConnected) tell({ message: 'Vui lòng bật dữ liệu mạng, wifi để gửi yêu cầu', onlyConfirm: true })
    else if (topics.length === 0 && !listPartnerIDData.fetching) {
      void dispatch(actions.getListPartnerID())
      tell({ message: TXT_ERROR_SYSTEM(gender), onlyConfirm: true })
    } else if (!isEmpty && !isTooLong && hasTopic) void sentRequest()
  }

  const hideResult = () => setResult({ ...result, isOpen: false })
  function backAction(): void {
    hideResult()
    dispatch(actions.setStateFetching())
    void dispatch(actions.GetDataSuggestion(false, true))
    navigation.goBack()
  }

  return (
    <>
      <WrapperKeyboardAwareScrollView
        nameTitle="Nhập nội dung hỗ trợ kỹ thuật"
        separate={false}
        onBackPress={() => {
          navigation.goBack()
          return true
        }}
        bottom={
          <BottomActionButton
            text="GỬI"
            disabled={isSending}
            isLoading={isCheckingTopic}
            onPress={dataSent}
          />
        }
      >
        <View style={styles.page}>
          <Card>
            <BareField
              multiline
              returnKeyType="done"
              blurOnSubmit
              onSubmitEditing={keyboard.dismiss}
              placeholder="Nhập nội dung cần hỗ trợ"
              placeholderTextColor={plainEntry.placeholderTextColor}
              editable={!isSending}
              value={textValue}
              onChangeText={setText}
              style={[fieldStyles.bare, fieldStyles.lines, styles.field]}
            />
            <MyText text={`${textValue.length}/${LONGEST}`} category="caption" style={styles.counter} />
            <ErrorLine
              isShown={isPressed && (isEmpty || isTooLong)}
              text={
                isTooLong
                  ? 'Nội dung không được nhiều hơn 800 kí tự.'
                  : `${name} vui lòng nhập nội dung cần hỗ trợ.`
              }
              gap={12}
              style={styles.error}
            />
          </Card>
          <TopicChoice
            topics={topics}
            isLoading={listPartnerIDData.fetching}
            isDisabled={isSending}
            chosen={topicId}
            onChoose={setTopic}
            gender={gender}
            error={isPressed && !hasTopic ? `${name} vui lòng chọn mặt hàng.` : undefined}
          />
          <MediaField title="Hình ảnh, video đính kèm" {...media.field} isBusy={isSending} />
        </View>
      </WrapperKeyboardAwareScrollView>
      <TicketResult
        {...result}
        onHide={hideResult}
        onLeave={backAction}
        onRetry={() => void sentRequest(true)}
      />
    </>
  )
}

/** A new request for technical help. What was not sent last time is there again. */
export function CreateSugChatComponent({ navigation }: ScreenProps<'CreateSugChatComponent'>) {
  const tickets = useAppSelector((state) => state.suggesstionReducer.dataSuggestion)
  const [draft, setDraft] = useState<Draft>()
  const read = useEffectEvent(() => readDraft(tickets).then(setDraft))
  useEffect(() => void read(), [])
  return draft ? <TicketForm navigation={navigation} draft={draft} /> : null
}

const styles = StyleSheet.create({
  page: { gap: 12, paddingTop: 12, paddingHorizontal: SCREEN_MARGIN, paddingBottom: 24 },
  // Capital letters with two accents reach above their line.
  field: { height: 164, paddingTop: 2, textAlignVertical: 'top' },
  // Takes back the card's gap, which would stay while there is no error.
  error: { marginTop: -12 },
  counter: { color: ink.quiet, lineHeight: 18, textAlign: 'right' },
})
