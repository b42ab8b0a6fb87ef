import { action_update_userinfo } from '@/features/customer/state/userActions'
import { type NotifyPopupOptions, provideServices } from '@/foundation/services'
import { setAccessApp } from '@/foundation/storage/records'
import { links } from '@/platform/links'
import { serve } from '@/testing/fakeServer'
import { openTestApp } from '@/testing/testApp'
import { answerToken } from './identity'
import {
  calExpireTime,
  type DeepLinkVerifyToken,
  generateCallbackWithSchema,
  handleUrlLinking,
  toBase64,
} from './links'
import { handlePimoraLoginURL } from './signIn'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))

const PHONE = '0901000001'
const token: DeepLinkVerifyToken = { principal: PHONE, ismobile: true, id: 'R1', appId: 'krv-pimora-app-api' }
const encoded = toBase64(JSON.stringify(token))

test.each([
  [`vudiver://vudiver/#token=${encoded}`, { type: 'verify', token }],
  [encodeURIComponent(`vudiver://vudiver/#token=old#token=${encoded}`), { type: 'verify', token }],
  [
    `https://link.example/?link=${encodeURIComponent(`https://zelvano.example/#token=${encoded}`)}&apn=app`,
    { type: 'verify', token },
  ],
  ['vudiver://vudiver/#token=not-base64!', undefined],
  ['vudiver://vudiver/%E0%A4%A#token=', undefined],
  [
    'https://zelvano.example/#opaque=o=1#authenticatorId=a1',
    { type: 'login', request: { authenticatorId: 'a1', opaque: 'o=1' } },
  ],
  ['vudiver://vudiver/#authenticatorId=a1', undefined],
  ['vudiver://vudiver/trackorder', undefined],
])('the link %s asks for %j', (link, asked) => {
  expect(handleUrlLinking(link)).toEqual(asked)
})

test('the app that asked reads the answer from a link', () => {
  const link = generateCallbackWithSchema(
    'partner://',
    { isVerify: true, opaque: 'xyz', opts: { a: 1 } },
    'ab12',
  )
  expect(link).toBe(
    'partner://vudiver?param=eyJpZCI6ImFiMTIiLCJpc1ZlcmlmeSI6dHJ1ZSwib3BhcXVlIjoieHl6Iiwib3B0cyI6IiU3QiUyMmElMjIlM0ExJTdEIn0=',
  )
})

test('a request lasts as long as the clock of the server says', () => {
  const expireTime = String(Date.now() + 60_000)
  expect(calExpireTime({ expireTime, deltaTime: 0 })).toBe(60)
  expect(calExpireTime({ expireTime, deltaTime: 120_000 })).toBe(-60)
  expect(calExpireTime({ expireTime })).toBe(-1)
})

