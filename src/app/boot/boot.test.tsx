import { act, render, waitFor } from '@testing-library/react'
import { useEffect } from 'react'
import { Provider } from 'react-redux'
import { biometry } from '@/device/biometry'
import { call } from '@/features/request/call'
import { logout_account } from '@/features/signIn/requests/signOut'
import { useAppSelector } from '@/features/store'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import * as logger from '@/foundation/logging/logger'
import { provideServices } from '@/foundation/services'
import { storage } from '@/foundation/storage/storage'
import { ActionStoreEmitter } from '@/foundation/store/actionStoreEmitter'
import { configureInfoDevice } from '@/krv-sdk/metric/metricLogger'
import { mutations, queries } from '@/network/graphql'
import { crashReports } from '@/platform/crashReports'
import { deviceInfo } from '@/platform/deviceInfo'
import { http } from '@/platform/http'
import { installReferrer } from '@/platform/installReferrer'
import { reachability } from '@/platform/reachability'
import type { ReachabilityState } from '@/platform/reachability/types'
import { updates } from '@/platform/updates'
import { serve, silence } from '@/testing/fakeServer'
import { store } from '../store/store'
import { customErrorHandler, TransferErrorLog } from './errors'
import { followStoredCustomer } from './followStoredCustomer'
import { initApp } from './initApp'
import { getInstallReferrerInfo } from './installReferrer'
import { createNetworkHandler } from './network'
import { restoreSession } from './restoreSession'
import { runSteps } from './runSteps'
import { StartUp } from './StartUp'

jest.mock('@/platform/http')
jest.mock('@/foundation/logging/logger')
jest.mock('@/krv-sdk/metric/metricLogger')

const logged = jest.mocked(logger.LoggerWSError)
const ui = {
  alert: jest.fn(),
  showFlashMessage: jest.fn(),
  showLoader: jest.fn(),
  hideLoader: jest.fn(),
  showModal: jest.fn(),
}
const { ISFIRSTTIME, IS_SEEN_WELCOME, IS_NEED_LOGINCODE, ACCESS_APP, USER_INFO, INFO_DEVICE } = CONST_STORAGE

beforeEach(() => {
  jest.mocked(http).mockRejectedValue(new Error('no network'))
  storage.deleteAllKeys()
  provideServices({ ...ui, store })
  store.dispatch({ type: 'RESET_ALL' })
})

test('a step that fails, at once or later, is logged and stops nothing', async () => {
  const done: string[] = []
  await runSteps([
    {
      name: 'throws',
      run: () => {
        throw new Error('no key')
      },
    },
    { name: 'rejects', run: () => Promise.reject(new Error('no answer')), goesAlong: true },
    { name: 'never ends', run: () => new Promise(() => {}), goesAlong: true },
    { name: 'last', run: () => done.push('last') },
  ])
  expect(done).toEqual(['last'])
  expect(logged.mock.calls).toEqual([
    ['START_UP', 'throws', 'no key'],
    ['START_UP', 'rejects', 'no answer'],
  ])
})

test('the start fills the device record, and drops the password of an earlier installation', async () => {
  const deletePassword = jest.spyOn(biometry, 'deleteSensitiveCode').mockRejectedValue(new Error('locked'))
  const watchNetwork = jest.fn()
  // The splash has stored the flag by now; this is the first run all the same.
  storage.setItem(ISFIRSTTIME, true)
  await initApp(watchNetwork)
  expect(deletePassword).toHaveBeenCalled()
  expect(watchNetwork).toHaveBeenCalled()
  expect(JSON.parse(storage.getItem(INFO_DEVICE) ?? '')).toMatchObject({
    appId: 'VUDIVER',
    userId: 'GUEST',
    deviceVersionPatch: '',
  })
  expect(configureInfoDevice).toHaveBeenCalledWith(expect.objectContaining({ userId: 'GUEST' }))
})

test('after a sign-out the log lines still name the device', async () => {
  await initApp(() => {})
  await store.dispatch(logout_account(true))
  await restoreSession(() => {})
  expect(configureInfoDevice).toHaveBeenLastCalledWith(
    expect.objectContaining({ deviceId: deviceInfo.uniqueId, userId: 'GUEST' }),
  )
})

test('a later start keeps the password', async () => {
  await jest.isolateModulesAsync(async () => {
    const { setItem } = await import('@/foundation/storage/items')
    setItem(ISFIRSTTIME, true)
    const device = await import('@/device/biometry')
    const deletePassword = jest.spyOn(device.biometry, 'deleteSensitiveCode')
    const start = await import('./initApp')
    await start.initApp(() => {})
    expect(deletePassword).not.toHaveBeenCalled()
  })
})

