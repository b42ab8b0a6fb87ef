/** Whole ways in and out of the app, against the local back-end. */
import { waitFor } from '@testing-library/react'
import { get_userInfo } from '@/features/customer/requests/customer'
import { getTotalPoint } from '@/features/customer/requests/points'
import { subscribeNotify } from '@/features/customer/requests/pushSubscription'
import { getRefreshTokenSlient, refreshOAuthService, refreshToken } from '@/features/customer/requests/tokens'
import type { AppThunk } from '@/features/slices'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { getAllKeys } from '@/foundation/storage/items'
import { getAccessApp, getCustomer, setAccessApp } from '@/foundation/storage/records'
import { storage } from '@/foundation/storage/storage'
import { http } from '@/platform/http'
import { links } from '@/platform/links'
import { push } from '@/platform/push'
import { startLocalBackend } from '@/testing/localBackend'
import { openTestApp } from '@/testing/testApp'
import { receiveCall } from '../../../../backend/signIn/codes'
import { onSignOut } from '../sessionSteps'
import { goOnAfterCode } from './enterApp'
import { confirmFlowCall, confirmFlowCode, requestFlowCode } from './flows'
import { get_oauth_tokenV2, isWrongPassword, signIn } from './signIn'
import { logout_account } from './signOut'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))

/** Everything that the phone keeps, as one text. */
const kept = () =>
  getAllKeys()
    .map((key) => `${key}=${storage.getItem(key)}`)
    .join('\n')

const soon = () => new Promise((resolve) => setTimeout(resolve, 50))

let app: ReturnType<typeof openTestApp>
let backend: ReturnType<typeof startLocalBackend>

beforeEach(() => {
  app = openTestApp()
  backend = startLocalBackend()
})

const ANH = '0901234567'

async function signInWithPassword() {
  await app.dispatch(get_oauth_tokenV2(ANH, 'Zelvano1'))
  await app.dispatch(get_userInfo())
}

test('a new customer proves the number by a code, and then has to give a name', async () => {
  const phone = '0933000111'
  expect(await app.dispatch(get_oauth_tokenV2(phone))).toBe(true)
  expect(getAccessApp()).toMatchObject({ key: phone, credential_stage: 'INITIAL' })
  // Whoever closes the app now has to type the code at the next start.
  expect(storage.getItem(CONST_STORAGE.IS_NEED_LOGINCODE)).toBe('true')

  expect(await app.dispatch(requestFlowCode('login', phone))).toMatchObject({ data: { expireTime: 120 } })
  const wrong = backend.lastCode() === '000000' ? '111111' : '000000'
  const { error } = await app.dispatch(confirmFlowCode('login', phone, wrong))
  expect(error?.errorReason).toBe('Mã OTP không hợp lệ')

  const twice = [1, 2].map(() => app.dispatch(confirmFlowCode('login', phone, backend.lastCode())))
  expect(await Promise.all(twice)).toEqual([{ data: true }, {}])
  expect(app.state().OTPReducer.sendOTP).toMatchObject({ isSuccess: true, msgError: '' })
  expect(storage.getItem(CONST_STORAGE.IS_NEED_LOGINCODE)).toBe('false')

  expect(await app.dispatch(goOnAfterCode(phone))).toEqual({ data: 'details' })
  await waitFor(() => expect(getAccessApp().refresh_token).toBeTruthy())
  expect(await refreshOAuthService()).toBe(getAccessApp().access_token)
})

test.each(['login', 'forgot'] as const)(
  '%s: a record that does not load leads nowhere until it does',
  async (flow) => {
    const phone = '0912345678'
    await app.dispatch(get_oauth_tokenV2(phone))
    await app.dispatch(requestFlowCode(flow, phone))
    await app.dispatch(confirmFlowCode(flow, phone, backend.lastCode()))
    backend.network.isDown = true
    const { error } = await app.dispatch(goOnAfterCode(phone))
    expect(error?.errorReason).toBeTruthy()
    backend.network.isDown = false
    expect(await app.dispatch(goOnAfterCode(phone))).toEqual({ data: 'home' })
  },
)

test('a returning customer is asked for the password, and told when it is wrong', async () => {
  const tryWith = async (password: string) => {
    await app.dispatch(get_oauth_tokenV2(ANH, password))
    return app.state().loginReducer.msgError
  }
  expect(await tryWith('')).toBe('Chưa nhập mật khẩu, vui lòng nhập mật khẩu')
  expect(await tryWith('Zelvano2')).toBe('Mật khẩu không đúng, vui lòng nhập lại')
  expect(getAccessApp().access_token).toBe('')
  expect(await tryWith('Zelvano1')).toBe('')
  expect(getAccessApp()).toMatchObject({ key: ANH, credential_stage: 'PASSWORD_UPDATED' })
})

