import { parse } from 'graphql'
import { API_CONST } from '@/foundation/constants/api'
import { provideServices } from '@/foundation/services'
import { type AccessApp, getAccessApp, setAccessApp } from '@/foundation/storage/records'
import { apiBase } from '@/network/apiBase'
import { graphqlBase, resetClientStore } from '@/network/graphqlBase'
import { currentSession } from '@/network/session'
import { deviceInfo } from '@/platform/deviceInfo'
import { kvStore } from '@/platform/kvStore'
import { invalidToken, type Sent, serve, silence, tokenEndpoint } from '@/testing/fakeServer'
import { client } from '.'
import { ClientCache } from './cache'
import * as pause from './pause'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))

const read = parse('query getList { getList { id } }')
const otherRead = parse('query getOther { getOther { id } }')
const write = parse('mutation createOrder { createOrder { id } }')
const setting = parse('mutation putConfigData { putConfigData { id } }')
const writingQuery = parse('query getRandom { getRandom { id } }')

const ok = (request: Sent) => ({ body: { data: { [request.operation]: { id: 1 } } } })
const graphqlError = (message: string) => ({ body: { data: null, errors: [{ message }] } })
const lostAnswer = () => new Error('Network request failed')
const deviceFailure = () => graphqlError('error.security.device.failure')

const showModal = jest.fn()
const dispatch = jest.fn()

/** Renews the tokens like the sign-in feature: what comes after a sign-out is not stored. */
async function refreshOAuthService() {
  const session = currentSession()
  const options = { isCustomToken: true, isOauthenToken: true, isRefreshToken: true }
  const answer = await apiBase<AccessApp>(API_CONST.API_REQUEST_OAUTH_TOKEN, 'POST', {}, options)
  if (session === currentSession()) setAccessApp({ update: answer })
  return answer?.access_token
}

const newTokens = { body: { access_token: 'new', refresh_token: 'refresh-new' } }

const slowly = (reply: { status?: number; body: unknown }, ms = 30) =>
  new Promise<typeof reply>((resolve) => {
    setTimeout(resolve, ms, reply)
  })

const signIn = (access_token: string) =>
  setAccessApp({ update: { access_token, refresh_token: `refresh-${access_token}`, deviceToken: 'device' } })

const acceptOnly = (token: string) => (request: Sent) =>
  request.headers.Authorization === `Bearer ${token}` ? ok(request) : invalidToken

beforeEach(async () => {
  jest.useFakeTimers({ advanceTimers: true })
  jest.clearAllMocks()
  tokenEndpoint.mockImplementation(() => slowly(newTokens))
  provideServices({
    refreshOAuthService,
    showModal,
    store: { getState: () => ({}), dispatch },
    logout_account: (automatic) => ({ type: 'SIGN_OUT', automatic }),
    MyText: () => null,
  })
  await resetClientStore()
  signIn('old')
})

afterEach(() => {
  jest.advanceTimersByTime(60_000)
  jest.useRealTimers()
})

describe('how often an operation is sent', () => {
  test.each([
    ['a read that always fails', read, lostAnswer, 4],
    ['a read that always gets an error', read, () => graphqlError('no'), 4],
    ['a read while the phone sends too much', read, () => ({ status: 429, body: { error: 'x' } }), 1],
    ['a mutation without an answer', write, lostAnswer, 1],
    ['a mutation that gets an error', write, () => graphqlError('no'), 1],
    ['a mutation that the server refuses', write, () => ({ status: 500, body: { error: 'x' } }), 1],
    ['a mutation without an answer that does nothing twice', setting, lostAnswer, 4],
    ['such a mutation that gets an error', setting, () => graphqlError('no'), 1],
    ['a query that writes', writingQuery, lostAnswer, 1],
  ])('%s', async (_name, document, answer, times) => {
    const sent = serve(answer)
    await expect(graphqlBase('query', document)).rejects.toHaveProperty('code')
    expect(sent).toHaveLength(times)
  })

  test('a read that fails gives the server ever more time before it goes out again', async () => {
    jest.replaceProperty(pause, 'FIRST_PAUSE', jest.requireActual('./pause').FIRST_PAUSE)
    const times: number[] = []
    serve(() => {
      times.push(Date.now())
      return lostAnswer()
    })
    await graphqlBase('query', read).catch(() => {})
    const pauses = times.slice(1).map((time, index) => time - times[index])
    expect(pauses[0]).toBeGreaterThanOrEqual(200)
    expect(pauses[1]).toBeGreaterThan(pauses[0])
    expect(pauses[2]).toBeGreaterThan(pauses[1])
  })

  test('a mutation goes out again after a refused token', async () => {
    const sent = serve(acceptOnly('new'))
    await expect(graphqlBase('mutation', write)).resolves.toEqual({ createOrder: { id: 1 } })
    expect(sent.map(({ headers }) => headers.Authorization)).toEqual(['Bearer old', 'Bearer new'])
  })
})