test('the start reports that the update works, and watches the connection until the app is taken down', async () => {
  const notifyAppReady = jest.spyOn(updates, 'notifyAppReady')
  const unwatch = jest.fn()
  const watch = jest.spyOn(reachability, 'subscribe').mockReturnValue(unwatch)
  const root = render(<StartUp />)
  expect(notifyAppReady).toHaveBeenCalledTimes(1)
  await waitFor(() => expect(watch).toHaveBeenCalledTimes(1))
  root.unmount()
  expect(unwatch).toHaveBeenCalledTimes(1)

  // Taken down before its steps have reached the connection, which is then never watched.
  let answer = (_name: string) => {}
  const getName = jest.spyOn(deviceInfo, 'getDeviceName')
  // For every caller, not just the first: requests ask for the name too, and could take the only answer.
  getName.mockReturnValue(new Promise((resolve) => (answer = resolve)))
  getName.mockClear()
  const shortLived = render(<StartUp />)
  await waitFor(() => expect(getName).toHaveBeenCalled())
  shortLived.unmount()
  answer('Phone')
  await new Promise((resolve) => setTimeout(resolve, 10))
  expect(watch).toHaveBeenCalledTimes(1)
})

test('where the customer came from is told once, and asked for until there is an answer', async () => {
  const get = jest.spyOn(installReferrer, 'get')
  get.mockRejectedValueOnce(Object.assign(new Error('not now'), { code: 'SERVICE_UNAVAILABLE' }))
  get.mockResolvedValueOnce('').mockResolvedValue('utm_source=poster&utm_medium=shop')
  for (const _start of [1, 2, 3, 4]) await getInstallReferrerInfo()
  expect(get).toHaveBeenCalledTimes(3)
  const referrer = { install_referrer: { utm_source: 'poster', utm_medium: 'shop' } }
  expect(jest.mocked(logger.LoggerWSInfo).mock.calls).toEqual([
    [
      'installReferrer',
      'error',
      'Failed to get install referrer info!\n\nResponse code: SERVICE_UNAVAILABLE\n\nMessage: not now',
    ],
    ['installReferrer', referrer],
  ])
})

describe('the connection', () => {
  const on: ReachabilityState = { isConnected: true, isInternetReachable: true, type: 'wifi', details: null }
  const off: ReachabilityState = {
    isConnected: false,
    isInternetReachable: false,
    type: 'none',
    details: null,
  }
  const unknown: ReachabilityState = { ...on, isConnected: null, type: 'unknown' }
  const GONE = 'Bạn đang offline.'
  const BACK = 'Đã khôi phục kết nối internet.'

  test.each([
    ['comes and goes', [on, off, { ...off }, on], [GONE, BACK], 3],
    ['is off at the start', [off, on], [BACK], 2],
    ['is not known at first', [unknown, on], [], 2],
    ['is unknown in between', [on, unknown, off, unknown, on], [GONE, BACK], 5],
  ])('%s', (_name, states, messages, changes) => {
    const changed = jest.fn()
    ActionStoreEmitter.on('NETWORK_CHANGE', changed)
    const handle = createNetworkHandler()
    for (const state of states) handle(state)
    expect(ui.showFlashMessage.mock.calls.map(([, { message }]) => message)).toEqual(messages)
    expect(store.getState().networkReducer).toEqual(states.at(-1))
    expect(changed).toHaveBeenCalledTimes(changes)
  })

  test('is back: a read from before is sent anew when somebody asks again, a change is not', async () => {
    const sent = serve(() => silence)
    const ask = () => {
      for (const document of [mutations.doAcceptPopupGift, queries.getTotalPoints]) {
        void store.dispatch(call({ document, slot: document.key, isBusy: () => true }))
      }
    }
    const counts = () =>
      ['doAcceptPopupGift', 'getTotalPointByCustomer'].map(
        (name) => sent.filter(({ operation }) => operation === name).length,
      )
    ask()
    ask()
    await waitFor(() => expect(counts()).toEqual([1, 1]))
    const handle = createNetworkHandler()
    for (const state of [off, on]) handle(state)
    ask()
    await waitFor(() => expect(counts()).toEqual([1, 2]))
  })
})

describe('an error that nobody caught', () => {
  test('is reported with its screen, and the customer is asked to start again', () => {
    const log = jest.spyOn(crashReports, 'log')
    store.dispatch({ type: 'CHANGE_SCREEN', screen_name: 'Home', prev_screen_name: 'Splash' })
    customErrorHandler(new TypeError('x'), true)
    expect(logged).toHaveBeenCalledWith(
      'REPORTER_ERROR_JS',
      'AT SCREEN Home',
      expect.stringMatching(/^Error: Error TypeError: x, Stack: /),
    )
    expect(log).toHaveBeenCalledWith(expect.stringMatching(/^REPORTER_ERROR_JS AT HomeError: Error /))
    expect(ui.alert).toHaveBeenCalledWith(expect.objectContaining({ confirmText: 'Đóng' }))
  })

  test('is reported without the secrets that its text quotes', () => {
    const log = jest.spyOn(crashReports, 'log')
    customErrorHandler(new TypeError("'Bearer abcdefgh12345678\\n' is not a valid header"), true)
    customErrorHandler(new SyntaxError('Unexpected end: {"access_token":"abcdefgh12345678"'), true)
    expect(log).toHaveBeenCalledTimes(2)
    expect(JSON.stringify([log.mock.calls, logged.mock.calls])).not.toContain('abcdefgh12345678')
  })

  test('says nothing when the app can go on', () => {
    customErrorHandler(new TypeError('x'), false)
    expect(logged).not.toHaveBeenCalled()
    expect(ui.alert).not.toHaveBeenCalled()
  })

  test('shows at most six places', () => {
    const deep = (depth: number): Error => (depth ? deep(depth - 1) : new Error('deep'))
    expect(TransferErrorLog(deep(20)).match(/\bat /g)).toHaveLength(6)
  })
})

