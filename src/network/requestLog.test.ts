import { constants } from '@/foundation/constants/app'
import { http } from '@/platform/http'
import type { HttpRequest, HttpResponse } from '@/platform/http/types'
import { send } from './http'
import { requestLog } from './requestLog'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))

const serve = (answer: (request: HttpRequest) => Partial<HttpResponse>) =>
  jest.mocked(http).mockImplementation(async (request) => ({
    status: 200,
    headers: {},
    text: '',
    ...answer(request),
  }))

test('what is kept of a request and its answer has no secrets', async () => {
  serve(() => ({ headers: { 'set-cookie': 'id=secret' }, text: '{"access_token":"secret","expires_in":60}' }))
  await send({
    url: 'https://host.test/token?access_token=secret&size=1',
    method: 'POST',
    headers: { Authorization: 'Bearer secret', os: 'ios' },
    body: 'password=secret&username=0912345678',
  })
  const [request] = requestLog.read()
  expect(JSON.stringify(request)).not.toContain('secret')
  expect(request).toMatchObject({
    url: 'https://host.test/token?access_token=***&size=1',
    sent: { headers: { os: 'ios' }, body: 'password=***&username=0912345678' },
    status: 200,
    received: { body: '{"access_token":"***","expires_in":60}' },
  })

  const fields = (token: string) => [['deviceToken', token] as const, ['size', '120'] as const]
  await send({ url: 'https://host.test/upload', method: 'POST', body: fields('secret') })
  expect(requestLog.read()[0]?.sent.body).toBe(JSON.stringify(fields('***')))
})

test('a request is seen while it runs, and with the outcome that the app was told', async () => {
  let answer = (_response: HttpResponse) => {}
  jest.mocked(http).mockReturnValue(new Promise((resolve) => (answer = resolve)))
  const slow = send({ url: 'https://host.test/slow', timeout: 20 })
  expect(requestLog.read()[0]).toMatchObject({ method: 'GET', url: 'https://host.test/slow' })
  expect(requestLog.read()[0]).not.toHaveProperty('duration')
  await expect(slow).rejects.toThrow('Timeout exceeded')
  answer({ status: 200, headers: {}, text: 'late' })
  await new Promise((resolve) => setTimeout(resolve))
  expect(requestLog.read()[0]).toMatchObject({ failure: 'Timeout exceeded', duration: expect.any(Number) })
  expect(requestLog.read()[0]).not.toHaveProperty('status')
})

test('the log stays small', async () => {
  serve(() => ({ text: 'a'.repeat(200_000) }))
  for (let count = 0; count < 120; count++) await send({ url: `https://host.test/${count}` })
  const requests = requestLog.read()
  expect(requests).toHaveLength(100)
  expect(requests[0]?.url).toBe('https://host.test/119')
  expect(JSON.stringify(requests).length).toBeLessThan(3_000_000)
})

test('live builds keep nothing', async () => {
  jest.replaceProperty(constants, 'ISLIVE', true)
  const before = requestLog.read()
  serve(() => ({}))
  await send({ url: 'https://host.test/' })
  expect(requestLog.read()).toBe(before)
})