describe('refreshing the token', () => {
  test('two refused operations share one refresh and are both answered, the waiting one first', async () => {
    const sent = serve(acceptOnly('new'))
    const answers = Promise.all([graphqlBase('query', read), graphqlBase('query', otherRead)])
    await expect(answers).resolves.toEqual([{ getList: { id: 1 } }, { getOther: { id: 1 } }])
    expect(tokenEndpoint).toHaveBeenCalledTimes(1)
    expect(sent.slice(4).map(({ operation }) => operation)).toEqual(['getOther', 'getList'])
  })

  test('the refresh token that an earlier version kept under its second name is the one to use', async () => {
    kvStore.set('ACCESS_APP', JSON.stringify({ ...getAccessApp(), refreshToken: 'refresh-newest' }))
    serve(acceptOnly('new'))
    await graphqlBase('query', read)
    expect(tokenEndpoint.mock.lastCall?.[0].body).toContain('refresh_token=refresh-newest')
    expect(getAccessApp()).toMatchObject({ refresh_token: 'refresh-new' })
    expect(getAccessApp()).not.toHaveProperty('refreshToken')
  })

  test('an attempt with an older token than the stored one needs no refresh', async () => {
    serve((request) => {
      signIn('new')
      return acceptOnly('new')(request)
    })
    await graphqlBase('mutation', write)
    expect(tokenEndpoint).not.toHaveBeenCalled()
  })

  test('another reason for a 401 starts no refresh', async () => {
    serve(() => ({ status: 401, body: { error: 'access_denied', error_description: 'no' } }))
    await expect(graphqlBase('query', read)).rejects.toMatchObject({ code: 401, error: 'access_denied' })
    expect(tokenEndpoint).not.toHaveBeenCalled()
  })

  test('a refused refresh ends all operations, tells it once, and the next 401 tries again', async () => {
    serve(() => invalidToken)
    tokenEndpoint.mockImplementation(() => slowly(invalidToken))
    const results = await Promise.allSettled([graphqlBase('query', read), graphqlBase('mutation', write)])

    expect(results).toMatchObject([{ reason: { code: 401 } }, { reason: { code: 401 } }])
    expect(showModal).toHaveBeenCalledTimes(1)
    const [modal] = showModal.mock.lastCall
    expect(modal).toMatchObject({
      title: 'Thông báo đăng nhập',
      confirmText: 'ĐỒNG Ý TRỞ VỀ ĐĂNG NHẬP',
      onlyConfirm: true,
      closeOnBackdropPress: false,
    })
    modal.onConfirm()
    expect(dispatch).toHaveBeenCalledWith({ type: 'SIGN_OUT', automatic: true })
    expect(showModal).toHaveBeenLastCalledWith({ show: false })

    await graphqlBase('query', read).catch(() => {})
    expect(tokenEndpoint).toHaveBeenCalledTimes(2)
  })

  test.each([
    ['400', { status: 400, body: {} }],
    ['an answer that says so', { status: 200, body: { error: 'invalid_grant' } }],
  ])('%s ends the sign-in', async (_name, answer) => {
    serve(() => invalidToken)
    tokenEndpoint.mockReturnValue(answer)
    await graphqlBase('query', read).catch(() => {})
    expect(showModal).toHaveBeenCalledTimes(1)
  })

  test('a refused token that nothing can renew ends the sign-in', async () => {
    setAccessApp({ keyRemove: ['refresh_token'] })
    const sent = serve(() => invalidToken)
    await expect(graphqlBase('mutation', write)).rejects.toMatchObject({ code: 401 })
    expect([sent.length, showModal.mock.calls.length, tokenEndpoint.mock.calls.length]).toEqual([1, 1, 0])
  })

  test.each([
    ['no network', lostAnswer],
    ['a broken server', () => ({ status: 502, body: '<html>' })],
    ['a rate limit', () => ({ status: 429, body: { error: 'too_many_requests' } })],
    ['a gateway without a way to the service', () => ({ status: 404, body: {} })],
    ['a service that refuses the app', () => ({ status: 401, body: { error: 'invalid_client' } })],
    ['a service that is busy', () => ({ status: 200, body: { error: 'busy' } })],
  ])('%s during a refresh signs nobody out', async (_name, answer) => {
    serve(() => invalidToken)
    tokenEndpoint.mockImplementation(answer)
    await expect(graphqlBase('query', read)).rejects.toMatchObject({ code: 401 })
    expect(showModal).not.toHaveBeenCalled()
  })

  test('when another page of the browser has used up the refresh token, its new tokens serve here too', async () => {
    serve(acceptOnly('of another page'))
    tokenEndpoint.mockImplementation(async () => {
      setTimeout(() => signIn('of another page'), 50)
      return { status: 400, body: { error: 'invalid_grant' } }
    })
    await expect(graphqlBase('mutation', write)).resolves.toEqual({ createOrder: { id: 1 } })
    expect(showModal).not.toHaveBeenCalled()
  })

  test('a waiting mutation whose time is over is never sent', async () => {
    const sent = serve(acceptOnly('new'))
    tokenEndpoint.mockImplementation(() => slowly(newTokens, 3000))
    const answer = graphqlBase('query', read)
    await jest.advanceTimersByTimeAsync(10)
    const late = graphqlBase('mutation', write, {}, { timeout: 2000 }).catch((error) => error)
    await jest.advanceTimersByTimeAsync(2000)

    expect(await late).toMatchObject({ code: -1, errorReason: 'Timeout exceeded' })
    await jest.advanceTimersByTimeAsync(1000)
    await answer
    expect(sent.map(({ operation }) => operation)).toEqual(['getList', 'getList', 'createOrder', 'getList'])
  })

  test('after a change of customer nothing of the earlier one is sent', async () => {
    const sent = serve(acceptOnly('nobody'))
    let endRefresh = () => {}
    const refresh = new Promise<typeof newTokens>((resolve) => {
      endRefresh = () => resolve(newTokens)
    })
    tokenEndpoint.mockReturnValue(refresh)
    const left = Promise.allSettled([graphqlBase('mutation', write), graphqlBase('query', otherRead)])
    await jest.advanceTimersByTimeAsync(10)

    setAccessApp({ keyRemove: ['access_token', 'refresh_token', 'deviceToken'] })
    await resetClientStore()
    signIn('next-customer')
    endRefresh()
    expect(await left).toMatchObject([{ reason: { code: 401 } }, { status: 'rejected' }])

    expect(sent).toHaveLength(3)
    expect(showModal).not.toHaveBeenCalled()
    const next = serve(ok)
    await graphqlBase('query', read)
    expect(next[0].headers.Authorization).toBe('Bearer next-customer')
    expect(getAccessApp().refresh_token).toBe('refresh-next-customer')
  })
})