describe('when a partner asks who they are, customers', () => {
  let app: ReturnType<typeof openTestApp>
  const showNotify = jest.fn<void, [NotifyPopupOptions]>()
  let opened: string[]

  beforeEach(() => {
    jest.useFakeTimers()
    app = openTestApp()
    provideServices({ showNotify })
    showNotify.mockClear()
    app.dispatch(action_update_userinfo({ phoneNumber: PHONE }))
    setAccessApp({ update: { access_token: 'token' } })
    opened = []
    jest.spyOn(links, 'open').mockImplementation(async (url) => void opened.push(url))
  })
  afterEach(() => jest.useRealTimers())

  const info = {
    id: 'R1',
    username: PHONE,
    expireTime: 0,
    deltaTime: 0,
    opaque: 'o1',
    urlSchema: 'partner://',
    imei: 'i1',
    data: { source: 'Thợ Velmora', callbackurlfail: 'https://partner.example/no' },
  }
  const serveRequest = (change: object = {}) =>
    serve(({ operation }) => {
      const found = { ...info, expireTime: Date.now() + 60_000, ...change }
      const answers: Record<string, unknown> = {
        authenticatorGetInfoByID: found,
        authenticatorAppVerify: { urlSchema: 'partner://' },
        authenticateVerifyByOpaque: { callbackUrl: 'https://partner.example/yes' },
      }
      return { body: { data: { [operation]: answers[operation] } } }
    })
  const settle = () => jest.advanceTimersByTimeAsync(2000)
  const answerOf = (link: string) => JSON.parse(atob(link.split('param=')[1]))

  test('confirm to the app that asked', async () => {
    serveRequest()
    app.dispatch(answerToken(token))
    await settle()
    expect(showNotify.mock.calls[0][0]).toMatchObject({ contentFrom: 'Thợ Velmora', expireTime: 60 })
    showNotify.mock.calls[0][0].onPressConfirm?.('')
    await settle()
    expect(answerOf(opened[0])).toMatchObject({ isVerify: true, opaque: 'o1' })
  })

  test('refuse a web site, which hears of it', async () => {
    const sent = serveRequest()
    app.dispatch(answerToken({ ...token, ismobile: false }))
    await settle()
    showNotify.mock.calls[0][0].onPressSkip?.('')
    await settle()
    expect(JSON.parse(sent[1].body).variables).toMatchObject({ isVerified: false, notifyID: 'R1' })
    expect(opened).toEqual(['https://partner.example/yes'])
  })

  test.each([
    ['an app', true, 'yes', /^partner:.*param=/],
    ['a web site', false, 'yes', /yes$/],
    ['a web site that has no page for it', false, null, /no$/],
  ])('lead back to %s, though the answer to their confirmation got lost', async (_, ismobile, page, way) => {
    let isConfirmed = false
    serve(({ operation }) => {
      if (operation === 'authenticatorGetInfoByID') {
        const callbackUrl = page && `https://partner.example/${page}`
        const found = { ...info, callbackUrl, expireTime: Date.now() + 60_000, verified: isConfirmed }
        return { body: { data: { [operation]: found } } }
      }
      isConfirmed = true
      return new Error('no answer')
    })
    app.dispatch(answerToken({ ...token, ismobile }))
    await settle()
    showNotify.mock.calls[0][0].onPressConfirm?.('')
    await settle()
    expect(opened).toEqual([expect.stringMatching(way)])
  })

  test.each([
    ['a request that is over', {}, { expireTime: 1 }, 'Thời gian xác nhận danh tính đã hết.'],
    ['one that was answered before', {}, { verified: true }, 'Thời gian xác nhận danh tính đã hết.'],
    ['one for another number', { principal: '0901000002' }, {}, 'Cần đăng nhập số điện thoại 0901000002'],
    [
      'one whose link has words of its own',
      { principal: 'khác! Gọi ngay 0901000002' },
      {},
      'Cần đăng nhập số điện thoại trên app',
    ],
    [
      'one whose link names them but that is for another number',
      {},
      { username: '0901000002' },
      'Cần đăng nhập số điện thoại 0901000002',
    ],
  ])('are not asked about %s', async (_, asked, found, message) => {
    serveRequest(found)
    app.dispatch(answerToken({ ...token, ...asked }))
    await settle()
    expect(showNotify).not.toHaveBeenCalled()
    expect(app.alert.mock.lastCall[0].message).toContain(message)
    app.alert.mock.lastCall[0].onConfirmPressed()
    await settle()
    expect(opened).toHaveLength(1)
  })

  test('go on where they were when the look-up works at the second try', async () => {
    serve(() => new Error('Network request failed'))
    app.dispatch(answerToken(token))
    await settle()
    expect(app.alert.mock.lastCall[0].message).toBe('Lỗi khi lấy thông tin để xác thực')
    serveRequest()
    app.alert.mock.lastCall[0].onConfirmPressed()
    await settle()
    expect(showNotify).toHaveBeenCalledTimes(1)
  })

  test('sign in to the partner app with this account', async () => {
    const tokens = { access_token: 'theirs' }
    serve(() => ({ body: { data: { authenticatorPimoraProfile: { loginAuthenPimoraResponse: tokens } } } }))
    app.dispatch(handlePimoraLoginURL({ authenticatorId: 'a1', opaque: 'o1' }))
    app.alert.mock.lastCall[0].onConfirmPressed()
    await settle()
    const [prefix, answer] = opened[0].split('accessAppResponse=')
    expect(prefix).toBe('pimora://authen/#')
    expect(JSON.parse(atob(answer))).toEqual({ ...tokens, phone: PHONE })
  })
})
