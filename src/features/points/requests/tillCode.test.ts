/** The till code, checked as a till checks it: the local back-end reads what the app would show. */
import { waitFor } from '@testing-library/react'
import { getSTOTP } from '@/device/tillCode/stotp'
import { get_userInfo } from '@/features/customer/requests/customer'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { deleteKeys, getItem, setItem, setSItem } from '@/foundation/storage/items'
import { getAccessApp, setAccessApp, setCustomer } from '@/foundation/storage/records'
import { getIntervalIdExpiredTime, saveExpiredTime } from '@/foundation/utils/timers'
import { endSession } from '@/network/session'
import { http } from '@/platform/http'
import { serve } from '@/testing/fakeServer'
import { ANH, type DemoApp, openDemoApp } from '@/testing/localBackend'
import { readIdentifier } from '../../../../backend/points/till'
import { checkAndExcuteExpireTime, createIdentifierCode } from './actionEarnPoint'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))

const { TOKEN_TOTP, DELTA_TIME, KEY_SALT, VALUE_SALT } = CONST_STORAGE
let app: DemoApp['app']
let backend: DemoApp['backend']

/** Each test begins long after the last one: the app leaves a pause between two requests for a code. */
let now = Date.now()

beforeEach(async () => {
  jest.restoreAllMocks()
  now += 600_000
  jest.spyOn(Date, 'now').mockImplementation(() => now)
  ;({ app, backend } = await openDemoApp())
  await app.dispatch(get_userInfo())
})

/** Turns the clock, and leaves the back-end a moment to answer. */
async function pass(ms: number): Promise<void> {
  now += ms
  await new Promise((resolve) => setTimeout(resolve, 50))
}
const token = () => getAccessApp().deviceToken
const requests = () =>
  jest.mocked(http).mock.calls.filter(([{ body }]) => String(body).includes('createIdentity')).length
/** Waits for a code of the service's own, and gives its record. */
const issued = () =>
  waitFor(() => {
    const record = getItem(TOKEN_TOTP) ?? ''
    expect(JSON.parse(record).qrcode).not.toBe('')
    return record
  })
const ownerOf = (shown = '') => readIdentifier(backend.world, shown)?.phone
const keep = (record: unknown) =>
  setItem(TOKEN_TOTP, typeof record === 'string' ? record : JSON.stringify(record))

test('there is a code at once, and then the one that the service issued; the till takes both', async () => {
  const own = getSTOTP(false, token())
  expect(own).toEqual({
    tokenTOTP: expect.stringMatching(/^\d{4}$/),
    barcodeTOTP: `STOTP:${ANH}:${own?.tokenTOTP}`,
    qrcodeTOTP: '',
    expireTOTP: Date.now() + 60_000,
  })
  expect(ownerOf(own?.barcodeTOTP)).toBe(ANH)

  await issued()
  const next = getSTOTP(false, token())
  expect(requests()).toBe(1)
  expect(ownerOf(next?.barcodeTOTP)).toBe(ANH)
  expect(ownerOf(next?.qrcodeTOTP)).toBe(ANH)
})

test('without the service each code lasts a minute, also on a phone whose clock is wrong', async () => {
  backend.network.isDown = true
  backend.world.now = () => now + 600_000
  setItem(DELTA_TIME, '600000')
  const first = getSTOTP(false, token())
  await pass(59_000)
  expect(getSTOTP(false, token())).toEqual(first)
  expect(ownerOf(first?.barcodeTOTP)).toBe(ANH)

  await pass(1001)
  expect(getSTOTP(true, token())).toEqual(first)
  const second = getSTOTP(false, token())
  expect(second?.expireTOTP).toBe(Date.now() + 60_000)
  expect(ownerOf(second?.barcodeTOTP)).toBe(ANH)
})

test.each([
  ['no record', () => {}],
  ['no JSON', () => keep('{')],
  ['no expiry', () => keep({ data: '1234', qrcode: '', expireTime: null })],
])('%s: a reader changes nothing, and the next call has a new code', async (_case, store) => {
  store()
  const before = getItem(TOKEN_TOTP)
  expect(getSTOTP(true, token())?.tokenTOTP).toBe('')
  expect(getItem(TOKEN_TOTP)).toBe(before)
  getSTOTP(false, token())
  expect(getSTOTP(false, token())?.tokenTOTP).toMatch(/^\d{4}$/)
})