test('only a wrong password is called wrong, not one that is right but gets lost or comes too soon', async () => {
  const isBlamed = async (password: string) => {
    const { error } = await app.dispatch(signIn(ANH, password))
    return error && isWrongPassword(error)
  }
  backend.network.isDown = true
  expect(await isBlamed('Zelvano1')).toBe(false)
  backend.network.isDown = false
  for (let tries = 0; tries < 5; tries += 1) expect(await isBlamed('Zelvano2')).toBe(true)
  expect(await isBlamed('Zelvano1')).toBe(false)
})

const byCall = (phone: string) => confirmFlowCall('login', phone)
const [first, another] = ['0912345678', '0933000111']

test.each([
  ['a call that proves the first number', 'verifyOTP', byCall, another],
  ['a call that proves an earlier sign-in of the number', 'verifyOTP', byCall, first],
  ['a refresh token of the first number', '/oauth/token', () => () => getRefreshTokenSlient(), another],
] as const)('%s is not stored for the next one', async (_name, request, start, next) => {
  jest.spyOn(links, 'open').mockResolvedValue()
  await app.dispatch(get_oauth_tokenV2(first))
  await app.dispatch(requestFlowCode('login', first, 'CALLER_OTP'))
  receiveCall(backend.world, first)

  const letGo = backend.hold(request)
  const late = app.dispatch(start(first) as AppThunk<Promise<unknown>>)
  await soon()
  await app.dispatch(get_oauth_tokenV2(next))
  const before = getAccessApp()
  expect(before).toMatchObject({ key: next, credential_stage: 'INITIAL' })
  letGo()
  await late
  expect(getAccessApp()).toEqual(before)
})

test('a confirmation that the server fails to answer is told to the customer', async () => {
  await app.dispatch(requestFlowCode('forgot', ANH))
  jest.mocked(http).mockResolvedValue({ status: 502, headers: {}, text: '<html>' })
  const { error } = await app.dispatch(confirmFlowCode('forgot', ANH, backend.lastCode()))
  expect(error?.errorReason).toBe('Xác thực đổi mật khẩu không thành công, vui lòng thử lại!')
})

test('everybody who needs new tokens at once shares one refresh', async () => {
  await signInWithPassword()
  await backend.scenario('expired-token')
  backend.exchanges.length = 0
  await Promise.all([
    app.dispatch(getTotalPoint()),
    app.dispatch(get_userInfo()),
    refreshOAuthService(),
    app.dispatch(refreshToken()),
  ])
  expect(backend.exchanges.filter(({ url }) => url.endsWith('/oauth/token'))).toHaveLength(1)
  expect(app.state().userReducer).toMatchObject({ pointSuccess: true, updateSuccess: true })
  expect(app.state().userReducer.userInfo.point.availablePoint).toBe(1_234_567)
  expect(app.showModal).not.toHaveBeenCalled()
})

test('an account moves to this phone, with tokens of its own', async () => {
  await signInWithPassword()
  const { refresh_token: ofAnh } = getAccessApp()
  const phone = '0987654321'
  await app.dispatch(get_oauth_tokenV2(phone))
  expect(app.state().loginReducer.msgError).toBe(
    'Hiện tại số điện thoại này đang được đăng ký với thiết bị khác',
  )
  await app.dispatch(requestFlowCode('force', phone))
  await app.dispatch(confirmFlowCode('force', phone, backend.lastCode()))
  expect(getAccessApp()).toMatchObject({ key: phone, credential_stage: 'OTP_UPDATED' })
  expect(getAccessApp().refresh_token).not.toBe(ofAnh)
  expect(await app.dispatch(goOnAfterCode(phone))).toEqual({ data: 'home' })
  // Nothing of the customer before is left in the record, not even where the new one gave nothing.
  expect(getCustomer()).toMatchObject({ fullName: 'Lê Thị Hồng Nhung', email: '', address: [] })
})

test('a call to the call centre proves the number once it has come in', async () => {
  const open = jest.spyOn(links, 'open').mockResolvedValue()
  await app.dispatch(requestFlowCode('forgot', ANH, 'CALLER_OTP'))
  expect(open).toHaveBeenCalledWith(`tel:${backend.world.settings.CALL_CENTER}`)
  expect(await app.dispatch(confirmFlowCall('forgot', ANH))).toMatchObject({ error: { code: 400 } })
  receiveCall(backend.world, ANH)
  expect(await app.dispatch(confirmFlowCall('forgot', ANH))).toEqual({ data: true })
  expect(getAccessApp().credential_stage).toBe('PASSWORD_FORGOT')
})

