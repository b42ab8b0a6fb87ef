import { serve } from '@/testing/fakeServer'
import { openTestApp } from '@/testing/testApp'
import { acptRejectPendingPoint } from './pendingPoints'
import { deleteCheque, getHisPtsAccordMonth, getListCheque, getListHistoryPoint } from './spentPoints'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))

const entry = (minute: number) => ({ point: 1500, createDate: `2026-12-20T10:${minute}:00`, pointTypeID: 1 })
const page = (...minutes: number[]) => ({
  body: {
    data: {
      getPointHistoryByCustomer: {
        isError: false,
        pointHistoryResponse: { listPointHistoryInfo: minutes.map(entry) },
      },
    },
  },
})

test('further pages join the list, the same page again does not, and a refresh brings it anew', async () => {
  const app = openTestApp()
  const answers = [page(40, 39), page(38, 37), page(38, 37), page(), page(41, 40, 39)]
  serve(() => answers.shift() ?? new Error())
  const minutes = () =>
    app.state().spentPointReducer.historyPoint.map(({ createDate }) => createDate.slice(3, 5))
  const load = (pageIndex: number, isRefetching = false) =>
    app.dispatch(getListHistoryPoint({ pageIndex, pageSize: 2, isRefetching }))

  await load(1)
  expect(app.state().spentPointReducer.historyPoint[0]).toMatchObject({
    point: '1.500',
    createDate: '10:40 - 20/12/2026',
    monthOfYear: '12/2026',
  })
  await load(2)
  await load(2)
  expect(minutes()).toEqual(['40', '39', '38', '37'])
  expect(app.state().spentPointReducer.msgErrorHistoryPoint).toBe('No more to load')
  await load(3)
  expect(app.state().spentPointReducer).toMatchObject({
    isSuccessHistoryPoint: true,
    msgErrorHistoryPoint: 'No more to load',
  })
  const refresh = load(1, true)
  expect(app.state().spentPointReducer.isFetchingHistoryPoint).toBe(false)
  await refresh
  expect(minutes()).toEqual(['41', '40', '39'])
})

test('points that were used and earned in the same minute are both there', async () => {
  const app = openTestApp()
  const [used, earned] = [page(40), page(40)]
  used.body.data.getPointHistoryByCustomer.pointHistoryResponse.listPointHistoryInfo[0].point = -200
  const answers = [earned, used]
  serve(() => answers.shift() ?? new Error())
  for (const pageIndex of [1, 2]) await app.dispatch(getListHistoryPoint({ pageIndex, pageSize: 1 }))
  expect(app.state().spentPointReducer.historyPoint).toHaveLength(2)
})

test('the months are asked for with page and size as texts, and a failure keeps the last ones', async () => {
  const app = openTestApp()
  const listERPPointHistoryByMonth = [{ month: 12, earnedPoint: 5, usedPoint: 1 }]
  const answers = [
    {
      body: { data: { getPointHistoryByCustomer: { pointHistoryResponse: { listERPPointHistoryByMonth } } } },
    },
    new Error('no network'),
  ]
  const sent = serve(() => answers.shift() ?? new Error())
  await app.dispatch(getHisPtsAccordMonth())
  expect(JSON.parse(sent[0].body).variables).toEqual({
    request: { pageIndex: '1', pageSize: '6', queryType: 0 },
  })
  await app.dispatch(getHisPtsAccordMonth())
  expect(app.state().spentPointReducer).toMatchObject({
    isFetching: false,
    pointsWithMonth: listERPPointHistoryByMonth,
  })
})

test('a cancelled voucher stays in the list as such; nothing else changes', async () => {
  const app = openTestApp()
  const voucher = (chequeID: string) => ({ chequeID, chequeState: 1, point: 5 })
  const getChequeByCustomer = {
    isError: false,
    chequeByCustomer: { listChequeInfo: [voucher('1'), voucher('2')] },
  }
  serve(({ operation }) => ({
    body: {
      data: operation === 'deleteCheque' ? { deleteCheque: { isError: false } } : { getChequeByCustomer },
    },
  }))
  await app.dispatch(getListCheque())
  await app.dispatch(deleteCheque('2', 'PD2'))
  expect(app.state().spentPointReducer.listCheque.map(({ chequeState }) => chequeState)).toEqual([1, 4])
})

test.each([
  [{ applyPointReponse: { status: 'KRV001' } }, true],
  [{ isError: false, applyPointReponse: { status: 'KRV002' } }, false],
  [null, false],
])('the decision answered with %j is applied: %s', async (accepPointPending, isApplied) => {
  const app = openTestApp()
  serve(() => ({ body: { data: { accepPointPending } } }))
  const { data } = await app.dispatch(acptRejectPendingPoint(true, [{ entryKey: 'a', note: 'a' }]))
  expect(data).toMatchObject({ success: isApplied })
  expect(app.state().pendingPointReducer).toMatchObject({ fetching: false, success: isApplied })
})

test.each([
  ['no longer waits', [], true],
  ['still waits', [{ customerID: 1, hashID: 'a', activityTypeID: 1, partnerID: 12 }], false],
])('a decision that got no answer, about a purchase that %s, is applied', async (_, waiting, isApplied) => {
  const app = openTestApp()
  const getPendingPointsByCustomer = { erpGetPendingPointsByCustomer: waiting }
  serve(({ operation }) =>
    operation === 'getPendingPointsByCustomer'
      ? { body: { data: { getPendingPointsByCustomer } } }
      : new Error(),
  )
  const { data } = await app.dispatch(acptRejectPendingPoint(true, [{ entryKey: '1_a_1_12', note: '' }]))
  expect(data.success).toBe(isApplied)
})
