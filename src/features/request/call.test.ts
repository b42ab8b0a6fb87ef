import {
  getInfoCampaignDetail,
  getPLRstoreDodu,
  getTopRankingUser,
  leaveStores,
  resetAllDataCampaignDetail,
} from '@/features/campaigns/requests/campaigns'
import { getReportRuzIder, getRewardProgramLimit } from '@/features/gifts/requests/rewardPrograms'
import { STATUS_CODE_SUCCESS_WITH_ERROR, setCustomError } from '@/network/errors'
import { mutations, queries } from '@/network/graphql'
// biome-ignore lint/style/noRestrictedImports: answers are made up here
import { graphqlBase } from '@/network/graphqlBase'
import { endSession } from '@/network/session'
import { openTestApp } from '@/testing/testApp'
import { call, isOutcomeOpen, request } from './call'

jest.mock('@/network/graphqlBase', () => ({ graphqlBase: jest.fn() }))

let app: ReturnType<typeof openTestApp>
beforeEach(() => {
  endSession()
  app = openTestApp()
})

/** Calls that are answered when and as the test says. */
function holdCalls() {
  const calls: Array<{ resolve: (answer: object) => void; reject: (failure: object) => void }> = []
  jest
    .mocked(graphqlBase)
    .mockImplementation(
      () => new Promise((resolve, reject) => calls.push({ resolve: resolve as never, reject })),
    )
  return calls
}

const campaign = (campaignName: string) => ({
  getInfoCampaignDetail: { careResponseData: { campaignDetailInfoRes: { campaignName } } },
})
const info = () => app.state().challengeCampaignReducer.getInfoCampaignDetailData

test('a late answer about campaign A never lands in B; a running call is shared, not repeated', async () => {
  const calls = holdCalls()
  const a = app.dispatch(getInfoCampaignDetail(1))
  const b = app.dispatch(getInfoCampaignDetail(2))
  const again = app.dispatch(getInfoCampaignDetail(2))
  expect(calls).toHaveLength(2)
  calls[1].resolve(campaign('B'))
  expect(await Promise.all([b, again])).toEqual([
    { data: { campaignName: 'B' } },
    { data: { campaignName: 'B' } },
  ])
  calls[0].resolve(campaign('A'))
  expect(await a).toEqual({})
  expect(info()).toMatchObject({ data: { campaignName: 'B' }, success: true, fetching: false })
})

test('a screen that was left and opened again loads anew', async () => {
  const calls = holdCalls()
  void app.dispatch(getInfoCampaignDetail(1))
  app.dispatch(resetAllDataCampaignDetail())
  void app.dispatch(getInfoCampaignDetail(1))
  expect(calls).toHaveLength(2)
  expect(info().fetching).toBe(true)
})

test('stores that arrive after their map was closed are dropped', async () => {
  const calls = holdCalls()
  const asked = app.dispatch(getPLRstoreDodu(true, [106.7, 10.8], -1, -1, -1, [5]))
  app.dispatch(leaveStores())
  calls[0].resolve({ getStoreByCampaignHelmet: { listDistanceStoreRes: [{ id: '1' }] } })
  expect(await asked).toEqual({})
  expect(app.state().challengeCampaignReducer.mapDodu.data.listDistanceStoreRes).toEqual([])
})

test('an answer that arrives after the sign-out is dropped', async () => {
  const calls = holdCalls()
  const asked = app.dispatch(getInfoCampaignDetail(1))
  endSession()
  calls[0].reject(setCustomError(1400, '', 'Không có mạng'))
  expect(await asked).toEqual({})
  expect(info().error).toBe(false)
})

const page = (pageIndex: number, ...names: string[]) => ({
  getTopRankingUserParticipantApp: {
    careResponseData: {
      campaignTopRankingUserResponse: { pageIndex, lstResponse: names.map((userInfo) => ({ userInfo })) },
    },
  },
})