test('what one customer began goes out with no token of the next', async () => {
  const sent = serve(ok)
  const begun = graphqlBase('mutation', write).catch((error) => error)
  void resetClientStore()
  signIn('next-customer')
  expect(await begun).toMatchObject({ code: 401 })
  expect(sent).toEqual([])
})

describe('a sign-in on another device', () => {
  test('is told once in five seconds, without a title', async () => {
    serve(deviceFailure)
    const fail = () => graphqlBase('query', read).catch(() => {})
    await Promise.all([fail(), fail()])
    expect(showModal).toHaveBeenCalledTimes(1)
    expect(showModal.mock.lastCall[0].title).toBeUndefined()

    await jest.advanceTimersByTimeAsync(5000)
    await fail()
    expect(showModal).toHaveBeenCalledTimes(2)
  })

  test('is not told to a device without a binding', async () => {
    setAccessApp({ keyRemove: ['deviceToken'] })
    serve(deviceFailure)
    await graphqlBase('query', read).catch(() => {})
    expect(showModal).not.toHaveBeenCalled()
  })

  test('is not told for what was sent before this device was bound', async () => {
    setAccessApp({ keyRemove: ['deviceToken'] })
    serve(() => {
      setAccessApp({ update: { deviceToken: 'device' } })
      return deviceFailure()
    })
    await graphqlBase('mutation', write).catch(() => {})
    expect(showModal).not.toHaveBeenCalled()
  })

  test('an operation with a refused token waits those five seconds, then ends', async () => {
    serve((request) => (request.operation === 'getList' ? deviceFailure() : invalidToken))
    await graphqlBase('query', read).catch(() => {})
    const waiting = graphqlBase('mutation', write).catch((error) => error)
    await jest.advanceTimersByTimeAsync(5000)
    expect(await waiting).toMatchObject({ code: 401 })
    expect(tokenEndpoint).not.toHaveBeenCalled()
  })
})

test('one time limit holds for all attempts together', async () => {
  const sent = serve(() => silence)
  const answer = graphqlBase('query', read, {}, { timeout: 3000 }).catch((error) => error)
  await jest.advanceTimersByTimeAsync(3000)
  expect(await answer).toMatchObject({ error: 'Timeout exceeded' })
  expect(sent).toHaveLength(1)
})

