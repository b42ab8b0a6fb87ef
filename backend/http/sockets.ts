import type { FastifyInstance } from 'fastify'
import { type WebSocket, WebSocketServer } from 'ws'
import { serveAgent } from '../calls/agentLine'
import { serveGateway } from '../calls/gateway'
import { isLocal } from '../local'
import { serveNotifications } from '../notifications/delivery'
import { type Subscription, subscriptionsOf } from '../notifications/subscriptions'
import { pathOf } from '../settings'
import { remindOfChat, serveChat } from '../support/chat'
import type { World } from '../world'

/** Milliseconds. */
const PING_EVERY = 60_000
/** On a bad day no connection lasts. */
const BREAKS_AFTER = 10_000

type Serve = (connection: WebSocket) => void

/** What customers' phones stay connected to, by the end of the address. */
const CHANNELS: Record<
  string,
  (world: World, subscription: Subscription, connection: WebSocket, origin: string) => void
> = {
  notifyloyalty: (world, subscription, connection, origin) => {
    serveNotifications(world, subscription, connection, origin)
    remindOfChat(world, subscription)
  },
  vudiver: serveChat,
}

/** A phone presents the token of its subscription as the second protocol, in hexadecimal. */
function findSubscription(world: World, protocols = ''): Subscription | undefined {
  const token = Buffer.from(protocols.split(/,\s*/)[1] ?? '', 'hex').toString()
  return [...subscriptionsOf(world).values()].find(({ subToken }) => subToken === token)
}

/** Who serves a connection, by its path. Nobody, when the phone doesn't say who it is. */
function findServer(world: World, path: string, origin: string, protocols?: string): Serve | undefined {
  const { WS, CALL_GATEWAY } = world.settings
  if (path === '/dev/line') return (connection) => serveAgent(world, connection)
  if (path === pathOf(CALL_GATEWAY)) {
    return protocols === 'janus-protocol' ? (connection) => serveGateway(world, connection) : undefined
  }
  const channel = CHANNELS[path.slice(pathOf(WS).length)]
  const subscription = findSubscription(world, protocols)
  if (!path.startsWith(pathOf(WS)) || !channel || !subscription) return undefined
  return (connection) => {
    channel(world, subscription, connection, origin)
    const ping = setInterval(() => connection.send('{"type":"ping"}'), PING_EVERY)
    connection.on('close', () => clearInterval(ping))
    if (world.weather === 'bad-day') setTimeout(() => connection.terminate(), BREAKS_AFTER)
  }
}

function openSockets(server: FastifyInstance, world: World): WebSocketServer {
  const sockets = new WebSocketServer({ noServer: true, handleProtocols: ([first]) => first })
  server.server.on('upgrade', (request, socket, head) => {
    const { url = '', headers } = request
    const serve = findServer(world, url, `http://${headers.host}`, headers['sec-websocket-protocol'])
    const isWelcome = !headers.origin || isLocal(headers.origin)
    const isUp = ['fine', 'slow', 'bad-day'].includes(world.weather)
    if (!serve || !isWelcome || !isUp) {
      socket.end(`HTTP/1.1 ${isUp ? '401 Unauthorized' : '503 Service Unavailable'}\r\n\r\n`)
      return
    }
    sockets.handleUpgrade(request, socket, head, serve)
  })
  return sockets
}

/** Only a server that listens has sockets; tests mostly ask theirs without a network. */
export function socketRoutes(server: FastifyInstance, world: World): void {
  let sockets: WebSocketServer | undefined
  server.addHook('onListen', async () => {
    sockets = openSockets(server, world)
  })
  server.addHook('preClose', async () => {
    for (const connection of sockets?.clients ?? []) connection.terminate()
  })
}
