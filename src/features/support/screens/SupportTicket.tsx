import { useCallback, useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BottomActionButton } from '@/components/buttons/BottomActionButton'
import { ButtonRow } from '@/components/buttons/ButtonRow'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { VudiverButton } from '@/components/buttons/VudiverButton'
import { WrapperContainerBase } from '@/components/containers/WrapperContainerBase'
import { ResultCard } from '@/components/dialogs/ResultCard'
import { ListPage } from '@/components/lists/ListPage'
import { KImage } from '@/components/media/KImage'
import { requestProps } from '@/components/states/requestProps'
import { MyText } from '@/components/text/MyText'
import type { ScreenProps } from '@/features/navigation'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { tell } from '@/foundation/overlays/tell'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { themeImages } from '@/foundation/theme/images'
import { ink } from '@/foundation/theme/roles'
import { HIT_AREA, SCREEN_MARGIN } from '@/foundation/theme/shape'
import { useCustomer } from '@/foundation/utils/customer'
import { ItemSugg } from '../parts/ItemSugg'
import { ticketChatActions as actions } from '../requests/ticketChatActions'
import { slotOfTickets } from '../state/suggesstionReducer'
import type { Ticket } from '../state/tickets'
import { canBeDeleted, deletableIds, lookOf, toggle } from '../ticketRules'

/** In ms. The form lies over the list by then. */
const FORM_OPENS = 500

/** Customers without a ticket come for a new one: the form opens by itself, once. */
function useFirstTicket(isEmpty: boolean, open: () => void): boolean {
  const [isWaiting, setWaiting] = useState(true)
  const latest = useRef(open)
  useEffect(() => {
    latest.current = open
  })
  useEffect(() => {
    if (!isEmpty || !isWaiting) return
    const opening = setTimeout(() => latest.current())
    const end = setTimeout(setWaiting, FORM_OPENS, false)
    return () => {
      clearTimeout(opening)
      clearTimeout(end)
    }
  }, [isEmpty, isWaiting])
  return isEmpty && isWaiting
}

function IntroSuggestion() {
  const { gender } = useCustomer()
  return (
    <View style={styles.intro}>
      <KImage
        source={themeImages.IMAGE_FEEDBACK}
        resizeMode="contain"
        containerStyle={styles.scene}
        style={styles.scene}
      />
      <MyText text={`${gender} cần gửi yêu cầu hỗ trợ kỹ thuật?`} category="h6" style={styles.title} />
      <MyText
        text={`Mời ${gender} gửi thông tin để Zelvano có thể phục vụ ${gender} tốt hơn`}
        category="body.2"
        style={styles.text}
      />
    </View>
  )
}

function explainStatus({ statusID }: Ticket): void {
  tell({ message: `Hỗ trợ ${lookOf(statusID).word}, không thể xóa`, confirmText: 'Đóng' })
}

