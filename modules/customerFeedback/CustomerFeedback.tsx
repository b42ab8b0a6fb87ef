import type { StackScreenProps } from '@react-navigation/stack'
import { useStore } from 'react-redux'
import type { ModuleProps } from '@/features/modules/moduleProps'
import type { RootState } from '@/features/slices'
import { Card } from '../parts/Card'
import { RequestForm } from '../parts/RequestForm'
import { Given, greyPage, screenOptions, useGiven } from '../parts/screens'
import { texts } from '../parts/texts'
import { useAnswer } from '../parts/useAnswer'

type Ticket = {
  ticketID: number
  contentFeedBack: string
  /** In ms. */
  createDate: number
  statusName: string
  /** What the shop has answered. */
  updateDuseNote: string | null
}

type Screens = { Tickets: undefined; DetailTicketSuggestion: { ticketID: number } | undefined }

function Facts({ ticket }: { ticket: Ticket }) {
  const { MyText, date } = useGiven<'Suggestion'>()
  const day = date.convert_time_format(ticket.createDate, 'DD/MM/YYYY')
  return (
    <>
      <MyText text={ticket.contentFeedBack} category="subtitle.1" style={texts.title} />
      <MyText text={`${ticket.statusName}, gửi ngày ${day}`} category="caption" style={texts.quiet} />
    </>
  )
}

const PAGE_SIZE = 50

/**
 * The text that could not be sent last, and the tickets that there were before. It may have arrived although no answer
 * came.
 */
let failed: { text: string; before?: number[] } | undefined

/** A form for a new message to the group, above the messages that the customer has sent before. */
function Tickets({ navigation }: StackScreenProps<Screens, 'Tickets'>) {
  const { WrapperKeyboardCustom, ScrollPage, graphqlBase, queries, mutations, ...host } =
    useGiven<'Suggestion'>()
  async function loadPage(pageIndex: number): Promise<Ticket[]> {
    const inputRequest = { pageIndex, pageSize: PAGE_SIZE }
    const answer = await graphqlBase<{
      getListFeedBack: { isError: boolean | null; message?: string; listTicketFeedBack?: Ticket[] | null }
    }>('query', queries.get_lstSuggestion, { inputRequest })
    const { isError, message, listTicketFeedBack: tickets } = answer.getListFeedBack
    // Nulls of a gateway don't say that there are none: a ticket that has arrived would be sent again.
    if (!tickets && isError !== false) throw { errorReason: message }
    return tickets ?? []
  }
  /** All of them: the answer to an old one is found nowhere else. */
  async function loadTickets(): Promise<Ticket[]> {
    const tickets = new Map<number, Ticket>()
    for (let page = 1; ; page += 1) {
      const found = await loadPage(page)
      const known = tickets.size
      for (const ticket of found) tickets.set(ticket.ticketID, ticket)
      // A service may answer a page that doesn't exist with the last one.
      if (found.length < PAGE_SIZE || tickets.size === known) return [...tickets.values()]
    }
  }
  const { data, state, load } = useAnswer(loadTickets)

  /** Whether a new ticket has this text: it was sent, although the answer got lost. */
  async function isThere({ text, before }: NonNullable<typeof failed>): Promise<boolean> {
    const tickets = await loadTickets()
    return tickets.some(
      ({ ticketID, contentFeedBack }) => contentFeedBack === text && !before?.includes(ticketID),
    )
  }

  async function send(text: string) {
    const last = failed?.text === text ? failed : undefined
    if (!last || !(await isThere(last))) {
      const attempt = last ?? { text, before: data?.map(({ ticketID }) => ticketID) }
      failed = attempt
      try {
        const answer = await graphqlBase<{
          createFeedBackRequest: { isError: boolean | null; message: string }
        }>('mutation', mutations.requestSuggestion, { inputRequest: { contentFeedBack: text } })
        const { isError, message } = answer.createFeedBackRequest
        // A gateway answers nothing but nulls for a service that is silent.
        if (isError !== false) throw { errorReason: message }
      } catch (failure) {
        if (!(await isThere(attempt).catch(() => false))) throw failure
      }
    }
    failed = undefined
    await load()
  }

  return (
    <WrapperKeyboardCustom
      {...state}
      navigation={host.navigation}
      nameTitle={host.name}
      onPressBack={host.navigation.goBack}
      containerStyle={greyPage}
    >
      <ScrollPage onPull={load}>
        <RequestForm
          name="feedback"
          label="Nội dung góp ý"
          placeholder="Ví dụ: hàng giao thiếu, nhân viên nhiệt tình"
          send={send}
          thanks="Xin cảm ơn! Chúng tôi sẽ trả lời ngay tại đây."
          another="Gửi góp ý khác"
        />
        {data?.map((ticket) => (
          <Card
            key={ticket.ticketID}
            onPress={() => navigation.navigate('DetailTicketSuggestion', { ticketID: ticket.ticketID })}
          >
            <Facts ticket={ticket} />
          </Card>
        ))}
      </ScrollPage>
    </WrapperKeyboardCustom>
  )
}

/** Notifications open this screen by its name, after they have told the store which ticket they mean. */
function DetailTicketSuggestion({ navigation, route }: StackScreenProps<Screens, 'DetailTicketSuggestion'>) {
  const { NewBaseWrapperContainer, ScrollPage, MyText, graphqlBase, queries } = useGiven<'Suggestion'>()
  const store = useStore<RootState>()
  const {
    data: ticket,
    state,
    load,
  } = useAnswer(async () => {
    const { itemDetail } = store.getState().suggesstionReducer.dataDetailSuggestion
    const ticketID = Number(route.params?.ticketID ?? itemDetail.ticketID)
    const answer = await graphqlBase<{ getDetailFeedBack: { detailTicketFeedBack?: Ticket | null } }>(
      'query',
      queries.detailTicketSuggestion,
      { ticketID },
    )
    const { detailTicketFeedBack } = answer.getDetailFeedBack
    if (!detailTicketFeedBack) throw { errorReason: 'Góp ý này không còn nữa.' }
    return detailTicketFeedBack
  })

  return (
    <NewBaseWrapperContainer
      {...state}
      navigation={navigation}
      nameTitle="Chi tiết góp ý"
      onPressBack={navigation.goBack}
    >
      {ticket ? (
        <ScrollPage onPull={load}>
          <Card>
            <Facts ticket={ticket} />
          </Card>
          <Card>
            <MyText text="Trả lời của cửa hàng" category="caption" style={texts.quiet} />
            <MyText
              text={ticket.updateDuseNote || 'Chưa có câu trả lời.'}
              category="body.2"
              style={texts.plain}
            />
          </Card>
        </ScrollPage>
      ) : null}
    </NewBaseWrapperContainer>
  )
}

/** Suggestions and complaints. */
export default function CustomerFeedback(props: ModuleProps<'Suggestion'>) {
  const { Stack } = props
  return (
    <Given value={props}>
      <Stack.Navigator screenOptions={screenOptions}>
        <Stack.Screen name="Tickets" component={Tickets as never} />
        <Stack.Screen name="DetailTicketSuggestion" component={DetailTicketSuggestion as never} />
      </Stack.Navigator>
    </Given>
  )
}
