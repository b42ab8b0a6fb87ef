import { asRequest, carrying, phases, sliceReducer } from './events'
import { type RequestSlot, requestSlot } from './requestSlot'

test('a reset leaves nothing of what a call has written into its slot', () => {
  const initial: { prize: RequestSlot<string> & { title?: string } } = { prize: requestSlot('') }
  const prize = phases('GET_PRIZE', carrying<string>)
  const reducer = sliceReducer(initial, (_on, slot) => {
    slot((state) => state.prize).follows(prize, {
      ...asRequest,
      succeed: (it, { data }) => Object.assign(it, { data, title: 'Quà' }),
    })
  })
  const won = reducer(undefined, prize.succeed('A'))
  expect(won.prize).toMatchObject({ data: 'A', title: 'Quà' })
  expect(reducer(won, prize.reset()).prize).not.toHaveProperty('title')
  expect(reducer(won, prize.reset())).toEqual(initial)
})