const look = jest.fn()
/** Stands for the splash, which reads who is signed in when it appears. */
function Start() {
  useEffect(() => void look(), [])
  return null
}
const FirstPage = () => (useAppSelector((state) => state.authenReducer.isShowSplash) ? <Start /> : null)

describe('the splash', () => {
  const DAY = 86_400
  const customer = { customerId: '7', phoneNumber: '0901234567', fullName: 'Minh Anh' }

  type Phone = {
    token?: string
    key?: string
    expires_in?: number
    customer?: object
    flags?: Record<string, string | boolean>
  }

  function fill({ token, key, expires_in = 90 * DAY, customer, flags = {} }: Phone): void {
    if (token) storage.setItem(ACCESS_APP, JSON.stringify({ access_token: token, key, expires_in }))
    if (customer) storage.setItem(USER_INFO, JSON.stringify(customer))
    for (const [key, value] of Object.entries(flags)) storage.setItem(key, value)
  }

  async function decide(phone: Phone): Promise<boolean | undefined> {
    fill(phone)
    const onDecision = jest.fn()
    await restoreSession(onDecision)
    return onDecision.mock.calls[0]?.[0]
  }

  test.each<[string, boolean, Phone]>([
    ['a new phone', false, {}],
    ['a customer with a token', true, { token: 't', key: '84901234567', customer }],
    ['a token without a customer', false, { token: 't' }],
    ['a token and the record of another customer', false, { token: 't', key: '0999999999', customer }],
    ['a customer who has signed out', false, { customer }],
    ['a code that was never typed', false, { token: 't', customer, flags: { [IS_NEED_LOGINCODE]: true } }],
    ['a code that was typed', true, { token: 't', customer, flags: { [IS_NEED_LOGINCODE]: 'false' } }],
    ['a flag nobody can read', false, { token: 't', customer, flags: { [IS_NEED_LOGINCODE]: '{' } }],
  ])('%s: signed in %s', async (_name, expected, phone) => {
    expect(await decide(phone)).toBe(expected)
  })

  test('starts anew when the customer has meanwhile signed in on another page of the browser', () => {
    jest.useFakeTimers()
    const stop = followStoredCustomer()
    render(
      <Provider store={store}>
        <FirstPage />
      </Provider>,
    )
    fill({ token: 't', customer })
    window.dispatchEvent(new Event('storage'))
    act(() => void store.dispatch({ type: 'IS_SIGNIN', isSignIn: false }))
    act(() => void jest.runOnlyPendingTimers())
    expect(look).toHaveBeenCalledTimes(2)
    stop()
    jest.useRealTimers()
  })

  test('brings back the record of a customer who has signed out, so that the sign-in can greet them', async () => {
    await decide({ customer })
    expect(store.getState().userReducer.userInfo.phoneNumber).toBe(customer.phoneNumber)
  })

  test.each([
    [30 * DAY, 0],
    [30 * DAY - 1, 1],
  ])(
    'a token that was issued for %i seconds is renewed %i times, without waiting for the answer',
    async (expires_in, times) => {
      const isToken = ({ url }: { url: string }) => url.endsWith('/oauth/token')
      const answer = { status: 200, headers: {}, text: '' }
      jest
        .mocked(http)
        .mockImplementation(async (request) => (isToken(request) ? new Promise(() => {}) : answer))
      expect(await decide({ token: 't', expires_in, customer })).toBe(true)
      await new Promise((resolve) => setTimeout(resolve, 50))
      const asked = () => jest.mocked(http).mock.calls.filter(([request]) => isToken(request))
      await waitFor(() => expect(asked()).toHaveLength(times))
    },
  )

  test.each([
    ['at the first start', true, {}],
    ['after a start that went no further', true, { [ISFIRSTTIME]: true }],
    ['once the welcome was passed', false, { [ISFIRSTTIME]: true, [IS_SEEN_WELCOME]: true }],
  ])('%s: welcome %s', async (_name, isWelcomed, flags) => {
    await decide({ flags })
    expect(store.getState().authenReducer.isFirstTime).toBe(isWelcomed)
    expect(storage.getItem(ISFIRSTTIME)).toBe(true)
  })
})
