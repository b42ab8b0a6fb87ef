import { carrying, change, event, sliceReducer, typesOf } from '@/features/request/events'

/** A reusable shopping bag whose code is linked to the customer. */
export type GreenBag = {
  itemLinkId?: number
  itemCode: string
  itemName?: string
  /** "LINKED" while it is. */
  linkStatus?: string | null
  linkedDate?: string | null
}

/** The answer of the back-end; after a failed request `errReason` is the text for the customer. */
export type GreenBagList = {
  isError?: boolean | null
  errReason?: string
  messageDetail?: string | null
  lstItemEsgByCustomer?: GreenBag[] | null
}

const greenBagState = { data: {} as GreenBagList, isLoading: false, unlinking: false }

export const bags = {
  start: event('GET_LIST'),
  stop: event('STOP_GET', carrying<GreenBagList>),
}
export const unlinking = { start: event('START_UNLINK'), stop: event('STOP_UNLINK') }

export const greenBagReducers = sliceReducer(greenBagState, (on) => {
  on(bags.start, (state) => change(state, { isLoading: true }))
  on(bags.stop, (state, { data }) => change(state, { isLoading: false, data }))
  on(unlinking.start, (state) => change(state, { unlinking: true }))
  on(unlinking.stop, (state) => change(state, { unlinking: false }))
})

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

export const greenBagActions = typesOf(bags, unlinking)
