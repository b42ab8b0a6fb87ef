import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { LoggerWSInfo } from '@/foundation/logging/logger'
import { getCustomer } from '@/foundation/storage/records'
import { storage } from '@/foundation/storage/storage'
import { getObjectStorage } from '@/foundation/storage/store'
import { getInfoUser } from '@/foundation/utils/customer'
import { kvStore } from '@/platform/kvStore'
import { serve } from '@/testing/fakeServer'
import { openTestApp } from '@/testing/testApp'
import type { UserInfo } from '../state/userReducer'
import { getUserAddress } from './addresses'
import {
  checkStatusUser,
  get_userInfo,
  initUserInfo,
  loadCustomer,
  update_userInfo,
  updateUserInfo,
} from './customer'
import { getTotalPoint } from './points'
import { subscribeNotify } from './pushSubscription'

jest.mock('@/foundation/logging/logger')
jest.mock('@/platform/http', () => ({ http: jest.fn() }))

let app: ReturnType<typeof openTestApp>
beforeEach(() => {
  app = openTestApp()
})

const answer = (record: unknown) => serve(({ operation }) => ({ body: { data: { [operation]: record } } }))
const user = () => app.state().userReducer
const stored = () => getObjectStorage(CONST_STORAGE.USER_INFO) as UserInfo

test('the first change creates a record, with placeholders for what is not known yet', async () => {
  await app.dispatch(update_userInfo({ phoneNumber: '0912' }))
  expect(stored()).toMatchObject({
    customerId: -1,
    gender: -1,
    phoneNumber: '0912',
    point: { totalPoint: 0 },
  })
  expect(user().userInfo).toMatchObject(stored())
})

test('a change is stored when the call returns, so that the next one builds on it', () => {
  void app.dispatch(updateUserInfo({ fullName: 'Lan' }))
  void app.dispatch(update_userInfo({ email: 'lan@thu.example' }))
  expect(stored()).toMatchObject({ fullName: 'Lan', email: 'lan@thu.example' })
})

const HOME = { shipAddressId: '1' }
test.each([
  ['an empty text replaces', { fullName: '' }, { fullName: '' }],
  ['null keeps', { fullName: null, currentProvince: null }, { fullName: 'Lan', currentProvince: 3 }],
  ['an empty list of addresses replaces', { address: [] }, { address: [] }],
  ['what is no list keeps the addresses', { address: {} as never }, { address: [HOME] }],
])('a change of the record: %s', async (_name, fields, expected) => {
  await app.dispatch(updateUserInfo({ fullName: 'Lan', address: [HOME], currentProvince: 3 }))
  await app.dispatch(update_userInfo(fields))
  expect(stored()).toMatchObject(expected)
  expect(user()).toMatchObject({ isUpdating: false, updateSuccess: true, userInfo: expected })
})

test('loading keeps the fields that the server leaves out, and fails when there is no customer', async () => {
  await app.dispatch(updateUserInfo({ customerId: 7, email: 'lan@thu.example' }))
  answer({ CUSTOMERID: '7', FULLNAME: 'Lan', EMAIL: null, SHIPADDRESS: [] })
  await Promise.all([app.dispatch(get_userInfo()), app.dispatch(get_userInfo())])
  expect(stored()).toMatchObject({ customerId: '7', fullName: 'Lan', email: 'lan@thu.example' })
  answer({ CUSTOMERID: null, FULLNAME: null })
  await app.dispatch(get_userInfo())
  expect(stored()).toMatchObject({ customerId: '7', fullName: 'Lan' })
  answer(null)
  await app.dispatch(get_userInfo())
  expect(user()).toMatchObject({
    updateError: true,
    msgUpdate: expect.stringContaining('Hệ thống tạm gián đoạn'),
  })
  expect(user().userInfo.fullName).toBe('Lan')
})