test('what a screen watches may come later than the answer to a call', async () => {
  serve((request) => slowly(ok(request), 20_000))
  const show = jest.fn()
  const screen = client.watchQuery({ query: read }).subscribe(({ data }) => show(data))
  await jest.advanceTimersByTimeAsync(21_000)
  screen.unsubscribe()
  expect(show).toHaveBeenLastCalledWith({ getList: { id: 1 } })
})

test('a row that the service could not read is left out, and a field without a value stays', async () => {
  const row = { id: 1, name: null, tags: [null] }
  serve(() => ({ body: { data: { getList: [null, row, null, null, { id: 2 }] } } }))
  expect(await graphqlBase('query', read)).toEqual({ getList: [{ ...row, tags: [] }, { id: 2 }] })
})

describe('what is sent', () => {
  test('headers hold the stored tokens, and the name of the phone in ASCII', async () => {
    jest.spyOn(deviceInfo, 'getDeviceName').mockResolvedValue('Điện thoại của Ỷ Lan 📱')
    const [request] = await sendOne({ device_id: 'id-1' })
    expect(request.url).toBe(API_CONST.API_REQUEST_GRAPHQL_SERVICE)
    expect(request.headers).toMatchObject({
      Authorization: 'Bearer old',
      DeviceToken: 'device',
      device_id: 'id-1',
      os: 'WEB',
    })
    expect(request.headers.deviceName.trim()).toBe('Dien thoai cua Y Lan')
  })

  test('a name that is ASCII already stays as it is', async () => {
    jest.spyOn(deviceInfo, 'getDeviceName').mockResolvedValue("Lan's  SM-G991B")
    const [request] = await sendOne({})
    expect(request.headers.deviceName).toBe("Lan's  SM-G991B")
  })

  test('a signed-out customer has no tokens, and another endpoint can be named', async () => {
    setAccessApp({ keyRemove: ['access_token', 'deviceToken'] })
    const [request] = await sendOne({ uri: '/elsewhere' })
    expect(request.url).toBe('/elsewhere')
    expect(Object.keys(request.headers)).not.toEqual(expect.arrayContaining(['Authorization']))
    expect(request.headers).not.toHaveProperty('DeviceToken')
    expect(request.headers).not.toHaveProperty('device_id')
  })

  test('the device token of the last customer is not sent with another phone number', async () => {
    setAccessApp({ update: { key: '0901' } })
    const sent = serve(ok)
    for (const phoneNumber of ['0901', '0912']) await graphqlBase('query', read, { phoneNumber })
    expect(sent.map(({ headers }) => headers.DeviceToken)).toEqual(['device', undefined])
  })

  async function sendOne(context: object) {
    const sent = serve(ok)
    await graphqlBase('query', read, { page: 1 }, context)
    expect(JSON.parse(sent[0].body)).toMatchObject({ operationName: 'getList', variables: { page: 1 } })
    expect(sent[0].body).not.toContain('__typename')
    return sent
  }
})

describe('answers kept on the phone', () => {
  const banners = parse('query getBannerCMS { getBannerCMS { image } }')
  const password = parse('query getSubscriberCallcenter { getSubscriberCallcenter { password } }')
  const stored = () =>
    kvStore
      .getAllKeys()
      .map((key) => kvStore.getString(key))
      .join()

  const load = async () => {
    serve(({ operation }) => ({ body: { data: { [operation]: { image: 'sale.png', password: 'pa55' } } } }))
    await Promise.all([graphqlBase('query', banners), graphqlBase('query', password)])
  }

  test('are those of the banners, never those with secrets', async () => {
    await load()
    await jest.advanceTimersByTimeAsync(2000)
    expect(stored()).toContain('sale.png')
    expect(stored()).not.toContain('pa55')

    const afterRestart = new ClientCache()
    afterRestart.restoreStored()
    expect(afterRestart.readQuery({ query: banners })).toEqual({ getBannerCMS: { image: 'sale.png' } })
  })

  test('are gone after the sign-out, also when they were just about to be written again', async () => {
    await load()
    await jest.advanceTimersByTimeAsync(2000)
    await load()
    const clear = client.clearStore.bind(client)
    jest.spyOn(client, 'clearStore').mockImplementationOnce(async () => {
      await jest.advanceTimersByTimeAsync(2000)
      return clear()
    })
    await resetClientStore()
    expect(stored()).not.toContain('sale.png')
    expect(client.readQuery({ query: banners })).toBeNull()
  })
  test('are not asked for again by the sign-out, while their screen is still there', async () => {
    const sent = serve(({ operation }) => ({ body: { data: { [operation]: { image: 'sale.png' } } } }))
    const screen = client.watchQuery({ query: banners }).subscribe(() => {})
    await jest.advanceTimersByTimeAsync(100)
    await resetClientStore()
    await jest.advanceTimersByTimeAsync(100)
    screen.unsubscribe()
    expect(sent).toHaveLength(1)
  })
})
