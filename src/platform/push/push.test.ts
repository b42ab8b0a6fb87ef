import { push } from './index.web'

class Server extends EventTarget {
  static last: Server
  close = jest.fn()
  constructor() {
    super()
    Server.last = this
  }
  send(title: string, tokens: (string | null)[]) {
    const data = JSON.stringify({ message: { title, data: {} }, tokens })
    this.dispatchEvent(new MessageEvent('push', { data }))
  }
}

test('a registered page gets the messages for its own token, until it gives the token back', async () => {
  Object.assign(window, { EventSource: Server })
  const titles: (string | undefined)[] = []
  const refreshed = jest.fn()
  push.onForegroundMessage(({ title }) => titles.push(title))
  push.onTokenRefresh(refreshed)

  const token = await push.getToken()
  expect(await push.getToken()).toBe(token)
  await push.register()
  Server.last.send('mine', [token])
  Server.last.send('of another page', ['web-other'])
  expect(titles).toEqual(['mine'])

  await push.deleteToken()
  expect([Server.last.close.mock.calls.length, push.isRegistered()]).toEqual([1, false])
  expect(await push.getToken()).not.toBe(token)
  expect(refreshed).toHaveBeenCalledTimes(2)
})
