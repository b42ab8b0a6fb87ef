import { get_userInfo } from '@/features/customer/requests/customer'
import {
  getOfferProductsV2,
  getOfferTimesV2,
  resetSelectedOfferProducts,
  updateOptionOtherOfferProducts,
  updateSelectedOfferProducts,
} from '@/features/customer/requests/offerPreferences'
import { update_info } from '@/features/customer/requests/profileSave'
import { getAccessApp, getAppSettings, getCustomer } from '@/foundation/storage/records'
import { storage } from '@/foundation/storage/storage'
import { deviceInfo } from '@/platform/deviceInfo'
import { storeVersion } from '@/platform/storeVersion'
import { serve } from '@/testing/fakeServer'
import { ANH, type DemoApp, openDemoApp } from '@/testing/localBackend'
import { checkForceUpdateVersionApp, checkVersionApp } from './appVersion'
import { getGreenBags, unlinkGreenBag } from './greenBags'
import { deteleVerify, getAllVerify } from './linkedApps'
import { deleteAccount, getAutoAcceptPt, modifyAutoAcceptPt, promptFinishDeletion } from './settings'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))

let app: DemoApp['app']
let backend: DemoApp['backend']

beforeEach(async () => {
  ;({ app, backend } = await openDemoApp())
  await app.dispatch(get_userInfo())
})

const answer = (data: object) => serve(() => ({ body: { data } }))
const alerted = () => app.alert.mock.calls.at(-1)?.[0]

test('the switch for points shows what the server holds, and keeps it when the server refuses or says nothing', async () => {
  const isAutomatic = () => app.state().accountReducer.autoAcceptPoint.byCustomer.configOption.isAccepPoint
  await app.dispatch(modifyAutoAcceptPt(true))
  await app.dispatch(getAutoAcceptPt())
  expect(isAutomatic()).toBe(true)
  for (const putConfigData of [{ isError: true }, { isError: false }, null]) {
    answer({ putConfigData })
    await app.dispatch(modifyAutoAcceptPt(false))
    expect(isAutomatic()).toBe(true)
    expect(app.state().accountReducer.isLoading).toBe(false)
    expect(alerted()).toMatchObject({ title: 'Đã có lỗi xảy ra' })
  }
})

test('the switch for points changes although the answer of the server got lost', async () => {
  const isAutomatic = () => app.state().accountReducer.autoAcceptPoint.byCustomer.configOption.isAccepPoint
  for (const wanted of [true, false]) {
    backend.lose('putConfigData')
    await app.dispatch(modifyAutoAcceptPt(wanted))
    expect(isAutomatic()).toBe(wanted)
  }
  expect(app.alert).not.toHaveBeenCalled()
})

test.each([
  ['refuses', { removeCredentialVudiver: { isError: true, message: 'Còn đơn hàng' } }, false],
  ['answers without the record', { removeCredentialVudiver: null }, undefined],
])('nothing is deleted when the server %s', async (_name, data, isSuccess) => {
  answer(data)
  expect((await app.dispatch(deleteAccount())).data).toBeUndefined()
  expect(app.state().accountReducer.deleteAccount).toMatchObject({ isLoading: false, isSuccess })
  expect(alerted()).toMatchObject({ title: 'Thông báo', message: 'Đã có lỗi xảy ra' })
  expect(getCustomer().phoneNumber).toBe(ANH)
})

test('a refusal reaches the customer also when the first request got lost', async () => {
  const replies = [new Error('Network request failed')]
  const refusal = { removeCredentialVudiver: { isError: true, message: 'Còn đơn hàng' } }
  serve(() => replies.pop() ?? { body: { data: refusal } })
  await app.dispatch(deleteAccount())
  await app.dispatch(deleteAccount())
  expect(app.state().accountReducer.deleteAccount).toMatchObject({
    isSuccess: false,
    errorReason: 'Còn đơn hàng',
  })
})

test('a deleted account leaves the phone as new, and late answers bring nothing back', async () => {
  const letGo = backend.hold('customerInfo')
  const late = app.dispatch(get_userInfo())
  expect(await app.dispatch(deleteAccount())).toHaveProperty('data')
  expect(backend.world.customers.get(ANH)?.isDeleted).toBe(true)
  await app.dispatch(promptFinishDeletion())
  letGo()
  await late
  expect(getAccessApp()).toMatchObject({ access_token: '', deviceToken: '' })
  expect(getCustomer()).toMatchObject({ customerId: '', phoneNumber: '' })
  expect(storage.getItem('ACCESS_APP')).toBeNull()
  expect(app.state().authenReducer.isSignIn).toBe(false)
})