test('rows stay during a refresh, grow with further pages, and go when another campaign is opened', async () => {
  const calls = holdCalls()
  const rows = () =>
    app.state().challengeCampaignReducer.getTopRankingUserData.data?.lstResponse?.map((row) => row.userInfo)
  const load = async (campaignId: number, isLoadMore: boolean, answer: object) => {
    const done = app.dispatch(getTopRankingUser({ inputRequest: { campaignId }, isLoadMore }))
    const meanwhile = rows()
    calls.at(-1)?.resolve(answer)
    await done
    return [meanwhile, rows()]
  }
  expect(await load(1, false, page(1, 'An'))).toEqual([undefined, ['An']])
  expect(await load(1, true, page(2, 'Bình'))).toEqual([['An'], ['An', 'Bình']])
  expect(await load(1, false, page(1, 'Chi'))).toEqual([['An', 'Bình'], ['Chi']])
  expect(await load(2, false, page(1, 'Dung'))).toEqual([undefined, ['Dung']])
})

const limits = (answer: object) => ({ getRewardProgramLimit: { careResponseData: answer } })
const system = expect.stringContaining('Hệ thống tạm gián đoạn.')
test.each([
  ['the server says why', limits({ isError: true, message: 'Hết quà' }), 'Hết quà'],
  ['the record is missing', limits({}), 'Có lỗi xảy ra, vui lòng thử lại'],
  ['the network fails', setCustomError(1400, 'Lỗi mạng', 'Không có mạng'), 'Không có mạng'],
  ['the text is for developers', setCustomError(-1, 'Timeout exceeded', 'Timeout exceeded'), system],
])('a failure has a text for the customer: %s', async (_name, answer, errorReason) => {
  if ('code' in answer) jest.mocked(graphqlBase).mockRejectedValueOnce(answer)
  else jest.mocked(graphqlBase).mockResolvedValueOnce(answer)
  const request = { rewardProgramIds: 1, attributes: { rewardProgramId: 1 } }
  const { error } = await app.dispatch(getRewardProgramLimit(request))
  expect(error?.errorReason).toEqual(errorReason)
  expect(app.state().rewardProgramReducer.getRewardProgramLimit).toMatchObject({
    fetching: false,
    success: false,
    error: true,
    errorReason,
  })
})

test('a list asks for no further page while one is loading', async () => {
  const calls = holdCalls()
  void app.dispatch(getReportRuzIder({ rewardProgramId: 1, pageIndex: 1, pageSize: 10 }))
  void app.dispatch(getReportRuzIder({ rewardProgramId: 1, pageIndex: 2, pageSize: 10 }, true))
  expect(calls).toHaveLength(1)
})

/** Events of a slot that no slice has. `told` collects the answers that they bring. */
const slot = () => {
  const told: unknown[] = []
  const tell = (answer: unknown) => {
    told.push(answer)
    return []
  }
  return { told, events: { start: () => ({ type: 'START' }), succeed: tell, fail: tell } }
}

test('two calls can fill one slot: neither gets the answer of the other', async () => {
  const calls = holdCalls()
  const { told, events } = slot()
  const busy = { isBusy: () => true, events }
  const points = app.dispatch(call({ document: queries.getTotalPoints, ...busy }))
  const customer = app.dispatch(call({ document: queries.getUserAddress, ...busy }))
  calls[1].resolve({ customerInfo: 'customer' })
  calls[0].resolve({ getTotalPointByCustomer: 'points' })
  expect(await Promise.all([points, customer])).toEqual([{}, { data: 'customer' }])
  expect(told).toEqual(['customer'])
})

test('the store hears of every change that was made at the server, also when a newer request has begun', async () => {
  const calls = holdCalls()
  const { told, events } = slot()
  const save = () => app.dispatch(call({ document: mutations.vudiverEventPreOrder, variables, events }))
  const variables = { baseQRCode: '' }
  const saves = [save(), save()]
  calls[1].resolve({ vudiverEventPreOrder: 'second' })
  calls[0].resolve({ vudiverEventPreOrder: 'first' })
  await Promise.all(saves)
  expect(told.sort()).toEqual(['first', 'second'])
})

test('a request of several steps stops when a newer one takes its place, or when the customer signs out', async () => {
  const { told, events } = slot()
  const steps: string[] = []
  const signIn = (name: string) =>
    app.dispatch(
      request({
        send: async (checkAwaited) => {
          await Promise.resolve()
          checkAwaited()
          steps.push(name)
          return name
        },
        newestWins: true,
        events,
      }),
    )
  expect(await Promise.all([signIn('old'), signIn('new')])).toEqual([{}, { data: 'new' }])
  const late = signIn('late')
  endSession()
  expect(await late).toEqual({})
  expect([steps, told]).toEqual([['new'], ['new']])
})

