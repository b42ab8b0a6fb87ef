/**
 * An example to copy: a call, its slot in the store, and a screen that lists what the call brings. In a feature these
 * are three files, in `state/`, `requests/` and `screens/`. The last lines prove that the compiler reports the usual
 * mistakes.
 */
import { configureStore } from '@reduxjs/toolkit'
import { fireEvent, render, screen } from '@testing-library/react'
import { useCallback, useEffect } from 'react'
import { Provider, useSelector } from 'react-redux'
import { WrapperContainerBase } from '@/components/containers/WrapperContainerBase'
import { ListPage } from '@/components/lists/ListPage'
import { requestProps } from '@/components/states/requestProps'
import { Card } from '@/components/surfaces/Card'
import { MyText } from '@/components/text/MyText'
import type { RouteTable, ScreenProps } from '@/features/navigation'
import { useAppDispatch } from '@/features/store'
import { queries } from '@/network/graphql'
import { fakeNavigation } from '@/testing/fakeNavigation'
import { serve } from '@/testing/fakeServer'
import { call } from './call'
import { asRequest, carrying, phases, sliceReducer } from './events'
import { describedSlot, requestSlot } from './requestSlot'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))

// state/topicReducer.ts, with a line in slices.ts
type Topic = { topicId: number; topicName: string }
const topicState = { topics: requestSlot<Topic[]>([]) }
const topics = phases('GET_TOPICS', carrying<Topic[]>)
const topicReducer = sliceReducer(topicState, (_on, slot) => {
  slot((state) => state.topics).follows(topics, asRequest)
})

// requests/topics.ts
const getTopics = (categoryId: number) =>
  call({
    document: queries.getCategoryTopicById,
    variables: { categoryId },
    at: 'listCategoryTopicResponse',
    // The topics stay in sight while they are loaded again, but not those of another category.
    key: categoryId,
    keepsData: true,
    events: topics,
  })

// screens/Topics.tsx, with its name and parameters in routes.ts
function Topics({ navigation, route }: ScreenProps<'OrderDetailsFinance'>) {
  const dispatch = useAppDispatch()
  const slot = useSelector((state: { topicReducer: typeof topicState }) => state.topicReducer.topics)
  const categoryId = Number(route.params.saleOrderId)
  const load = useCallback(() => dispatch(getTopics(categoryId)), [dispatch, categoryId])
  useEffect(() => void load(), [load])

  return (
    <WrapperContainerBase
      navigation={navigation}
      nameTitle="Chủ đề"
      separate={false}
      onPressBack={() => navigation.goBack()}
    >
      <ListPage
        {...requestProps(slot, load)}
        data={slot.data}
        renderItem={({ item: { topicId, topicName } }) => (
          <Card onPress={() => navigation.navigate('DetailTrackOrder', { saleOrderId: topicId })}>
            <MyText text={topicName} category="subtitle.1" />
          </Card>
        )}
      />
    </WrapperContainerBase>
  )
}

test('the list shows what the call has brought, and opens what is pressed', async () => {
  const listCategoryTopicResponse = [{ topicId: 5, topicName: 'Giao hàng' }]
  const sent = serve(() => ({ body: { data: { getCategoryTopicById: { listCategoryTopicResponse } } } }))
  const navigation = { ...fakeNavigation(), navigate: jest.fn() }
  const props = { navigation, route: { params: { saleOrderId: 3 } } } as unknown as Parameters<
    typeof Topics
  >[0]
  render(
    <Provider store={configureStore({ reducer: { topicReducer } })}>
      <Topics {...props} />
    </Provider>,
  )
  fireEvent.click(await screen.findByText('Giao hàng'))
  expect(navigation.navigate).toHaveBeenCalledWith('DetailTrackOrder', { saleOrderId: 5 })
  expect(JSON.parse(sent[0].body).variables).toEqual({ categoryId: 3 })
})

const document = queries.getCategoryTopicById
const variables = { categoryId: 3 }
const at = 'listCategoryTopicResponse'
const titles = phases('GET_TITLES', carrying<{ topicTitle: string }[]>)
export const slips = (navigation: ScreenProps<'Home'>['navigation']) => [
  // @ts-expect-error a route that doesn't exist
  () => navigation.navigate('DetailTrackOrders'),
  // @ts-expect-error a screen that reads parameters that its route lacks
  (): RouteTable<{ Topics: undefined }> => ({ Topics: { load: async () => Topics } }),
  // @ts-expect-error a slot that the state lacks
  () => sliceReducer(topicState, (_, slot) => slot((state) => state.topic).follows(topics, asRequest)),
  // @ts-expect-error a slot for other data
  () => sliceReducer(topicState, (_, slot) => slot((state) => state.topics).follows(titles, asRequest)),
  // @ts-expect-error a slot whose fields have other names than a screen reads
  () => requestProps(describedSlot([])),
  // @ts-expect-error a document that doesn't exist
  () => call({ document: queries.getCategoryTopic, variables, events: topics }),
  // @ts-expect-error a variable that the document doesn't declare
  () => call({ document, variables: { category: 3 }, at, events: topics }),
  // @ts-expect-error a record that the document doesn't ask for
  () => call({ document, variables, at: 'listTopicResponse', events: topics }),
  // @ts-expect-error a field that the document doesn't ask for
  () => call({ document, variables, at, events: titles }),
]
