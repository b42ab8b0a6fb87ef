import Fastify, { type FastifyInstance, type FastifyReply, type FastifyRequest } from 'fastify'
import { devRoutes } from './dev/devRoutes'
import { documentRoutes } from './documents/documentRoutes'
import { fileRoutes } from './http/fileRoutes'
import { gatewayRoutes } from './http/gatewayRoutes'
import { graphqlRoutes } from './http/graphqlRoutes'
import { logRoutes } from './http/logRoutes'
import { socketRoutes } from './http/sockets'
import { uploadRoutes } from './http/uploadRoutes'
import { isLocal } from './local'
import { mapRoutes } from './map/mapRoutes'
import { moduleRoutes } from './modules/moduleRoutes'
import { deliveryRoutes } from './notifications/delivery'
import { readSettings } from './settings'
import { surveyRoutes } from './survey/surveyRoutes'
import { updateRoutes } from './updates/updateRoutes'
import { weather } from './weather/weather'
import { createWorld, type World, type WorldOptions } from './world'

export type Server = FastifyInstance & { world: World }

/** Pages of the development server call from another port; no page from elsewhere may read answers. */
function allowLocalPages(request: FastifyRequest, reply: FastifyReply): void {
  const { origin } = request.headers
  if (!origin || !isLocal(origin)) return
  reply.headers({
    'access-control-allow-origin': origin,
    'access-control-allow-headers': request.headers['access-control-request-headers'] ?? '*',
    'access-control-allow-methods': 'GET, POST, PUT, DELETE',
    'access-control-max-age': '600',
    vary: 'origin',
  })
}

/** A server with data of its own; nothing is shared with another one. */
export function createServer(options: Partial<WorldOptions> = {}): Server {
  const world = createWorld({ ...options, settings: options.settings ?? readSettings() })
  const server = Fastify({
    bodyLimit: 60 * 1024 * 1024,
    forceCloseConnections: true,
    // Hosts are joined with paths as they stand, which can double a slash.
    rewriteUrl: ({ url = '/' }) => url.replace(/^[^?]*/, (path) => path.replace(/\/{2,}/g, '/')),
  })
  server.addContentTypeParser(
    'application/x-www-form-urlencoded',
    { parseAs: 'string' },
    (_request, body, done) => done(null, Object.fromEntries(new URLSearchParams(String(body)))),
  )
  server.addContentTypeParser('*', { parseAs: 'buffer' }, (_request, body, done) => done(null, body))

  server.addHook('onRequest', async (request, reply) => {
    allowLocalPages(request, reply)
    if (request.method === 'OPTIONS') return reply.code(204).send()
  })
  weather(server, world)

  gatewayRoutes(server, world)
  graphqlRoutes(server, world)
  uploadRoutes(server, world)
  logRoutes(server, world)
  moduleRoutes(server, world)
  deliveryRoutes(server, world)
  socketRoutes(server, world)
  devRoutes(server, world)
  documentRoutes(server, world)
  surveyRoutes(server, world)
  updateRoutes(server, world)
  mapRoutes(server, world)
  fileRoutes(server, world)
  return Object.assign(server, { world })
}