test('fields of another type than promised break no screen, now or at the next start', async () => {
  const [address] = [{ SHIPADDRESSID: 1 }]
  answer({ CUSTOMERID: 7, FULLNAME: 2026, GENDER: '1', MOBILE: 912345678, SHIPADDRESS: [null, address] })
  await app.dispatch(get_userInfo())
  const record = { fullName: '2026', gender: 1, phoneNumber: '0912345678' }
  expect(user().userInfo).toMatchObject({ ...record, address: [{ shipAddressId: '1' }] })

  // As an older version of the app has stored it.
  const older = {
    customerId: 7,
    fullName: 2026,
    gender: '1',
    phoneNumber: 912345678,
    address: null,
    point: '',
  }
  storage.setItem(CONST_STORAGE.USER_INFO, JSON.stringify(older))
  app.dispatch(initUserInfo())
  expect(user().userInfo).toMatchObject({ ...record, address: [], point: {} })
  expect(getInfoUser().shortName).toBe('2026')
})

test('who has a blank behind the name is greeted by it all the same', async () => {
  answer({ CUSTOMERID: '7', FULLNAME: 'Trần Văn An ' })
  await app.dispatch(get_userInfo())
  expect(getInfoUser().shortName).toBe('An')
})

test('a record that the phone cannot keep does not count as loaded', async () => {
  answer({ CUSTOMERID: '7', FULLNAME: 'Lan' })
  jest.spyOn(kvStore, 'set').mockImplementationOnce(() => {
    throw new Error('disk full')
  })
  expect(await app.dispatch(loadCustomer())).toBe(false)
  expect(await app.dispatch(loadCustomer())).toBe(true)
})

test('the log says whether the sign-in is still valid, and nothing about the customer', async () => {
  await app.dispatch(updateUserInfo({ customerId: 7 }))
  answer({ CUSTOMERID: '7', FULLNAME: 'Lan' })
  expect(await app.dispatch(checkStatusUser())).toBe(true)
  expect(jest.mocked(LoggerWSInfo).mock.calls).toEqual([['checkStatusUser', true]])
  serve(() => new Error('Network request failed'))
  expect(await app.dispatch(checkStatusUser())).toBe(false)
})

test('points are rounded on the screen and exact in the storage; a failed load changes nothing', async () => {
  await app.dispatch(updateUserInfo({ customerId: 7 }))
  const pointByCustomer = { availablePoint: 12.5, totalPoint: 12.4, minExpiredDate: '2027-01-31T00:00:00' }
  answer({ isError: false, pointByCustomer })
  await app.dispatch(getTotalPoint())
  const shown = { availablePoint: 13, totalPoint: 12, usablePoint: 0, minExpiredDate: '31/01/2027' }
  expect(user().userInfo.point).toMatchObject(shown)
  expect(getCustomer().point).toEqual(pointByCustomer)

  const sent = answer({ isError: true, pointByCustomer: { availablePoint: 1 } })
  await Promise.all([app.dispatch(getTotalPoint({ isSilent: true })), app.dispatch(getTotalPoint())])
  expect(sent).toHaveLength(1)
  expect(user()).toMatchObject({ pointError: true, isFetchingPoint: false, userInfo: { point: shown } })
})

test('addresses are tidied up, and the first list settles the default address', async () => {
  answer({
    SHIPADDRESS: [
      { SHIPADDRESSID: 1, ISDEFAULT: null },
      { SHIPADDRESSID: 2, SHIPWARDID: 9, SHIPADDRESS: '8 Mai Thị Lựu ' },
    ],
  })
  await app.dispatch(getUserAddress())
  expect(user().userInfo.address).toMatchObject([
    { shipAddressId: '1', wardName: '', isDefault: 0 },
    { shipAddressId: '2', shipWardId: 9, shipAddress: '8 Mai Thị Lựu' },
  ])
  answer({ SHIPADDRESS: [{ SHIPADDRESSID: 3 }] })
  await app.dispatch(getUserAddress())
  expect(storage.getItem(CONST_STORAGE.ID_ADDRESS_DEFAULT)).toBe('2')
})

test('a phone subscribes only once unless it is forced to; an empty token does not count', async () => {
  const sent = answer({ error: false, subToken: '' })
  expect(await subscribeNotify()).toBeNull()
  answer({ error: false, subToken: 'sub' })
  expect([await subscribeNotify(), await subscribeNotify()]).toEqual(['sub', 'sub'])
  answer({ error: true, subToken: 'other' })
  expect(await subscribeNotify({ forceSubscribe: true })).toBeNull()
  expect(await subscribeNotify()).toBe('sub')
  expect(sent).toHaveLength(1)
})
