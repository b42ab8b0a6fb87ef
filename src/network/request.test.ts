import { combineReducers, configureStore } from '@reduxjs/toolkit'
import { setCustomError } from './errors'
import { graphqlBase } from './graphqlBase'
import { createRequest, OLDER_SLOT, recordAt } from './request'
import { endSession } from './session'

jest.mock('./graphqlBase', () => ({ graphqlBase: jest.fn() }))

type Page = { pageIndex: number; names: string[] }

const ranking = createRequest({
  slot: 'campaignReducer.ranking',
  types: {
    reset: 'RESET_RANKING',
    start: 'START_RANKING',
    success: 'SUCCESS_RANKING',
    error: 'ERROR_RANKING',
  },
  query: 'getTopRankingUserParticipantApp',
  variables: (campaignId: number, pageIndex: number) => ({ inputRequest: { campaignId, pageIndex } }),
  read: recordAt<Page>('top.careResponseData.page'),
  pages: {
    isMore: (_campaignId, pageIndex) => pageIndex > 1,
    join: (held, page) => ({ ...page, names: [...(held?.names ?? []), ...page.names] }),
  },
})

const confirmation = createRequest({
  slot: 'campaignReducer.confirmation',
  types: { start: 'START_CONFIRM', stop: 'STOP_CONFIRM' },
  mutation: 'verifyOTP',
  variables: (otpCode: string) => ({ otpCode }),
  read: () => true,
  errorText: ({ code }) => `failed with ${code}`,
  names: OLDER_SLOT,
  isSingle: true,
})

const makeStore = () =>
  configureStore({
    reducer: {
      campaignReducer: combineReducers({ ranking: ranking.reducer, confirmation: confirmation.reducer }),
    },
  })
let store: ReturnType<typeof makeStore>
const slots = () => store.getState().campaignReducer

const page = (pageIndex: number, ...names: string[]) => ({
  top: { careResponseData: { isError: false, page: { pageIndex, names } } },
})

/** Calls that are answered when and as the test says. */
function holdCalls() {
  const calls: Array<{ resolve: (answer: object) => void; reject: (failure: object) => void }> = []
  jest.mocked(graphqlBase).mockImplementation(
    () =>
      new Promise((resolve, reject) => {
        calls.push({ resolve: resolve as (answer: object) => void, reject })
      }),
  )
  return calls
}

beforeEach(() => {
  store = makeStore()
})

test('a slot goes from rest over fetching to its data', async () => {
  const rest = { data: null, fetching: false, success: false, error: false, errorReason: '', errorCode: -1 }
  expect(slots().ranking).toEqual(rest)

  const calls = holdCalls()
  const done = store.dispatch(ranking.run(7, 1))
  expect(slots().ranking).toEqual({ ...rest, fetching: true })
  expect(jest.mocked(graphqlBase).mock.lastCall?.[2]).toEqual({
    inputRequest: { campaignId: 7, pageIndex: 1 },
  })

  calls[0].resolve(page(1, 'An'))
  expect(await done).toEqual({ data: { pageIndex: 1, names: ['An'] } })
  expect(slots().ranking).toEqual({ ...rest, success: true, data: { pageIndex: 1, names: ['An'] } })
})

test('a further page joins the list, a first page replaces it', async () => {
  jest.mocked(graphqlBase).mockResolvedValueOnce(page(1, 'An')).mockResolvedValueOnce(page(2, 'Bình'))
  await store.dispatch(ranking.run(7, 1))
  await store.dispatch(ranking.run(7, 2))
  expect(slots().ranking.data).toEqual({ pageIndex: 2, names: ['An', 'Bình'] })

  jest.mocked(graphqlBase).mockResolvedValueOnce(page(1, 'Chi'))
  await store.dispatch(ranking.run(7, 1))
  expect(slots().ranking.data?.names).toEqual(['Chi'])
})

const system = 'Hệ thống tạm gián đoạn.\nAnh/Chị vui lòng thực hiện lại sau ít phút.'
test.each([
  [
    'the server tells why',
    { top: { careResponseData: { isError: true, message: 'Hết lượt' } } },
    1002,
    'Hết lượt',
  ],
  ['the record is missing', { top: null }, 1002, 'Vì một vài sự cố, vui lòng thử lại'],
  ['the network fails', setCustomError(1400, 'Lỗi mạng', 'Không có mạng'), 1400, 'Không có mạng'],
  ['the text is for developers', setCustomError(-1, 'Timeout exceeded', 'Timeout exceeded'), -1, system],
])('a failure has a text for the customer: %s', async (_name, answer, errorCode, errorReason) => {
  if ('code' in answer) jest.mocked(graphqlBase).mockRejectedValueOnce(answer)
  else jest.mocked(graphqlBase).mockResolvedValueOnce(answer)
  const outcome = await store.dispatch(ranking.run(7, 1))
  expect(outcome?.error).toMatchObject({ code: errorCode, errorReason })
  expect(slots().ranking).toMatchObject({
    fetching: false,
    success: false,
    error: true,
    errorCode,
    errorReason,
  })
})

test('the newer call wins, whichever answer comes last', async () => {
  const calls = holdCalls()
  const older = store.dispatch(ranking.run(1, 1))
  const newer = store.dispatch(ranking.run(2, 1))
  calls[1].resolve(page(1, 'new'))
  await newer
  calls[0].resolve(page(1, 'old'))
  expect(await older).toBeUndefined()
  expect(slots().ranking.data?.names).toEqual(['new'])
})

test.each([
  ['the customer signed out', () => endSession()],
  ['the screen has reset the slot', () => store.dispatch(ranking.reset())],
])('an answer is dropped when %s', async (_name, leave) => {
  const calls = holdCalls()
  const done = store.dispatch(ranking.run(1, 1))
  leave()
  calls[0].resolve(page(1, 'late'))
  expect(await done).toBeUndefined()
  expect(slots().ranking.data).toBeNull()
})

test('the older form: other names, one type for both ends, and no second call while one runs', async () => {
  const calls = holdCalls()
  const done = store.dispatch(confirmation.run('123456'))
  expect(await store.dispatch(confirmation.run('123456'))).toBeUndefined()
  expect(calls).toHaveLength(1)

  calls[0].reject(setCustomError(1002))
  await done
  expect(slots().confirmation).toEqual({
    data: null,
    isFetching: false,
    isSuccess: false,
    isError: true,
    msgError: 'failed with 1002',
  })
  expect(confirmation.types).toEqual({ START_CONFIRM: 'START_CONFIRM', STOP_CONFIRM: 'STOP_CONFIRM' })
})
