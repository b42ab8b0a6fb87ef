import { get_userInfo } from '@/features/customer/requests/customer'
import { ANH, openDemoApp } from '@/testing/localBackend'
import { care } from '../../../../backend/answers'
import { stageAnswer } from '../../../../backend/staged'
import { getBankAccount, getPaymentAccount } from './paymentAccounts'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))

const transfer = { paymentAmount: 199_000, voucherConcern: 810_001 }

test.each([
  ['a visit', 'getPaymentAccount', getPaymentAccount, 'paymentAccountTMSData', 'listTMSPaymentAccount'],
  ['an order of a shop', 'getBankAccount', getBankAccount, 'bankAccount', 'listBankAccount'],
] as const)('the accounts for %s, or why there are none', async (_, field, load, slotName, listName) => {
  const { app, backend } = await openDemoApp()
  const { world } = backend
  await app.dispatch(get_userInfo())
  const slot = () => app.state().homeReducer.cleanScheduleState[slotName]

  await app.dispatch(load(transfer))
  expect(slot()).toMatchObject({ fetching: false, isSuccess: true })
  expect(slot()).toHaveProperty([listName, 0, 'bankaAccount'], expect.stringMatching(/\d/))

  const reason = 'Ngân hàng đang bảo trì'
  const refusals = [
    [{ isError: true, message: reason, messageDetail: reason }, reason],
    // An answer without accounts, and without a reason.
    [{}, 'Đã có lỗi xảy ra, Chị Nguyễn Minh Anh vui lòng thử lại'],
  ] as const
  for (const [answer, descriptionError] of refusals) {
    stageAnswer(world, ANH, field, () => care(answer))
    await app.dispatch(load(transfer))
    expect(slot()).toMatchObject({ fetching: false, isError: true, descriptionError, [listName]: [] })
  }
})
