import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { deleteAllKeys } from './items'
import {
  getAccessApp,
  getCustomer,
  getDeviceApp,
  getLocalPackageCodePush,
  initAccess,
  setAccessApp,
  setCustomer,
  setLocalPackageCodePush,
  USER,
} from './records'
import { getObjectStorage, storage } from './store'

beforeEach(() => deleteAllKeys())

test.each([undefined, '{}', '[]', '{', '"text"', 'null'])('with %s stored the defaults are read', (text) => {
  if (text !== undefined) storage.set(CONST_STORAGE.ACCESS_APP, text)
  expect(getAccessApp()).toEqual(initAccess)
})

test('nobody can change the defaults of the next reader', () => {
  getCustomer().address.push('mine')
  expect(getCustomer()).toEqual(USER)
})

test('the sign-in drops a field that is both set and dropped, the customer keeps it', () => {
  setAccessApp({
    update: { key: '0912345678', deviceToken: 'x' },
    keyRemove: ['deviceToken', 'access_token'],
  })
  expect(getAccessApp()).toEqual({
    key: '0912345678',
    credential_stage: '',
    refresh_token: '',
    expires_in: -1,
    isExpiredUser: false,
  })
  // Not awaited: two writers in a row must not undo each other's work.
  void setCustomer({ update: { fullName: 'Lê An' }, keyRemove: ['fullName', 'email'] })
  void setCustomer({ update: { gender: 1 } })
  expect(getCustomer()).toMatchObject({ fullName: 'Lê An', gender: 1 })
  expect(getCustomer()).not.toHaveProperty('email')
})

test('the customer always reports the stage of the current sign-in', () => {
  void setCustomer({ update: { fullName: 'Lê An' } })
  setAccessApp({ update: { credential_stage: 'PASSWORD_UPDATED' } })
  expect(getCustomer().status).toBe('PASSWORD_UPDATED')
})

describe('a refresh token under its second name', () => {
  const stored = () => getObjectStorage(CONST_STORAGE.ACCESS_APP)

  test('is kept as the refresh token', () => {
    setAccessApp({ update: { refresh_token: 'first' } })
    setAccessApp({ update: { refreshToken: 'second' } })
    expect(stored()).toMatchObject({ refresh_token: 'second' })
    expect(stored()).not.toHaveProperty('refreshToken')
  })

  test.each([
    ['a new sign-in', { update: { refresh_token: 'new' } }, 'new'],
    ['a sign-out', { keyRemove: ['access_token', 'refresh_token'] as const }, undefined],
  ])('left by an earlier version, goes with %s', (_name, change, left) => {
    storage.set(CONST_STORAGE.ACCESS_APP, '{"refresh_token":"old","refreshToken":"older","key":"09"}')
    setAccessApp(change)
    expect(stored()).not.toHaveProperty('refreshToken')
    expect(getAccessApp().refresh_token).toBe(left)
  })
})

test('the first package is marked until the update flow says otherwise', async () => {
  expect(getLocalPackageCodePush()).toMatchObject({ isFirstTime: true, label: '' })
  await setLocalPackageCodePush({ update: { appVersion: '1.0.0' } })
  expect(getLocalPackageCodePush()).toMatchObject({ isFirstTime: true, appVersion: '1.0.0' })
  await setLocalPackageCodePush({ update: { label: 'v7', isFirstTime: false } })
  expect(getLocalPackageCodePush()).toMatchObject({ isFirstTime: false, label: 'v7' })
})

test('a failing store gives the defaults and loses no record', async () => {
  void setCustomer({ update: { fullName: 'Lê An' } })
  setAccessApp({ update: { refresh_token: 'kept' } })
  const set = jest.spyOn(storage, 'set').mockImplementation(() => {
    throw new Error('disk full')
  })
  await setCustomer({ update: { fullName: 'Other' } })
  set.mockRestore()
  expect(getCustomer().fullName).toBe('Lê An')

  jest.spyOn(storage, 'getString').mockImplementation(() => {
    throw new Error('unreadable')
  })
  expect(getLocalPackageCodePush().isFirstTime).toBe(false)
  expect(getDeviceApp()).toMatchObject({ platform: 'WEB', deviceId: '' })
  setAccessApp({ update: { access_token: 'new' } })
  jest.restoreAllMocks()
  expect(getAccessApp().refresh_token).toBe('kept')
})