describe('signing out', () => {
  beforeEach(async () => {
    await signInWithPassword()
    await subscribeNotify()
    backend.exchanges.length = 0
  })

  test('by the customer releases the phone and keeps only who signs in next', async () => {
    const { access_token = '', refresh_token = '' } = getAccessApp()
    storage.setSItem(CONST_STORAGE.SUBCRIBER_USER, '{"name":"line","password":"secret"}')
    onSignOut('broken', () => Promise.reject(new Error('no database')))
    jest.spyOn(push, 'isRegistered').mockReturnValue(true)
    jest.spyOn(push, 'deleteToken').mockRejectedValue(new Error('no network'))
    expect(await app.dispatch(logout_account())).toBe(true)
    await soon()
    expect(backend.exchanges.map(({ body }) => /(\w+)\(/.exec(JSON.parse(body).query)?.[1])).toEqual([
      'unleaseDevice',
      'unSubscribeNotifyToken',
    ])
    expect(getAccessApp()).toMatchObject({ key: ANH, credential_stage: 'PASSWORD_UPDATED' })
    expect(getCustomer().fullName).toBe('Nguyễn Minh Anh')
    expect(kept()).not.toContain(access_token)
    expect(kept()).not.toContain(refresh_token)
    expect(await storage.getSItem(CONST_STORAGE.SUBCRIBER_USER)).toBe('')
    expect(app.state().userReducer.userInfo.customerId).toBe('')
  })

  test('without network fails, and the customer stays signed in', async () => {
    const before = kept()
    backend.network.isDown = true
    expect(await app.dispatch(logout_account())).toBe(false)
    expect(kept()).toBe(before)
    await new Promise((resolve) => setTimeout(resolve, 250))
    expect(app.alert.mock.lastCall[0].message).toBe(
      'Hệ thống tạm gián đoạn xảy ra khi Chị muốn đăng xuất khỏi ứng dụng. Vui lòng thử lại sau ít phút.',
    )
  })

  test('that breaks off half-way says so', async () => {
    app.showModal.mockImplementationOnce(() => {
      throw new Error('no screen')
    })
    expect(await app.dispatch(logout_account())).toBe(false)
    expect(app.alert.mock.lastCall[0].message).toMatch(/^Hệ thống tạm gián đoạn.\nChị vui lòng/)
  })

  test.each([
    ['ended-sign-in', undefined],
    ['other-device', 'secret'],
    ['deleted-account', 'secret'],
  ])('an account that has left this phone already (%s) counts as released', async (situation, binding) => {
    setAccessApp({ update: { deviceToken: 'secret' } })
    await backend.scenario(situation)
    expect(await app.dispatch(logout_account())).toBe(true)
    expect(app.alert).not.toHaveBeenCalled()
    expect(app.showModal).toHaveBeenLastCalledWith({ show: false })
    expect(getAccessApp()).toMatchObject({ key: ANH })
    expect([getAccessApp().access_token, getAccessApp().deviceToken]).toEqual([undefined, binding])
  })

  test.each(['fine-service', 'ended-sign-in'])(
    'twice leaves the next customer alone (%s)',
    async (situation) => {
      await backend.scenario(situation)
      const letGo = backend.hold('unleaseDevice')
      const slow = app.dispatch(logout_account())
      await soon()
      await app.dispatch(logout_account(true))
      await app.dispatch(get_oauth_tokenV2(first))
      const before = getAccessApp()
      letGo()
      expect(await slow).toBe(true)
      expect(getAccessApp()).toEqual(before)
    },
  )

  test('drops new tokens that are still on their way', async () => {
    const answer = jest.mocked(http).getMockImplementation()
    jest.mocked(http).mockImplementation(async (request) => {
      const reply = await (answer as typeof http)(request)
      if (request.url.endsWith('/oauth/token')) await app.dispatch(logout_account(true))
      return reply
    })
    await expect(refreshOAuthService()).rejects.toMatchObject({ code: 401 })
    expect(getAccessApp().access_token).toBeUndefined()
  })

  test('drops a sign-in that is answered while the phone is still being cleaned', async () => {
    const letGo = backend.hold('/oauth/token')
    const signIn = app.dispatch(get_oauth_tokenV2(ANH, 'Zelvano1'))
    await soon()
    onSignOut('slow', soon)
    const signOut = app.dispatch(logout_account(true))
    letGo()
    expect([await signIn, await signOut]).toEqual([false, true])
    expect(getAccessApp().access_token).toBeUndefined()
  })

  test('with another number leaves nothing of the first customer, and sends nothing of them', async () => {
    const { access_token = '', refresh_token = '', deviceToken = '' } = getAccessApp()
    const traces = [ANH, 'Minh Anh', access_token, refresh_token, deviceToken]
    const late = app.dispatch(get_userInfo())
    await app.dispatch(logout_account(true))
    await late
    await soon()
    for (const trace of traces) expect(kept()).not.toContain(trace)
    expect(JSON.stringify(backend.exchanges)).not.toContain('unleaseDevice')

    backend.exchanges.length = 0
    const phone = '0912345678'
    await app.dispatch(get_oauth_tokenV2(phone))
    await app.dispatch(requestFlowCode('login', phone))
    await app.dispatch(confirmFlowCode('login', phone, backend.lastCode()))
    await app.dispatch(goOnAfterCode(phone))
    await soon()
    const sent = JSON.stringify(backend.exchanges.map(({ headers, body }) => [headers, body]))
    for (const trace of traces) expect(sent).not.toContain(trace)
    expect(getCustomer().phoneNumber).toBe(phone)
  })
})