test('a fault in the app itself is logged, and ends as a failure with a text', async () => {
  const log = jest.spyOn(console, 'error').mockImplementation()
  const fail = jest.fn(() => [])
  const fault = new TypeError('Cannot read properties of undefined')
  const succeed = () => {
    throw fault
  }
  const { error } = await app.dispatch(request({ send: async () => 1, events: { succeed, fail } }))
  expect(error).toMatchObject({ errorReason: system })
  expect(fail).toHaveBeenCalledWith(error)
  expect(log).toHaveBeenCalledWith(fault)
})

describe('a request that changes something does so only once, also when its answer gets lost', () => {
  const lost = setCustomError(-1, 'Timeout exceeded', 'Timeout exceeded')
  /** A server that keeps tickets, and a line to it that can lose requests or answers, or be gone. */
  function service() {
    const tickets: string[] = []
    const line = { losesRequests: false, losesAnswers: false, isGone: false, hidesTickets: false }
    const open = (content: string) =>
      app.dispatch(
        request({
          slot: 'tickets',
          send: async () => {
            if (line.isGone || line.losesRequests) throw lost
            tickets.push(content)
            if (line.losesAnswers) throw lost
            return content
          },
          landed: async () => {
            if (line.isGone) throw lost
            if (line.hidesTickets) throw setCustomError(STATUS_CODE_SUCCESS_WITH_ERROR, '', 'Không có quyền')
            return tickets.find((ticket) => ticket === content)
          },
          text: () => 'Không gửi được',
        }),
      )
    return { tickets, line, open }
  }

  test('a ticket that the server has counts as sent, although its answer got lost', async () => {
    const { tickets, line, open } = service()
    line.losesAnswers = true
    expect(await open('Máy lạnh kêu to')).toEqual({ data: 'Máy lạnh kêu to' })
    expect(tickets).toHaveLength(1)
  })

  test('a ticket that never arrived has failed, and the next try sends it', async () => {
    const { tickets, line, open } = service()
    line.losesRequests = true
    expect(await open('Máy lạnh kêu to')).toMatchObject({ error: { errorReason: 'Không gửi được' } })
    line.losesRequests = false
    expect(await open('Máy lạnh kêu to')).toEqual({ data: 'Máy lạnh kêu to' })
    expect(tickets).toHaveLength(1)
  })

  test("when the server can't be asked, the outcome is open; the same customer's next try looks for the ticket first", async () => {
    const { tickets, line, open } = service()
    const push = tickets.push.bind(tickets)
    jest.spyOn(tickets, 'push').mockImplementationOnce((ticket) => {
      push(ticket)
      line.isGone = true
      throw lost
    })
    const { error } = await open('Máy lạnh kêu to')
    expect([isOutcomeOpen(error), error?.errorReason]).toEqual([true, expect.stringContaining('chưa rõ')])
    line.isGone = false
    expect(await open('Máy lạnh kêu to')).toEqual({ data: 'Máy lạnh kêu to' })
    expect(tickets).toHaveLength(1)

    line.isGone = true
    await open('Tủ lạnh')
    line.isGone = false
    endSession()
    expect(await open('Tủ lạnh')).toEqual({ data: 'Tủ lạnh' })
  })

  test('while the server refuses to show its tickets, none is sent again, and the customer reads who can help', async () => {
    const { tickets, line, open } = service()
    Object.assign(line, { losesAnswers: true, hidesTickets: true })
    for (let tries = 0; tries < 3; tries += 1) {
      const { error } = await open('Máy lạnh kêu to')
      expect([isOutcomeOpen(error), error?.errorReason]).toEqual([true, expect.stringContaining('tổng đài')])
    }
    line.hidesTickets = false
    expect(await open('Máy lạnh kêu to')).toEqual({ data: 'Máy lạnh kêu to' })
    expect(tickets).toHaveLength(1)
  })
})