/** The customer's requests for technical help. A long press begins to choose some that nobody has taken up, to delete them. */
export function SupportTicket({ navigation }: ScreenProps<'SupportTicket'>) {
  const dispatch = useAppDispatch()
  const slot = useAppSelector(({ suggesstionReducer }) => suggesstionReducer)
  const { dataSuggestion: tickets, successGetSuggestion, totalRow } = slot
  const [chosen, choose] = useState<readonly number[]>([])
  const [isChoosing, setChoosing] = useState(false)
  const [isAsking, setAsking] = useState(false)

  useEffect(() => {
    void dispatch(actions.GetDataSuggestion())
    return () => void dispatch(actions.resetDataSuggestions())
  }, [dispatch])

  const openForm = () => navigation.navigate('CreateSugChatComponent')
  const isFormOpening = useFirstTicket(successGetSuggestion && tickets.length === 0, openForm)

  const reload = () => {
    if (slot.errorSuggestion) dispatch(actions.setStateFetching())
    return dispatch(actions.GetDataSuggestion(false, true))
  }

  function select(ids: readonly number[]): void {
    choose(ids)
    setChoosing(ids.length > 0)
  }

  function press(ticket: Ticket): void {
    const { ticketID } = ticket
    if (!isChoosing) {
      dispatch(actions.selectTicketSuggestion(ticket))
      navigation.navigate('DetailTicketChat', { ticketID })
    } else if (canBeDeleted(ticket)) select(toggle(chosen, ticketID))
    else explainStatus(ticket)
  }

  function hold(ticket: Ticket): void {
    if (canBeDeleted(ticket)) select([ticket.ticketID])
    else explainStatus(ticket)
  }

  async function remove(): Promise<void> {
    setAsking(false)
    const { data } = await dispatch(actions.deleteSuggestion(chosen))
    if (data) choose([])
    const { data: left } = await reload()
    // The staff may have taken one up meanwhile.
    if (!data && left) choose(chosen.filter((id) => deletableIds(left).includes(id)))
  }

  // The rows' handlers stay the same, so that only those rows are drawn again that have changed.
  const latest = useRef({ press, hold })
  useEffect(() => {
    latest.current = { press, hold }
  })
  const onPress = useCallback((ticket: Ticket) => latest.current.press(ticket), [])
  const onHold = useCallback((ticket: Ticket) => latest.current.hold(ticket), [])

  const all = deletableIds(tickets)
  const isAll = all.length === chosen.length
  const selectAll = () => (
    <TouchableDebounce
      accessibilityLabel={isAll ? 'Bỏ chọn' : 'Chọn tất cả'}
      debounceTime={0}
      onPress={() => select(isAll ? [] : all)}
      style={styles.all}
    >
      <Picture
        name="ic_list_checkmark"
        size={24}
        color={isAll ? Colors.PRIMARY_BLUE_6 : Colors.NEUTRALS_GRAY_67707B}
      />
    </TouchableDebounce>
  )

  const { gender } = useCustomer()
  const what = chosen.length > 1 ? `${chosen.length} phiếu` : 'phiếu'
  return (
    <WrapperContainerBase
      {...requestProps(slotOfTickets(slot), reload)}
      navigation={navigation}
      nameTitle="Hỗ trợ kỹ thuật"
      separate={false}
      onPressBack={() => navigation.goBack()}
      messageLoading="Đang tải hỗ trợ kỹ thuật"
      headerRightComponentCustom={isChoosing ? selectAll : undefined}
      renderEmptyView={() => (isFormOpening ? null : <IntroSuggestion />)}
      hideButtonRetry={!isFormOpening}
      bottom={
        isChoosing ? (
          <ButtonRow>
            <VudiverButton text="HỦY" type="gray" onPress={() => select([])} />
            <VudiverButton
              text="XOÁ"
              disabled={tickets.some((ticket) => chosen.includes(ticket.ticketID) && !canBeDeleted(ticket))}
              onPress={() => {
                setChoosing(false)
                setAsking(true)
              }}
              containerStyle={styles.remove}
              textStyle={styles.removeText}
            />
          </ButtonRow>
        ) : (
          <BottomActionButton text="NHẬP NỘI DUNG HỖ TRỢ KỸ THUẬT" onPress={openForm} />
        )
      }
    >
      <ListPage
        data={tickets}
        actionRetry={reload}
        onMore={tickets.length < totalRow ? () => dispatch(actions.GetDataSuggestion(true)) : undefined}
        extraData={chosen}
        keyExtractor={({ ticketID }) => String(ticketID)}
        renderItem={({ item }) => (
          <ItemSugg
            data={item}
            isChosen={chosen.includes(item.ticketID)}
            isChoosing={chosen.length > 0}
            onPressItem={onPress}
            longPress={onHold}
          />
        )}
      />
      <ResultCard
        isVisible={isAsking}
        icon="ic_warning"
        title="Xóa phiếu hỗ trợ kỹ thuật"
        text={`${gender} có muốn xoá ${what} hỗ trợ kỹ thuật này không?`}
        onClose={() => {
          setAsking(false)
          choose([])
        }}
        onBackKey={() => setAsking(false)}
        buttons={<VudiverButton text="ĐỒNG Ý" onPress={() => void remove()} />}
      />
    </WrapperContainerBase>
  )
}

const styles = StyleSheet.create({
  intro: { flex: 1, justifyContent: 'center', gap: 8, paddingHorizontal: SCREEN_MARGIN },
  scene: { width: 200, height: 200, alignSelf: 'center' },
  title: { color: ink.strong, lineHeight: 26 },
  text: { color: ink.plain, lineHeight: 20 },
  all: { width: HIT_AREA, height: HIT_AREA, alignItems: 'center', justifyContent: 'center' },
  remove: { borderColor: Colors.SEMANTIC_RED, backgroundColor: Colors.SEMANTIC_RED },
  removeText: { color: Colors.WHITE },
})
