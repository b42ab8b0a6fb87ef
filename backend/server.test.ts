/** @jest-environment node */

import { print } from 'graphql'
import { totp } from '@/krv-sdk/metric/totp'
import { queries } from '@/network/graphql'
import { parsedDocument } from '@/network/graphql/texts'
import { contentPolicy } from './http/contentPolicy'
import { call, signIn, startPhone } from './testing'
import { addCustomer } from './world'

test('documents that a strict schema refuses are answered with what they ask for', async () => {
  const phone = startPhone()
  await signIn(phone)
  // An undeclared variable, a number for a text, no operation name, and an argument written in the document.
  const cases: [keyof typeof queries, object][] = [
    ['getSettingWSApp', { deltaTime: 1 }],
    ['getBannerByPlaceIdCMS', { placeId: 8078 }],
    ['getListCheque', { request: { pageIndex: '1', pageSize: '10', isHistory: 2 } }],
    ['getSubscriberCallcenter', { device: 'VUDIVER' }],
  ]
  for (const [name, variables] of cases) {
    const answer = await call(phone, print(parsedDocument(queries[name])), variables)
    expect(answer.errors).toBeUndefined()
    expect(Object.values(answer.data)[0]).not.toBeNull()
  }
  const asked = await call(phone, '{ customerInfo { MOBILE nothing SHIPADDRESS { WARDNAME } } }')
  expect(asked.data.customerInfo).toEqual({
    MOBILE: '0901234567',
    nothing: null,
    SHIPADDRESS: [
      { WARDNAME: 'Phường Bến Thành' },
      { WARDNAME: 'Phường Võ Thị Sáu' },
      { WARDNAME: 'Phường Hàng Bài' },
    ],
  })
})

test('a situation changes the next answer of its customer, and only that one', async () => {
  const phone = startPhone()
  await signIn(phone)
  const stage = (name: string, of = '0901234567') =>
    phone.server.inject({
      method: 'POST',
      url: `/dev/scenario/${name}`,
      headers: { host: 'localhost' },
      payload: { phone: of },
    })
  const isSyncing = async () => {
    const variables = { inputRequest: { pageIndex: 1, pageSize: 10, isHistory: 1 } }
    return (await call(phone, print(parsedDocument(queries.get_TrackOrder)), variables)).data.getSaleOrders
      .isSyncingData
  }
  await stage('syncing-orders', '0912345678')
  expect(await isSyncing()).toBe(false)
  await stage('syncing-orders')
  expect([await isSyncing(), await isSyncing()]).toEqual([true, false])

  await stage('code-exists')
  const forget = 'mutation { forgotPassword(phoneNumber: "0901234567", typeOTP: "SMS") { isError } }'
  expect((await call(phone, forget)).errors[0].message).toBe('oauth.otp.create.error.otp_exists')
  expect((await call(phone, forget)).data.forgotPassword.isError).toBe(false)
})

test('files are stored and read with a token only, and players get them in parts', async () => {
  const phone = startPhone()
  await signIn(phone)
  const authorization = `Bearer ${phone.accessToken}`
  const part = (name: string) =>
    `--line\r\nContent-Disposition: form-data; name="file"; filename="${name}"\r\nContent-Type: video/mp4\r\n\r\nfilm\r\n`
  const upload = (headers: Record<string, string>, ...names: string[]) =>
    phone.server.inject({
      method: 'POST',
      url: '/api/media-service/api/media/upload',
      headers: { 'content-type': 'multipart/form-data; boundary=line', ...headers },
      payload: `${names.map(part).join('')}--line--\r\n`,
    })
  expect((await upload({}, '1.mp4')).statusCode).toBe(401)
  expect((await upload({ authorization }, '1.mp4', '1.mp4')).statusCode).toBe(400)
  expect((await upload({ authorization, 'content-type': 'text/plain' })).statusCode).toBe(400)
  const [, name] = (await upload({ authorization }, '1.mp4', '2.mp4')).json().object

  const read = async (query = '', headers = {}) => {
    const url = `/api/media-service/api/media/file/${name}${query}`
    const { statusCode, body } = await phone.server.inject({ url, headers })
    return [statusCode, body]
  }
  expect((await read())[0]).toBe(401)
  expect(await read('', { authorization })).toEqual([200, 'film'])
  const subscribe =
    'mutation { subscribeNotifyToken(inputSubscriber: { notificationSession: "1" }) { subToken } }'
  const { subToken } = (await call(phone, subscribe)).data.subscribeNotifyToken
  const query = `?thumb=true&token=${btoa(subToken)}`
  expect(await read(query, { range: 'bytes=1-2' })).toEqual([206, 'il'])
  expect((await read(query, { range: 'bytes=9-' }))[0]).toBe(416)

  const other = { ...phone, deviceId: 'phone-2' }
  addCustomer(phone.server.world, { phone: '0933000111', password: 'Other111' })
  await signIn(other, '0933000111', 'Other111')
  expect((await read('', { authorization: `Bearer ${other.accessToken}` }))[0]).toBe(404)
  await call(phone, 'mutation { removeCredentialVudiver { isError } }')
  expect((await upload({ authorization }, '1.mp4')).statusCode).toBe(401)
})

test('where a service lies on another host, the page may call it, and the rest runs as before', async () => {
  jest.replaceProperty(process.env, 'EXPO_PUBLIC_STATIC_HOST', 'https://files.example')
  const answer = await startPhone().server.inject('/static/art/product/phone.svg')
  expect(answer.statusCode).toBe(200)
  expect(contentPolicy()).toMatch(/connect-src [^;]* https:\/\/files\.example(;| )/)
})

test('log lines are taken with a current code only', async () => {
  const { server, clock } = startPhone()
  const send = (code: string) =>
    server.inject({ method: 'POST', url: '/logs/api/v1/mobile/log', headers: { 'x-otp': code }, payload: {} })
  const code = totp({ key: server.world.settings.LOG_SERVICE_OTP_KEY, time: clock.now })
  expect((await send(code)).statusCode).toBe(200)
  clock.now += 60_000
  expect((await send(code)).statusCode).toBe(403)
})

test.each([
  [{ host: '127.0.0.1:8787' }, 200],
  [{ host: 'localhost', origin: 'http://localhost:8081' }, 200],
  [{ host: '10.0.2.2:8787', origin: 'http://10.0.2.2:8787' }, 200],
  [{ host: 'rebound.example' }, 403],
  [{ host: '127.0.0.1:8787', origin: 'https://elsewhere.example' }, 403],
])('the page that tells one-time codes is for this machine: %j', async (headers, status) => {
  expect((await startPhone().server.inject({ url: '/dev/state', headers })).statusCode).toBe(status)
})

test.each(['/static/../package.json', '/static/%2e%2e/%2e%2e/package.json', '/..%2fpackage.json'])(
  'files outside the served folders stay out of reach: %s',
  async (url) => {
    expect((await startPhone().server.inject(url)).body).not.toContain('"dependencies"')
  },
)