test('an account whose deletion was never answered counts as deleted at the next try', async () => {
  await backend.scenario('deleted-account')
  expect(await app.dispatch(deleteAccount())).toHaveProperty('data')
  expect(app.alert).not.toHaveBeenCalled()
})

const words = () =>
  app.state().userReducer.selectedOfferProducts?.find((group) => group.interestedProductID === 0)

test('offer preferences are saved with the profile, can be removed at once, and stay when never loaded', async () => {
  await app.dispatch(getOfferProductsV2())
  await app.dispatch(getOfferTimesV2())
  const { offerProducts, selectedOfferProducts } = app.state().userReducer
  const other = offerProducts.find((group) => group.interestedProductID === 0)
  const own = { ...other, productGroupID: 0, productGroupOthers: 'Trà' }
  app.dispatch(updateSelectedOfferProducts(own))
  await app.dispatch(update_info({ fullName: 'Minh' }))
  expect(words()?.ccmProductGroupCustomerResponse?.productGroupOthers).toBe('Trà')

  app.dispatch(updateOptionOtherOfferProducts('Cà phê'))
  await app.dispatch(update_info({}))
  expect(words()?.ccmProductGroupCustomerResponse?.productGroupOthers).toBe('Cà phê')

  app.dispatch(updateSelectedOfferProducts(own))
  await app.dispatch(update_info({}))
  await app.dispatch(getOfferProductsV2())
  expect(app.state().userReducer.selectedOfferProducts).toEqual(selectedOfferProducts)

  app.dispatch(resetSelectedOfferProducts())
  expect(await app.dispatch(update_info({ fullName: 'Anh' }))).toHaveProperty('data')
  expect(backend.exchanges.at(-1)?.body).not.toContain('ProductGroupInfo')
})

test('a list of preferences that fails to load leaves the choice as it was', async () => {
  await app.dispatch(getOfferProductsV2())
  const before = app.state().userReducer.selectedOfferProducts
  answer({ getListProductProfileV2: { careResponseData: { isError: true } } })
  await app.dispatch(getOfferProductsV2())
  expect(app.state().userReducer).toMatchObject({ selectedOfferProducts: before, isModifyingOffer: false })
})

test('a bag is unlinked and the list shows it; a refusal is told and changes nothing', async () => {
  await app.dispatch(getGreenBags())
  const states = () => app.state().greenBagReducers.data.lstItemEsgByCustomer?.map((bag) => bag.linkStatus)
  expect(states()).toEqual(['LINKED', 'UNLINKED', 'UNLINKED'])
  await app.dispatch(unlinkGreenBag('TUI0002'))
  expect(alerted()).toMatchObject({ type: 'warning', message: 'Túi chưa được liên kết.' })
  await app.dispatch(unlinkGreenBag('TUI0001'))
  await app.dispatch(getGreenBags())
  expect(states()).toEqual(['UNLINKED', 'UNLINKED', 'UNLINKED'])
  expect(app.state().greenBagReducers.unlinking).toBe(false)
})

test('partner apps load, and an answer without them is a failure', async () => {
  const slot = () => app.state().linkAccountReducer.listVerifiedApp
  await app.dispatch(getAllVerify())
  const [linked] = slot().data.listVerifiedApp
  expect(await app.dispatch(deteleVerify(linked))).toHaveProperty('data')
  answer({ getVerifiedAppByDeviceID: { isError: false } })
  await app.dispatch(getAllVerify())
  expect(slot()).toMatchObject({ error: true, success: false, descriptionError: { code: -1 } })
  expect(slot().data.listVerifiedApp).toEqual([])
})

const version = (versionApp: string) =>
  answer({ getVersionAppVudiver: { isError: false, appVersion: { versionApp, isForceVersion: true } } })

test('the newest version is compared by numbers, and offered where the store has its page', async () => {
  const store = jest.spyOn(storeVersion, 'check').mockResolvedValue({ shouldUpdate: false, storeVersion: '' })
  version(`${deviceInfo.appVersion}.1`)
  expect((await app.dispatch(checkVersionApp())).data).toEqual({ hasNewVersion: true })
  await checkForceUpdateVersionApp()
  expect(getAppSettings().versionApp).toBe(`${deviceInfo.appVersion}.1`)
  expect(alerted()).toMatchObject({ onlyConfirm: true, showButtonClose: false, closeOnTouchOutside: false })

  answer({ getVersionAppVudiver: { isError: true } })
  expect((await app.dispatch(checkVersionApp())).error?.errorReason).toMatch(/^Đã có lỗi xảy ra/)
  store.mockRejectedValue(new Error('no store'))
  app.alert.mockClear()
  await checkForceUpdateVersionApp()
  expect(app.alert).not.toHaveBeenCalled()
})
