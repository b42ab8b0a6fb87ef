import { call, request } from '@/features/request/call'
import type { AppThunk } from '@/features/slices'
import { API_CONST } from '@/foundation/constants/api'
import { constants } from '@/foundation/constants/app'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { storage } from '@/foundation/storage/storage'
import { queries } from '@/network/graphql'
import { parseFrame } from '@/network/socket'
import { type Hotline, type Subscriber, setHotlineList, setSubscriber } from '../state/audioCallReducer'

const { SUBCRIBER_USER } = CONST_STORAGE
const uri = API_CONST.API_REQUEST_GRAPHQL_CDP

/** Lets all who ask while a request runs share its answer. */
const isBusy = () => true

/**
 * The account as the phone has stored it. So a call that is answered right after the start needn't wait for the server.
 */
const readSubscriber = () =>
  request({
    slot: 'STORED_SUBSCRIBER',
    isBusy,
    send: async () => parseFrame(await storage.getSItem(SUBCRIBER_USER)) as Subscriber | undefined,
    events: {
      succeed: (stored) => (dispatch, getState) => {
        if (stored && getState().audioCallReducer.subscriber === 'loading') dispatch(setSubscriber(stored))
      },
    },
  })

const storeSubscriber = (subscriber: Subscriber | null) => () =>
  storage.setSItem(SUBCRIBER_USER, subscriber ? JSON.stringify(subscriber) : '')

const getSubscriber = () =>
  call({
    document: queries.getSubscriberCallcenter,
    variables: { device: constants.APPNAME_CALLCENTER },
    uri,
    slot: 'SUBSCRIBER',
    isBusy,
    read: (answer: { subscriberCallcenter?: Subscriber | null } | null) =>
      answer?.subscriberCallcenter ?? null,
    events: { succeed: (subscriber) => [storeSubscriber(subscriber), setSubscriber(subscriber)] },
  })

type HotlineLists = Readonly<Record<string, Hotline[] | string | boolean | null | undefined>>

/** The server has a list for each topic. This joins them, with each number once. */
function joinLists(lists: HotlineLists): Hotline[] {
  const all = Object.values(lists).flatMap((list) => (Array.isArray(list) ? list : []))
  return [...new Map(all.map((hotline) => [hotline.phone, hotline])).values()]
}

const getHotlines = () =>
  call({
    document: queries.getPhoneHotLineCallCenter,
    uri,
    slot: 'HOTLINES',
    isBusy,
    at: 'careResponseData',
    read: (lists: HotlineLists) => ({
      hotlineList: joinLists(lists),
      suggestionHotlineList: (lists.listPhoneNumberFeedBackComplaint ?? []) as Hotline[],
    }),
    events: {
      succeed: ({ hotlineList, suggestionHotlineList }) => setHotlineList(hotlineList, suggestionHotlineList),
    },
  })

/**
 * Loads the customer's account at the call centre, and the numbers that can be called inside the app. Can be called
 * again at any time: what is known stays until an answer comes.
 */
export const getHotlineListAndSubscribers = (): AppThunk<Promise<void>> => async (dispatch) => {
  await Promise.all([dispatch(readSubscriber()), dispatch(getSubscriber()), dispatch(getHotlines())])
}

/** Gives whether the customer's account at the call centre is known. */
export const loadSubscriber = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  await Promise.all([dispatch(readSubscriber()), dispatch(getSubscriber())])
  return getState().audioCallReducer.subscriber instanceof Object
}
