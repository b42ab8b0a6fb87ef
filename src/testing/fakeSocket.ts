/** For tests: the server's side of each WebSocket that the app opens. `installFakeSockets` puts it in place. */
export class FakeSocket {
  static readonly CONNECTING = 0
  static readonly OPEN = 1
  /** The oldest first. */
  static all: FakeSocket[] = []
  static get last(): FakeSocket {
    return FakeSocket.all[FakeSocket.all.length - 1]
  }

  readyState = FakeSocket.CONNECTING
  sent: string[] = []
  onopen = () => {}
  onclose = () => {}
  onmessage = (_event: { data: string }) => {}

  constructor(
    readonly url: string,
    readonly protocols: string[],
  ) {
    FakeSocket.all.push(this)
  }

  greet(): void {
    this.readyState = FakeSocket.OPEN
    this.onopen()
    this.say('{"type":"CONNECTED","id":"me"}')
  }
  say(data: string): void {
    this.onmessage({ data })
  }
  send(text: string): void {
    this.sent.push(text)
  }
  close(): void {
    this.readyState = 3
    this.onclose()
  }
}

export function installFakeSockets(): void {
  Object.assign(globalThis, { WebSocket: FakeSocket })
  FakeSocket.all = []
}
