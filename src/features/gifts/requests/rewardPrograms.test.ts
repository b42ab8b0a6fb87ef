import { waitFor } from '@testing-library/react'
import { serve } from '@/testing/fakeServer'
import { openDemoApp } from '@/testing/localBackend'
import { unloaded } from '@/testing/slices'
import { openTestApp } from '@/testing/testApp'
import {
  GetRewardUnitDescription,
  getAttributeByRewardProgram,
  getAttributeByRewardProgramUnit,
  getBirthdayPopupService,
  getReportRuzIder,
  getRewardIssueGiftByRewardProgram,
  getRewardProgramLimit,
} from './rewardPrograms'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))

let app: ReturnType<typeof openTestApp>
beforeEach(() => {
  app = openTestApp()
})
const slots = () => app.state().rewardProgramReducer

test('a refused claim says why in an alert that closes; two taps claim once', async () => {
  const careResponseData = { isError: true, message: 'Hết quà' }
  const sent = serve(({ operation }) => ({ body: { data: { [operation]: { careResponseData } } } }))
  const request = { voucherConcern: '', recordType: 'APPZLV', attributes: { rewardProgramID: 1 } }
  const claim = () =>
    app.dispatch(getRewardIssueGiftByRewardProgram({ rewardProgramId: 1, ...request }, () => {}, 1))
  await Promise.all([claim(), claim()])
  await waitFor(() => expect(slots().getRewardProgramLimit.error).toBe(true))
  expect(sent.map(({ operation }) => operation).sort()).toEqual([
    'getListRewardProgramByCustomer',
    'getRewardIssueGiftByRewardProgram',
    'getRewardProgramLimit',
  ])
  expect(app.alert).toHaveBeenLastCalledWith(
    expect.objectContaining({ message: 'Hết quà', onConfirmPressed: expect.any(Function) }),
  )
  expect(slots().getRewardIssueGiftByRewardProgram).toMatchObject({ error: true, errorCode: -1 })
})

test('a claim whose answer got lost has succeeded when the customer has had one voucher more than before', async () => {
  let redeemValue = 0
  serve(({ operation }) => {
    if (operation === 'getRewardIssueGiftByRewardProgram') {
      redeemValue += 1
      return new Error()
    }
    const rewardUnits = [{ key: { rewardProgramID: null }, value: { redeemValue, totalValue: 2 } }]
    const careResponseData = { listRewardProgramLimitResponse: [{ rewardUnits }] }
    return { body: { data: { [operation]: { careResponseData } } } }
  })
  await app.dispatch(getRewardProgramLimit({ rewardProgramIds: 1, attributes: { rewardProgramId: 1 } }))
  const request = { voucherConcern: '1', recordType: 'APPZLV', attributes: { rewardProgramID: 1 } }
  const claim = getRewardIssueGiftByRewardProgram({ rewardProgramId: 1, ...request }, () => {}, 1)
  expect(await app.dispatch(claim)).toBe(true)
  expect(app.alert).toHaveBeenLastCalledWith(expect.objectContaining({ confirmText: 'Xem quà' }))
})

test('the choice of gifts forgets the programme that was open before', async () => {
  const rows = [{ rewardProgramId: 1 }]
  const record = { isError: false, listRewardProgramLimitResponse: rows, listRewardUnitDescriptionRes: rows }
  serve(({ operation }) => ({ body: { data: { [operation]: { careResponseData: record } } } }))
  await app.dispatch(GetRewardUnitDescription({ rewardProgramId: 1 }))
  await app.dispatch(getRewardProgramLimit({ rewardProgramIds: 1, attributes: { rewardProgramId: '1' } }))
  const load = app.dispatch(GetRewardUnitDescription({ rewardProgramId: '2' }))
  expect([slots().GetRewardUnitDescription, slots().getRewardProgramLimit]).toMatchObject([
    { data: undefined, fetching: true },
    { data: undefined, success: false },
  ])
  await load
  expect(slots().GetRewardUnitDescription).toMatchObject({ data: rows, fetching: false })
})

test('of two requests for the details of a programme only the newer one calls back', async () => {
  serve(({ operation }) => ({ body: { data: { [operation]: { careResponseData: null } } } }))
  const [older, newer] = [jest.fn(), jest.fn()]
  const load = (onEnd: () => void) =>
    app.dispatch(getAttributeByRewardProgramUnit({ rewardProgramId: 1 }, onEnd))
  await Promise.all([load(older), load(newer)])
  expect([older, newer].map((onEnd) => onEnd.mock.calls.length)).toEqual([0, 1])
})

test('a claim tells the customer of the voucher, and loads the programmes and the stock again', async () => {
  const { app } = await openDemoApp()
  await Promise.all([
    app.dispatch(getAttributeByRewardProgram({ rewardProgramId: 901 })),
    app.dispatch(GetRewardUnitDescription({ rewardProgramId: 901 })),
    app.dispatch(getBirthdayPopupService()),
    app.dispatch(getReportRuzIder({ rewardProgramId: 901, pageIndex: 1, pageSize: 2 })),
  ])
  await app.dispatch(getReportRuzIder({ rewardProgramId: 901, pageIndex: 2, pageSize: 2 }, true))
  const request = { voucherConcern: '', recordType: 'APPZLV', attributes: { rewardProgramID: 901 } }
  await app.dispatch(getRewardIssueGiftByRewardProgram({ rewardProgramId: 901, ...request }, () => {}, 901))
  expect(app.alert).toHaveBeenCalledWith(expect.objectContaining({ message: 'Lấy quà thành công' }))
  expect(app.hideLoader).toHaveBeenCalledTimes(1)

  await app.dispatch(getRewardProgramLimit({ rewardProgramIds: 901, attributes: { rewardProgramId: 901 } }))
  expect(unloaded(app.state().rewardProgramReducer)).toEqual([])
  expect(app.state().rewardProgramReducer.getReportRuzIder.data).toHaveLength(4)
})

test('a claim that is repeated after a lost answer brings the same voucher', async () => {
  const { app, backend } = await openDemoApp()
  const rewardRecords = []
  for (const voucherConcern of ['1', '1', '2']) {
    const request = { voucherConcern, recordType: 'APPZLV', attributes: { rewardProgramID: 901 } }
    const claim = getRewardIssueGiftByRewardProgram({ rewardProgramId: 901, ...request }, () => {}, 901)
    expect(await app.dispatch(claim)).toBe(true)
    const { answer = '' } = backend.exchanges.findLast(({ body }) => body.includes('voucherConcern')) ?? {}
    rewardRecords.push(/"rewardRecordId":\d+/.exec(answer)?.[0])
  }
  const [first, repeated, next] = rewardRecords
  expect(repeated).toBe(first)
  expect(next).not.toBe(first)
})

test('who asks for a programme that has ended is told so', async () => {
  const careResponseData = { isError: true, messageDetail: 'KRV004', message: 'Đã kết thúc' }
  serve(() => ({ body: { data: { getAttributeByRewardProgram: { careResponseData } } } }))
  const onEnd = jest.fn()
  await app.dispatch(getAttributeByRewardProgramUnit({ rewardProgramId: 901 }, onEnd))
  expect(onEnd).toHaveBeenCalledWith('KRV004')
  expect(slots().getAttributeByRewardProgram).toMatchObject({
    errorReason: 'KRV004',
    message: 'Đã kết thúc',
    fetching: false,
  })
})
