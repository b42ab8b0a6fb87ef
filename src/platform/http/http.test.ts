import { createServer, type Server } from 'node:http'
import type { AddressInfo } from 'node:net'
import { http } from './index.web'

let server: Server
let host: string
let seen: { method?: string; type?: string; body: string }

beforeAll(async () => {
  server = createServer((request, response) => {
    response.setHeader('access-control-allow-origin', '*')
    response.setHeader('access-control-allow-headers', '*')
    response.setHeader('access-control-expose-headers', 'x-request')
    if (request.method === 'OPTIONS') return response.end()
    let body = ''
    request.on('data', (part) => {
      body += part
    })
    request.on('end', () => {
      seen = { method: request.method, type: request.headers['content-type'], body }
      if (request.url === '/silent') return
      if (request.url === '/cut') return response.destroy()
      response.writeHead(401, { 'X-Request': 'A: b' }).end('{"error":"invalid_token"}')
    })
  })
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve))
  host = `http://127.0.0.1:${(server.address() as AddressInfo).port}`
})

afterAll(() => {
  server.closeAllConnections()
  server.close()
})

test('an answer with an error status is an answer, not a failure', async () => {
  const headers = { 'Content-Type': 'application/json' }
  const answer = await http({ url: `${host}/`, method: 'POST', headers, body: '{"a":1}' })
  expect(answer).toMatchObject({ status: 401, text: '{"error":"invalid_token"}' })
  expect(answer.headers['x-request']).toBe('A: b')
  expect(seen).toEqual({ method: 'POST', type: 'application/json', body: '{"a":1}' })
})

test('a request without an answer fails in the same words everywhere', async () => {
  const silenced = jest.spyOn(console, 'error').mockImplementation(() => {})
  await expect(http({ url: `${host}/cut` })).rejects.toThrow('Network request failed')
  silenced.mockRestore()
})

test('an aborted request ends at once, also when it was aborted before it began', async () => {
  const stop = new AbortController()
  const waiting = http({ url: `${host}/silent`, signal: stop.signal })
  setTimeout(() => stop.abort(), 50)
  await expect(waiting).rejects.toMatchObject({ name: 'AbortError' })
  await expect(http({ url: host, signal: stop.signal })).rejects.toMatchObject({ name: 'AbortError' })
})

test('a form keeps the order of its fields and lets the engine choose the boundary', async () => {
  const headers = { 'Content-Type': 'multipart/form-data' }
  const body = [
    ['file', 'one'],
    ['thumbSize', '120'],
  ] as const
  await http({ url: `${host}/`, method: 'POST', headers, body })
  expect(seen.type).toMatch(/^multipart\/form-data; ?boundary=/)
  expect(seen.body).toMatch(/name="file"\s+one[\s\S]*name="thumbSize"\s+120/)
})

test('a phone gets every file as an address with a type: it refuses the whole form otherwise', async () => {
  const phone: typeof import('./index') = jest.requireActual('./index.ts')
  const append = jest.spyOn(FormData.prototype, 'append').mockImplementation(() => {})
  const file = { uri: '/my photos/100%.jpg', type: '', name: 'a.jpg' }
  await phone.http({ url: `${host}/`, method: 'POST', body: [['file', file]] })
  const sent = { uri: 'file:///my%20photos/100%25.jpg', type: 'application/octet-stream', name: 'a.jpg' }
  expect(append).toHaveBeenCalledWith('file', sent)
  append.mockRestore()
})

test('an upload takes as long as it needs, but is given up where it stands still', async () => {
  jest.useFakeTimers()
  const engine: { onprogress?(progress: ProgressEvent): void } = {}
  const request = { upload: engine, open() {}, send() {}, abort: jest.fn() }
  jest.spyOn(window, 'XMLHttpRequest').mockReturnValue(request as never)
  const upload = http({ url: `${host}/`, method: 'POST', body: [['file', 'one']] }).catch(String)
  for (let minute = 0; minute < 5; minute++) {
    await jest.advanceTimersByTimeAsync(50_000)
    engine.onprogress?.(new ProgressEvent('progress'))
  }
  expect(request.abort).not.toHaveBeenCalled()
  await jest.advanceTimersByTimeAsync(60_000)
  expect([await upload, request.abort.mock.calls.length]).toEqual(['Error: Network request failed', 1])
  jest.useRealTimers()
})
