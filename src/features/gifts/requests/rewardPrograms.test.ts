import { waitFor } from '@testing-library/react'
import { serve } from '@/testing/fakeServer'
import { openTestApp } from '@/testing/testApp'
import {
  GetRewardUnitDescription,
  getAttributeByRewardProgramUnit,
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