test.each([
  ['expires at once', { identifier: '4711', datas: 'text', expired: 500 }, undefined],
  ['is no text', { identifier: { a: 1 }, datas: 'text', expired: 60_000 }, undefined],
  ['has no QR code', { identifier: '4711', datas: '', expired: 60_000 }, undefined],
  ['claims an hour', { identifier: '4711', datas: 'text', expired: 3_600_000 }, '4711'],
])('an issued code that %s never leaves the customer without one', async (_case, identity, expected) => {
  serve(() => ({ body: { data: { createIdentity: identity } } }))
  const own = getSTOTP(false, token())
  await pass(100)
  const shown = getSTOTP(true, token())
  expect(shown?.tokenTOTP).toBe(expected ?? own?.tokenTOTP)
  expect(shown?.expireTOTP).toBe(expected ? Date.now() + 60_000 : own?.expireTOTP)
})

test('without a device token or a customer there is no code', async () => {
  expect(getSTOTP(false, '')?.barcodeTOTP).toBe('')
  expect(getItem(TOKEN_TOTP)).toBeNull()
  await setCustomer({ update: { phoneNumber: '' } })
  expect(getSTOTP(false, token())).toBeUndefined()
})

test('nobody gets the code of the customer before', async () => {
  getSTOTP(false, token())
  const own = getItem(TOKEN_TOTP)
  endSession()
  await pass(1000)
  expect(getItem(TOKEN_TOTP)).toBe(own)
})

test('a code that runs out while the service is asked brings no second request', async () => {
  const letGo = backend.hold('createIdentity')
  const first = getSTOTP(false, token())
  await waitFor(() => expect(requests()).toBe(1))
  await pass(60_001)
  expect(getSTOTP(false, token())?.expireTOTP).not.toBe(first?.expireTOTP)
  await pass(100)
  expect(requests()).toBe(1)
  letGo()
})

test('the next customer does not wait for the answer to the one before', async () => {
  const letGo = backend.hold('createIdentity')
  getSTOTP(false, token())
  await waitFor(() => expect(requests()).toBe(1))
  await pass(2000)
  endSession()
  deleteKeys([TOKEN_TOTP])
  getSTOTP(false, token())
  const own = await issued()
  letGo()
  await pass(100)
  expect(getItem(TOKEN_TOTP)).toBe(own)
})

describe('the identifier in the store', () => {
  const slice = () => app.state().earnPointReducer

  test('comes from the service, with one request at a time', async () => {
    await Promise.all([app.dispatch(createIdentifierCode()), app.dispatch(createIdentifierCode())])
    expect(requests()).toBe(1)
    expect(slice()).toMatchObject({
      isSuccessCreatingIdentifier: true,
      isOfflineIdentifier: false,
      data: { expired: 60 },
    })
    expect(ownerOf(slice().data.qrCodeIdentifier)).toBe(ANH)
  })

  test('is made on the phone without a connection, and the till takes it; without a token it fails', async () => {
    setSItem(KEY_SALT, VALUE_SALT)
    backend.network.isDown = true
    await app.dispatch(createIdentifierCode())
    expect(slice()).toMatchObject({ isSuccessCreatingIdentifier: true, isOfflineIdentifier: true })
    expect(ownerOf(slice().data.qrCodeIdentifier)).toBe(ANH)

    setAccessApp({ update: { deviceToken: '' } })
    await app.dispatch(createIdentifierCode())
    expect(slice()).toMatchObject({ isCreatingIdentifier: false, isErrorCreatingIdentifier: true, data: {} })
  })

  describe('is counted down', () => {
    const seconds = (count: number) => jest.advanceTimersByTimeAsync(count * 1000)

    beforeEach(() => {
      jest.restoreAllMocks()
      jest.useFakeTimers({ now })
      app.dispatch({ type: 'IS_SIGNIN', isSignIn: true })
      setItem(CONST_STORAGE.CODE_GET_OTP_IDENTIFIER, '4711')
      setItem(CONST_STORAGE.DATA_GET_OTP_IDENTIFIER, 'text')
    })
    afterEach(() => {
      jest.useRealTimers()
    })

    test('by one countdown, whoever starts it', async () => {
      await saveExpiredTime(5)
      void app.dispatch(checkAndExcuteExpireTime())
      void app.dispatch(checkAndExcuteExpireTime())
      await seconds(2)
      expect(slice().data).toEqual({ identifier: '4711', qrCodeIdentifier: 'text', expired: 3 })
      expect(jest.getTimerCount()).toBe(1)

      await seconds(3)
      expect(slice().data.expired).toBe(-1)
      expect(await getIntervalIdExpiredTime()).toBe('-1')
      expect(jest.getTimerCount()).toBe(0)
    })

    test('until a refresh ends it', async () => {
      await saveExpiredTime(30)
      await app.dispatch(checkAndExcuteExpireTime())
      await app.dispatch(checkAndExcuteExpireTime({ isRefresh: true }))
      expect(slice().data.expired).toBe(-1)
      expect(jest.getTimerCount()).toBe(0)
    })
  })
})
